#pragma once
#include "store/HonapAdatok.h"

// The pay items that make what is paid differ from the net of the payroll's header.
struct NettonKivul {
    double cafeteria = 0;    // comes on top of it, and is paid in cash
    double kulonFizetve = 0; // part of it, but paid apart from it already

    void hozzaad(const JRtype &tetel);
};
template <class Tetelek> NettonKivul NettonKivuliek(Tetelek &&tetelek)
{
    NettonKivul kivul;
    for (const JRtype &tetel : tetelek)
        kivul.hozzaad(tetel);
    return kivul;
}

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

struct Utalas {
    DBtype szamla;
    double osszeg; // in whole forints where it follows from a percentage
};

// For each account that is valid in the month, in the order of the file; none when the relationship is paid in cash.
std::vector<Utalas> Utalasok(const BJtype &fej, const JVtype &jogviszony, double netto, int honap,
                             const TorzsAdatok &torzs, const UtalasSzabaly &szabaly = {});
double UtalasokOsszege(std::span<const Utalas> utalasok);
