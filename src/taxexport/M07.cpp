#include "taxexport/SzemelyLapok.h"

void M07(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    const auto osszeg = [&](const auto &...kod) { return TetelOsszeg(j.szemely.tetelek, &JRtype::sz_ert, kod...); };
    const auto hozzajarulas = [&](int mezo, const auto &...kod) { // base and amount
        if (const double ertek = osszeg(kod...); ertek != 0) {
            mezok.ir(mezo, TetelOsszeg(j.szemely.tetelek, &JRtype::sz_alap, kod...));
            mezok.ir(mezo + 1, ertek);
        }
    };
    mezok.irHaVan(23787, osszeg("9301") - 2 * osszeg("93013")); // the latter is stored with the opposite sign
    mezok.irHaVan(23788, osszeg("1952"));
    mezok.irHaVan(23789, osszeg("6104"));
    hozzajarulas(15013, "5119");
    hozzajarulas(15019, "5111", "5112", "5114", "5115", "5118");
}
