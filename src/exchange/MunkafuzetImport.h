#pragma once
#include "masterdata/Dolgozok.h"

// Employees from the first sheet of a workbook that has the columns of the employees' export.
struct MunkafuzetDolgozoi {
    std::vector<DOLGtype> dolgozok;
    QStringList hibak; // a line for each cell that cannot be taken over
};
MunkafuzetDolgozoi DolgozokMunkafuzetbol(const QString &ut);

// All or none of them; each gets a new serial number.
FelvettDolgozok MunkafuzetFelvetele(std::vector<DOLGtype> dolgozok);
