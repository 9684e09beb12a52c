#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct SzabadsagOsszesitoValasztas {
    HonapTartomany honapok{1, MaiHonap()}; // in which the leave was taken
    ShortString<4> irsz{};                 // of the workplace begins with this
    Boolean kilepettis = true;             // also those who left until the end of these months
};

// The leave that everybody has in the year, what was taken of it and what remains.
void SzabadsagOsszesito(Nyomtatas &ny, const SzabadsagOsszesitoValasztas &valasztas);
