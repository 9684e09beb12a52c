#include "payroll/SzamfejtesEllenorzes.h"

// A month that is corrected after later ones were paid: the wage table has changed since.

namespace
{
bool kesobbiUtanE(const Szamolas &sz)
{
    for (int honap = sz.honap + 1; honap <= 12; ++honap)
        if (!sz.elozmenyek.honap(honap).fejek(sz.jogviszony).empty())
            return true;
    return false;
}

// It may hold a raise that came after the month.
QStringList azotaEmeltBer(const Szamolas &sz)
{
    if (sz.fej.modszer != Modszer::Normal)
        return {};
    QStringList berek;
    for (const MunkaTetel &t : sz.alap.tetelek) { // as the wage table has them: what is asked each month differs anyway
        if (!t.jelolt || t.erteke == 0 || !AlapberSorE(t))
            continue;
        double regi = t.erteke;
        for (const JRtype &torolt : sz.elozmenyek.toroltTetelek(sz.honap)(sz.munkakor))
            if (torolt.kod == t.kod && torolt.sz_ert != 0)
                regi = torolt.erteke;
        if (regi != t.erteke && kesobbiUtanE(sz))
            berek +=
                QString("Az alapbér (%1) most %2, e hónap törölt számfejtésében %3 volt. Ha azóta emelték, a hónapra "
                        "a régi jár: állítsa be a bértáblában a számfejtés idejére!")
                    .arg(SzokozTorles(t.kod), ForintSzoveg(t.erteke), ForintSzoveg(regi));
    }
    return berek;
}

// It may lack benefits that ended after the month.
QStringList azotaMegszuntJuttatasok(const Szamolas &sz)
{
    if (sz.fej.modszer != Modszer::Normal)
        return {};
    const SzemelySzamfejtesei tobbi = sz.tobbiHavi().jogviszonyban(sz.fej.jvssz);
    const auto megvan = [&](const JRtype &torolt) {
        const auto ez = [&](const ShortString<8> &kod) { return kod == torolt.kod; };
        return std::ranges::any_of(sz.alap.tetelek, ez, &MunkaTetel::kod) || tobbi.tetelek(ez) != 0;
    };
    QMap<QString, QString> juttatasok; // by code, as they were paid last
    for (const JRtype &torolt : sz.elozmenyek.toroltTetelek(sz.honap)(sz.munkakor))
        if (JuttatasE(torolt.kod) && torolt.sz_ert != 0 && !megvan(torolt))
            juttatasok[torolt.kod] =
                SzokozTorles(torolt.kod) + " " + SzokozTorles(torolt.nev) + " " + ForintSzoveg(torolt.sz_ert);
    if (juttatasok.empty() || !kesobbiUtanE(sz))
        return {};
    return {"E hónap törölt számfejtésében még szerepelt, de a bértáblában már nincs: " +
            QStringList(juttatasok.values()).join(", ") +
            ". Ami a hónapra jár, azt vegye fel a bértáblába a számfejtés idejére!"};
}
} // namespace

QStringList UjraSzamfejtesEszrevetelei(const Szamolas &sz)
{
    return Eszrevetelek(sz, {azotaEmeltBer, azotaMegszuntJuttatasok});
}
