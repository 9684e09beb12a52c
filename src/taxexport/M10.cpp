#include "taxexport/SzemelyLapok.h"

void M10(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    auto tetelek = Hozzatartozok(j.szemely.tetelek, j.jogviszony);
    const auto osszeg = [&](const auto &melyik) { return TetelOsszeg(tetelek, &JRtype::sz_ert, melyik); };
    const bool jovedelmes = std::ranges::any_of(tetelek, EKHOjovedelemE, &JRtype::kod);
    const bool nullaval = j.szemely.nullasEKHO && jovedelmes;
    const double jovedelem = osszeg(EKHOjovedelemE), munkaltatoi = osszeg("2011"), szja = osszeg(EKHOszjaE),
                 nyugdij = osszeg(EKHOnyugdijE), egbizt = osszeg(EKHOegbiztE);

    if (munkaltatoi != 0 || nullaval)
        mezok.ir(15936, munkaltatoi);
    if (munkaltatoi != 0 || jovedelmes)
        mezok.ir(16601, jovedelem);
    if (szja + egbizt != 0 && nyugdij == 0) {
        mezok.ir(15923, szja + egbizt);
        mezok.ir(16602, jovedelem);
    }
    if (nyugdij != 0 || nullaval) {
        if (szja != 0 || nullaval)
            mezok.ir(15924, szja);
        mezok.ir(15926, nyugdij);
        if (egbizt != 0 || nullaval)
            mezok.ir(15925, egbizt);
        mezok.ir(16603, jovedelem);
    }
    if (munkaltatoi + szja + nyugdij + egbizt == 0 && !nullaval)
        return;

    JogviszonyMezok(mezok, 22465, j.lap, j.idoszak(), j.azon());
    if (j.jogviszony.Hivsportolo == 1)
        mezok.ir(24583, j.lap, "X");
    if (EKHOhatarMegadva(j.szemely.dolgozo, j.jogviszony, "az M10 lap fejlécében"))
        mezok.ir(23590, j.lap, j.jogviszony.EKHOhatar);
}
