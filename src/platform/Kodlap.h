#pragma once
#include <QByteArray>
#include <QString>

// The record files and the print text hold Windows-1250 bytes; the program holds QString.

// Letters that the code page lacks become '?'; data entry refuses them earlier (see vanKodja).
QByteArray kodlapra(QStringView szoveg);
QString kodlaprol(const char *betuk, qsizetype hossz);
inline QString kodlaprol(const QByteArray &betuk)
{
    return kodlaprol(betuk.constData(), betuk.size());
}

bool vanKodja(QChar betu);
