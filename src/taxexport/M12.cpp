#include "platform/Kerdes.h"
#include "rules/BerOsszegek.h"
#include "rules/Szabalyok.h"
#include "rules/SzochoKedvezmenyek.h"
#include "store/Szamok.h"
#include "taxexport/SzemelyLapok.h"

namespace
{
// A code below those of the law, such as 44051, has no kind here.
SzochoKedvezmeny kedvezmeny(const JRtype &tetel)
{
    const SzochoKedvezmeny &k = SzochoKedvezmenySora(tetel.kod);
    return SzokozTorles(tetel.kod) == k.kod ? k : SzochoKedvezmeny{""};
}

JVMtype munkakore(const JRtype &tetel, const JogviszonyHonap &j)
{
    for (const JVMtype &munkakor : Hozzatartozok(j.szemely.munkakorok, tetel))
        return munkakor;
    uzenet(QString::number(j.szemely.dolgozo.ssz) + " dolgozónál JVMrek hiba! Hibás lesz a feladás!");
    return j.munkakor;
}

void idoszakMezok(MezoSorok &mezok, int lap, const Idotartam &idoszak)
{
    mezok.ir(23698, lap, DatumJegyek(idoszak.kezd));
    mezok.ir(23699, lap, DatumJegyek(idoszak.vege));
}

void fejMezok(MezoSorok &mezok, int lap, const BJtype &fej)
{
    mezok.ir(23771, lap, fej.TBalap);
    mezok.ir(23772, lap, fej.szocado);
}

// An allowance of a job: what the month's payrolls have stored of it, added up
struct JogcimKedvezmeny {
    SzochoKedvezmeny fajta;
    JVMtype munkakor;
    JRtype tetel; // with the last payroll's number
    BJtype fej;

    void hozzaad(const JRtype &masik, const BJtype &masikFej, const Torveny &torveny)
    {
        // The payroll knew the daily hours, and has kept to their limit.
        const double hatar = torveny.*fajta.hatar, alap = masikFej.TBalap;
        tetel.sz_alap = std::min(
            tetel.sz_alap + std::clamp<double>(masik.sz_alap, std::min(alap, 0.0), std::max(alap, 0.0)), hatar);
        tetel.sz_ert += masik.sz_ert;
        tetel.hanyadik = masik.hanyadik;
        BJosszeadas(fej, masikFej);
    }
};

std::vector<JogcimKedvezmeny> jogcimKedvezmenyek(const JogviszonyHonap &j)
{
    std::vector<JogcimKedvezmeny> mind;
    for (const BJtype &fej : Hozzatartozok(j.szemely.fejek, j.jogviszony)) {
        if (SzochoLapja(j.szemely, fej) != SzochoLap::M12)
            continue;
        for (const JRtype &t : SzochoKedvezmenyek(j.szemely, fej)) {
            auto hol = std::ranges::find_if(mind, [&](const JogcimKedvezmeny &k) {
                return k.tetel.kod == t.kod && k.tetel.JVMssz == t.JVMssz && k.tetel.hanyadik != t.hanyadik;
            });
            if (hol == mind.end()) {
                hol = mind.insert(mind.end(), {kedvezmeny(t), munkakore(t, j), {}, {}});
                hol->tetel.kod = t.kod;
                hol->tetel.JVMssz = t.JVMssz;
            }
            hol->hozzaad(t, fej, j.szemely.torveny());
        }
    }
    return mind;
}

void jogcimKedvezmeny(MezoSorok &mezok, int lap, const JogviszonyHonap &j, const JogcimKedvezmeny &k)
{
    const Idotartam idoszak = Idotartam{k.munkakor.ervkezd, k.munkakor.ervvege}.ezenBelul(j.idoszak());
    JogviszonyMezok(mezok, 22494, lap, idoszak, j.azon());
    idoszakMezok(mezok, lap, idoszak);
    fejMezok(mezok, lap, k.fej);

    const Torveny &torveny = j.szemely.torveny();
    const double alap = k.tetel.sz_alap;
    const bool ismert = k.fajta.mertek != SzochoKedvezmeny::Ismeretlen;
    const auto ir = [&](int mezo, double osszeg) { mezok.irHaVan(mezo, lap, Kerekites(0, osszeg)); };
    mezok.ir(24014, lap, k.fajta.fajta);
    if (k.fajta.mertek == SzochoKedvezmeny::Teljes) {
        ir(24015, alap);
        ir(24016, k.tetel.sz_ert);
    } else if (ismert) {
        ir(24017, alap);
        ir(24018, k.tetel.sz_ert);
        ir(24026, SzochoAdo(alap, torveny) / 2);
    }
    mezok.ir(24032, lap, ismert ? Kerekites(0, SzochoAdo(k.fej.TBalap - alap, torveny)) : 0.0);
}

// The payrolls of a REHAB card stand together, as they share its limit.
void rehabKartya(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    const Torveny &torveny = j.szemely.torveny();
    BJtype ossz;
    double kedvezmeny = 0, fizetendo = 0;
    bool van = false;
    for (const BJtype &fej : Hozzatartozok(j.szemely.fejek, j.jogviszony))
        if (SzochoLapja(j.szemely, fej) == SzochoLap::M12 && SzochoKedvezmenyek(j.szemely, fej).empty()) {
            van = true;
            BJosszeadas(ossz, fej);
            kedvezmeny += RehabKedvezmeny(fej, torveny);
            fizetendo += SzochoMaradek(fej, torveny).osszeg;
        }
    if (!van)
        return;
    MezoSorok &mezok = bevallas.mezok;
    int &lap = bevallas.kedvezmenyLapok;
    lap = std::max(lap + 1, j.lap);
    const Idotartam idoszak = j.idoszak();
    JogviszonyMezok(mezok, 22494, lap, idoszak, j.azon());
    idoszakMezok(mezok, lap, idoszak);
    mezok.ir(24014, lap, "03");
    fejMezok(mezok, lap, ossz);
    mezok.ir(24015, lap, ossz.RehabKedvAlap);
    mezok.ir(24016, lap, kedvezmeny);
    mezok.ir(24032, lap, fizetendo);
}
} // namespace

void M12(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    // Each allowance takes a sheet, whichever relationship it is.
    for (const JogcimKedvezmeny &k : jogcimKedvezmenyek(j))
        jogcimKedvezmeny(bevallas.mezok, ++bevallas.kedvezmenyLapok, j, k);
    rehabKartya(bevallas, j);
}
