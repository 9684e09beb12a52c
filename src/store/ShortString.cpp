#include "store/ShortString.h"

#include <algorithm>

namespace ShortStringBelso
{
Byte beir(char *betuk, int hely, QStringView szoveg)
{
    const QByteArray uj = kodlapra(szoveg.left(hely));
    std::memcpy(betuk, uj.constData(), std::size_t(uj.size()));
    return Byte(uj.size());
}

Byte beir(char *betuk, int hely, const char *utf8)
{
    return beir(betuk, hely, QString::fromUtf8(utf8));
}

bool egyezik(QByteArrayView betuk, const char *utf8)
{
    const QByteArrayView masik(utf8);
    // Plain letters have the same code everywhere; the source writes any other as several bytes.
    const bool csakSima = std::all_of(masik.begin(), masik.end(), [](char c) { return uchar(c) < 128; });
    return csakSima ? betuk == masik : betuk == kodlapra(QString::fromUtf8(masik));
}
} // namespace ShortStringBelso
