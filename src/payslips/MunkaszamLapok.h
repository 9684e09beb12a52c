#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// How the month's employment relationships are divided among the job numbers,
void MSZmegosztas(Nyomtatas &ny, int honap);
// and their gross pay with them.
void MSZberek(Nyomtatas &ny, int honap);
