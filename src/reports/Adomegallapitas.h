#pragma once
#include "payroll/JogviszonyLista.h"
#include "store/nyomtatas/Nyomtatas.h"

// For each of these a page on which the employee declares whether the employer is to assess the income tax of the year.
void AdomegallapitasiNyilatkozatok(Nyomtatas &ny, std::span<const JogviszonySor> kik);
