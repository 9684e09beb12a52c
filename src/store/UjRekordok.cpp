#include "store/UjRekordok.h"
#include "store/Datumok.h"
#include "store/EvesAdatok.h"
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

DOLGtype ujDolgozo()
{
    DOLGtype uj;
    uj.betegszaz = BetegszabadsagSzazalek;
    uj.tappenzszaz = TappenzSzazalek;
    return uj;
}

DBtype ujBankszamla(Integer ssz)
{
    DBtype uj;
    uj.ssz = ssz;
    uj.szaz = 100;
    uj.kezd = MaiDatum;
    return uj;
}

void belyegez(BJtype &fej)
{
    belyeg(fej);
}

void belyegez(JRtype &tetel)
{
    belyeg(tetel);
}
