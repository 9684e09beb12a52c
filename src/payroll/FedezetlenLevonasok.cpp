#include "payroll/FedezetlenLevonasok.h"

#include "rules/BerOsszegek.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
bool adoVagyJarulekE(const ShortString<8> &kod)
{
    return kod.kezdodik("20", "21", "31", "51", "61");
}

bool egyebLevonasE(const JRtype &t)
{
    return !t.noveli && !t.foglalk && (t.mibol == Mibol::Brutto || t.mibol == Mibol::Netto) && t.sz_ert > 0 &&
           !adoVagyJarulekE(t.kod);
}
} // namespace

QString FedezetlenLevonasok(const BJtype &fej, const std::vector<JRtype> &tetelek, double tobbi)
{
    double levonva = 0;
    QStringList nevek;
    for (const JRtype &t : tetelek)
        if (egyebLevonasE(t)) {
            levonva += t.sz_ert;
            nevek += SzokozTorles(t.kod) + " " + SzokozTorles(t.nev);
        }
    const double hianyzik = std::min(levonva, -Kifizetendo(fej) - std::max(tobbi, 0.0));
    if (hianyzik < 1) // what was paid out already was a whole amount
        return {};
    return nevek.join(", ") + " (hiányzik " + SzamFormazasElval(0, '\'', hianyzik) + " Ft)";
}
