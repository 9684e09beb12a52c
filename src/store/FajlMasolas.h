#pragma once
#include <QString>

// Data entry writes the files of the work folder; reports and calculations copy them to the same place below
// the program folder and read the copy. When both folders are one, nothing is copied.

// The path at which the local copy of a file of the work folder lies.
QString HelyiUt(const QString &forras);

// Refreshes the local copy of a file of the work folder; an unchanged one costs no copying. A missing source leaves an
// empty copy, so that readers find no records rather than old ones. False when there is no such copy, or an old one:
// then the source is to be read.
bool FileHelyire(const QString &forras);

// Copies a file over another one, which keeps its old content until the new one is whole.
bool FileMasolas(const QString &forras, const QString &cel, bool jelez = false);

// The same for a copy that is only read for a while, so that nothing waits for the disk. Throws when it fails.
void PillanatMasolat(const QString &forras, const QString &cel);

// Whether the folder of this file exists; may offer to create it, level by level.
bool KonyvtarEllenorzes(const QString &fajl, bool letrehozhato);

// Keeps a numbered copy of a file of the company's year in its AUTOMENT folder, before a mass change.
void AutoMentes(const QString &nev, const QString &kiterjesztes);
QString AutoMentesUt(const QString &nev, int sorszam);
