#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// The leave record of the year for each of these relationships, a page each, with room for three years more.
void SzabadsagKartonok(Nyomtatas &ny, std::span<const JogviszonySor> kik);
