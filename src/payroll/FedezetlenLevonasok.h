#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/JRtype.h"

#include <QString>
#include <ranges>
#include <vector>

// The deductions of a payroll that its pay does not cover, with the missing amount; empty when it does. Taxes and
// contributions are owed without pay, too. `tobbi`: what the relationship's other payrolls of the month pay, since one
// may be made for a deduction that was forgotten.
QString FedezetlenLevonasok(const BJtype &fej, const std::vector<const JRtype *> &tetelek, double tobbi);

template <std::ranges::input_range Tetelek>
QString FedezetlenLevonasok(const BJtype &fej, Tetelek &&tetelek, double tobbi)
{
    std::vector<const JRtype *> mutatok;
    for (const JRtype &tetel : tetelek)
        mutatok.push_back(&tetel);
    return FedezetlenLevonasok(fej, std::as_const(mutatok), tobbi);
}
