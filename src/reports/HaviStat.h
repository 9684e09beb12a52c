#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct HaviStatValasztas {
    Integer honap = ElozoHonap();
    ShortString<4> irsz = {}; // of the workplace begins with this
    Boolean ezerFt = false;
    Boolean reszletes = false; // with a line for each job
    Boolean kiesoTilt = false; // those who were away for 30 days count, too
    Datum datum = MaiDatum;
};

// The month's labour statistics: headcount, earnings and hours worked. Each run leaves its list of jobs in tfmunka.txt.
void HaviStat(Nyomtatas &ny, const HaviStatValasztas &valasztas);
// The same with a headcount of full-time equivalents; it has no list.
void UjHaviStat(Nyomtatas &ny, const HaviStatValasztas &valasztas);
