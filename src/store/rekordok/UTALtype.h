#pragma once
#include "store/Allapot.h"

// An account to which a tax or contribution is transferred, with the amounts of each month.
struct UTALtype {
    struct Honap {
        Double havi = 0;          // from the month's payrolls, forints
        Double utalandoEFt = 0;   // to transfer, thousand forints
        Double gongyolitett = 0;  // cumulative
        Double kerekitett = 0;    // rounded to thousand forints
        Double kerekitesKorr = 0; // what the rounding needs to be made up for
        Double revizio = 0;       // revision or self-revision
        Double ures6 = 0;
        Double utalt = 0; // transferred
        Double arany = 0; // per cent
        Double ures[11] = {};

        // What is due with the revision, in forints
        Double utalando(bool ezerFt) const { return 1000 * revizio + (ezerFt ? 1000 * utalandoEFt : havi); }
    };

    ShortString<8> kod;
    ShortString<60> nev;
    ShortString<26> bankszamla = UresSzamlaszam;
    Tomb1<Honap, 12> osszegek;
    Integer adonem = 0; // tax type code
    Byte ures[204] = {};

    auto kulcs() const { return std::tie(kod, bankszamla); }
};
static_assert(sizeof(UTALtype) == 2232 && offsetof(UTALtype, osszegek) == 104 && offsetof(UTALtype, adonem) == 2024 &&
              offsetof(UTALtype::Honap, utalt) == 56);
