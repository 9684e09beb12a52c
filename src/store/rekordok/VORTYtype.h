#pragma once
#include "store/ShortString.h"

// A company whose payroll is run from this work folder.
struct VORTYtype {
    SzorosInteger ssz;
    SzorosInteger cegkod; // given once; the operators' rights refer to it
    ShortString<60> nev;
    ShortString<4> orszag;
    ShortString<8> irsz;
    ShortString<40> varos;
    ShortString<40> cim;
    ShortString<13> adosz;
    ShortString<20> konyvt; // the company's folder in the work folder
    SzorosInteger status;
    Byte ures[31] = {};

    auto kulcs() const { return std::tuple(Integer(cegkod), konyvt); }
};
static_assert(sizeof(VORTYtype) == 235 && offsetof(VORTYtype, konyvt) == 179 && offsetof(VORTYtype, status) == 200);

inline VORTYtype CEGrek; // the open company
