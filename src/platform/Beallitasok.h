#pragma once
#include <QHash>
#include <QStringList>

// The settings of this installation: one file "beallitasok.txt" in the program folder with lines "kulcs = érték",
// readable by its user only because it may hold secrets. data/beallitasok.minta describes every key.

// An empty value counts as not set.
QString beallitas(const char *kulcs, const QString &alap = {});
// A switch: on when its value is "igen".
bool beallitasBe(const char *kulcs);
// A text of several lines, which are written with "|" between them.
QStringList beallitasSorai(const char *kulcs);

// Reads the file at start-up, first made from the example when it is missing.
void beallitasokBetoltes(const QString &programKonyvtar);

// Puts other values in place of all settings and returns the earlier ones: a test needs no file.
using Beallitasok = QHash<QString, QString>;
Beallitasok beallitasokCsere(Beallitasok ujak);
