#pragma once
#include "store/ShortString.h"
#include "store/nyomtatas/Nyomtatas.h"

struct NevesZaroLetszamValasztas {
    Integer negyedev = 0; // 1 to 4
    ShortString<4> irsz;  // of the workplace begins with this
};

// Who is still employed when a quarter of the year has ended, by main group of occupation.
void NevesZaroLetszam(Nyomtatas &ny, const NevesZaroLetszamValasztas &valasztas);
