#pragma once
#include "store/ShortString.h"

// A job number: a cost number to which wages are charged.
struct MSZtype {
    Integer ures1 = 0;
    ShortString<8> kod;
    Integer ures2 = 0;
    ShortString<40> nev;
    ShortString<26> bankszamla;
    ShortString<99> megj;
    Integer ures3 = 0;

    auto kulcs() const { return std::tie(kod); }
};
static_assert(sizeof(MSZtype) == 192 && offsetof(MSZtype, nev) == 20 && offsetof(MSZtype, megj) == 88);
