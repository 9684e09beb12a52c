#pragma once
#include "store/Sorszam.h"

// A weekly wage payment, settled by the monthly payroll of the month of its date.
struct HBtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    Integer sorszam = 0; // within the relationship, from 1
    Datum datum;
    Double elszam = 0;   // the week's amount
    Double levonas = 0;  // deducted from this payment
    Double rendezve = 0; // settled by the monthly payroll
    Datum rendezdat;
    Double utalva = 0; // transferred to a bank account
    ShortString<30> megjegyz;
    ShortString<16> ures1;
    Double adojarulek = 0; // full weekly payroll: tax and contributions deducted
    Double ures2[2] = {};
    Boolean teljes; // a full weekly payroll, not an advance

    int honap() const { return datum.szoveg().mid(5, 2).toInt(); }
    // What the employee got ahead of the monthly payroll, and how much of it that has still to withdraw.
    Double kifizetve() const { return elszam - adojarulek - levonas; }
    Double hatralek() const { return kifizetve() - rendezve; }

    auto kulcs() const { return std::tie(ssz, jvssz, sorszam); }
    void sorszamoz(std::span<const HBtype> vannak)
    {
        sorszam = KovetkezoSorszam(vannak, &HBtype::sorszam,
                                   [&](const HBtype &r) { return r.ssz == ssz && r.jvssz == jvssz; });
    }
};
static_assert(sizeof(HBtype) == 152 && offsetof(HBtype, utalva) == 64 && offsetof(HBtype, adojarulek) == 120);
