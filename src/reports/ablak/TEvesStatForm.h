#pragma once
#include "reports/EvesStat.h"
#include "store/ablak/FeladatAblak.h"

class TEvesStatForm : public FeladatAblak<EvesStatValasztas>
{
public:
    TEvesStatForm();

    SzovegEdit *EMSZ = mezo("A legyűjtendő munkaszám", new SzovegEdit(8)); // not offered yet
    SzovegEdit *EIrsz = szoveg("A legyűjtendő irányítószám", valasztas.irsz);
    QCheckBox *CBezerFt = jelolo("Ezer forintra kérem", valasztas.ezerFt);

protected:
    void feladat() override;
};
