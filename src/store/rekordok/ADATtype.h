#pragma once
#include "store/ShortString.h"

// The values of an employment relationship for one row of a user table.
struct ADATtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    ShortString<8> kod; // of the row's definition, as its name and switches
    ShortString<60> nev;
    Double ertek[6] = {}; // columns a) to f)
    Boolean engedelyezve[6];

    auto kulcs() const { return std::tie(ssz, jvssz, kod); }
};
static_assert(sizeof(ADATtype) == 136 && offsetof(ADATtype, ertek) == 80 && offsetof(ADATtype, engedelyezve) == 128);
