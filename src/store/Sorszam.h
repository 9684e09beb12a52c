#pragma once
#include "store/ShortString.h"

#include <span>

// The serial number after the highest one among the records that count; 1 when there is none.
template <class T, class F> Integer KovetkezoSorszam(std::span<const T> rekordok, Integer T::*sorszam, F szamit)
{
    Integer legnagyobb = 0;
    for (const T &rekord : rekordok)
        if (szamit(rekord))
            legnagyobb = std::max(legnagyobb, rekord.*sorszam);
    return legnagyobb + 1;
}
