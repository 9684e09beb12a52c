#pragma once
#include "taxexport/Export.h"

#include <array>
#include <map>

// What the yearly certificates of a run read, however many they are: each file once.
struct M30Adatok {
    M30Adatok();
    TorzsAdatok torzs;
    std::vector<HonapAdatok> honapok;
    Tabla<ADATtype> hozottak; // what earlier employers have certified
};

// The amounts of the yearly income certificate (M30), by the number of the row on the official form; January is 901,
// and the months' total 913.
struct M30Osszegek {
    enum Oszlop { A, B, C, D, E };
    using Sor = std::array<double, 5>;
    std::map<int, Sor> sorok;
    bool korabbiMunkaltato = false; // an earlier employer's income is among them

    // In whole forints, as the certificate states it
    double osszeg(int sor, Oszlop oszlop) const;
};
inline constexpr int M30_HONAPOK = 900, M30_OSSZESEN = 913;

// Relationship number 0: all that the employee has. Simplified employment counts with whichever relationship.
M30Osszegek M30EvesGyujtes(const M30Adatok &adatok, const DOLGtype &dolgozo, Integer jvssz,
                           const ExportValasztas &valasztas);
