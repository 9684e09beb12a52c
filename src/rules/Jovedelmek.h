#pragma once
#include "store/rekordok/BJtype.h"
#include "store/rekordok/JRtype.h"

#include <ranges>
#include <vector>

// Income as the official papers know it. Which pay item is what income is decided here alone, and how much of it is
// taxed by the payroll alone: so the papers agree with the tax that was deducted, and with each other.

// What a pay item adds to the consolidated tax base of its payroll.
double AdoalapResze(const JRtype &tetel);

struct Jovedelem {
    ShortString<8> kod; // of the pay item
    int sor = 1;        // of the tax data sheet; 1 is wages
    int m30 = 1;        // of the yearly income certificate, which has the same rows
    double bevetel = 0;
    double koltseg = 0;  // what is not taxed of it
    Integer ktsgtip = 0; // the kind of declaration that the cost rests on

    double osszeg() const { return bevetel - koltseg; }
};
Jovedelem TetelJovedelme(const JRtype &tetel);

// All of a payroll, from the items that belong to it; their sum is its tax base.
template <std::ranges::input_range Tetelek> std::vector<Jovedelem> Jovedelmek(const BJtype &fej, Tetelek &&tetelek)
{
    std::vector<Jovedelem> jovedelmek;
    double tobbi = fej.adoalap;
    for (const JRtype &tetel : tetelek)
        if (tetel.sz_ert != 0)
            tobbi -= jovedelmek.emplace_back(TetelJovedelme(tetel)).osszeg();
    if (fej.adoalap == 0 && tobbi != 0) // taxed otherwise than by items: the simplified entrepreneurial tax
        return {};
    if (tobbi != 0) // benefits above their tax-free limit count as wages
        jovedelmek.push_back({.kod = {}, .bevetel = tobbi});
    return jovedelmek;
}
