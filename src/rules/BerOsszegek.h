#pragma once
#include "rules/Torveny.h"
#include "store/HonapAdatok.h"

inline double Hanyados(double a, double b) // 0 where there is nothing to divide by
{
    return b == 0 ? 0 : a / b;
}

// What a payroll pays: gross and what is added to it, deductions, and the amount payable. Every window, list and
// payslip takes them from here.

// What is paid on top of the gross; of simplified employment its whole pay with the supplements.
inline double KifizetoiJuttatas(const BJtype &f)
{
    return f.kifizj + f.EFOejsz + f.EFOdu + f.EFOtulm + f.EFOvas + f.EFOfizun;
}
inline double BruttoJovedelem(const BJtype &f)
{
    return f.brutto + KifizetoiJuttatas(f);
}
inline double Jarandosag(const BJtype &f)
{
    return BruttoJovedelem(f) + f.nettohoz;
}

// What the employee pays after allowances: income tax on the combined base, on income taxed apart, and both;
inline double OsszevontSZJA(const BJtype &f)
{
    return f.szjam - f.szjakem;
}
inline double KulonadozoSZJA(const BJtype &f)
{
    return f.szjak - f.szjakek;
}
inline double FizetettSZJA(const BJtype &f)
{
    return OsszevontSZJA(f) + KulonadozoSZJA(f);
}
// the pension contribution, without that of private funds;
inline double FizetettNyugdij(const BJtype &f)
{
    return f.nyugdd - f.cskj_nyj;
}
// the health insurance contribution;
inline double FizetettEgbizt(const BJtype &f)
{
    return f.egbiztd - f.cskj_tegb - f.cskj_pegb;
}
// and everything. Here the family allowance counts as a whole: its parts, limited by their bases, can come to less.
inline double AdoEsJarulek(const BJtype &f)
{
    return f.nyugdd + f.egbiztd - f.csalkedvjar_t + f.MNYP + FizetettSZJA(f) + f.MEPJD;
}
inline double Levonasok(const BJtype &f)
{
    return AdoEsJarulek(f) + f.egyeble + f.LevontEHO;
}
inline double Kifizetendo(const BJtype &f)
{
    return Jarandosag(f) - Levonasok(f);
}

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

// What the employee gets when the wage is paid.
template <class Tetelek> double BerrelFizetendo(const BJtype &fej, Tetelek &&tetelek)
{
    const NettonKivul kivul = NettonKivuliek(tetelek);
    return Kifizetendo(fej) + kivul.cafeteria - kivul.kulonFizetve;
}

// The contributions of what partners and sole proprietors take as income: their family allowance is set off against
// these, not against those of the minimum bases.
double JovedelemJaruleka(double brutto, const Torveny &torveny);
// What the family allowance of a payroll takes off the income tax, and the pay item of it.
double CsaladiSZJAkedvezmeny(const BJtype &fej, const Torveny &torveny);
JRtype CsaladiSZJAkedvezmenyTetel(const BJtype &fej, const Torveny &torveny);
// Payrolls of premiums and rewards have none. Lists of the month's items take these in addition.
std::vector<JRtype> HianyzoCsaladiKedvezmenyek(const HonapAdatok &honap);

// Net earnings of a relationship in that month, as certificates state them.
double HaviNettoKereset(const JVtype &jogviszony, const HonapAdatok &honap, bool kulonlegesIs, bool egyebLevonasNelkul);

// What the support of a reduced capacity for work takes off the social contribution tax of a payroll.
double RehabKedvezmeny(const BJtype &fej, const Torveny &torveny);
// What this support leaves of that tax, and then the other allowances, taken off one after the other.
struct SzochoMaradek {
    SzochoMaradek(const BJtype &fej, const Torveny &torveny);
    double levon(double kedvezmeny); // what it takes: no more than there is

    double osszeg;
    double rehab; // what the support took
};
// With all of them taken off. `tetelek`: of the month; those of START cards suffice.
struct SzochoBontas : SzochoMaradek {
    SzochoBontas(const BJtype &fej, const DolgozoIndex<JRtype> &tetelek, const Torveny &torveny);

    std::vector<std::pair<const JRtype *, double>> startok; // items of START cards, and what each took
    double egyeb;                                           // what the others took
};
inline double FizetendoSzocho(const BJtype &fej, const DolgozoIndex<JRtype> &tetelek, const Torveny &torveny)
{
    return SzochoBontas(fej, tetelek, torveny).osszeg;
}
