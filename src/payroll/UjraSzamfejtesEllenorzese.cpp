#include "payroll/SzamfejtesEllenorzes.h"

namespace
{
// A month that is corrected after later ones were paid: the wage table may hold a raise that came after it.
QStringList azotaEmeltBer(const Szamolas &sz)
{
    if (sz.fej.modszer != Modszer::Normal)
        return {};
    const auto kesobbi = [&] {
        for (int honap = sz.honap + 1; honap <= 12; ++honap)
            if (!sz.elozmenyek.honap(honap).fejek(sz.jogviszony).empty())
                return true;
        return false;
    };
    QStringList berek;
    for (const MunkaTetel &t : sz.alap.tetelek) { // as the wage table has them: what is asked each month differs anyway
        if (!t.jelolt || t.erteke == 0 || !(AlapberJogcimE(t.kod) || EKHOalapberE(t.kod)))
            continue;
        double regi = t.erteke;
        for (const JRtype &torolt : sz.elozmenyek.toroltTetelek(sz.honap)(sz.munkakor))
            if (torolt.kod == t.kod && torolt.sz_ert != 0)
                regi = torolt.erteke;
        if (regi != t.erteke && kesobbi())
            berek +=
                QString("Az alapbér (%1) most %2, e hónap törölt számfejtésében %3 volt. Ha azóta emelték, a hónapra "
                        "a régi jár: állítsa be a bértáblában a számfejtés idejére!")
                    .arg(SzokozTorles(t.kod), ForintSzoveg(t.erteke), ForintSzoveg(regi));
    }
    return berek;
}
} // namespace

QStringList UjraSzamfejtesEszrevetelei(const Szamolas &sz)
{
    return Eszrevetelek(sz, {azotaEmeltBer});
}
