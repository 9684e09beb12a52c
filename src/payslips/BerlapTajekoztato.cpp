#include "payslips/BerlapIro.h"
#include "payslips/BerlapTorzs.h"
#include "platform/Beallitasok.h"
#include "rules/Szabalyok.h"
#include "rules/Torveny.h"
#include "store/Szamok.h"

// What stands below the amounts: tax allowances, the company's closing clause, unexcused days.

namespace
{
QString adat(const QString &szoveg, double osszeg)
{
    return JobbraToltes(szoveg, 65) + SzamFormazas(10, 0, osszeg);
}

void kedvezmenyek(BerlapIro &iro)
{
    const BJtype &f = iro.lap.fej;
    const bool nemet = iro.nyelv == Nyelv::Nemet;
    if (f.csalkedv != 0 || f.csalkedvjar_t != 0 || f.EHkedv != 0) {
        iro.lapok.ellenoriz();
        iro.vastag(iro.szoveg("Tájékoztató adatok", "Vorläufige Daten", "Information"));
        iro.sor(adat(
            iro.szoveg("Az adóalap számításnál figyelembe vett családi kedvezmény :",
                       "Die Bemessungsgrundlage Berechnung der Familienbeihilfe :", "Tax base Reduction (family) :"),
            f.csalkedv));
        if (!nemet)
            iro.sor(adat(iro.szoveg("Az adóalap számításnál figyelembe vett első házas kedv.   :", "",
                                    "Tax base Reduction (first marriage) :"),
                         f.EHkedv));
        iro.sor(adat(iro.szoveg("Adóelőleg számításnál ténylegesen figyelembe vett adóalap :",
                                "Die Basis tatsächlich voraus Steuerberechnung :", "Tax base after Reductions :"),
                     f.adoalap - f.csalkedv - f.EHkedv));
        if (iro.nyelv == Nyelv::Magyar && CONFIGrek.csalkedvftra) {
            const double szja = TorvenyEkkor(iro.lap.honap).Szja;
            // Half a forint of an allowance is meant to be rounded down.
            const auto ado = [&](double alap) { return Kerekites(0, alap * szja / 100 - 0.1); };
            iro.vastag(adat("Igénybe vett személyi jövedelemadó kedvezmény :", ado(f.csalkedv) + ado(f.EHkedv)));
        }
        if (f.csalkedvjar_t != 0 && !nemet) {
            const QString sor = adat(
                iro.szoveg("Igénybe vett családi járulék kedvezmény :", "", "Family contribution allowance used :"),
                f.csalkedvjar_t);
            CONFIGrek.csalkedvftra ? iro.vastag(sor) : iro.sor(sor);
        }
    }
    if (nemet)
        iro.sor(adat("Genutzte insgesamt Steuerleichterungen :", f.szjakem + f.szjakek));
}

int igazolatlanNapok(const Berlap &lap)
{
    std::ptrdiff_t napok = 0;
    for (const HonapAdatok &honap : lap.torzs->honapok)
        for (const HMItype *munkaido : honap.munkaidok.index()[lap.dolgozo.ssz])
            napok += std::ranges::count(munkaido->napok, NapKod::Igazolatlan, &HMItype::Nap::kod);
    return int(napok);
}
} // namespace

void BerlapTajekoztato(BerlapIro &iro)
{
    if (iro.lap.fej.efjell == EFJelleg::Nincs)
        kedvezmenyek(iro);
    if (iro.nyelv != Nyelv::Magyar)
        return;
    const auto sor = [&](const QString &szoveg) {
        iro.lapok.ellenoriz();
        iro.sor(szoveg);
    };
    if (!iro.lap.torzs->zaradek.isEmpty())
        sor({});
    for (const QString &szoveg : iro.lap.torzs->zaradek)
        sor(szoveg);
    if (CegreBeallitva("igazolatlan_figyelmeztetes")) {
        for (const QString &szoveg : beallitasSorai("igazolatlan_figyelmeztetes_szovege"))
            sor(szoveg);
        sor("Önnek " + AktualisEv + ". január 01-től " + BalraToltes(igazolatlanNapok(iro.lap), 2) +
            " igazolatlan napja van. A  harmadik  ilyen  figyelmeztetés  után,");
        sor("amely egy 52 hetes periódusban beköketkezik a munkahelyi szabályzat értelmében elbocsájtható.");
    }
}
