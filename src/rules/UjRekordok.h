#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DBtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/JRtype.h"

// Records made on purpose. A plain blank record depends on nothing and costs nothing; these know the day, the clock
// and the year that is processed.

DOLGtype UjDolgozo();
DBtype UjBankszamla(Integer ssz);

// Who changed a payroll or a pay item, and when.
void Belyegez(BJtype &fej);
void Belyegez(JRtype &tetel);
