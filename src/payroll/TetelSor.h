#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/JRtype.h"

// Lines of the working list, with the column head above them
inline const QString MUNKALISTA_FEJ =
    "Jogcím   Megnevezés                           Alapja  Szorzó        Érték      Költség   Öv.adóalap";
QString MunkaTetelSor(const JRtype &tetel);
// Whether the line of a calculated payroll is ticked.
bool SzamitottTetelE(const JRtype &tetel);
// The full name of a line, and from what its amount follows.
QString TetelLevezetes(const JRtype &tetel, const BJtype &fej);
