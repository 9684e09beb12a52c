#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "taxexport/M30Osszegek.h"

// The yearly income certificate as the program prints it itself, on two pages.
void M30Igazolas(Nyomtatas &ny, const DOLGtype &dolgozo, const M30Osszegek &osszegek, const QString &kelt);
