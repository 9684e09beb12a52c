#pragma once
#include <QString>
#include <vector>

// Record files that end in the middle of a record, after a power cut or a broken copy. What is left of them is read, so
// that sums are too low: the user is told of each file once, as long as the program runs. Packages of a year that this
// program does not open cannot be restored with it.

struct RekordokFajlja {
    QString ut;
    qsizetype rekordMeret;
};
void CsonkakJelzese(const std::vector<RekordokFajlja> &fajlok, bool visszatolthetok = true);

// All record files of the open company year.
std::vector<RekordokFajlja> CegEvFajljai();
