#pragma once
#include "store/ablak/FeladatAblak.h"

class TMunkaTablaForm : public FeladatLap
{
public:
    TMunkaTablaForm();

    ValasztoBox *CBlistafajta = mezo("Lista", new ValasztoBox({"Normál fekvő lista"})); // the only one so far

protected:
    void feladat() override;
};
