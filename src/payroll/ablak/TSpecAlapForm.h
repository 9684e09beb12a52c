#pragma once
#include "store/ablak/Lap.h"

// Lets the clerk correct the bases of a START card's two periods.
class TSpecAlapForm : public Lap
{
public:
    TSpecAlapForm() : Lap("Speciális foglalkoztatás alap bekérése") {}
    void bekeres(double &elsoIdoszak, double &masodikIdoszak); // unchanged when it was cancelled

    SzamEdit *Edit1 = osszeg("Start I. időszak alapja", m_elso);
    SzamEdit *Edit2 = osszeg("Start II. időszak alapja", m_masodik);
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { ment(), accept(); });
    QPushButton *MegseGomb = megseGomb();

private:
    double m_elso = 0, m_masodik = 0;
};
