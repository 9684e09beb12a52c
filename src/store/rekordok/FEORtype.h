#pragma once
#include "store/ShortString.h"

// An occupation code, old and new.
struct FEORtype {
    ShortString<8> regikod;
    ShortString<60> reginev;
    ShortString<8> ujkod;
    ShortString<60> ujnev;

    auto kulcs() const { return std::tie(regikod, ujkod); }
};
static_assert(sizeof(FEORtype) == 140);
