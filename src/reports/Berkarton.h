#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

struct BerkartonValasztas {
    QString datum = MaiDatum; // of printing
    bool oraban = false;      // hours in place of days
};

// The yearly wage cards of employment relationships, a landscape page for each: personal data, the days or hours of the
// months by kind, and the amounts of the payrolls.
void Berkartonok(Nyomtatas &ny, std::span<const JogviszonySor> kik, const BerkartonValasztas &valasztas);
