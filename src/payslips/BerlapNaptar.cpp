#include "payroll/Munkaido.h"
#include "payslips/BerlapIro.h"
#include "rules/Kieso.h"
#include "rules/Kodtablak.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
constexpr int NAPOK = 7, CELLA = 7;

// The lines of the summary. The first two keep their place when they are empty.
QStringList osszesito(const Berlap &lap, double ledolgozottOrak, const QString &dij)
{
    const HMItype &m = lap.munkaido;
    const double napiora = lap.munkakor.napiora;
    QStringList sorok;
    const auto sor = [&](const char *nev, int napok, double orak) {
        if (napok != 0)
            sorok += FixSzelesseg(nev, 30) + " " + BalraToltes(napok, 2) + " " + SzamFormazas(5, 1, orak);
        else if (sorok.size() < 2)
            sorok += "";
    };
    const auto napi = [&](const char *nev, int napok) { sor(nev, napok, napok * napiora); };
    sor("Naptári nap", m.naptarinap, Kerekites(0, m.naptarinap * napiora));
    sor("Munkanap (Osztószám)", m.munkanap, Kerekites(0, m.munkanap * napiora));
    sor("Ledolgozott (D)", m.ledolgnap, ledolgozottOrak);
    napi("Pihenőnap (P)", m.pihenonap);
    sor("Fizetett szabadság (FS)", m.fizszab, NapfajtaOrak(m, NapKod::Szabadsag, napiora));
    napi("Fizetett ünnep (FÜ)",
         lap.munkakor.bermod == Bermod::HaviDijas ? 0 : m.fizunnep); // contained in a monthly wage
    napi("Fizetett távollét (FT)", m.fiztavol);
    napi("Fiz. nélküli távollét (NT)", m.fntavol);
    napi("Betegszabadság (BS)", m.betegszab);
    napi("Táppénz (TP)", m.tappenznap);
    napi("Fiz. nélküli szab. (FN)", m.fnszab);
    napi("Nem állt jogviszonyban (--)", m.nemalkalm);
    napi("Egyéb kieső idő", EgyebKiesoNapok(m) - m.nemalkalm);
    if (!dij.isEmpty())
        sorok += "Napi távolléti díj: " + dij + " Ft";
    return sorok;
}
} // namespace

void BerlapNaptar(BerlapIro &iro, double ledolgozottOrak, const QString &dij)
{
    const HMItype &m = iro.lap.munkaido;
    QStringList mellette = osszesito(iro.lap, ledolgozottOrak, dij);
    const auto sor = [&](const QString &naptar) {
        const QString adat = mellette.isEmpty() ? "" : mellette.takeFirst();
        iro.sor(naptar + (adat.isEmpty() ? "" : "  " + adat), 0);
    };
    const auto vonal = [&](QChar bal, QChar kozep, QChar jobb) {
        sor(bal + QStringList(NAPOK, Vonal(CELLA)).join(kozep) + jobb);
    };

    iro.vastag("Munkaidő adatok" + QString(44, ' ') + "Összesítő adatok" + QString(14, ' ') + "nap óra", 0);
    const bool hatHet = std::any_of(m.napok.begin() + 5 * NAPOK, m.napok.end(), [](auto &nap) { return nap.nap != 0; });
    for (int het = 0; het < (hatHet ? 6 : 5); ++het) {
        if (het == 0)
            vonal(u'┌', u'┬', u'┐');
        else
            vonal(u'├', u'┼', u'┤');
        QString napok = "│";
        for (int i = 1; i <= NAPOK; ++i) {
            const HMItype::Nap &nap = m.napok[het * NAPOK + i];
            napok += " " + FixSzelesseg(NapfajtaAdatok(nap.kod).jel, 2) + " " +
                     (nap.nap == 0 ? "  " : BalraToltes(nap.nap, 2)) + " │";
        }
        sor(napok);
    }
    vonal(u'└', u'┴', u'┘');
    for (const QString &adat : std::as_const(mellette))
        iro.sor(QString(NAPOK * (CELLA + 1) + 3, ' ') + adat, 0);
}
