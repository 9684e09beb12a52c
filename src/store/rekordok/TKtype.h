#pragma once
#include "store/ShortString.h"

// A maintenance obligation or another garnishment order.
struct TKtype {
    Integer ssz = 0;
    ShortString<20> hatsz; // decision number, always padded to 20
    ShortString<10> kelte;
    Double ossz = 0;       // the whole debt; 0: a running obligation
    Double hmin = 0;       // deducted each month: at least so many forints,
    Double hszaz = 0;      // and so many per cent
    Integer fajta = 0;     // index into LetiltasFajtak; 0 is child maintenance
    Double hatra = 0;      // still owed
    ShortString<40> kedvn; // beneficiary
    ShortString<4> kirsz;
    ShortString<40> kcim;
    ShortString<26> banksz;
    ShortString<34> iban;
    ShortString<40> bankn; // bank
    ShortString<4> birsz;
    ShortString<40> bcim;
    ShortString<50> megj;
    Boolean aktiv = true;
    Double ures1[4] = {};
    Integer ures2[4] = {};
    Byte ures3 = 0;
    Integer ures4 = 0;
    ShortString<40> ures5;

    auto kulcs() const { return std::tie(ssz, hatsz); }
};
static_assert(sizeof(TKtype) == 472 && offsetof(TKtype, hatra) == 72 && offsetof(TKtype, megj) == 316 &&
              offsetof(TKtype, ures5) == 424);
