#pragma once
#include "store/HonapAdatok.h"

// The payrolls of an employee in one or more months, in all relationships. What the law or an order gives "a month" or
// "a year" belongs to the person: a payroll gets what the others have left of it.
class SzemelySzamfejtesei
{
public:
    // Without `kiveve`, one of them. The months must live as long.
    SzemelySzamfejtesei(const std::vector<const HonapAdatok *> &honapok, Integer ssz, const BJtype *kiveve = nullptr);
    SzemelySzamfejtesei jogviszonyban(Integer jvssz) const;                              // those of one relationship,
    SzemelySzamfejtesei ahol(const std::function<bool(const BJtype &)> &feltetel) const; // or of another kind

    // How much they have used: an amount of their headers, or what a function makes of each,
    template <class F> double osszeg(F mennyi) const
    {
        double osszeg = 0;
        for (const Szamfejtett &sz : m_szamfejtesek)
            osszeg += std::invoke(mennyi, *sz.fej);
        return osszeg;
    }
    // and the values, or another amount, of their items in a group of codes.
    template <class F> double tetelek(F csoport, Double JRtype::*mennyi = &JRtype::sz_ert) const
    {
        double osszeg = 0;
        for (const Szamfejtett &sz : m_szamfejtesek)
            for (const JRtype &t : sz.honap->tetelek(*sz.fej))
                if (csoport(t.kod))
                    osszeg += t.*mennyi;
        return osszeg;
    }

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
