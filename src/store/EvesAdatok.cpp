#include "store/EvesAdatok.h"

void EvesAlapadatok()
{
    struct Ertek {
        Double &hova;
        Double ev2018;
    };
    const Ertek ertekek[] = {
        {Minimalber, 138000},           {MinimalberOra, 794},         {GarantaltBerminimum, 180500},
        {GarantaltBerminimumOra, 1038}, {Minimalnyugdij, 28500},      {SzakkSzazalek, 1.5},
        {EuSzolgJarulekNapi, 244},      {BetegszabadsagSzazalek, 70}, {TappenzSzazalek, 60},
    };
    for (const Ertek &e : ertekek)
        e.hova = AktualisEv == "2018" ? e.ev2018 : 0;
}
