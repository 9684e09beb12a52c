#pragma once
#include "rules/SzemelySzamfejtesei.h"

// The deductions of a payroll that its pay does not cover, with the missing amount; empty when it does. Taxes and
// contributions are owed without pay, too. `tobbi`: the relationship's other payrolls of the month, whose pay counts,
// since one may be made for a deduction that was forgotten.
QString FedezetlenLevonasok(const BJtype &fej, const std::vector<JRtype> &tetelek, const SzemelySzamfejtesei &tobbi);

// How much more the employee has got than the month pays, by the deduction of what was paid already.
double TulfizetettBer(const BJtype &fej, const std::vector<JRtype> &tetelek, const SzemelySzamfejtesei &tobbi);

// Whether another job of the relationship still lacks its normal payroll of the month, which may even it out.
bool MasikMunkakorHatravan(const HonapAdatok &honap, const JVtype &jogviszony, std::span<const JVMtype> munkakorok,
                           const BJtype &fej);

// What the relationship's month is below 0 beyond those deductions, as when more was taken back than it pays: no later
// payroll collects it. 0 for owners, and until each job has its normal payroll of the month.
double HonapTartozasa(const HonapAdatok &honap, const JVtype &jogviszony, std::span<const JVMtype> munkakorok,
                      const BJtype &fej, const std::vector<JRtype> &tetelek, const SzemelySzamfejtesei &tobbi);
