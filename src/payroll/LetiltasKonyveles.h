#pragma once
#include "payroll/Szamfejtes.h"

// What a stored payroll has deducted for garnishment orders: one movement for each order, the amounts of the payees
// between whom it is divided, and a lower debt. To be called while files are written together.
void LetiltasokKonyvelese(const SzamfejtesAlap &alap, Szamfejtes &szamfejtes);
void LetiltasokVisszavonasa(int honap, const BJtype &fej);

// So much of a deduction as a part of its own, which goes to the order's own payee.
TKBtype SajatResz(const TKtype &letiltas, double osszeg);
