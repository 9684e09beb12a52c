/*
 * Lays out a fixed 396-byte record that supplies its own key.
 */
#pragma once
#include "store/ShortString.h"

// A qualification of an employee.
struct DKtype {
    Integer ssz = 0;
    ShortString<100> vegz;
    ShortString<100> kiad; // who issued it
    ShortString<24> irat;
    Integer ures1[4] = {};
    Byte ures2 = 0;
    ShortString<60> ures3[2];
    ShortString<10> ures4;
    ShortString<13> ures5;

    // Ties references, so the record must outlive the key; entries differing only in kiad have
    // equal keys.
    auto kulcs() const { return std::tie(ssz, vegz, irat); }
};
static_assert(sizeof(DKtype) == 396 && offsetof(DKtype, ures1) == 232 && offsetof(DKtype, ures5) == 382);
