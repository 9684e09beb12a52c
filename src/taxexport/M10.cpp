#include "taxexport/SzemelyLapok.h"

void M10(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    auto tetelek = Hozzatartozok(j.szemely.tetelek, j.jogviszony);
    const auto osszeg = [&](const char *kod) { return TetelOsszeg(tetelek, &JRtype::sz_ert, kod); };
    const bool jovedelmes = std::ranges::any_of(tetelek, [](const JRtype &t) { return t.kod.kezdodik("114"); });
    const bool nullaval = j.szemely.nullasEKHO && jovedelmes;
    const double jovedelem = osszeg("114"), ekho = osszeg("2011"), ekho16 = osszeg("2016"), ekho17 = osszeg("2017"),
                 ekho18 = osszeg("2018");

    if (ekho != 0 || nullaval)
        mezok.ir(15936, ekho);
    if (ekho != 0 || jovedelmes)
        mezok.ir(16601, jovedelem);
    if (ekho16 + ekho18 != 0 && ekho17 == 0) {
        mezok.ir(15923, ekho16 + ekho18);
        mezok.ir(16602, jovedelem);
    }
    if (ekho17 != 0 || nullaval) {
        if (ekho16 != 0 || nullaval)
            mezok.ir(15924, ekho16);
        mezok.ir(15926, ekho17);
        if (ekho18 != 0 || nullaval)
            mezok.ir(15925, ekho18);
        mezok.ir(16603, jovedelem);
    }
    if (ekho + ekho16 + ekho17 + ekho18 == 0 && !nullaval)
        return;

    JogviszonyMezok(mezok, 22465, j.lap, j.idoszak(), j.azon());
    if (j.jogviszony.Hivsportolo == 1)
        mezok.ir(24583, j.lap, "X");
    if (EKHOhatarMegadva(j.szemely.dolgozo, j.jogviszony, "az M10 lap fejlécében"))
        mezok.ir(23590, j.lap, j.jogviszony.EKHOhatar);
}
