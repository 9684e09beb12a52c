#pragma once
#include "store/rekordok/VORTYtype.h"

#include <optional>

// The list of the companies whose payroll is run from this work folder. Its order is the users' own.

QStringList CegAllapotok(); // by VORTYtype::status

// The position of the company whose folder has this name.
std::optional<qsizetype> KonyvtarKereses(const QString &konyvtar);
// The folder's name that a tax number and a state suggest; nothing when the tax number is not whole.
QString KonyvtarAjanlas(const QString &adoszam, int allapot);
bool AdoszamTeljes(const QString &adoszam);

// Adds the company with a serial number that none has had before.
void CegFelvetel(VORTYtype uj);
// Removes the company and other entries of the same name, address and folder. The company's files stay.
void CegTorles(const VORTYtype &ceg);
void CegRendezes(); // by name and tax number
