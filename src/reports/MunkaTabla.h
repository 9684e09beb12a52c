#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// The labour table: for each job that had a payroll in the year its data, and month by month what was paid and how the
// time was spent; landscape.
void MunkaTabla(Nyomtatas &ny);
