#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// The yearly pension insurance data sheet (NYENYI) of each of these relationships.
void NyugdijAdatlapok(Nyomtatas &ny, std::span<const JogviszonySor> kik, const QString &datum);
