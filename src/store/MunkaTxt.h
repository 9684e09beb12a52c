#pragma once
#include <QString>

// Turns the first worksheet of a workbook into the work file munka.txt of the program folder, whose lines the imports
// take apart with TabMezo. Row 1 is the heading; the reading ends at the first row whose first cell is empty, and
// before row `sorhatar` when that is not 0. Throws when the workbook cannot be read.
void ExcelbolMunkaTxt(const QString &munkafuzet, int sorhatar, int oszlopok);
