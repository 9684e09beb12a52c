#pragma once
#include "store/rekordok/FEORtype.h"
#include "store/rekordok/JRtype.h"
#include "store/rekordok/KONTtype.h"
#include "store/rekordok/TDEFtype.h"
#include "store/rekordok/UTALtype.h"

#include <QHash>
#include <variant>
#include <vector>

// The central tables that come with the program: the pay item codes of a year, the lines that the wage table of each
// kind of relationship starts with, the accounts to which pay items are posted, those to which taxes and
// contributions are transferred, the rows of the tax data sheet that employees bring along, and the occupation codes.
// They are written as text, in the folder of their year in `data`; README.md explains the columns.
struct KozpontiTablak {
    // All tables are empty for a year that the program does not know.
    explicit KozpontiTablak(const QString &ev);

    std::vector<JRtype> jogcimek;
    QHash<QByteArray, double> torvenyiErtekek;  // by the padded code: what the law sets for pay items
    std::vector<std::vector<JRtype>> bertablak; // template 1 is the first
    std::vector<KONTtype> konyveles;
    std::vector<UTALtype> utalasok;
    std::vector<TDEFtype> adatlap;
    std::vector<FEORtype> feor;
    // Pay items and their accounts as they were delivered once, before they were corrected
    std::vector<JRtype> javitottJogcimek;
    std::vector<KONTtype> javitottKonyveles;
};

// The pay item codes with what the law sets in a month of the year; the tables above have January's.
std::vector<JRtype> KozpontiJogcimek(const QString &ev, int honap = 1);

// The columns of the pay item codes that are numbers are named after their fields. A value of the law stands there by
// its name.
using JogcimSzamMezo = std::variant<Boolean JRtype::*, Byte JRtype::*, Integer JRtype::*, Double JRtype::*>;
const QHash<QString, JogcimSzamMezo> &JogcimSzamMezok();
