#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// Pension contribution deducted from the employees: bases, contributions and family allowance of the year; landscape.
void NyugdijjarulekTabla(Nyomtatas &ny);
