#pragma once
#include "store/ShortString.h"

// One row of a user table: what its six columns a) to f) hold.
struct TDEFtype {
    ShortString<8> kod;
    ShortString<60> nev;
    Boolean engedelyezve[6];
    ShortString<200> keplet[6];
    ShortString<8> atsorolas[6];
    ShortString<40> szures[6];
    Byte hezag[2] = {};
    Integer xlslap[6] = {1, 1, 1, 1, 1, 1}; // where a spreadsheet has the value
    ShortString<10> ures[6];
    ShortString<2> xlssor[6];
    ShortString<2> xlsoszlop[6];
    Byte hezag2[2] = {};

    auto kulcs() const { return std::tie(kod); }
};
static_assert(sizeof(TDEFtype) == 1712 && offsetof(TDEFtype, atsorolas) == 1282 && offsetof(TDEFtype, xlslap) == 1584 &&
              offsetof(TDEFtype, xlsoszlop) == 1692);
