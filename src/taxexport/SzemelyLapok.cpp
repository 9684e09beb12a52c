#include "taxexport/SzemelyLapok.h"

namespace
{
bool egyike(Integer jelleg, std::initializer_list<Integer> jellegek)
{
    return std::ranges::find(jellegek, jelleg) != jellegek.end();
}

bool kiva()
{
    return CONFIGrek.adomod == 1;
}
} // namespace

Idotartam JogviszonyHonap::idoszak() const
{
    return Idotartam{jogviszony.belep, jogviszony.kilep}.ezenBelul(szemely.idoszak);
}

void JogviszonyMezok(MezoSorok &mezok, int elsoMezo, int lap, const Idotartam &idoszak, const QString &azon)
{
    mezok.ir(elsoMezo, lap, DatumJegyek(idoszak.kezd));
    mezok.ir(elsoMezo + 1, lap, DatumJegyek(idoszak.vege));
    AzonositoMezok(mezok, elsoMezo + 2, lap, azon);
}

void AzonositoMezok(MezoSorok &mezok, int elsoMezo, int lap, const QString &azon)
{
    mezok.ir(elsoMezo, lap, azon.mid(0, 2));
    mezok.ir(elsoMezo + 1, lap, azon.mid(3, 2));
    mezok.ir(elsoMezo + 2, lap, azon.mid(6, 6));
    mezok.ir(elsoMezo + 3, lap, azon.mid(13, 3));
}

std::span<const SzemelyLap> SzemelyLapok()
{
    static const std::vector<SzemelyLap> LAPOK = {
        {SzemelyLap::Jogviszonyonkent, M10, M10kell},
        {SzemelyLap::Jogviszonyonkent, M12, M12kell},
        {SzemelyLap::Jogviszonyonkent, M11, M11kell},
        {SzemelyLap::Egyszerusitettenkent, M13},
    };
    return LAPOK;
}

bool M08kell(const JogviszonyHonap &j)
{
    constexpr Integer ESETI = 3; // working time
    const Integer jelleg = j.jogviszony.jelleg;
    return (j.munkakor.mido != ESETI || egyike(jelleg, {3, 25, 27})) && !egyike(jelleg, {19, 50, 51, 55});
}

bool M09kell(const JogviszonyHonap &j)
{
    return !egyike(j.jogviszony.jelleg, {36, 50, 51});
}

bool M10kell(const JogviszonyHonap &j)
{
    constexpr Integer EKHO = 9;
    return j.jogviszony.jvfajt == EKHO;
}

bool M11kell(const JogviszonyHonap &j)
{
    return !kiva() && SzochoKedvezmenyek(j).empty();
}

bool M12kell(const JogviszonyHonap &)
{
    return !kiva();
}
