#pragma once
#include "reports/CafeteriaAdo.h"
#include "store/ablak/FeladatAblak.h"

class TCafAdoForm : public FeladatAblak<CafeteriaAdoValasztas>
{
public:
    TCafAdoForm() : FeladatAblak("Cafeteria adótábla") {}

    ValasztoBox *CBhonap = honap("Időszak", valasztas.honap);
    SzovegEdit *EIRSZ = szoveg("Ir.szám", valasztas.irsz);
    QCheckBox *CBreszletes = jelolo("Részletes", valasztas.reszletes);
    MaszkEdit *EDatum = datum("Dátum", valasztas.datum);

protected:
    void feladat() override;
};
