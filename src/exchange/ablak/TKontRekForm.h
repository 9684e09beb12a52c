#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// A posting rule of the company.
class TKontRekForm : public RekordLap<KONTtype>
{
public:
    TKontRekForm();

    QGroupBox *mit = csoport("Jogcím");
    SzovegEdit *Ejogcim = nagybetus("Jogcím", rek.jogcim, Toltve);
    QLabel *jogcimSugo = felirat("F1: választás listából");
    SzovegEdit *Enev = szoveg("Szöveg", rek.nev, Toltve);
    SzovegEdit *Emunkaszam = szoveg("Csak a következő munkaszámra:", rek.munkaszam);
    QLabel *munkaszamSugo = felirat("F1: választás listából");
    QGroupBox *hova = csoport("Főkönyvi számlák");
    SzovegEdit *Etartozik = szoveg("Tartozik", rek.tartozik, Toltve);
    SzovegEdit *Ekovetel = szoveg("Követel", rek.kovetel, Toltve);
    SzovegEdit *Etovabb = szoveg("6-7 továbbkönyvelés ellenszámla", rek.tovabb, Toltve);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb();

private:
    void rogzit();
};
