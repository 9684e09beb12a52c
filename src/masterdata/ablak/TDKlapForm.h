#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

class TDKlapForm : public RekordLap<DKtype>
{
public:
    TDKlapForm() : RekordLap("Végzettség, szakképzettség adatlap") {}

    SzovegEdit *EVegz = szoveg("Végzettség", rek.vegz);
    SzovegEdit *EKiad = szoveg("Intézmény", rek.kiad);
    SzovegEdit *EIrat = nagybetus("Iratszám", rek.irat);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(DKfile.munka()); });
    QPushButton *MegseGomb = megseGomb();
};
