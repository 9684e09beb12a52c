#pragma once
#include "store/ShortString.h"

// One part of a garnishment order that goes to several payees; also, with the keys of a payroll,
// what that payroll computed for the part.
struct TKBtype {
    Integer ssz = 0;
    Integer sorszam = 0;
    Integer jvssz = 0; // of the payroll
    Integer hanyadik = 0;
    ShortString<20> hatsz;
    Boolean nemcs; // does not reduce the debt, as costs do
    ShortString<50> megj;
    Byte ures1 = 0;
    ShortString<40> kedvn; // payee
    ShortString<4> kirsz;
    ShortString<40> kcim;
    ShortString<26> banksz;
    ShortString<34> iban;
    ShortString<40> bankn; // bank
    ShortString<4> birsz;
    ShortString<40> bcim;
    Integer ev = 0; // of the payroll
    Integer ho = 0;
    Double szaz = 0;    // either so many per cent of the deduction
    Double fixft = 0;   // or so many forints a month
    Double szamolt = 0; // computed for the payroll
    Double ures2[4] = {};
    Integer ures3[4] = {};
    Byte ures4 = 0;

    auto kulcs() const { return std::tie(ssz, hatsz, sorszam, jvssz, hanyadik, ev, ho); }
};
static_assert(sizeof(TKBtype) == 416 && offsetof(TKBtype, banksz) == 177 && offsetof(TKBtype, ev) == 328 &&
              offsetof(TKBtype, szamolt) == 352);
