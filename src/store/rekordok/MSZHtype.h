#pragma once
#include "store/ShortString.h"

// The share of an employment relationship's wage of one month that goes to a job number.
struct MSZHtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    ShortString<8> kod;
    Double arany = 0; // per cent

    auto kulcs() const { return std::tie(ssz, jvssz, kod); }
};
static_assert(sizeof(MSZHtype) == 32 && offsetof(MSZHtype, arany) == 24);

inline MSZHtype MSZHrek;
