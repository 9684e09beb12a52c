#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// The gross income of each month, regular and irregular, in landscape pages of 30 employment relationships.
void RSZjovedelmek(Nyomtatas &ny, std::span<const JogviszonySor> kik, const QString &datum);
