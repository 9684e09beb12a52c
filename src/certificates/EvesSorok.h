#pragma once
#include "rules/Jovedelmek.h"
#include "store/HonapAdatok.h"

#include <array>
#include <map>

// Whether anything was entered in a row of what was paid earlier in the year
inline bool VanHozottErteke(const ADATtype &hozott)
{
    return std::ranges::any_of(hozott.ertek, [](double ertek) { return ertek != 0; });
}

// The year's amounts that the tax data sheet and the yearly income certificate (M30) both state, by the numbers of the
// rows and the letters of the columns on the official forms; January is 901, and the months' total 913.
struct EvesSorok {
    enum Oszlop { A, B, C, D, E };
    using Sor = std::array<double, 5>;

    // `sora`: in which row the paper has an income
    void szamfejtes(const HonapAdatok &honap, const BJtype &fej, int Jovedelem::*sora);
    // What was paid earlier in the year: by another employer, or by this one before it used the program.
    void hozott(const ADATtype &adat, const DolgozoIndex<JVtype> &jogviszonyok);
    void osszesites(); // the rows of sums, last

    Sor sor(int szam) const
    {
        const auto hol = sorok.find(szam);
        return hol == sorok.end() ? Sor{} : hol->second;
    }

    std::map<int, Sor> sorok;
    bool korabbiMunkaltato = false; // an earlier employer's income is among them

    static constexpr int HONAPOK = 900, HONAPOK_OSSZESEN = 913;
};
