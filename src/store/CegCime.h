#pragma once
#include "store/Szovegek.h"
#include "store/rekordok/VORTYtype.h"

// Postcode, town and street of the open company.
inline QString CegCime()
{
    return SzokozTorles(CEGrek.irsz) + ' ' + SzokozTorles(CEGrek.varos) + ' ' + SzokozTorles(CEGrek.cim);
}

// Where and when the open company issues a paper.
inline QString CegKeltezes(const QString &datum)
{
    return SzokozTorles(CEGrek.varos) + ", " + datum;
}
