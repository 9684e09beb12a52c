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

// Whose data a new company would find in its folder: those of another one, by the tax numbers of the company that was
// last deleted with this folder and of the settings there. Empty when there is none.
QString MappaMasikCege(const VORTYtype &uj);

// Whether the operator may change or delete a company of the list: one that he may enter, or that has no employees yet,
// since nobody may have given him the right to one that he has just added.
bool CegValtoztathato(const VORTYtype &ceg);
// Whether he may enter a company in this folder: one that was deleted from the list may have left employees there.
bool MappaMegnyithato(const QString &konyvtar);
inline const QString NINCS_HOZZAFERES = "Sajnos Ön nem fér hozzá ehhez a céghez.";

// Adds the company with a serial number that none has had before.
void CegFelvetel(VORTYtype uj);
// Removes the company and other entries of the same name, address and folder. The company's files stay.
void CegTorles(const VORTYtype &ceg);
void CegRendezes(); // by name and tax number
