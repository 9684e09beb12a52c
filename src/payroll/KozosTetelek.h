#pragma once
#include "payroll/Szamfejtes.h"

bool NapiBerE(const JRtype &t); // a wage by the days worked

// A further payroll from the job's own wage table is made for what the month still lacks. It begins without ticks
// before the wage by the days and before what another payroll of the month holds already.
void TovabbiSzamfejtesPipai(const SzamfejtesAlap &alap, const HonapAdatok &honap, std::deque<MunkaTetel> &tetelek);
