#include "platform/Kerdes.h"
#include "rules/Keresesek.h"
#include "rules/Szabalyok.h"
#include "store/Szamok.h"
#include "taxexport/SzemelyLapok.h"

#include <map>

void M11(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    bool kell = false;
    double alap = 0, ado = 0;
    Integer kartya = j.jogviszony.jvfajt;
    for (const BJtype &fej : Hozzatartozok(j.szemely.fejek, j.jogviszony))
        if (SzochoLapja(j.szemely, fej) == SzochoLap::M11) {
            kell = true;
            alap += fej.TBalap;
            ado += fej.szocado;
            if (fej.jvfajt != FoglMod::Normal) // payrolls of old do not tell it
                kartya = fej.jvfajt;
        }
    if (!kell)
        return;

    struct Kedvezmeny {
        double alap = 0, osszeg = 0;
    };
    const Torveny &torveny = j.szemely.torveny();
    std::map<StartKedvezmeny, Kedvezmeny> kedvezmenyek;
    for (const JRtype &t : Hozzatartozok(j.szemely.tetelek, j.jogviszony)) {
        Kedvezmeny &k = kedvezmenyek[StartKedvezmenyMerteke(t, torveny)];
        k.alap += t.sz_alap;
        k.osszeg += t.sz_ert;
    }
    const Kedvezmeny teljes = kedvezmenyek[StartKedvezmeny::Teljes], nagyobb = kedvezmenyek[StartKedvezmeny::Nagyobb],
                     kisebb = kedvezmenyek[StartKedvezmeny::Kisebb];

    MezoSorok &mezok = bevallas.mezok;
    const int lap = j.lap;
    mezok.ir(23638, lap, alap);
    mezok.ir(23639, lap, ado);
    const auto kedvezmeny = [&](int alapMezo, int osszegMezo, const Kedvezmeny &k) {
        if (k.alap == 0)
            return;
        mezok.ir(alapMezo, lap, k.alap);
        mezok.ir(osszegMezo, lap, k.osszeg);
    };
    kedvezmeny(23594, 23596, teljes);
    kedvezmeny(23597, 23598, nagyobb);
    kedvezmeny(23601, 23602, kisebb);
    const auto fizetendo = [&](int mezo, const Kedvezmeny &k) {
        if (k.osszeg != 0)
            mezok.ir(mezo, lap, SzochoAdo(k.alap, torveny) - k.osszeg);
    };
    fizetendo(23723, nagyobb);
    fizetendo(23725, kisebb);
    mezok.ir(23751, lap, Kerekites(0, SzochoAdo(alap - (teljes.alap + nagyobb.alap + kisebb.alap), torveny)));
    const Idotartam startIdo = Idotartam{j.jogviszony.spkezd, j.jogviszony.spvege}.ezenBelul(j.idoszak());
    mezok.ir(21200, lap, DatumJegyek(startIdo.kezd));
    mezok.ir(21201, lap, DatumJegyek(startIdo.vege));
    // The cards as the form numbers them
    if (kartya >= FoglMod::StartMasfel && kartya <= FoglMod::StartBonusz)
        mezok.ir(22485, lap, QByteArray(1, "11235"[kartya - FoglMod::StartMasfel]));
    else
        uzenet(DolgozoNeve(j.szemely.dolgozo) +
               " dolgozónál a jogviszony lapon már nincs beállítva a START kártya fajtája! Az átadást elvégeztem, az "
               "M11 lapon majd be kell állítania kézzel!");
    JogviszonyMezok(mezok, 22479, lap, j.idoszak(), j.azon());
}
