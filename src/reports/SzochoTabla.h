#pragma once
#include "store/ShortString.h"
#include "store/nyomtatas/Nyomtatas.h"

struct SzochoTablaValasztas {
    ShortString<4> irsz; // the workplace at the end of the year begins with this
};

// Social contribution tax of the year with its bases and allowances, without sole proprietors; landscape.
void SzochoTabla(Nyomtatas &ny, const SzochoTablaValasztas &valasztas);
