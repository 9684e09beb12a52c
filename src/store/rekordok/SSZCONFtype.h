#pragma once
#include "store/ShortString.h"

// The serial numbers of a company year.
struct SSZCONFtype {
    Integer kovssz = 1; // the next employee number
    Integer ures[18] = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1};
};
static_assert(sizeof(SSZCONFtype) == 76);
