#include "taxexport/SzemelyLapok.h"

namespace
{
// Whether the payroll's social contribution tax stands on the sheets of its allowances, 11 or 12.
bool kedvezmenyLapon(const SzemelyHonap &szemely, const JVtype &jv, const BJtype &fej)
{
    constexpr Integer REHAB = 6;
    if (!SzochoKedvezmenyek(szemely, jv).empty())
        return !SzochoKedvezmenyek(szemely, fej).empty();
    double start = 0;
    for (const BJtype &f : Hozzatartozok(szemely.fejek, jv)) {
        if (jv.jvfajt == REHAB && f.RehabKedvAlap != 0)
            return &f == &fej; // the sheet has room for one
        start += f.ST1alap + f.ST2alap;
    }
    return jv.jvfajt != REHAB && start != 0;
}
} // namespace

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

    constexpr Integer TANULO = 19;
    double alap = 0, szocho = 0, tanuloke = 0;
    for (const JVtype &jv : szemely.jogviszonyok)
        for (const BJtype &fej : Hozzatartozok(szemely.fejek, jv))
            if (!kedvezmenyLapon(szemely, jv, fej)) {
                alap += fej.TBalap;
                szocho += fej.szocado;
                tanuloke += jv.jelleg == TANULO ? fej.szocado : 0;
            }
    if (szocho != 0) {
        mezok.irHaVan(23606, alap);
        mezok.ir(23607, szocho);
        mezok.irHaVan(24466, tanuloke);
    }
}
