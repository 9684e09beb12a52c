#pragma once
#include "certificates/EvesSorok.h"
#include "taxexport/Export.h"

// What the yearly certificates of a run read, however many they are: each file once.
struct M30Adatok {
    M30Adatok();
    TorzsAdatok torzs;
    std::vector<HonapAdatok> honapok;
    Tabla<ADATtype> hozottak; // what earlier employers have certified
};

// The amounts of the yearly income certificate (M30)
struct M30Osszegek : EvesSorok {
    // In whole forints, as the certificate states it
    double osszeg(int sor, Oszlop oszlop) const;
};

// Of all lines that are ticked for the employee. Relationship number 0 stands for all that the employee has; simplified
// employment counts with whichever relationship.
M30Osszegek M30EvesGyujtes(const M30Adatok &adatok, const ExportDolgozo &dolgozo, const ExportValasztas &valasztas);
