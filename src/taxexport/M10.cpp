#include "taxexport/SzemelyLapok.h"

#include <map>
#include <set>

namespace
{
using Mezok = std::map<int, double>; // amounts by the field that they are written to

// Of a relationship. False: no tax
template <std::ranges::input_range Tetelek> bool osszegek(Mezok &m, Tetelek &&tetelek, bool nullasEKHO)
{
    const auto osszeg = [&](const auto &melyik) { return TetelOsszeg(tetelek, &JRtype::sz_ert, melyik); };
    const bool jovedelmes = std::ranges::any_of(tetelek, EKHOjovedelemE, &JRtype::kod);
    const bool nullaval = nullasEKHO && jovedelmes;
    const double jovedelem = osszeg(EKHOjovedelemE), munkaltatoi = osszeg("2011"), szja = osszeg(EKHOszjaE),
                 nyugdij = osszeg(EKHOnyugdijE), egbizt = osszeg(EKHOegbiztE);
    if (munkaltatoi != 0 || nullaval)
        m[15936] += munkaltatoi;
    if (munkaltatoi != 0 || jovedelmes)
        m[16601] += jovedelem;
    if (szja + egbizt != 0 && nyugdij == 0) {
        m[15923] += szja + egbizt;
        m[16602] += jovedelem;
    }
    if (nyugdij != 0 || nullaval) {
        if (szja != 0 || nullaval)
            m[15924] += szja;
        m[15926] += nyugdij;
        if (egbizt != 0 || nullaval)
            m[15925] += egbizt;
        m[16603] += jovedelem;
    }
    return munkaltatoi + szja + nyugdij + egbizt != 0 || nullaval;
}
} // namespace

void M10(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    const SzemelyHonap &szemely = j.szemely;
    MezoSorok &mezok = bevallas.mezok;
    Mezok m;
    const bool van = osszegek(m, Hozzatartozok(szemely.tetelek, j.jogviszony), szemely.nullasEKHO);
    std::set<Integer> tobbi;
    for (const JRtype &t : szemely.tetelek)
        if (t.jvssz != j.jogviszony.jvssz && EKHOjovedelemE(t.kod) && t.sz_ert != 0)
            tobbi.insert(t.jvssz);
    for (const Integer jvssz : tobbi)
        osszegek(m, std::views::filter(szemely.tetelek, [=](const JRtype &t) { return t.jvssz == jvssz; }),
                 szemely.nullasEKHO);
    for (const int mezo : {15936, 16601, 15923, 16602, 15924, 15926, 15925, 16603})
        if (m.contains(mezo))
            mezok.irEgyszer(mezo, m[mezo]);
    if (!van)
        return;

    JogviszonyMezok(mezok, 22465, j.lap, j.idoszak(), j.azon());
    if (j.jogviszony.Hivsportolo == 1)
        mezok.ir(24583, j.lap, "X");
    if (EKHOhatarMegadva(szemely.dolgozo, j.jogviszony, "az M10 lap fejlécében"))
        mezok.ir(23590, j.lap, j.jogviszony.EKHOhatar);
}
