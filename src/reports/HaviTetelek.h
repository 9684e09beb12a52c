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

// The hours or days of a pay item. A line that was left out of a payroll is stored with a multiplier, too.
inline double Mennyiseg(const JRtype &tetel)
{
    return tetel.sz_ert == 0 ? 0.0 : double(tetel.szorzo);
}
