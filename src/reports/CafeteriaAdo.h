#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct CafeteriaAdoValasztas {
    Integer honap = ElozoHonap();
    Datum datum = MaiDatum;
    ShortString<4> irsz; // the workplace of the job begins with this
    Boolean reszletes;   // lists the benefits of each relationship, too
};

// Fringe benefits of a month beside the tax and the health contribution that were paid for them.
void CafeteriaAdo(Nyomtatas &ny, const CafeteriaAdoValasztas &valasztas);
