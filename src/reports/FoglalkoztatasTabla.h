#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

struct FoglalkoztatasValasztas {
    HonapTartomany honapok{1, MaiHonap()};
    Integer jelleg = 0;    // 1 no sole proprietors, 2 only them
    Integer fmod = 0;      // 1 manual, 2 intellectual
    Integer bermod = 0;    // 1 paid by the hour, 2 in another way
    ShortString<4> irsz{}; // of the workplace is this
};

// How the days of the months were spent, with the hours that belong to them and those that earn a supplement: one table
// shows the kinds of lost time, the other what was paid for, and how much. The job of the last month counts for all.
void KiesoIdoTabla(Nyomtatas &ny, const FoglalkoztatasValasztas &valasztas);
void FoglalkoztatoTabla(Nyomtatas &ny, const FoglalkoztatasValasztas &valasztas);
