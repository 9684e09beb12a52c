#pragma once
#include "certificates/Igazolas.h"

// The maintenance obligations set by a court, or all orders that still burden the wage.
void TartasiAdatlap(Nyomtatas &ny, const Igazolando &kie, bool csakGyermektartas);
