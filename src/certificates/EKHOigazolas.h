#pragma once
#include "certificates/Igazolas.h"

// What the employee was paid in the year under the simplified public burden (EKHO), in whatever relationship, and what
// was deducted from it. Landscape.
void EKHOigazolas(Nyomtatas &ny, const Igazolando &kie);

// Tells the clerk what keeps the amounts out of the table, or makes it wrong.
void EKHOellenorzes(const Igazolando &kie);

bool EKHOsE(const JVtype &jogviszony); // whether it is employed in this way

// The year's amounts, and where official papers state them: the column of the rate (with all contributions, without
// the one for pensions, income tax alone) and the row of the kind of relationship. Empty where they have no place.
struct EKHOosszegek {
    double bevetel = 0, levont = 0;
    double szja = 0; // the part of it that is income tax
    std::optional<int> kulcs, jogviszony;
};
EKHOosszegek EKHOgyujtes(const DOLGtype &dolgozo, const JVtype &jogviszony, std::span<const HonapAdatok> honapok);
// Tells the clerk when they have none.
void EKHObesorolasEllenorzes(const EKHOosszegek &osszegek, const DOLGtype &dolgozo, const Torveny &torveny);
