#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DBtype.h"

#include <vector>

// How the net pay of a payroll is divided among the bank accounts of an employee. The documents do it in ways of their
// own, which their readers rely on.
struct UtalasSzabaly {
    enum Szazalek { Egeszbol, Maradekbol, FixekUtanibol }; // what the percentage of an account is taken from
    Szazalek szazalek = Egeszbol;
    bool fixKerekites = true;    // fixed amounts in whole forints
    bool felsoHatar = true;      // no more than there is
    bool egyszerusitett = false; // simplified employment is transferred too
    double resz = 1;             // how much of the fixed amounts belongs to the list
};

// The amount for each account, in whole forints where they follow from percentages. `szamlak` are those that are valid
// in the month, in the order of the file.
std::vector<double> Utalasok(const BJtype &fej, double netto, std::span<const DBtype> szamlak,
                             const UtalasSzabaly &szabaly);
