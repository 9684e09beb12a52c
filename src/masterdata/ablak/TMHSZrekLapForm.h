#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// The share of a relationship's monthly wage that goes to one job number.
class TMHSZrekLapForm : public RekordLap<MSZHtype>
{
public:
    TMHSZrekLapForm();
    void kinek(const DOLGtype &dolgozo, int honap); // whose share is edited next, and of which month

    QGroupBox *jogviszonyCsoport = csoport("Jogviszony");
    KijelzoEdit *ESsz = mezo("Dolg.kód", new KijelzoEdit(6));
    KijelzoEdit *EBssz = mezo("Jogviszony", new KijelzoEdit(6));
    KijelzoEdit *EHonap = mezo("Hónap", new KijelzoEdit(6));
    QGroupBox *aranyCsoport = csoport("Megosztás");
    SzovegEdit *Ekod = szoveg("Munkaszám", rek.kod);
    QLabel *F1felirat = felirat("F1: választás a munkaszámok listájából");
    KijelzoEdit *Enev = mezo("Megnevezés", new KijelzoEdit(40));
    SzamEdit *EArany = legfeljebb(100, mezo("Arány %", new SzamEdit));
    QPushButton *RogzitesGomb = gomb("Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void betolt() override;

private:
    bool nevKereses(); // false: there is no such job number
    void kodEllenorzes();
    void munkaszamValasztas();
    void rogzit();

    int m_honap = 1;
};
