#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// Where other employers are kept: those of an employee, and, without one, the list that the company knows.
const Allomany<TFtype> &MasFoglalkoztatok(Integer dolgozo);
// The line of one in lists, without its record number, and the head above such lines.
QString MasFoglalkoztatoSor(const TFtype &foglalkoztato);
inline const QString MAS_FOGLALKOZTATO_FEJ =
    "SSz. Név                            Adószám       Kezdete      Vége        ";

class TTFlapForm : public RekordLap<TFtype>
{
public:
    TTFlapForm();

    QGroupBox *foglalkoztato = csoport("Foglalkoztató");
    SzovegEdit *Enev = szoveg("Adózó / Cég neve", rek.nev);
    QLabel *sugo = felirat("F1: választás a cég többes foglalkoztatói közül");
    MaszkEdit *Eadoazon = maszk("Adóazonosító", rek.adoazon, "9999999999");
    MaszkEdit *Eadoszam = maszk("Adószám", rek.adoszam, "99999999-9-99");
    QGroupBox *cimek = cimtabla("Cím");
    CimMezok cim = cimsor("Címe", rek.cim());
    QGroupBox *ervenyesseg = ujOszlopsor("A cím jellege és az érvényesség");
    QRadioButton *RBszekhely = mezo("A cím jellege", new QRadioButton("Székhely"));
    QRadioButton *RBlakohely = mezo({}, new QRadioButton("Lakóhely"));
    MaszkEdit *EKezd = datum("Érvényesség kezdete", rek.kezd);
    QLabel *vegeFelirat = felirat("vége");
    MaszkEdit *EVege = zaroDatum({}, rek.vege, rek.kezd);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(MasFoglalkoztatok(rek.dolgozo).munka()); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void atvetel();
};
