#pragma once
#include "store/Allapot.h"

// What the law sets for the processed year. All are 0 until a company year is opened.
inline Double Minimalber = 0; // a month
inline Double MinimalberOra = 0;
inline Double GarantaltBerminimum = 0;
inline Double GarantaltBerminimumOra = 0;
inline Double Minimalnyugdij = 0;     // garnishments leave this much
inline Double SzakkSzazalek = 0;      // vocational training contribution
inline Double EuSzolgJarulekNapi = 0; // health service contribution of a day
inline Double BetegszabadsagSzazalek = 0;
inline Double TappenzSzazalek = 0;

// Sets them for the processed year; a year that the program does not know has none.
void EvesAlapadatok();
