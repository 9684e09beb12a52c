#pragma once
#include "certificates/Igazolas.h"

// The income of two years, for those who claim a cash benefit of the health insurance. It needs the contract wage.
void JovedelemIgazolas(Nyomtatas &ny, const Igazolando &kie);
