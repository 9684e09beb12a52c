#pragma once
#include "reports/AdoEsJarulekAlapok.h"
#include "store/ablak/FeladatAblak.h"

class TAesJform : public FeladatAblak<AdoEsJarulekAlapokValasztas>
{
public:
    TAesJform();

    ValasztoBox *CBkezd = honap("Időszak kezdete", valasztas.honapok.tol, "Válasszon!");
    ValasztoBox *CBvege = zaroHonap("Időszak vége", valasztas.honapok, "Válasszon!");

protected:
    void feladat() override;
};
