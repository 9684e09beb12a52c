#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/JRtype.h"

#include <QString>
#include <vector>

// The deductions of a payroll that its pay does not cover, with the missing amount; empty when it does. Taxes and
// contributions are owed without pay, too. `tobbi`: what the relationship's other payrolls of the month pay, since one
// may be made for a deduction that was forgotten.
QString FedezetlenLevonasok(const BJtype &fej, const std::vector<JRtype> &tetelek, double tobbi);
