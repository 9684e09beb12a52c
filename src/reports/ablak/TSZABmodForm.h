#pragma once
#include "reports/SzabadsagAllitas.h"
#include "store/ablak/FeladatAblak.h"

class TSZABmodForm : public FeladatAblak<SzabadsagAllitasValasztas>
{
public:
    TSZABmodForm();

    QRadioButton *RBcsakNyomt = sajatSor(new QRadioButton("Csak lista nyomtatás"));
    QRadioButton *RBmodosit = sajatSor(new QRadioButton("Adatok módosítását is kérem"));
    QCheckBox *CBathozat_torles = jelolo("Áthozat törlése (nyitó)", valasztas.athozatTorles);

protected:
    void feladat() override;
};
