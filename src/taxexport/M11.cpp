#include "store/Szamok.h"
#include "taxexport/SzemelyLapok.h"

void M11(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    enum : Integer { START15 = 1, START2, STARTplusz, STARTextra, STARTbonusz, REHAB };
    struct Kedvezmeny {
        double alap = 0, osszeg = 0;
        void operator+=(const JRtype &t) { alap += t.sz_alap, osszeg += t.sz_ert; }
    };
    const Integer fajta = j.jogviszony.jvfajt;
    const bool start = fajta >= START15 && fajta <= STARTplusz;
    // By how much of the tax is let off: most of it, all, the smaller part.
    Kedvezmeny nagyobb, teljes, kisebb;
    for (const JRtype &t : Hozzatartozok(j.szemely.tetelek, j.jogviszony))
        if (t.kod.kezdodik("4301")) {
            if (start)
                nagyobb += t;
            else if (fajta == STARTextra || fajta == STARTbonusz)
                teljes += t;
        } else if (t.kod.kezdodik("4302")) {
            if (start)
                kisebb += t;
            else if (fajta == STARTextra)
                nagyobb += t;
        }
    double alap = 0, ado = 0, startAlap = 0;
    for (const BJtype &fej : Hozzatartozok(j.szemely.fejek, j.jogviszony)) {
        alap += fej.TBalap;
        ado += fej.szocado;
        startAlap += fej.ST1alap + fej.ST2alap;
    }
    if (startAlap == 0 || fajta == REHAB)
        return;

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
            mezok.ir(mezo, lap, SzochoAdo(k.alap) - k.osszeg);
    };
    fizetendo(23723, nagyobb);
    fizetendo(23725, kisebb);
    mezok.ir(23751, lap, Kerekites(0, SzochoAdo(alap - (teljes.alap + nagyobb.alap + kisebb.alap))));
    const Idotartam startIdo = Idotartam{j.jogviszony.spkezd, j.jogviszony.spvege}.ezenBelul(j.idoszak());
    mezok.ir(21200, lap, DatumJegyek(startIdo.kezd));
    mezok.ir(21201, lap, DatumJegyek(startIdo.vege));
    if (fajta >= START15 && fajta <= STARTbonusz)
        mezok.ir(22485, lap, QByteArray(1, "11235"[fajta - START15]));
    JogviszonyMezok(mezok, 22479, lap, j.idoszak(), j.azon());
}
