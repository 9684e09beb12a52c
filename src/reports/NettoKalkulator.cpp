#include "reports/NettoKalkulator.h"

#include "store/Szamok.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace
{
// Shares of the gross wage
struct Kulcsok {
    explicit Kulcsok(const Torveny &t)
        : szja(t.Szja / 100), egbizt(t.egbizt() / 100), nyugdij(t.Nyugdijjarulek / 100),
          munkaeropiaci(t.MunkaeropiaciJarulek / 100)
    {
    }
    double levonasok() const { return szja + egbizt + nyugdij + munkaeropiaci; }

    double szja, egbizt, nyugdij, munkaeropiaci;
};

double forint(double x)
{
    return Kerekites(0, x);
}

void bruttobol(NettoKalkulacio &k, const Kulcsok &kulcsok, bool jarulekbolIs)
{
    k.szja = forint(k.brutto * kulcsok.szja);
    k.egbizt = forint(k.brutto * kulcsok.egbizt);
    k.nyugdij = forint(k.brutto * kulcsok.nyugdij);
    k.munkaeropiaci = forint(k.brutto * kulcsok.munkaeropiaci);
    k.szjaKedvezmeny = std::min(k.kedvezmeny, k.szja);
    k.jarKedvezmeny = jarulekbolIs ? std::min(k.kedvezmeny - k.szjaKedvezmeny, k.egbizt + k.nyugdij) : 0;
    k.netto = forint(k.brutto - k.tenylegesSzja() - k.tenylegesJarulek());
}
} // namespace

NettoKalkulacio BruttoKereses(double netto, double kedvezmenyAlap, bool jarulekbolIs, const Torveny &torveny)
{
    const Kulcsok kulcsok(torveny);
    NettoKalkulacio k;
    k.kedvezmeny = forint(kedvezmenyAlap * kulcsok.szja);
    k.brutto = forint(netto / (1 - kulcsok.levonasok()));
    bruttobol(k, kulcsok, jarulekbolIs);
    while (k.netto > netto) {
        const double tobblet = k.netto - netto;
        const double kisebb = k.brutto - (tobblet > 100 ? tobblet / 10 : 1);
        // A forint less makes no difference to an absurdly large number, and the search would never end.
        k.brutto = std::min(kisebb, std::nextafter(k.brutto, -std::numeric_limits<double>::infinity()));
        bruttobol(k, kulcsok, jarulekbolIs);
    }
    k.szocho = forint(k.brutto * (torveny.Szocho / 100));
    k.szakkepzesi = forint(k.brutto * (torveny.SzakkSzazalek / 100));
    k.elveszo = k.kedvezmeny - k.szjaKedvezmeny - k.jarKedvezmeny;
    k.elveszoAlap = forint(k.elveszo / kulcsok.szja);
    k.optimalisAlap = kedvezmenyAlap - std::max(k.elveszoAlap, 0.0);
    k.nullazoAlap = forint(kulcsok.levonasok() * k.brutto / kulcsok.szja);
    return k;
}
