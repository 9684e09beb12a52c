#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// The stored payrolls of a month, which are put in the order of the employees first.
void BerszamfejtesekOsszListaja(Nyomtatas &ny, int honap);
