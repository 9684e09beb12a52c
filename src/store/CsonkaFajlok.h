#pragma once
#include <QString>
#include <vector>

// Record files that end in the middle of a record, after a power cut or a broken copy. What is left of them is read, so
// that sums are too low: the user is told of each file once, as long as the program runs.

struct RekordokFajlja {
    QString ut;
    qsizetype rekordMeret;
};
void CsonkakJelzese(const std::vector<RekordokFajlja> &fajlok);

// All record files of the open company year.
std::vector<RekordokFajlja> CegEvFajljai();
