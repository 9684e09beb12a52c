#pragma once
#include "store/Datumok.h"
#include "store/HonapAdatok.h"

// How the wages of a month are split between job numbers.

// The employment relationships of a month and how many job numbers each one's wage goes to.
class HaviMegosztas
{
public:
    explicit HaviMegosztas(int honap);
    bool ervenyes(const JVtype &jogviszony) const;
    QString sor(const JVtype &jogviszony) const; // of the list

private:
    QString m_munkakorNapja;
    Idoszak m_honap;
    HonapAdatok m_adatok;
    TorzsAdatok m_torzs;
};

// What is copied, and what with what is there already.
struct MegosztasMasolas {
    Integer forras = 0, cel = 0; // months
    // From that month of the year before. What then belongs to a relationship that is not valid in the target month
    // goes to relationship 1.
    Boolean elozoEvbol;
    Boolean celTorles; // else relationships that are split in the target month stay as they are
};
struct MasoltMegosztas {
    qsizetype aranyok = 0;  // copied
    QStringList kimaradtak; // the relationships that were split already: their numbers and the employee's name
};
// Refuses what cannot be copied before it touches the target month.
MasoltMegosztas MegosztasMasolasa(const MegosztasMasolas &mit);
