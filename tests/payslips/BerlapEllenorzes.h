#pragma once
#include "payroll/SzamfejtesProba.h"

// What does not add up on the payslips of a payroll in any language: parts below their item, items above their total.
QStringList BerlapElteresek(int honap, const SzamfejtesProba &ki, const Szamfejtes &sz);
