#pragma once
#include "platform/Kerdes.h"
#include "store/HonapAdatok.h"

// The employee whom a line of a report is about. Null: the record is missing, and the user has been told whom the
// report leaves out.
inline const DOLGtype *DolgozoKereses(const TorzsAdatok &torzs, Integer ssz)
{
    const DOLGtype *dolgozo = torzs.dolgozok.elso(ssz);
    if (!dolgozo)
        uzenet("Súlyos hiba! Nem találom a dolgozó alap adatait! Dolgozó ssz.: " + QString::number(ssz));
    return dolgozo;
}
