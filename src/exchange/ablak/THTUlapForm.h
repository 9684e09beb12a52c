#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// What was transferred in a month to the account of a tax or contribution.
class THTUlapForm : public RekordLap<UTALtype>
{
public:
    THTUlapForm();
    THTUlapForm &ebben(int honap) // whose amounts are edited
    {
        m_honap = honap;
        return *this;
    }

    QGroupBox *sor = csoport("Adó, járulék");
    KijelzoEdit *Enev = mezo("Név", new KijelzoEdit(46));
    KijelzoEdit *Ebankszamla = mezo("Bankszámla", new KijelzoEdit(28));
    QGroupBox *osszegek = csoport("Hónap");
    SzamKijelzo *Eutalando = mezo("Utalandó", new SzamKijelzo(12));
    QLabel *utalandoFt = felirat("Ft (a revízióval)");
    SzamEdit *Erevizio = mezo("Revízó/Önrevízió", new SzamEdit(12, Szamfajta::Osszeg));
    QLabel *revizioFt = felirat("eFt");
    SzamEdit *Eutalt = mezo("Utalt összeg", new SzamEdit(12, Szamfajta::Osszeg));
    QLabel *utaltFt = felirat("Ft");
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(UTALfile.munka()); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return Eutalt; }

private:
    void utalando();

    int m_honap = 1;
};
