#pragma once
#include "reports/MunkakorHonap.h"
#include "reports/StatLetszam.h"
#include "store/nyomtatas/Lapozo.h"

// The table that the labour statistics fill: a row for each category, and these.
enum StatSor {
    StatMindenki = NincsKategoria + 1,
    StatKulfoldiek,
    StatFizikaiNok, // of those who work full time
    StatSzellemiNok,
    StatFiatalokEsIdosek,
    STAT_SOROK
};

// Where those count whom StatKulfoldiE names; the others count nowhere.
inline int StatKulfoldiSor(const DOLGtype &dolgozo, bool nagybetusen = false)
{
    return StatKulfoldiE(dolgozo.allamp, nagybetusen) ? int(StatKulfoldiek) : NincsKategoria;
}

struct StatTabla {
    using Sor = Osszegek<4>; // headcount, earnings, other income, bonuses

    std::array<Sor, STAT_SOROK> sorok;              // what counts nowhere goes to the row of no category
    std::array<double, NincsOraCsoport + 1> orak{}; // worked
    double tulora = 0;

    void napok(std::initializer_list<int> hova, double napok);
    void osszegek(std::initializer_list<int> hova, const Keresetek &keresetek);
    // Makes averages of the days, and adds up the categories.
    void lezar(int napok, bool ezerFt, double (*ketTizedesre)(double));
    double mindenOra() const;
};

// To two decimals; an exact half goes to the even neighbour.
double StatAtlag(double x);

// The cells of a row, from the headcount to the rule that closes it, or from the earnings on.
QString StatCellak(const StatTabla::Sor &sor, const QString &vonal);
QString StatOsszegCellak(const StatTabla::Sor &sor, const QString &vonal);
QString StatLetszamCella(const StatTabla::Sor &sor);

// Writes a part of a page that stands in the source as it looks on paper; %1, %2 ... are where the texts go.
void StatRajz(Nyomtatas &ny, QString rajz, const QStringList &szovegek = {});
// The title of a table.
void StatAlcim(Nyomtatas &ny, const QString &szoveg);
