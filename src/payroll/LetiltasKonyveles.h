#pragma once
#include "masterdata/Letiltasok.h"
#include "payroll/Szamfejtes.h"

// What a stored payroll has deducted for garnishment orders: one movement for each order, the amounts of the payees
// between whom it is divided, and a lower debt. To be called while files are written together.
void LetiltasokKonyvelese(const SzamfejtesAlap &alap, Szamfejtes &szamfejtes);
void LetiltasokVisszavonasa(int honap, const BJtype &fej);
