#pragma once
#include "store/HonapAdatok.h"
#include "store/rekordok/TKBtype.h"
#include "store/rekordok/TKMtype.h"
#include "store/rekordok/TKtype.h"

#include <QStringList>

// Maintenance obligations and other garnishments of the wage.

// Whether there is anything left to deduct: of a debt what is still owed, of a running obligation its monthly amount.
bool VanMitLevonni(const TKtype &letiltas);
inline bool KifizetettE(const TKtype &letiltas)
{
    return letiltas.ossz > 0 && letiltas.hatra <= 0;
}

// A line of the lists of orders, with the column head above it
inline const QString LETILTAS_FEJ =
    "Hat. kelte Határozat sorszáma   Kedvezményezett neve  Teljes össz.    Hátra van Lev.% Havi min.";
QString LetiltasSor(const TKtype &letiltas);

// What a movement deducted: costs that do not lower the debt are booked back as a negative one, but were deducted all
// the same.
inline double LevontOsszeg(const TKMtype &mozgas)
{
    return std::max<double>(mozgas.osszeg, 0);
}

// A part of the order that goes to its own payee, with so much of a deduction.
TKBtype SajatResz(const TKtype &letiltas, double osszeg = 0);

// The parts that go to the order's own payee follow its new name, address and accounts.
void SajatReszekKovetese(const TKtype &regi, const TKtype &uj);

// Deletes the parts of an order: what is left of them would fall to the next one that is entered under its number.
void LetiltasReszeinekTorlese(const TKtype &letiltas);

// Where among the deleted orders the last one stands that the employee had under this number.
std::optional<qsizetype> ToroltLetiltas(Integer ssz, const ShortString<20> &hatsz);

// The orders with those that were deleted, since what was deducted for them still has a payee.
Tabla<TKtype> TorolteketIs();

// All that payrolls have ever deducted for such orders, year by year.
DolgozoIndex<TKMtype> LetiltasMozgasok();
inline constexpr int REGI_LEVONASOK_EVE = 2011;  // those of this year and before know neither relationship nor payroll
inline constexpr int KOZOS_LEVONASOK_EVE = 2014; // since then they are in one file, with costs as negative amounts

// What payrolls have deducted for this one since the employee's entry, year by year under headings.
QStringList LetiltasTortenete(const TKtype &letiltas);

// Gives the parts of an order and all that was deducted for it a new decision number.
void HatarozatszamCsere(Integer ssz, const ShortString<20> &regi, const ShortString<20> &uj);
