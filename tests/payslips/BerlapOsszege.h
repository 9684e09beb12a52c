#pragma once
#include "payroll/SzamfejtesProba.h"

// Prints the payslip of a payroll in all languages and adds up what stands on it: gross less deductions is net, and net
// is transfers plus cash.
void BerlapOsszege(const SzamfejtesProba &proba, int honap, const Szamfejtes &szamfejtes, double netto);
