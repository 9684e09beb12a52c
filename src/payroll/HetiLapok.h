#pragma once
#include "payroll/HetiBer.h"
#include "store/Datumok.h"
#include "store/HonapAdatok.h"
#include "store/nyomtatas/Nyomtatas.h"

// The documents of the weekly wage payments.

// The sheet that the employee signs for one payment, on a page of its own; an advance has a second copy to cut off.
void HetiElszamoloLap(Nyomtatas &ny, const TorzsAdatok &torzs, const HBtype &ber);

// The same for all payments of a day to these relationships.
void HetiElszamoloLapok(Nyomtatas &ny, std::span<const JVtype> jogviszonyok, const HetiKifizetes &melyik);

// The payments of a period by date, with the accounts to which they were transferred; landscape.
struct HetiNyilvantartoValasztas {
    Datum kezd = NapSzoveg(MaiHonap(), 1);
    Datum vege = HonapVege(MaiHonap());
};
void HetiNyilvantarto(Nyomtatas &ny, const HetiNyilvantartoValasztas &idoszak);
