#include "platform/Kerdes.h"
#include "rules/BerOsszegek.h"
#include "rules/Naptar.h"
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

void osszegek(MezoSorok &mezok, int lap, const JRtype &tetel, const BJtype &fej, const JVMtype &munkakor,
              const Torveny &torveny)
{
    const SzochoKedvezmeny k = kedvezmeny(tetel);
    const bool betegNelkul = CONFIGrek.bsz44 == Betegszabadsag44::Kimarad;
    const double betegsz = betegNelkul ? std::max<double>(fej.betegsz, 0) : 0;
    const double hatar = SzochoKedvezmenyAlapHatar(k, munkakor, torveny);
    const double szamitott = std::max(std::min(tetel.sz_alap, fej.TBalap - betegsz), 0.0);
    const double alap = std::min(szamitott, hatar);
    const bool kimarad = betegNelkul && fej.szocado != 0 && fej.betegsz != 0;
    const bool marad = k.mertek == SzochoKedvezmeny::Kozfoglalkoztatott
                           ? szamitott > hatar || kimarad
                           : k.mertek != SzochoKedvezmeny::Ismeretlen && alap < fej.TBalap;

    const auto ir = [&](int mezo, double osszeg) { mezok.irHaVan(mezo, lap, Kerekites(0, osszeg)); };
    mezok.ir(24014, lap, k.fajta);
    if (k.mertek == SzochoKedvezmeny::Teljes) {
        ir(24015, alap);
        ir(24016, tetel.sz_ert);
    } else if (k.mertek != SzochoKedvezmeny::Ismeretlen) {
        ir(24017, alap);
        ir(24018, tetel.sz_ert);
        ir(24026, SzochoAdo(alap, torveny) / 2);
    }
    mezok.ir(24032, lap, marad ? Kerekites(0, SzochoAdo(fej.TBalap - alap, torveny)) : 0.0);
}

void rehabKartya(MezoSorok &mezok, int lap, const JogviszonyHonap &j, const BJtype &fej)
{
    const Idotartam idoszak = j.idoszak();
    const double kedvezmeny = RehabKedvezmeny(fej, j.szemely.torveny());
    JogviszonyMezok(mezok, 22494, lap, idoszak, j.azon());
    idoszakMezok(mezok, lap, idoszak);
    mezok.ir(24014, lap, "03");
    fejMezok(mezok, lap, fej);
    mezok.ir(24015, lap, fej.RehabKedvAlap);
    mezok.ir(24016, lap, kedvezmeny);
    mezok.ir(24032, lap, std::max(fej.szocado - kedvezmeny, 0.0));
}
} // namespace

void M12(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    int &lap = bevallas.kedvezmenyLapok; // each allowance takes one, whichever relationship it is
    for (const BJtype &fej : Hozzatartozok(j.szemely.fejek, j.jogviszony)) {
        if (SzochoLapja(j.szemely, fej) != SzochoLap::M12)
            continue;
        auto kedvezmenyek = SzochoKedvezmenyek(j.szemely, fej);
        for (const JRtype &tetel : kedvezmenyek) {
            const JVMtype munkakor = munkakore(tetel, j);
            const Idotartam idoszak = Idotartam{munkakor.ervkezd, munkakor.ervvege}.ezenBelul(j.idoszak());
            JogviszonyMezok(mezok, 22494, ++lap, idoszak, j.azon());
            idoszakMezok(mezok, lap, idoszak);
            fejMezok(mezok, lap, fej);
            osszegek(mezok, lap, tetel, fej, munkakor, j.szemely.torveny());
        }
        if (kedvezmenyek.empty()) {
            lap = std::max(lap + 1, j.lap);
            rehabKartya(mezok, lap, j, fej);
        }
    }
}
