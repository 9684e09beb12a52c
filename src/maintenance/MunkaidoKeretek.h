#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/Datumok.h"

struct MunkaidoKeret {
    Integer orak = 0, honapok = 0, kezdete = MaiHonap(); // the month in which it starts
};

// The jobs with a working-time frame that are valid in this month or were so in the last one, which may not be paid
// yet.
std::vector<JogviszonySor> Munkaidokeretesek();

// Gives the frame to them all, or to none: false when a colleague has changed one of them since.
[[nodiscard]] bool KeretekBeallitasa(const std::vector<JogviszonySor> &kik, const MunkaidoKeret &keret);
