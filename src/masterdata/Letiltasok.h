#pragma once
#include "store/rekordok/TKtype.h"

#include <QStringList>

// Maintenance obligations and other garnishments of the wage.

// Whether there is anything left to deduct: of a debt what is still owed, of a running obligation its monthly amount.
bool VanMitLevonni(const TKtype &letiltas);

// What payrolls have deducted for it since the employee's entry, year by year under headings.
QStringList LetiltasTortenete(const TKtype &letiltas);

// Gives the parts of an order and all that was deducted for it a new decision number.
void HatarozatszamCsere(Integer ssz, const ShortString<20> &regi, const ShortString<20> &uj);
