#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// Hours worked in the year and the overtime that was paid, from saved payrolls; landscape.
void OraTabla(Nyomtatas &ny);
