#pragma once
#include "masterdata/ablak/KedvezmenyezettLap.h"
#include "store/Katalogus.h"

class TTKBlapForm : public KedvezmenyezettLap<TKBtype>
{
public:
    TTKBlapForm();

    QGroupBox *resz = csoport("A letiltás része");
    QLabel *Ehatsz = mezo("Határozat száma", new QLabel);
    SzovegEdit *EMegj = szoveg("Megnevezés", rek.megj, Toltve);
    SzamEdit *EFixFt = osszeg("Havi fix összeg", rek.fixft, 2);
    QLabel *forint = felirat("Ft");
    SzamEdit *ESzaz = szam("Levonás %-a", rek.szaz, 3);
    QLabel *szazalek = felirat("%");
    QCheckBox *CBnemcs = jelolo("A levonás ezen része nem csökkenti az eredeti tartozást", rek.nemcs);
    QGroupBox *kedvezmenyezettje = csoport("Kedvezményezett");
    KedvezmenyezettMezok kedv = kedvezmenyezett();
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(TKBfile.munka()); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void besorol(std::span<const TKBtype> vannak) override;
};
