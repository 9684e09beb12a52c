#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct AdoEsJarulekAlapokValasztas {
    HonapTartomany honapok;
};

// Bases and amounts of taxes and contributions by employment relationship, added up over the months; landscape.
void AdoEsJarulekAlapok(Nyomtatas &ny, const AdoEsJarulekAlapokValasztas &valasztas);
