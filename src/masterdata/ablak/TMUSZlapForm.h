#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

class TMUSZlapForm : public RekordLap<MSZtype>
{
public:
    TMUSZlapForm() : RekordLap("Munkaszám adatai") {}

    SzovegEdit *Ekod = szoveg("Munkaszám", rek.kod);
    SzovegEdit *ENev = szoveg("Megnevezés", rek.nev, Toltve);
    MaszkEdit *EBank = szamlaszam(maszk("Bankszámla", rek.bankszamla, "99999999-99999999-99999999"));
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void besorol(std::span<const MSZtype> vannak) override;

private:
    void rogzit();
};
