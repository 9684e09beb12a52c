#pragma once
#include "store/Szamok.h"

// An amount as messages and questions name it: 199'500 Ft
inline QString ForintSzoveg(double osszeg)
{
    return SzamFormazasElval(0, '\'', osszeg) + " Ft";
}
