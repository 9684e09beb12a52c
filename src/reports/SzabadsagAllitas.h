#pragma once
#include "store/HonapAdatok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct SzabadsagAllitasValasztas {
    Boolean modosit;       // stores the new days; else they are only listed
    Boolean athozatTorles; // sets the days carried over to 0
};

// The basic and the children's leave of everybody for the new year beside what is stored.
void SzabadsagAllitas(Nyomtatas &ny, const SzabadsagAllitasValasztas &valasztas);
// The same list of data that no file holds yet; they get the new days, and nothing carried over.
void SzabadsagAllitas(Nyomtatas &ny, const TorzsAdatok &torzs, std::vector<CSALSZABtype> &szabadsagok);
