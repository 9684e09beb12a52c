#pragma once
#include "store/HonapAdatok.h"

#include <QStringList>

// What payslips show that belongs to no single payroll. Each file is read once for all payslips that share it.
struct BerlapTorzs : TorzsAdatok {
    BerlapTorzs();
    Tabla<TKtype> letiltasok;
    Tabla<JRtype> jogcimek;           // the company's pay items, with their names in another language
    std::vector<HonapAdatok> honapok; // of the year
    std::vector<HMItype> naptarak;    // of its months, without an employee
    QStringList zaradek;              // the company's closing clause
};
