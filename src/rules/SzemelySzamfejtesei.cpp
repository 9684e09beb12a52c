#include "rules/SzemelySzamfejtesei.h"

SzemelySzamfejtesei::SzemelySzamfejtesei(const std::vector<const HonapAdatok *> &honapok, Integer ssz,
                                         const BJtype *kiveve)
{
    for (const HonapAdatok *honap : honapok)
        for (const BJtype *fej : honap->fejek.index()[ssz])
            if (fej != kiveve)
                m_szamfejtesek.push_back({honap, fej});
}

SzemelySzamfejtesei SzemelySzamfejtesei::jogviszonyban(Integer jvssz) const
{
    SzemelySzamfejtesei ezek = *this;
    std::erase_if(ezek.m_szamfejtesek, [=](const Szamfejtett &sz) { return sz.fej->jvssz != jvssz; });
    return ezek;
}
