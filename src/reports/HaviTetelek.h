#pragma once
#include "store/HonapAdatok.h"

// The pay items of a month that `kell` lets through, by employee. Where these are few it is much quicker than to index
// all items of the month.
template <class F> DolgozoIndex<JRtype> HaviTetelek(int honap, F kell)
{
    std::vector<JRtype> tetelek;
    std::ranges::copy_if(JRfile.helyi(honap).rekordok(), std::back_inserter(tetelek), kell);
    return tetelek;
}
