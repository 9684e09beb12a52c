#pragma once
#include "store/Katalogus.h"

// The monthly amounts of the family allowance, which a new year may change for everybody.

struct ElteroKedvezmeny {
    DOLGtype dolgozo;
    CSALSZABtype tarolt;
    CSALSZABtype::Tagok<Double> uj; // amounts by the rule; what is not taken or has ended stays as it is

    // What parents share was typed by hand: the rule knows the full amount only. So was an amount without a name, which
    // the rule would take away.
    bool kezzelMegadott() const { return megosztott() || nevNelkuli(); }
    bool megosztott() const { return tarolt.megoszt == Megosztas::Megosztva; }
    bool nevNelkuli() const;
    // Somebody's period ends before the year does, but he counts by his quality: a student may go on doing so, anybody
    // else would raise the amounts of the others.
    bool lejaro() const;
};

// The employees whose amounts differ from the rule, with or without those whose period ends.
std::vector<ElteroKedvezmeny> ElteroKedvezmenyek();

// Gives the new amounts to them all, or to none: false when a colleague has changed one of them since. The periods
// stay.
[[nodiscard]] bool KedvezmenyekModositasa(const std::vector<ElteroKedvezmeny> &kik);
