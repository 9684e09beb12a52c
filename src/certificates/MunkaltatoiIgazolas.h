#pragma once
#include "certificates/Igazolas.h"

// The employment that has ended, with the orders that burden the wage and the sick leave of the year.
void MunkaltatoiIgazolas(Nyomtatas &ny, const Igazolando &kie);
