#pragma once
#include "rules/Szabalyok.h"
#include "rules/Torveny.h"
#include "store/nyomtatas/Nyomtatas.h"

struct SzakkepzesiTablaValasztas {
    ShortString<4> irsz;      // the workplace at the end of the year begins with this
    ShortString<4> munkaszam; // the share of work numbers that begin with this
    Boolean evas = EvasCeg(); // each month has twice the minimum wage for its base
};

// Vocational training contribution of the year with its bases and allowances; landscape.
void SzakkepzesiTabla(Nyomtatas &ny, const SzakkepzesiTablaValasztas &valasztas);
