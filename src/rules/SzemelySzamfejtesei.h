#pragma once
#include "store/HonapAdatok.h"

// The payrolls of an employee in one or more months, in all relationships. What the law or an order gives "a month" or
// "a year" belongs to the person: a payroll gets what the others have left of it.
class SzemelySzamfejtesei
{
public:
    // Without `kiveve`, one of them. The months must live as long.
    SzemelySzamfejtesei(const std::vector<const HonapAdatok *> &honapok, Integer ssz, const BJtype *kiveve = nullptr);
    // Those of one relationship, or of those that a function picks.
    SzemelySzamfejtesei jogviszonyban(Integer jvssz) const
    {
        return jogviszonyokban([=](Integer masik) { return masik == jvssz; });
    }
    template <class F> SzemelySzamfejtesei jogviszonyokban(F melyek) const
    {
        SzemelySzamfejtesei ezek = *this;
        std::erase_if(ezek.m_szamfejtesek, [&](const Szamfejtett &sz) { return !melyek(sz.fej->jvssz); });
        return ezek;
    }

    // How much they have used: an amount of their headers, or what a function makes of each,
    template <class F> double osszeg(F mennyi) const
    {
        double osszeg = 0;
        for (const Szamfejtett &sz : m_szamfejtesek)
            osszeg += std::invoke(mennyi, *sz.fej);
        return osszeg;
    }
    // or of each of their items;
    template <class F> double tetelenkent(F mennyi) const
    {
        double osszeg = 0;
        for (const Szamfejtett &sz : m_szamfejtesek)
            for (const JRtype &t : sz.honap->tetelek(*sz.fej))
                osszeg += mennyi(t);
        return osszeg;
    }
    // the values of their items in a group of codes;
    template <class F> double tetelek(F csoport) const
    {
        return tetelenkent([&](const JRtype &t) -> double { return csoport(t.kod) ? t.sz_ert : 0.0; });
    }
    // and a number of days of their working times. Only normal payrolls have one.
    int napok(Integer HMItype::*melyek) const;

private:
    struct Szamfejtett {
        const HonapAdatok *honap;
        const BJtype *fej;
    };
    std::vector<Szamfejtett> m_szamfejtesek;
};

// What a payroll gets of an amount that the month or the year gives once, and no more than there is to set it against:
// `alap` of this payroll and `tobbiAlap` of the others, which have used `felhasznalt` and left `maradt`. Where pay is
// taken back, the result is below 0 when the others have used more than the sum still allows.
double KeretResze(double maradt, double alap, double tobbiAlap, double felhasznalt);
