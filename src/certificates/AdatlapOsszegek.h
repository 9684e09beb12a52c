#pragma once
#include "certificates/Igazolas.h"

#include <array>
#include <map>

// A row of the tax data sheet: its columns a) to d).
using AdatlapSor = std::array<double, 4>;

// The amounts of the tax data sheet: what the employer has paid in the year, with what earlier ones had.
struct AdatlapOsszegek {
    enum Oszlop { A, B, C, D };
    // By the number of the row on the official form; January is 901, and the months' total 913.
    std::map<int, AdatlapSor> sorok;
    bool korabbiMunkaltato = false; // an earlier employer's income is among them
    QStringList ismeretlenek;       // codes of its rows that the table's definition does not have

    AdatlapSor sor(int szam) const
    {
        const auto hol = sorok.find(szam);
        return hol == sorok.end() ? AdatlapSor{} : hol->second;
    }
};
inline constexpr int ADATLAP_HONAPOK = 900, ADATLAP_HONAPOK_OSSZESEN = 913;

AdatlapOsszegek AdatlapGyujtes(const Igazolando &kie);
