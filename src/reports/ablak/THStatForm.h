#pragma once
#include "reports/HaviStat.h"
#include "store/ablak/FeladatAblak.h"

// The choices of the month's labour statistics and of their full-time equivalents, which have fewer of them.
class THStatForm : public FeladatAblak<HaviStatValasztas>
{
    ShortString<8> m_munkaszam;

public:
    enum Fajta { Havi, Egyenertekes };

    THStatForm();
    bool megnyit(Fajta fajta);

    ValasztoBox *CBhonap = honap("Időszak", valasztas.honap);
    SzovegEdit *EMSZ = szoveg("Munkaszám szűrés", m_munkaszam); // the statistics do not look at it
    SzovegEdit *EIRSZ = szoveg("Irányítószám", valasztas.irsz);
    QCheckBox *CBezerFt = jelolo("Listázás ezer Ft-ban", valasztas.ezerFt);
    QCheckBox *CBreszletes = sajatSor(new QCheckBox("Részletes lista nyomtatása")); // stays while the program runs
    QCheckBox *CBkiesoTilt = jelolo(">30 napos kieső figyelés tiltása", valasztas.kiesoTilt);
    MaszkEdit *EDatum = datum("Dátum", valasztas.datum);

protected:
    void feladat() override;

private:
    Fajta m_fajta = Havi;
};
