#pragma once
#include <QStringList>
#include <functional>

// Reads the first worksheet of a workbook (.xlsx or .xls) from its first row on; no office program is needed.
// The handler gets the row number, from 1, and the texts of the cells from column A on; rows without cells may be
// left out. It returns whether it wants more. Numbers come with a decimal comma, dates as yyyy.mm.dd.
// Throws when the file is no workbook or is damaged.
void munkafuzetOlvasas(const QString &ut, const std::function<bool(int sor, const QStringList &cellak)> &sor);
