#pragma once
#include <QStringList>
#include <functional>
#include <optional>

// Reads the first worksheet of a workbook (.xlsx or .xls) from its first row on; no office program is needed.
// The handler gets the row number, from 1, and the texts of the cells from column A on; rows without cells may be
// left out. It returns whether it wants more. Numbers come with a decimal comma, dates as yyyy.mm.dd.
// Throws when the file is no workbook, is damaged or is too large.
void munkafuzetOlvasas(const QString &ut, const std::function<bool(int sor, const QStringList &cellak)> &sor);

// A damaged or hostile file can crash the libraries that read it or take all memory. So they work in a process of their
// own: this program, started again with arguments that only this unit knows. To be called first in main(); a value is
// the exit code.
std::optional<int> munkafuzetOlvasoFolyamat(int argc, char **argv);
