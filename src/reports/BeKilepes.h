#pragma once
#include "store/Allapot.h"
#include "store/nyomtatas/Nyomtatas.h"

struct BeKilepesValasztas {
    enum Mit : Integer { BeEsKilepes, CsakBelepes, CsakKilepes };

    Datum kezd = EvElsoNapja();
    Datum vege = EvUtolsoNapja();
    Integer mit = BeEsKilepes;
};

// The employment relationships that began or ended in a period, with the employee and the job.
void BeKilepesLista(Nyomtatas &ny, const BeKilepesValasztas &valasztas);
