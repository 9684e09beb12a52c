#pragma once
#include "store/rekordok/DOLGtype.h"

#include <QString>

// The lines of the employee list, and who is in it.

QString DolgozoListaFej(bool nevSzerint);
QString DolgozoListaSor(const DOLGtype &dolgozo, bool nevSzerint);

struct DolgozoSzuro {
    enum Allampolgarsag { Mindenki, CsakMagyar, CsakNemMagyar };

    QString nev = {}, adoazon = {}, tajszam = {}; // parts of them, in capitals
    Allampolgarsag allampolgarsag = Mindenki;
    int nyugdij = 0;             // index into NyugdijasSzurok
    bool fiatalVagyIdos = false; // turns 25 in the processed year or later, or 55 in it or before
    bool csokkentMunkakepessegu = false;

    bool megfelel(const DOLGtype &dolgozo) const;
};
