#include "platform/Kerdes.h"
#include "rules/BerOsszegek.h"
#include "rules/Naptar.h"
#include "store/Szamok.h"
#include "taxexport/SzemelyLapok.h"

namespace
{
// How much of the tax on the base is let off. FeleHatarig: half, and what lies beside the base is left out unless it
// exceeds the limit.
enum class Mertek { Ismeretlen, Teljes, Fele, FeleHatarig };

struct Kedvezmeny {
    const char *fajta = ""; // as the form numbers them
    Mertek mertek = Mertek::Ismeretlen;
};

int kod(const JRtype &tetel)
{
    return int(SzovegbolSzam(tetel.kod));
}

Kedvezmeny kedvezmeny(const JRtype &tetel)
{
    using enum Mertek;
    static const QHash<int, Kedvezmeny> MIND = {
        {4401, {"05", Fele}},        {4402, {"07", Fele}},   {4403, {"08", Fele}},        {4404, {"04", Teljes}},
        {4405, {"10", Teljes}},      {4406, {"10", Fele}},   {4407, {"06", Teljes}},      {4408, {"09", Teljes}},
        {4409, {"09", Fele}},        {4410, {"12", Teljes}}, {4411, {"02", FeleHatarig}}, {4412, {"02", FeleHatarig}},
        {4413, {"02", FeleHatarig}}, {4414, {"11", Teljes}}, {4415, {"11", Fele}},        {4416, {"13", Fele}},
        {4417, {"15", Fele}},
    };
    return MIND.value(kod(tetel));
}

// The largest base of an allowance, by the daily hours of the job. Researchers (4410, 4416) have no other one here;
// their higher limits are those of the vocational training contribution.
double alapHatara(const JRtype &tetel, double napiora, const Torveny &torveny)
{
    const double arany = std::min(napiora, 8.0) / 8;
    switch (kod(tetel)) {
    case 4404:
        return arany * 2 * torveny.Minimalber;
    case 4405:
    case 4406:
        return torveny.SzochoKedvezmenyHatar;
    case 4411:
        return torveny.KozfoglHatar;
    case 4412:
    case 4413:
        return torveny.KozfoglSzakkepzettHatar;
    default:
        return arany * torveny.SzochoKedvezmenyHatar;
    }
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

void osszegek(MezoSorok &mezok, int lap, const JRtype &tetel, const BJtype &fej, double napiora, const Torveny &torveny)
{
    const auto [fajta, mertek] = kedvezmeny(tetel);
    const double betegsz = CONFIGrek.bsz44 == Betegszabadsag44::Beleszamit ? 0 : std::max(fej.betegsz, 0.0);
    const double hatar = alapHatara(tetel, napiora, torveny);
    const double szamitott = std::max(std::min(tetel.sz_alap, fej.TBalap - betegsz), 0.0);
    const double alap = std::min(szamitott, hatar);
    const bool kimarad = fej.szocado != 0 && fej.betegsz != 0 && CONFIGrek.bsz44 == Betegszabadsag44::Kimarad;
    const bool marad = mertek == Mertek::FeleHatarig ? szamitott > hatar || kimarad
                                                     : mertek != Mertek::Ismeretlen && alap < fej.TBalap;

    const auto ir = [&](int mezo, double osszeg) { mezok.irHaVan(mezo, lap, Kerekites(0, osszeg)); };
    mezok.ir(24014, lap, fajta);
    if (mertek == Mertek::Teljes) {
        ir(24015, alap);
        ir(24016, tetel.sz_ert);
    } else if (mertek != Mertek::Ismeretlen) {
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
            osszegek(mezok, lap, tetel, fej, munkakor.napiora, j.szemely.torveny());
        }
        if (kedvezmenyek.empty()) {
            lap = std::max(lap + 1, j.lap);
            rehabKartya(mezok, lap, j, fej);
        }
    }
}
