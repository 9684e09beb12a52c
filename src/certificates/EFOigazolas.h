#pragma once
#include "certificates/EFOmunka.h"
#include "certificates/Igazolas.h"
#include "payroll/JogviszonyLista.h"
#include "store/Datumok.h"

// The payrolls whose days all lie in these months and between these dates.
struct EFOidoszak {
    static inline const QString KEZDETTOL = "0000.00.00", VEGIG = "9999.99.99";

    HonapTartomany honapok;
    QString tol = KEZDETTOL, ig = VEGIG;
};

// The simplified employment of a relationship, day by day.
void EFOigazolas(Nyomtatas &ny, const Igazolando &kie, const EFOidoszak &idoszak = {});

// A job with the payrolls of simplified employment that touch an interval of the year.
struct EFOdolgozo : JogviszonySor {
    std::vector<EFOmunka> munkak;
};
struct EFOidoszaki {
    QString tol, ig;
    std::vector<EFOdolgozo> dolgozok; // by number
};
EFOidoszaki EFOidoszakiGyujtes(const QString &tol, const QString &ig);

// A certificate for each of them, then a table that adds them up.
void EFOidoszakiIgazolasok(Nyomtatas &ny, const EFOidoszaki &adatok, const QString &kelt);
