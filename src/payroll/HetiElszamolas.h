#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct HetiElszamolasValasztas {
    Integer honap = ElozoHonap();
    ShortString<4> irsz; // of the workplace begins with this
};

// What the payrolls of a month contain for each active relationship, against the weekly payments that it got.
void HetiElszamolas(Nyomtatas &ny, const HetiElszamolasValasztas &valasztas);
