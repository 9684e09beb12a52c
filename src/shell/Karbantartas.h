#pragma once
#include "store/rekordok/JVtype.h"

// Small jobs of the menu that need no window of their own.

// Stores the relationships that the health insurance certificate takes as one: the chosen one first, then the
// employee's others with the same insured code.
void EgybeJVFeltoltes(const JVtype &valasztott);

// These ask before they change anything.

void OnadozoraAllitas();       // every employee pays the tax without the employer's assessment
void TartasiKotelezettsegek(); // empties the files of the maintenance obligations
