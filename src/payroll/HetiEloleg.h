#pragma once
#include "store/rekordok/HBtype.h"

#include <vector>

// The weekly advances that a relationship got in a month, and what its payrolls withdraw of them.

inline constexpr const char *HETI_ELOLEG_JOGCIM = "900129"; // the pay item that withdraws them

// Still to be withdrawn.
template <class Elolegek> double HetiEloleg(Elolegek &&elolegek, int honap)
{
    double osszeg = 0;
    for (const HBtype &b : elolegek)
        if (b.honap() == honap)
            osszeg += b.hatralek();
    return osszeg;
}

// A payroll has withdrawn this much, less than 0 when it has paid back: the earliest advances are settled first.
void HetiElolegElszamolas(std::vector<HBtype> &elolegek, double osszeg);
// And the reverse, when the payroll is deleted.
void HetiElolegVisszaadas(std::vector<HBtype> &elolegek, double osszeg);
