#pragma once
#include "store/ShortString.h"

// A run of days of one kind in an employee's year.
struct KIESOtype {
    Datum kezd;
    Datum vege;
    Integer kod = 0; // day kind, as in HMItype
};
static_assert(sizeof(KIESOtype) == 28 && offsetof(KIESOtype, kod) == 24);
