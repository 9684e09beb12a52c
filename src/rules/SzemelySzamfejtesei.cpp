#include "rules/SzemelySzamfejtesei.h"

SzemelySzamfejtesei::SzemelySzamfejtesei(const std::vector<const HonapAdatok *> &honapok, Integer ssz,
                                         const BJtype *kiveve)
{
    for (const HonapAdatok *honap : honapok)
        for (const BJtype *fej : honap->fejek.index()[ssz])
            if (fej != kiveve)
                m_szamfejtesek.push_back({honap, fej});
}

int SzemelySzamfejtesei::napok(Integer HMItype::*melyek) const
{
    int napok = 0;
    for (const Szamfejtett &sz : m_szamfejtesek)
        if (const HMItype *munkaido = sz.honap->munkaidok.elso(*sz.fej))
            napok += munkaido->*melyek;
    return napok;
}

double KeretResze(double maradt, double alap, double tobbiAlap, double felhasznalt)
{
    const double resz = std::min(maradt, std::max(alap + (tobbiAlap - felhasznalt), -felhasznalt));
    return (alap < 0 ? resz : std::clamp(resz, 0.0, alap)) + 0.0; // no negative 0
}
