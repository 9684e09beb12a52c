#pragma once
#include "store/ShortString.h"
#include "store/nyomtatas/Nyomtatas.h"

struct EvesStatValasztas {
    ShortString<4> irsz = {}; // of the workplace; empty for all
    Boolean ezerFt = false;
};

// The year's headcount, earnings and hours worked. Everybody counts all year by the last job.
void EvesStat(Nyomtatas &ny, const EvesStatValasztas &valasztas);
