#pragma once
#include "store/rekordok/DOLGtype.h"

#include <QString>
#include <functional>
#include <vector>

// A column of the table in which spreadsheets get the employees' data, and give them back.
struct DolgozoOszlop {
    QString fej;
    std::function<QString(const DOLGtype &)> ki;
    std::function<bool(DOLGtype &, const QString &)> be; // false: such a text cannot stand there
};
const std::vector<DolgozoOszlop> &DolgozoOszlopok();
