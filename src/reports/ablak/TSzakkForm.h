#pragma once
#include "reports/SzakkepzesiTabla.h"
#include "store/ablak/FeladatAblak.h"

class TSzakkForm : public FeladatAblak<SzakkepzesiTablaValasztas>
{
public:
    TSzakkForm() : FeladatAblak("Szakképzési hj.") {}

    SzovegEdit *EIrsz = szoveg("A legyűjtendő irányítószám", valasztas.irsz);
    SzovegEdit *EMSZ = szoveg("A legyűjtendő munkaszám", valasztas.munkaszam);
    QCheckBox *CBevas_szakk = jelolo("EVÁ-s szakképzésivel számolunk", valasztas.evas);

protected:
    void betolt() override;
    void feladat() override;
};
