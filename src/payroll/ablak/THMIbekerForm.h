#pragma once
#include "store/ablak/Lap.h"

// Asks how many days were worked in a month without a working-time record.
class THMIbekerForm : public Lap
{
public:
    THMIbekerForm();
    int bekeres(int munkanap, int ajanlat = 0); // 0 when it was cancelled

    KijelzoEdit *Edit1 = mezo("Munkanapok száma", new SzamKijelzo(5));
    SzamEdit *Edit2 = legfeljebb(31, szam("Ledolgozott napok száma", m_ledolgozott));
    QPushButton *RendbenGomb = gomb("Rendben", [this] { rendben(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

private:
    void rendben();

    Integer m_ledolgozott = 0;
};
