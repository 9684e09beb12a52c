#pragma once
#include "taxexport/M30Osszegek.h"
#include "taxexport/MezoSorok.h"

// The two sheets of the yearly income certificate as fields of the official form: the main one, and the one about the
// simplified public burden contribution (EKHO), for an employee with a relationship of that kind.
void M30Folap(MezoSorok &mezok, ABEVCONFtype munkaltato, const DOLGtype &dolgozo, const M30Osszegek &osszegek,
              const Datum &kelt);
void M30EKHOlap(MezoSorok &mezok, ABEVCONFtype munkaltato, const DOLGtype &dolgozo, const JVtype &jogviszony,
                const M30Adatok &adatok, const Datum &kelt);
