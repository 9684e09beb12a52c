#pragma once
#include "payslips/Valogatas.h"
#include "store/nyomtatas/Nyomtatas.h"

// The payroll journal: a line for each payroll of the month, with a second one for what the employer pays when
// details are wanted; landscape.
void Berjegyzek(Nyomtatas &ny, const BerjegyzekValogatas &valogatas);
