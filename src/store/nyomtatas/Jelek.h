#pragma once
#include <QString>

// The print text: Windows-1250 letters in lines that end in CR LF, with codes of one byte below 32 among them.
// Reports write these strings where an effect starts. The codes belong together in pairs.
inline const QString VastagBe = QStringLiteral("\x01");
inline const QString VastagKi = QStringLiteral("\x02");
inline const QString KisMeret = QStringLiteral("\x03"); // keeps the size in force for MeretVissza
inline const QString MeretVissza = QStringLiteral("\x04");
inline const QString Ismetlendo = QStringLiteral("\x05"); // before a line that heads each further sheet of a long page
inline const QString KozepMeret = QStringLiteral("\x06");
inline const QString NormalMeret = QStringLiteral("\x07");
inline const QString NagyMeret = QStringLiteral("\x08");
inline const QString NagyMeretVege = QStringLiteral("\x09");
inline const QString LapDobas = QStringLiteral("\x0c");
inline QString PontMeret(int pont) // any other size, 1 to 99 points
{
    return QString("\\\\FONTSIZE=%1\\").arg(pont, 2, 10, QChar('0'));
}

// Ruled lines are written as these characters, so that a table stands in the source as it looks on paper.
// Their codes follow each other from 20 on.
inline constexpr QStringView DOBOZ_JELEK = u"│┤┐└┴┬├─┼┘┌";
inline constexpr int DOBOZ_KOD = 20;
inline QString Vonal(int hossz)
{
    return QString(hossz, u'─');
}
