#include "reports/NettoKalkulator.h"

#include "store/Szamok.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace
{
constexpr double SZJA = 0.15, EGBIZT = 0.07, NYUGDIJ = 0.10, MUNKAEROPIACI = 0.015;
constexpr double LEVONASOK = SZJA + EGBIZT + NYUGDIJ + MUNKAEROPIACI;
constexpr double SZOCHO = 0.195, SZAKKEPZESI = 0.015;

double forint(double x)
{
    return Kerekites(0, x);
}

void bruttobol(NettoKalkulacio &k, bool jarulekbolIs)
{
    k.szja = forint(k.brutto * SZJA);
    k.egbizt = forint(k.brutto * EGBIZT);
    k.nyugdij = forint(k.brutto * NYUGDIJ);
    k.munkaeropiaci = forint(k.brutto * MUNKAEROPIACI);
    k.szjaKedvezmeny = std::min(k.kedvezmeny, k.szja);
    k.jarKedvezmeny = jarulekbolIs ? std::min(k.kedvezmeny - k.szjaKedvezmeny, k.egbizt + k.nyugdij) : 0;
    k.netto = forint(k.brutto - k.tenylegesSzja() - k.tenylegesJarulek());
}
} // namespace

NettoKalkulacio BruttoKereses(double netto, double kedvezmenyAlap, bool jarulekbolIs)
{
    NettoKalkulacio k;
    k.kedvezmeny = forint(kedvezmenyAlap * SZJA);
    k.brutto = forint(netto / (1 - LEVONASOK));
    bruttobol(k, jarulekbolIs);
    while (k.netto > netto) {
        const double tobblet = k.netto - netto;
        const double kisebb = k.brutto - (tobblet > 100 ? tobblet / 10 : 1);
        // A forint less makes no difference to an absurdly large number, and the search would never end.
        k.brutto = std::min(kisebb, std::nextafter(k.brutto, -std::numeric_limits<double>::infinity()));
        bruttobol(k, jarulekbolIs);
    }
    k.szocho = forint(k.brutto * SZOCHO);
    k.szakkepzesi = forint(k.brutto * SZAKKEPZESI);
    k.elveszo = k.kedvezmeny - k.szjaKedvezmeny - k.jarKedvezmeny;
    k.elveszoAlap = forint(k.elveszo / SZJA);
    k.optimalisAlap = kedvezmenyAlap - std::max(k.elveszoAlap, 0.0);
    k.nullazoAlap = forint(LEVONASOK * k.brutto / SZJA);
    return k;
}
