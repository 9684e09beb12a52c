#pragma once
#include <QHash>
#include <QStringList>
#include <vector>

// The tables of a year: texts separated by tabs, in the folder of their year in `data`.

inline QString EvTablakMappa = ":/data";
QStringList IsmertEvek(); // the years that have a law, in their order
// The year to begin with where none was chosen yet: the working date's, though the next one may be known already. The
// last one when the program is too old for the date.
QString IndulasiEv();

using EvTablaSor = QHash<QString, QString>; // the cells by the name of their column
std::vector<EvTablaSor> EvTabla(const QString &ev, const QString &fajl);
