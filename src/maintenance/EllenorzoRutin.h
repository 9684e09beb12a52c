#pragma once
#include <QString>
#include <functional>

// Jobs that put the company's records in order and need no window of their own. Each is a function that returns what
// to tell the clerk.
using EllenorzoRutin = QString (*)();

// Asks, runs and tells.
void KerdesselFuttat(EllenorzoRutin rutin);

// For the jobs themselves: all that `modosit` changes counts together or not at all. It returns the number of records;
// `tette` says what it did with them, as in "töröltem". The log gets a line when there are any.
QString EgyuttModosit(const QString &feladat, const QString &tette, const std::function<qsizetype()> &modosit);
