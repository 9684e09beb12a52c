#pragma once
#include "store/ShortString.h"

// What one payroll deducted for a garnishment order.
struct TKMtype {
    Integer ssz = 0;
    Integer ev = 0;
    Integer ho = 0;
    ShortString<20> hatsz;
    Boolean tartozasbol; // the debt was lowered; not told by old records
    Double osszeg = 0;
    Integer jvssz = 0;
    Integer hanyadik = 0; // of the payroll; 0 until it is saved

    auto kulcs() const { return std::tie(ssz, ev, ho, hatsz, jvssz, hanyadik); }
};
static_assert(sizeof(TKMtype) == 56 && offsetof(TKMtype, tartozasbol) == 33 && offsetof(TKMtype, osszeg) == 40);
