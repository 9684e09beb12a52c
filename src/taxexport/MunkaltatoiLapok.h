#pragma once
#include "taxexport/Export.h"
#include "taxexport/MezoSorok.h"

// The sheets of the monthly return that are about the employer: who it is, the tax on benefits and the vocational
// training contribution, which December settles for the year. They cover all relationships, exported or not.
MezoSorok MunkaltatoiLapok(ABEVCONFtype munkaltato, const Idotartam &idoszak, const TorzsAdatok &torzs,
                           const HonapAdatok &honap);
