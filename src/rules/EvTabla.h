#pragma once
#include <QHash>
#include <QStringList>
#include <vector>

// The tables of a year: texts separated by tabs, in the folder of their year in `data`.

inline QString EvTablakMappa = ":/data";
QStringList IsmertEvek(); // the years that have a law, in their order

using EvTablaSor = QHash<QString, QString>; // the cells by the name of their column
std::vector<EvTablaSor> EvTabla(const QString &ev, const QString &fajl);
