#pragma once
#include "store/rekordok/BJtype.h"

inline double Hanyados(double a, double b) // 0 where there is nothing to divide by
{
    return b == 0 ? 0 : a / b;
}

// What a payroll pays: gross and what is added to it, deductions, and the amount payable. Every window, list and
// payslip takes them from here.

// What is paid on top of the gross; of simplified employment its whole pay with the supplements.
double KifizetoiJuttatas(const BJtype &fej);
double BruttoJovedelem(const BJtype &fej);
double Jarandosag(const BJtype &fej);
double AdoEsJarulek(const BJtype &fej); // income tax and contributions of the employee
double Levonasok(const BJtype &fej);
inline double Kifizetendo(const BJtype &fej)
{
    return Jarandosag(fej) - Levonasok(fej);
}
