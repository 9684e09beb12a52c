#pragma once
#include "store/Katalogus.h"

// The years before and after the processed one are worked on in turn with it, and garnishment orders belong to all of
// them: a number that one of them has given is taken here, too. Returns the file's records of each of the two years,
// those in use first, then the deleted ones.
template <class T> std::vector<std::vector<T>> SzomszedEvek(const Allomany<T> &allomany)
{
    std::vector<std::vector<T>> evek;
    for (const int hanyadik : {-1, +1}) {
        const CegEv ev{.ev = QString::number(AktualisEv.toInt() + hanyadik)};
        std::vector<T> &mind = evek.emplace_back();
        for (const QString &ut : {allomany.ut({}, ev), allomany.toroltUt({}, ev)})
            if (QFile::exists(ut))
                std::ranges::copy(RekordFile<T>(ut).rekordok(), std::back_inserter(mind));
    }
    return evek;
}
