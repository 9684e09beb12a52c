#include "payslips/NFATamogatas.h"
#include "rules/Jogcimcsoportok.h"
#include "store/Allapot.h"
#include "store/Szamok.h"

#include <QDate>

namespace
{
QDate nap(const QString &datum)
{
    return QDate::fromString(datum, "yyyy.MM.dd");
}
} // namespace

bool NFATamogatottE(const JRtype &tetel, const JVtype &jogviszony, const JVMtype &munkakor)
{
    return jogviszony.jelleg == Jelleg::SzocialisSzovetkezet && munkakor.tamnfa && EuSzolgJarulekE(tetel.kod);
}

std::vector<NFATamogatas> NFATamogatasok(const JRtype &tetel, const JVtype &jogviszony, const JVMtype &munkakor,
                                         int honap)
{
    const QDate kezdet = nap(munkakor.tamkezd), elseje(AktualisEv.toInt(), honap, 1);
    if (!kezdet.isValid() || !elseje.isValid())
        return {};
    const QDate belep = nap(jogviszony.belep), kilep = nap(jogviszony.kilep);
    const QDate tol = belep.isValid() ? std::max(elseje, belep) : elseje;
    QDate ig = elseje.addMonths(1).addDays(-1);
    if (kilep.isValid())
        ig = std::min(ig, kilep);
    ig = std::max(ig, tol); // what is paid after the end of the relationship is supported as on the first day

    std::vector<NFATamogatas> tamogatasok;
    for (QDate d = tol; d <= ig; d = d.addDays(1)) {
        int ev = 0;
        while (ev < 4 && d > kezdet.addYears(ev + 1))
            ++ev;
        const double arany = 1 - 0.25 * ev;
        if (tamogatasok.empty() || tamogatasok.back().arany != arany)
            tamogatasok.push_back({arany});
        ++tamogatasok.back().napok;
    }
    for (NFATamogatas &t : tamogatasok)
        t.osszeg = Kerekites(0, tetel.sz_ert * t.arany * t.napok / double(tol.daysTo(ig) + 1));
    return tamogatasok;
}

double NFATamogatasOsszege(const JRtype &tetel, const JVtype &jogviszony, const JVMtype &munkakor, int honap)
{
    double osszeg = 0;
    if (NFATamogatottE(tetel, jogviszony, munkakor))
        for (const NFATamogatas &tamogatas : NFATamogatasok(tetel, jogviszony, munkakor, honap))
            osszeg += tamogatas.osszeg;
    return osszeg;
}
