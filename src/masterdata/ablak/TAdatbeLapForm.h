#pragma once
#include "store/ablak/Lap.h"
#include "store/rekordok/ADATtype.h"

// The values of one row of a user table.
class TAdatbeLapForm : public RekordLap<ADATtype>
{
public:
    TAdatbeLapForm();
    // The row that a colleague has stored since it was opened, with what was edited here.
    ADATtype osszefesult(const ADATtype &nyitott, const ADATtype &sajat, const ADATtype &tarolt);

    QGroupBox *sorCsoport = csoport("Sor");
    KijelzoEdit *Ekod = mezo("Kód", new KijelzoEdit(8));
    KijelzoEdit *Enev = mezo("Megnevezés", new KijelzoEdit(60));
    QGroupBox *ertekCsoport = csoport("Értékek");
    const std::array<SzamEdit *, 6> ertekek{oszlop(0), oszlop(1), oszlop(2), oszlop(3), oszlop(4), oszlop(5)};
    QPushButton *RogzitesGomb = gomb("&Rendben", [this] { rendben(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

private:
    SzamEdit *oszlop(int i);
    void rendben();
};
