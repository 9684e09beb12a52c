#include "masterdata/Szabadsag.h"
#include "store/Szamok.h"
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

void berjovedelem(Mezok &m, const JRtype &t)
{
    if (t.kod.kezdodik("110", "111", "112", "113", "1151", "116", "1153", "1154", "1156", "126", "198", "117", "119",
                       "160"))
        m[12156] += t.sz_ert;
    if (t.kod.kezdodik("1701")) {
        m[12157] = t.ktsgtip == 1 ? 6 : t.ktsgtip;
        m[12158] += t.sz_ert;
        m[12159] += t.ktsg_ft;
    }
    // Members' fees lower the wage that stands before them; the amounts of 93013 are negative.
    if (t.kod.kezdodik("9301") && m[12156] > 0)
        m[12156] += t.kod.kezdodik("93013") ? t.sz_ert : -t.sz_ert;
    if (t.kod.kezdodik("190", "120", "140"))
        m[12165] += t.sz_ert;
    if (t.kod.kezdodik("127"))
        m[12165] += t.ktsg_ft;
}

void koltseggelJaro(Mezok &m, const JRtype &t)
{
    if (t.kod.kezdodik("1702", "1703") && !t.kod.kezdodik("17031")) {
        m[12166] = koltsegKod(t.ktsgtip);
        m[12167] += t.sz_ert;
        m[12168] += t.ktsg_ft != 0 ? t.ktsg_ft : Kerekites(0, (1 - t.SZJAalp / 100) * t.sz_ert);
    }
    const bool tizSzazalek = t.ktsg_ft == 0 && t.ktsgtip == 1;
    if (t.kod.kezdodik("125")) {
        m[12177] = koltsegKod(t.ktsgtip);
        m[12172] += t.sz_ert;
        m[14117] += tizSzazalek ? EgeszreKerekites(0.1 * t.sz_ert) : t.ktsg_ft;
    }
    if (t.kod.kezdodik("1259")) {
        m[24252] += t.sz_ert;
        m[24253] += tizSzazalek ? Kerekites(0, 0.1 * t.sz_ert) : t.ktsg_ft;
    }
    if (t.kod.kezdodik("128")) {
        m[24069] += t.sz_ert;
        m[24070] += t.ktsg_ft;
    }
}

void kulszolgalat(Mezok &m, const JRtype &t)
{
    if (t.kod.kezdodik("1801", "1802")) {
        m[22810] += t.sz_ert;
        m[t.kod.kezdodik("1801") ? 22809 : 22811] += t.sz_ert;
    }
    if (t.kod.kezdodik("1803", "1804", "17031"))
        m[24000] += t.sz_ert;
    if (t.kod.kezdodik("1803", "17031"))
        m[24001] += t.sz_ert;
    if (t.kod.kezdodik("18031", "17031"))
        m[23999] = 1;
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
    mezok.ir(24542, jv.ehosszeg);
    mezok.ir(24210, alap);
    mezok.ir(24255, jv.ehfajta == 2 ? "2" : "1");
    mezok.ir(24257, jv.EHtarsazon);
    mezok.ir(24256, jv.EHtarsNev);
}
} // namespace

void M04(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    const SzemelyHonap &szemely = j.szemely;
    Mezok m;
    for (const JRtype &t : szemely.tetelek) {
        berjovedelem(m, t);
        koltseggelJaro(m, t);
        kulszolgalat(m, t);
    }
    double csaladi = 0, szja = 0;
    for (const BJtype &fej : szemely.fejek) {
        csaladi += fej.csalkedv;
        szja += fej.szjam - fej.szjakem;
    }

    MezoSorok &mezok = bevallas.mezok;
    const auto irHaVan = [&](std::initializer_list<int> ezek) {
        for (const int mezo : ezek)
            mezok.irHaVan(mezo, m[mezo]);
    };
    irHaVan({12156, 12157, 12158, 12159});
    if (m[24000] != 0) {
        mezok.ir(23999, m[23999]);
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
        mezok.ir(24543, szemely.csalad.empty() ? 0 : HaviCsaladiKedvezmeny(szemely.csalad.front(), szemely.honap));
        mezok.ir(22819, csaladi);
    }
    elsoHazas(mezok, j);
    mezok.ir(22830, szja);
    mezok.ir(22831, szja);
    if (std::ranges::any_of(szemely.tetelek, [](const JRtype &t) { return t.kod.kezdodik("6204"); }))
        mezok.ir(22834, "X");
}
