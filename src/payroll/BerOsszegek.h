#pragma once
#include "store/rekordok/BJtype.h"

// What a payroll pays: gross and what is added to it, deductions, and the amount payable. Every window, list and
// payslip takes them from here.

// What is paid on top of the gross; of simplified employment its whole pay with the supplements.
double KifizetoiJuttatas(const BJtype &fej);
double BruttoJovedelem(const BJtype &fej);
double Jarandosag(const BJtype &fej);
double Levonasok(const BJtype &fej);
inline double Kifizetendo(const BJtype &fej)
{
    return Jarandosag(fej) - Levonasok(fej);
}
