#pragma once
#include <QDir>

// Garnishment orders, and all that was deducted for them, belong to every year of a company, a package to one. When
// another year has used them since the package was made, or a later one is open, they stay as they are now, and only
// the deductions of the restored year go back: this replaces the orders in the unpacked package by such ones. True when
// they are not those of the package, which the clerk should know. The employees' qualifications stay with them.
// Else the package holds, but for what payrolls of other years have deducted that were taken back since.
bool LetiltasokMegtartasa(const QDir &kibontva);
