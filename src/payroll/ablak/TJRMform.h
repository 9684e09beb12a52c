#pragma once
#include "store/ablak/Lap.h"
#include "store/rekordok/JRtype.h"

// Corrects the calculated amount of a pay item.
class TJRMform : public Lap
{
public:
    TJRMform();
    std::optional<double> modositas(const JRtype &tetel); // whole forints; none when it was cancelled

    KijelzoEdit *Edit1 = mezo("Jogcím", new KijelzoEdit(8));
    KijelzoEdit *Edit2 = mezo("Megnevezés", new KijelzoEdit(50));
    SzamEdit *Edit3 = osszeg("Értéke", m_ertek);
    QLabel *Ft = felirat("Ft");
    QPushButton *BitBtn1 = gomb("Rögzítés", [this] { ment(), accept(); });
    QPushButton *BitBtn2 = megseGomb("Mégse");

private:
    double m_ertek = 0;
};
