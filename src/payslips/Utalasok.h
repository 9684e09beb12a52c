#pragma once
#include "rules/BerOsszegek.h"

// What payrolls of one relationship pay together. An owner without income owes contributions that nobody deducts in
// other months: they do not lower a dividend either, while other deductions and pay taken back do.
struct KozosNetto {
    void hozzaad(const BJtype &fej, const JVtype &jogviszony, double kulon);
    double elengedve() const; // such contributions
    double oszthato() const;  // for the accounts, in whole forints

private:
    double kifizetendo = 0, kulonFizetve = 0;
    bool vanOsztalek = false; // an owner's payroll that pays nothing else,
    double tobbi = 0;         // what his others come to,
    double tobbiLegalabb = 0; // and as how much they count at least
};

struct Utalas {
    DBtype szamla;
    double osszeg; // in whole forints
};

// What a payroll adds to the month's transfers, for each account that is valid then, in the order of the file; none
// when the relationship is paid in cash. The accounts share what the relationship's payrolls pay together: pay that is
// taken back lowers the transfers, with a negative amount here, and a fixed amount is sent once a month. Lists,
// payslips and postings all take it from here; what the accounts do not get is paid in cash.
std::vector<Utalas> Utalasok(const BJtype &fej, double kulonFizetve, const JVtype &jogviszony, const HonapAdatok &honap,
                             const TorzsAdatok &torzs);

// Whether a payroll is paid in cash only because each account of the employee begins later than its month, as it does
// when it was entered at the time of the payment.
bool KesobbiSzamlara(const BJtype &fej, const HonapAdatok &honap, const TorzsAdatok &torzs);

// Sets off what was taken back against the other amounts, the last ones first: nobody can be paid less than nothing.
// Their sum stays.
template <class Osszegek> void Beszamitas(Osszegek &&osszegek)
{
    double tulfizetes = 0;
    const auto levon = [&](auto &&sorban) {
        for (double &osszeg : sorban) {
            osszeg += tulfizetes;
            tulfizetes = std::min(osszeg, 0.0);
            osszeg -= tulfizetes;
        }
    };
    levon(osszegek | std::views::reverse);
    levon(osszegek);
    *std::ranges::begin(osszegek) += tulfizetes;
}
