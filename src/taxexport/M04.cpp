#include "rules/BerOsszegek.h"
#include "rules/Jovedelmek.h"
#include "taxexport/SzemelyLapok.h"

#include <map>

namespace
{
using Mezok = std::map<int, double>; // amounts by the field that they are written to

constexpr int ISMERETLEN = -1;

// How the cost of the income was found, as the form numbers it.
int koltsegKod(Integer ktsgtip)
{
    constexpr int KODOK[] = {0, 1, 2, 3, 1, 3};
    return ktsgtip >= 0 && ktsgtip < int(std::size(KODOK)) ? KODOK[ktsgtip] : ISMERETLEN;
}

void koltseges(Mezok &m, const Jovedelem &j, int bevetel, int koltseg)
{
    m[bevetel] += j.bevetel;
    m[koltseg] += j.koltseg;
}

void jovedelem(Mezok &m, const Jovedelem &j)
{
    if (j.kod.kezdodik("1803", "1804", "17031")) // posting abroad, paid apart
        return koltseges(m, j, 24000, 24001);
    if (j.kod.kezdodik("1801", "1802")) { // and with the wage
        m[22809] += j.osszeg();
        return koltseges(m, j, 22810, 22811);
    }
    switch (j.sor) {
    case 2:
        m[12157] = j.ktsgtip == KtsgTip::Szazalekos ? 6 : j.ktsgtip;
        return koltseges(m, j, 12158, 12159);
    case 4:
    case 5:
        m[12165] += j.osszeg();
        return;
    case 6:
        m[12166] = koltsegKod(j.ktsgtip);
        return koltseges(m, j, 12167, 12168);
    case 7:
        m[12177] = koltsegKod(j.ktsgtip);
        if (IngatlanBerbeadasE(j.kod)) // once more
            koltseges(m, j, 24252, 24253);
        return koltseges(m, j, 12172, 14117);
    case 14:
        return koltseges(m, j, 24069, 24070);
    default:
        m[12156] += j.osszeg();
    }
}

void elsoHazas(MezoSorok &mezok, const JogviszonyHonap &j)
{
    const double alap = TetelOsszeg(j.szemely.tetelek, &JRtype::sz_alap, "6304");
    if (alap == 0)
        return;
    JVtype jv = j.jogviszony; // the one that the allowance was taken in tells who shares it
    for (const JVtype &masik : j.szemely.jogviszonyok)
        if (TetelOsszeg(Hozzatartozok(j.szemely.tetelek, masik), &JRtype::sz_alap, "6304") != 0)
            jv = masik;
    mezok.ir(24542, std::max<double>(jv.ehosszeg, alap)); // it may have ended since
    mezok.ir(24210, alap);
    mezok.ir(24255, jv.ehfajta == ElsoHazasKedv::Megosztva ? "2" : "1");
    mezok.ir(24257, jv.EHtarsazon);
    mezok.ir(24256, jv.EHtarsNev);
}
} // namespace

void M04(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    const SzemelyHonap &szemely = j.szemely;
    const auto tetelek = [&](const char *kod) { return TetelOsszeg(szemely.tetelek, &JRtype::sz_ert, kod); };
    Mezok m;
    double csaladi = 0, szja = 0;
    for (const BJtype &fej : szemely.fejek) {
        for (const Jovedelem &ez : Jovedelmek(fej, Hozzatartozok(szemely.tetelek, fej)))
            jovedelem(m, ez);
        csaladi += fej.csalkedv;
        szja += OsszevontSZJA(fej);
    }
    if (m[12156] > 0) // members' fees lower wages only; those of 93013 are negative income already
        m[12156] -= tetelek("9301") - tetelek("93013");

    MezoSorok &mezok = bevallas.mezok;
    const auto irHaVan = [&](std::initializer_list<int> ezek) {
        for (const int mezo : ezek)
            mezok.irHaVan(mezo, m[mezo]);
    };
    irHaVan({12156, 12157, 12158, 12159});
    if (m[24000] != 0) {
        mezok.ir(23999, tetelek("18031") != 0 || tetelek("17031") != 0 ? 1 : 0);
        irHaVan({24000, 24001});
    }
    irHaVan({12165});
    if (m[12167] != 0) {
        if (m[12166] != ISMERETLEN)
            mezok.ir(12166, m[12166]);
        irHaVan({12167, 12168});
    }
    if (m[12177] != ISMERETLEN && (m[12172] != 0 || m[14117] != 0))
        irHaVan({12177});
    irHaVan({12172, 14117, 24252, 24253, 24069, 24070, 22809, 22810, 22811});
    if (csaladi != 0) {
        mezok.ir(24543, CsaladiKedvezmeny(szemely));
        mezok.ir(22819, csaladi);
    }
    elsoHazas(mezok, j);
    mezok.ir(22830, szja);
    mezok.ir(22831, szja);
    if (std::ranges::any_of(szemely.tetelek, SzemelyiKedvezmenyE, &JRtype::kod))
        mezok.ir(22834, "X");
}
