#pragma once
#include <QString>
#include <optional>

// What a typed number is, because people write thousands with a point as well.
enum class Szamfajta {
    Mennyiseg, // hours, days, per cent: a point is the decimal sign
    Osszeg     // money: points that split it into groups of three are thousands marks, as in 1.250.000
};

// The one way in which the program reads a number that somebody has typed: into a field or into a prompt. Blanks,
// apostrophes and "%" are decoration, an empty text is 0. No value: it is no number, which must be told.
std::optional<double> begepeltSzam(const QString &szoveg, Szamfajta fajta);
inline QString nemSzam(const QString &szoveg)
{
    return QString("\"%1\" nem szám. Kérem, javítsa!").arg(szoveg);
}
