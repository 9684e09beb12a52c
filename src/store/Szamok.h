#pragma once
#include "platform/BegepeltSzam.h"

#include <QString>
#include <optional>

// Amounts are forints in a Double. Their texts never depend on the settings of the desktop: "'" between groups of
// three digits, a decimal comma, a minus sign in front.

// What stands in a file, a list or a code as digits with at most one comma and one minus sign; "0" when it is no
// number.
QString SzamTisztitas(const QString &szoveg);
bool SzamE(const QString &szoveg); // not empty, and only digits, points, commas and minus signs
// Text that is no number counts as 0; only a misplaced minus sign ("5-") is an error.
double SzovegbolSzam(const QString &szoveg);

// Asks the user for a number, mostly an amount. No value: cancelled; the preset one then mostly stays in force, as in
// SzamBekeres(...).value_or(alap).
std::optional<double> SzamBekeres(const QString &cim, const QString &felirat, std::optional<double> alap = {},
                                  Szamfajta fajta = Szamfajta::Osszeg);

// The rounding of the payroll: halves, and what lies at most a millionth below them, go away from zero. Good for five
// decimals; with more of them the millionth itself counts.
double Kerekites(int tizedes, double x);
// Plain rounding to a whole number: an exact half goes to the even neighbour.
double EgeszreKerekites(double x);

// Right-aligned in the width; without the "'" when it would not fit, and never cut.
QString SzamFormazas(int szelesseg, int tizedes, double x);
QString SzamFormazasUres(int szelesseg, int tizedes, double x); // blanks for 0
QString SzamPonttal(int szelesseg, int tizedes, double x);      // a decimal point and no separators
QString SzamFormazasElval(int tizedes, QChar elvalaszto, double x);
// As many decimals as the number has, no separators: for edits and running text.
QString SzamSzoveg(double x);

QString OsszegBetuvel(double x);
QString EgyesekSzoval(int szamjegy);
QString TizesekSzoval(int szamjegy);
QString SzazasokSzoval(int szamjegy);
