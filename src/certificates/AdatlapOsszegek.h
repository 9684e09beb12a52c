#pragma once
#include "certificates/EvesSorok.h"
#include "certificates/Igazolas.h"

// The amounts of the tax data sheet: what the employer has paid in the year, with what earlier ones had.
struct AdatlapOsszegek : EvesSorok {
    QStringList ismeretlenek; // codes of its rows that the table's definition does not have
};

AdatlapOsszegek AdatlapGyujtes(const Igazolando &kie);
