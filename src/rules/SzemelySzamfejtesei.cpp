#include "rules/SzemelySzamfejtesei.h"

SzemelySzamfejtesei::SzemelySzamfejtesei(const std::vector<const HonapAdatok *> &honapok, Integer ssz,
                                         const BJtype *kiveve)
{
    for (const HonapAdatok *honap : honapok)
        for (const BJtype *fej : honap->fejek.index()[ssz])
            if (fej != kiveve)
                m_szamfejtesek.push_back({honap, fej});
}

SzemelySzamfejtesei SzemelySzamfejtesei::ahol(const std::function<bool(const BJtype &)> &feltetel) const
{
    SzemelySzamfejtesei ezek = *this;
    std::erase_if(ezek.m_szamfejtesek, [&](const Szamfejtett &sz) { return !feltetel(*sz.fej); });
    return ezek;
}

SzemelySzamfejtesei SzemelySzamfejtesei::jogviszonyban(Integer jvssz) const
{
    return ahol([=](const BJtype &fej) { return fej.jvssz == jvssz; });
}

double KeretResze(double maradt, double alap, double tobbiAlap, double felhasznalt)
{
    const double resz = std::min(maradt, std::max(alap + (tobbiAlap - felhasznalt), -felhasznalt));
    return (alap < 0 ? resz : std::clamp(resz, 0.0, alap)) + 0.0; // no negative 0
}
