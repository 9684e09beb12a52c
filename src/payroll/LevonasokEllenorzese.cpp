#include "payroll/FedezetlenLevonasok.h"
#include "payroll/SzamfejtesEllenorzes.h"

namespace
{
QStringList fedezetlenLevonasok(const Szamolas &sz)
{
    const double tobbi = sz.tobbiHavi().jogviszonyban(sz.fej.jvssz).osszeg(Kifizetendo);
    const QString mik = FedezetlenLevonasok(sz.fej, {sz.tetelek.begin(), sz.tetelek.end()}, tobbi);
    if (mik.isEmpty())
        return {};
    return {"A bér nem fedezi ezeket a levonásokat: " + mik +
            ". Ha most nem vonja le őket, számfejtse újra, és vegye ki előlük a pipát!"};
}
} // namespace

QStringList LevonasokEszrevetelei(const Szamolas &sz)
{
    return Eszrevetelek(sz, {fedezetlenLevonasok});
}
