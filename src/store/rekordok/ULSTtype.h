#pragma once
#include "store/ShortString.h"

// An operator. Name and password are not stored in the clear.
struct ULSTtype {
    ShortString<30> nev;
    SzorosInteger ssz;
    ShortString<30> jelszo;
    Boolean aktiv;

    auto kulcs() const { return Integer(ssz); }
};
static_assert(sizeof(ULSTtype) == 67 && offsetof(ULSTtype, jelszo) == 35);
