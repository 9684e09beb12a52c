#pragma once
#include "certificates/Igazolas.h"

// The tax data sheet that an employee takes to the next employer or to the tax return: the year's income, tax and
// allowances, on two pages.
void Adatlap(Nyomtatas &ny, const Igazolando &kie);

// Tells the clerk what the employee has brought along and the sheet has no row for, and which months it lacks.
void AdatlapEllenorzes(Igazolando &kie);
