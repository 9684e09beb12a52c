#pragma once
#include <QString>

// Scrambles the texts of the mail settings, the mail password among them, and gives them back when it is applied
// again. The key is made at first use and lies in the work folder, since all workstations and companies share it.
// It must never be packed into a backup: that would hand the password to whoever gets the package. Where the key is
// missing the texts cannot be read and are entered anew.
//
// The result is as long as the trimmed text and has no blank at its ends, so that it fits the text's own field.
// Texts are cut to 50 letters.
QString SzovegKodolas(const QString &szoveg);
