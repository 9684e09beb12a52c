#pragma once
#include "payslips/JogcimGyujtes.h"
#include "store/nyomtatas/Nyomtatas.h"

struct JogcimOsszesitoValasztas : JogcimGyujtes {
    Datum datum = MaiDatum; // of printing
};

// The month's amount of each pay item code, with its accounts.
void JogcimHaviOsszesito(Nyomtatas &ny, const JogcimOsszesitoValasztas &valasztas);
