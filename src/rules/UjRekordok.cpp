#include "rules/UjRekordok.h"
#include "rules/Torveny.h"
#include "store/Datumok.h"
#include "store/rekordok/CONFIGtype.h"

namespace
{
template <class T> void belyeg(T &rekord)
{
    rekord.moddat = MaiDatum;
    rekord.modido = IdoSzoveg();
    rekord.modterm = CONFIGrek.modterm;
}
} // namespace

DOLGtype UjDolgozo()
{
    DOLGtype uj;
    const Torveny &torveny = MaiTorveny();
    uj.betegszaz = torveny.BetegszabadsagSzazalek;
    uj.tappenzszaz = torveny.TappenzSzazalek;
    return uj;
}

DBtype UjBankszamla(Integer ssz)
{
    DBtype uj;
    uj.ssz = ssz;
    uj.szaz = 100;
    uj.kezd = MaiDatum;
    return uj;
}

void Belyegez(BJtype &fej)
{
    belyeg(fej);
}

void Belyegez(JRtype &tetel)
{
    belyeg(tetel);
}
