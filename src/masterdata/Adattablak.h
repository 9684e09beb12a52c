#pragma once
#include "store/rekordok/ADATtype.h"
#include "store/rekordok/TDEFtype.h"

#include <vector>

// User tables: rows with up to six columns "A" to "F". The definition of a table is shared by all companies; its values
// are kept for each employment relationship. `nev` is the table's file name without folder and extension.

// What an employee brings along on joining.
QString BelepesiAdatlap();

// The lines of the lists. A row whose name starts with a backslash is a heading.
QString AdattablaSor(const TDEFtype &definicio);
QString AdattablaSor(const ADATtype &ertekek);
template <class T> bool AdattablaCimsor(const T &sor)
{
    return sor.nev.kezdodik("\\");
}

// The rows of an employment relationship; as long as it has none, a blank one for each definition.
std::vector<ADATtype> AdattablaErtekek(const QString &nev, Integer ssz, Integer jvssz);
// They replace those that the relationship had. False, with nothing stored: those are no longer the rows that were read
// as `nyitott`.
[[nodiscard]] bool AdattablaTarolas(const QString &nev, Integer ssz, Integer jvssz,
                                    const std::vector<ADATtype> &ertekek,
                                    const std::vector<ADATtype> *nyitott = nullptr);
