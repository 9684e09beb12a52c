#pragma once
#include "store/rekordok/BJtype.h"

#include <QString>

// A stored payroll as the run screen lists it; its record number is added by the list.
QString SzamfejtesSor(const BJtype &fej, int honap);
inline const QString SZAMFEJTES_FEJ =
    "Ssz.   Jövedelem Dolgozói NYJ Dolgozói EBJ Dolgozói MPJ  SZJA előleg Egyéb levon.  "
    "Kifizetendő Munk.fizetendő Egysz.fogl.";
