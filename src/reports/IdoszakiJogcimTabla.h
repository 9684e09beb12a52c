#pragma once
#include "store/ShortString.h"
#include "store/nyomtatas/Nyomtatas.h"

struct JogcimTablaSzures {
    enum Kik { Mindenki, EgyeniVallalkozok, Tobbiek };
    Kik kik = Mindenki;
    ShortString<4> irsz; // of the workplace begins with this
};

// The year's amounts of every pay item code month by month, added up, and in thousands; landscape.
void IdoszakiJogcimTabla(Nyomtatas &ny, const JogcimTablaSzures &szures);
