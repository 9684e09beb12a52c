#pragma once
#include "store/ShortString.h"

// Printer settings of a company.
struct NYCONFtype {
    Integer balmargo = 0; // millimetres
    Integer fentmargo = 0;
    Integer ures1 = 130;
    Byte normalmeret = 11; // font sizes in points
    Byte kozepmeret = 9;
    Byte kismeret = 7;
    Byte nagymeret = 22;
    Integer ures2 = 0;
    Integer maxsor = 56; // lines a page
    Byte ures3 = 0;
};
static_assert(sizeof(NYCONFtype) == 28 && offsetof(NYCONFtype, maxsor) == 20);

inline NYCONFtype NYCONFrek;
