#pragma once
#include "store/ShortString.h"

// A posting rule: the accounts to which a pay item is booked.
struct KONTtype {
    ShortString<8> jogcim;
    ShortString<50> nev;
    ShortString<8> tartozik;
    ShortString<8> kovetel;
    ShortString<8> ures1;
    ShortString<8> munkaszam; // the only job number that the rule is for; empty: all
    ShortString<8> tovabb;    // contra account when classes 6 and 7 are forwarded
    ShortString<8> ures2;
    ShortString<42> ures3;

    auto kulcs() const { return std::tie(jogcim, munkaszam, tartozik, kovetel); }
};
static_assert(sizeof(KONTtype) == 157 && offsetof(KONTtype, munkaszam) == 87);
