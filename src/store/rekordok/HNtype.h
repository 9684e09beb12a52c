#pragma once
#include "store/ShortString.h"

// An entry of the usage log.
struct HNtype {
    Integer kezelo = 0;
    ShortString<30> kezelonev;
    Integer cegkod = 0; // 0 before a company is open
    ShortString<20> cegnev;
    ShortString<20> cegkonyvt;
    ShortString<19> feldolgdatum; // the working date and the time
    ShortString<19> rogzdatum;    // the system's date and the time
    ShortString<50> szoveg;
};
static_assert(sizeof(HNtype) == 176 && offsetof(HNtype, cegkod) == 36 && offsetof(HNtype, szoveg) == 122);
