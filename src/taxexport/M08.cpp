#include "platform/Kerdes.h"
#include "rules/Kodtablak.h"
#include "store/Datumok.h"
#include "store/Szamok.h"
#include "taxexport/SzemelyLapok.h"

namespace
{
void idoszak(MezoSorok &mezok, int elsoMezo, int lap, const Idotartam &ido)
{
    mezok.ir(elsoMezo, lap, DatumJegyek(ido.kezd));
    mezok.ir(elsoMezo + 1, lap, DatumJegyek(ido.vege));
}

void munkakor(MezoSorok &mezok, const JogviszonyHonap &j, int lap)
{
    const JVMtype &m = j.munkakor;
    if (SzamTisztitas(m.feor).toInt() != 0) {
        mezok.ir(13653, lap, m.feor);
        idoszak(mezok, 13654, lap, j.idoszak());
    }
    // The form asks it of partners who are students (TanuloTag), but not of the others.
    const bool munkaidoNelkul = j.jellege({Jelleg::FofoglalkozasuTag, Jelleg::MellekTag, Jelleg::Megbizas,
                                           Jelleg::NyugdijasTag, Jelleg::TagsagMellettiTag, Jelleg::EVMellettiTag});
    if (m.napiora <= 0 || munkaidoNelkul || !Egyike(m.mido, {Mido::Teljes, Mido::Resz}))
        return;
    const int mezo = m.mido == Mido::Teljes ? 13662 : 13659;
    mezok.ir(mezo, lap, NullaToltes(int(m.hetiora), 2));
    idoszak(mezok, mezo + 1, lap, j.idoszak());
}

// `lap`: the sheet on which the relationship goes on
void tavolletek(MezoSorok &mezok, const JogviszonyHonap &j, int &lap)
{
    const Idotartam &honap = j.szemely.idoszak;
    int sor = 1;
    for (const KIESOtype &k : j.kiesok) {
        const bool tavollet =
            k.kod == NapKod::FizetesNelkuli || k.kod == NapKod::Tappenz || k.kod >= NapKod::NincsFajta;
        if (!tavollet || k.kezd < honap.kezd || k.kezd > honap.vege)
            continue;
        const int mezo = sor <= 11 ? 13665 + 3 * sor : 15387 + 3 * sor;
        mezok.ir(mezo, lap, NullaToltes(TavolletKod(k.kod), 2));
        idoszak(mezok, mezo + 1, lap, {k.kezd, k.vege});
        if (++sor > 13) { // a sheet has 13 rows, whatever the message says
            ++lap;
            sor = 1;
            uzenet("14-nél több kieső idő! Új dinamikus lapot kell nyitni!");
        }
    }
}

// Part-time work counts in proportion as service time when its pension contribution base stays below the minimum wage
// of the days that were not lost.
void aranyosSzolgalatiIdo(MezoSorok &mezok, const JogviszonyHonap &j, int lap)
{
    auto munkaidok = Hozzatartozok(j.szemely.munkaidok, j.munkakor);
    const HMItype m = munkaidok.empty() ? HMItype() : munkaidok.front();
    const int kieso = m.tappenznap + m.nemalkalm + m.egyebkieso;
    const double minimalber = j.szemely.torveny().Minimalber;
    const double hatar = kieso == 0 ? minimalber : (HonapHossza(j.szemely.honap) - kieso) * minimalber / 30;
    if (hatar < 0)
        uzenet("Hiba történt az arányos szolgálati idő számításakor. Kérem, jelezze a program forgalmazójánál!");
    // Kinds of insured relationships
    static const QStringList NEM_KELL = {"25", "30", "34", "35", "37", "39", "42", "50", "53",
                                         "59", "60", "83", "91", "92", "93", "94", "97"};
    if (NEM_KELL.contains(j.azon().mid(3, 2)))
        return;
    double alap = 0;
    for (const BJtype &fej : Hozzatartozok(j.szemely.fejek, j.munkakor))
        alap += fej.anyugdd;
    mezok.ir(13715, lap, j.munkakor.mido == Mido::Resz && hatar > alap ? "I" : "N");
}
} // namespace

void M08(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    const int elotte = mezok.db();
    int &lap = bevallas.munkaidoLapok;
    lap = std::max(lap + 1, j.lap);
    munkakor(mezok, j, lap);
    tavolletek(mezok, j, lap);
    aranyosSzolgalatiIdo(mezok, j, lap);
    const Datum &kilep = j.jogviszony.kilep;
    if (kilep >= j.szemely.idoszak.kezd && kilep <= j.szemely.idoszak.vege)
        mezok.ir(20127, lap, DatumJegyek(kilep));
    const JVMtype &m = j.munkakor;
    if (!UresDatumE(m.gyedkezd) || !UresDatumE(m.gyedvege)) {
        mezok.ir(24198, lap, DatumJegyek(m.gyedkezd));
        mezok.ir(24207, lap, DatumJegyek(m.gyedvege));
    }
    if (!UresDatumE(m.gyeskezd) || !UresDatumE(m.gyesvege))
        idoszak(mezok, 24208, lap, {m.gyeskezd, m.gyesvege});
    if (mezok.db() != elotte)
        JogviszonyMezok(mezok, 16494, lap, j.idoszak(), j.azon());
}
