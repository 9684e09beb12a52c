#pragma once
#include "reports/AdoEsJarulekAlapok.h"
#include "store/ablak/FeladatAblak.h"

class TAesJform : public FeladatAblak<AdoEsJarulekAlapokValasztas>
{
public:
    TAesJform();

    ValasztoBox *CBkezd = honap("Időszak kezdete", valasztas.honapok.tol, "Válasszon!");
    ValasztoBox *CBvege = honap("Időszak vége", valasztas.honapok.ig, "Válasszon!");

protected:
    void feladat() override;
};
