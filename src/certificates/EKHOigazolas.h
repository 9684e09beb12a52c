#pragma once
#include "certificates/Igazolas.h"

// What the employee was paid in the year under the simplified public burden (EKHO), in whatever relationship, and what
// was deducted from it. Landscape.
void EKHOigazolas(Nyomtatas &ny, const Igazolando &kie);

// Tells the clerk what keeps the amounts out of the table, or makes it wrong.
void EKHOellenorzes(const Igazolando &kie);

bool EKHOsE(const JVtype &jogviszony); // whether it is employed in this way
