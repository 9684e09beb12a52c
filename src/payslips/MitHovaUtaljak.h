#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct MitHovaUtaljakValasztas {
    Integer honap = ElozoHonap();
    ShortString<4> irsz;       // of the workplace begins with this
    Boolean kilepettis = true; // pay of those who have left, too
    Boolean hokozi;            // special payrolls, too
    Boolean csaklakossag;      // only what goes to employees
    Boolean ezerft = true;     // taxes in thousands of forints
    Boolean osszmsz;           // a list for each work number,
    ShortString<8> munkaszam;  // or one for those that begin with this
};

// What is to be transferred where for a month: taxes and contributions, payments to funds, garnishments and net pay.
// The files for the exports are written too.
void MitHovaUtaljak(Nyomtatas &ny, const MitHovaUtaljakValasztas &valasztas);
