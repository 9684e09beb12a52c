#pragma once
#include <QByteArray>
#include <QString>

// Texts of records, columns and lists. They are short: what stands behind the 255th letter is dropped.
// Only the blank counts as white space.

// Columns of a fixed width. None of them cuts, except FixSzelesseg.
QString JobbraToltes(const QString &szoveg, int szelesseg); // blanks behind the text
QString BalraToltes(const QString &szoveg, int szelesseg);  // blanks before it
QString NullaToltes(const QString &szoveg, int szelesseg);  // zeros before it
inline QString BalraToltes(int szam, int szelesseg)
{
    return BalraToltes(QString::number(szam), szelesseg);
}
inline QString NullaToltes(int szam, int szelesseg)
{
    return NullaToltes(QString::number(szam), szelesseg);
}
QString FixSzelesseg(const QString &szoveg, int szelesseg);
QString Kozepre(const QString &szoveg, int szelesseg); // one letter wider when the blanks cannot be halved
QString KarakterSor(QChar betu, int darab);

QString SzokozTorles(const QString &szoveg);
QString VegSzokozTorles(const QString &szoveg);
QString CsakBetuk(const QString &szoveg); // letters without accent only
QString CsakSzamjegyek(const QString &szoveg);
QString EkezetNelkul(const QString &szoveg);

// The code pages of DOS, for printer ports, bank terminals and old packages. They differ from Windows-1250 in the
// Hungarian letters only, as far as this program goes; code page 437 gives the nearest letter for those it lacks.
QByteArray CP852re(const QString &szoveg);
QByteArray CP437re(const QString &szoveg);

// Field n (from 1) of a line whose fields are separated by tabs. Kind 1: text, padded and cut to the width when there
// is one; 2: date, written with dots; 3: number, with zeros before it; any other: as it stands.
QString TabMezo(int fajta, int n, int szelesseg, const QString &sor);

// The identifier of an employment relationship is stored in 15 letters and shown in 16: "A" stands for "10".
QString JVazonositoKijelzes(const QString &tarolt);
QString JVazonositoTarolas(const QString &kijelzett);
