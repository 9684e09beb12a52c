#pragma once
#include "store/ShortString.h"

// A month's amount of a pay item code, ready for posting.
struct JHOtype {
    ShortString<8> kod;
    ShortString<50> nev;
    Double osszeg = 0;
    ShortString<8> tartozik; // accounts; empty without a posting rule
    ShortString<8> kovetel;
    ShortString<8> msz; // the job number for which it was collected
    ShortString<10> ktghely;
};
static_assert(sizeof(JHOtype) == 112 && offsetof(JHOtype, osszeg) == 64 && offsetof(JHOtype, ktghely) == 99);
