#pragma once
#include "store/nyomtatas/Nyomtatas.h"

// The year's income tax of each employment relationship with its allowances, and whether enough of it was deducted; in
// detail month by month. Landscape.
void AdokesKedvezmenyek(Nyomtatas &ny, bool reszletes);
