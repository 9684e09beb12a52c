#include "rules/BerOsszegek.h"
#include "taxexport/SzemelyLapok.h"

void M06(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    const SzemelyHonap &szemely = j.szemely;
    MezoSorok &mezok = bevallas.mezok;
    const auto osszeg = [&](const char *kod) { return TetelOsszeg(szemely.tetelek, &JRtype::sz_ert, kod); };
    const auto ado = [&](int mezo, const char *kod) { // in two fields
        mezok.irHaVan(mezo, osszeg(kod));
        mezok.irHaVan(mezo + 1, osszeg(kod));
    };
    mezok.irHaVan(14144, osszeg("1951"));
    ado(14145, "6103");
    mezok.irHaVan(14147, osszeg("1953"));
    ado(14148, "6105");
    if (const double bevetel = osszeg("1958"); bevetel != 0) {
        mezok.ir(14153, bevetel);
        mezok.ir(14160, bevetel - TetelOsszeg(szemely.tetelek, &JRtype::ktsg_ft, "1958"));
    }
    ado(14154, "6108");

    double alap = 0, szocho = 0, tanuloke = 0;
    const DolgozoIndex<JRtype> tetelek(szemely.tetelek);
    for (const BJtype &fej : szemely.fejek)
        if (fej.szocado != 0 && SzochoLapja(szemely, fej) == SzochoLap::M06) {
            const double ado = FizetendoSzocho(fej, tetelek, szemely.torveny()); // no other sheet states its allowances
            alap += fej.TBalap;
            szocho += ado;
            for (const JVtype &jv : Hozzatartozok(szemely.jogviszonyok, fej))
                tanuloke += jv.jelleg == Jelleg::Tanuloszerzodes ? ado : 0;
        }
    if (szocho != 0) {
        mezok.irHaVan(23606, alap);
        mezok.ir(23607, szocho);
        mezok.irHaVan(24466, tanuloke);
    }
}
