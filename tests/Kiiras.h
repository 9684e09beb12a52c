#pragma once
#include <QString>
#include <ostream>

// Failed checks show texts as texts.
inline void PrintTo(const QString &szoveg, std::ostream *hova)
{
    *hova << '"' << szoveg.toStdString() << '"';
}
