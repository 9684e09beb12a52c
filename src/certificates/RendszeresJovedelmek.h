#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// The gross income of each month, regular and irregular, by employment relationship; landscape.
void RSZjovedelmek(Nyomtatas &ny, std::span<const JogviszonySor> kik, const QString &datum);
