#pragma once
#include "reports/SzochoTabla.h"
#include "store/ablak/FeladatAblak.h"

class TSzochoForm : public FeladatAblak<SzochoTablaValasztas>
{
public:
    TSzochoForm();

    SzovegEdit *EIrsz = szoveg("A legyűjtendő irányítószám", valasztas.irsz);
    SzovegEdit *EMSZ = mezo("A legyűjtendő munkaszám", new SzovegEdit(4)); // not offered yet

protected:
    void feladat() override;
};
