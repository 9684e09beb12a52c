#include "payslips/Cimletjegyzek.h"

#include "rules/Keresesek.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"
#include "store/nyomtatas/Lapozo.h"

namespace
{
constexpr int CIMLETEK[] = {20000, 10000, 5000, 2000, 1000, 500, 200, 100, 50, 20, 10, 5, 2, 1};
constexpr int SZELESSEG = 105;

// How many of each are handed out, and then the net pay and its part in cash.
using Oszlopok = Osszegek<std::size(CIMLETEK) + 2>;

Oszlopok oszlopok(double jarandosag, double penztar, double legnagyobb)
{
    Oszlopok o;
    const double kifizetes = 5 * Kerekites(0, Kerekites(2, penztar) / 5);
    double maradek = kifizetes;
    std::size_t i = 0;
    for (int cimlet : CIMLETEK) {
        if (cimlet <= legnagyobb)
            o[i] = std::floor(maradek / cimlet);
        maradek -= o[i++] * cimlet;
    }
    o[i] = jarandosag;
    o[i + 1] = kifizetes;
    return o;
}

// The counts of a large company are wider than their columns and take blanks of the text before them.
QString sor(const QString &eleje, const Oszlopok &o)
{
    QString cellak;
    for (std::size_t i = 0; i < std::size(CIMLETEK); ++i)
        cellak += SzamPonttal(3, 0, o[i]) + ' ';
    cellak += SzamPonttal(10, 0, o.end()[-2]) + ' ' + SzamPonttal(10, 0, o.end()[-1]);
    return eleje.leftJustified(SZELESSEG - cellak.size(), ' ', true) + cellak;
}
} // namespace

void Cimletjegyzek(Nyomtatas &ny, const KifizetesiLista &lista, double legnagyobb)
{
    Oszlopok mind;
    const auto fej = [&](int) {
        const int alcim = lista.fejlec(ny, "Címletjegyzék");
        ny.sor(KozepMeret);
        ny.sor("SSz. Dolgozó neve           20e 10e  5e  2e  1e 500 200 100  50  20  10   5   2   1 "
               "Járandóság  Kifizetés");
        ny.sor(KarakterSor('-', SZELESSEG));
        return 6 + alcim;
    };
    const auto lab = [&] {
        ny.sor(KarakterSor('-', SZELESSEG));
        ny.sor(sor("Összesen", mind));
        ny.sor("  Figyelem! A \"járandóság\" a nettó bért mutatja, míg a \"kifizetés\" a pénztárból fizetendő "
               "összeget!");
        ny.ir(LapDobas + NormalMeret);
    };
    Lapozo lapok(ny, NYCONFrek.maxsor, Lapozo::Eleri, fej, lab);
    lapok.nyit();
    for (int n = 1; const auto &[dolgozo, munkakor, jarandosag, penztar] : lista.sorok) {
        if (penztar <= 0)
            continue;
        const Oszlopok o = oszlopok(jarandosag, penztar, legnagyobb);
        lapok.sor(sor(BalraToltes(n++, 4) + ' ' + FixSzelesseg(DolgozoNeve(dolgozo), 22), o));
        mind += o;
        lapok.ellenoriz();
    }
    lapok.lezar();
}

double LegnagyobbCimlet()
{
    return SzamBekeres("Legnagyobb címlet beolvasás", "Kiadható legnagyobb címlet", 20000).value_or(20000);
}
