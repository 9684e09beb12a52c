#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct MunkaugyiListaValasztas {
    HonapTartomany honapok{ElozoHonap(), ElozoHonap()};
    ShortString<4> irsz{};      // of the workplace begins with this,
    ShortString<10> ktsghely{}; // and the cost centre with this
    Datum datum = MaiDatum;
};

// Earnings and hours of the employment relationships by category of staff, which the job of the last month decides;
// landscape. Somebody who works a few hours only may stand in two categories.
void MunkaugyiLista(Nyomtatas &ny, const MunkaugyiListaValasztas &valasztas);
