#pragma once
#include "rules/Torveny.h"

// What an employee keeps of a gross monthly wage and what it costs the employer, in forints.
struct NettoKalkulacio {
    double netto = 0; // not above the one that was asked for
    double brutto = 0;

    double szja = 0;
    double egbizt = 0;
    double nyugdij = 0;
    double munkaeropiaci = 0;
    double szjaKedvezmeny = 0; // family allowance taken from the tax,
    double jarKedvezmeny = 0;  // and what is left of it from the contributions
    double tenylegesSzja() const { return szja - szjaKedvezmeny; }
    double tenylegesJarulek() const { return egbizt + nyugdij + munkaeropiaci - jarKedvezmeny; }

    double szocho = 0;
    double szakkepzesi = 0;

    // The family allowance: all of it, what finds nothing to be taken from, and the bases that belong to that,
    // to what is used and to a tax and contributions of nothing.
    double kedvezmeny = 0;
    double elveszo = 0;
    double elveszoAlap = 0;
    double optimalisAlap = 0;
    double nullazoAlap = 0;
};

// Finds the gross wage for a net one. The base of the family allowance takes its share off the tax, and off the
// contributions only when that is wanted.
NettoKalkulacio BruttoKereses(double netto, double kedvezmenyAlap, bool jarulekbolIs, const Torveny &torveny);
