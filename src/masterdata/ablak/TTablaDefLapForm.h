#pragma once
#include "store/Katalogus.h"
#include "store/ablak/Lap.h"

// One row of a user table: what its columns hold.
class TTablaDefLapForm : public RekordLap<TDEFtype>
{
public:
    TTablaDefLapForm() : RekordLap("Tábla definíciós adatlap") {}
    TTablaDefLapForm &ebben(const QString &tabla) // whose row it is
    {
        m_tabla = tabla;
        return *this;
    }

    struct Oszlop {
        QCheckBox *engedelyezve;
        SzovegEdit *atsorolas, *szures, *keplet;
        SzamEdit *xlslap;
        SzovegEdit *xlssor, *xlsoszlop;
    };

    QGroupBox *sorCsoport = csoport("Sor");
    SzovegEdit *Ekod = nagybetus("Sor kód", rek.kod, Toltve);
    SzovegEdit *Enev = szoveg("Megnevezés", rek.nev);
    QGroupBox *oszlopCsoport = tablazat(
        "Oszlopok", {"Engedélyezve", "Átsorolás", "Szűrő feltétel", "Képlet", "XLS lap sorszáma", "sor", "oszlop"});
    const std::array<Oszlop, 6> oszlopok{oszlop(0), oszlop(1), oszlop(2), oszlop(3), oszlop(4), oszlop(5)};
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { rogzit(TDEFfile.munka(m_tabla)); });
    QPushButton *MegseGomb = megseGomb("Mégse");

protected:
    void besorol(std::span<const TDEFtype> vannak) override;

private:
    Oszlop oszlop(int i);

    QString m_tabla;
};
