#include "certificates/KorabbiHonapok.h"

#include "store/Datumok.h"

namespace
{
// Employees may have had another number in the year before, and theirs of now may have been somebody else's.
std::optional<JVtype> elozoEvben(const DOLGtype &dolgozo, JVtype jogviszony)
{
    const CegEv tavaly{.ev = QString::number(AktualisEv.toInt() - 1)};
    if (jogviszony.belep.szoveg() >= EvElsoNapja() || !QFile::exists(DOLGfile.ut({}, tavaly)))
        return {};
    const QString adoazon = SzokozTorles(dolgozo.adoazon);
    const auto ugyanaz = [&](const DOLGtype &d) {
        return SzokozTorles(d.adoazon) == adoazon && d.szulido == dolgozo.szulido &&
               (!adoazon.isEmpty() || d.ssz == dolgozo.ssz);
    };
    const auto dolgozok = DOLGfile.helyi({}, tavaly).rekordok();
    const auto hol = std::ranges::find_if(dolgozok, ugyanaz);
    if (hol == dolgozok.end())
        return {};
    jogviszony.ssz = hol->ssz;
    return jogviszony;
}
} // namespace

std::vector<KorabbiHonap> KorabbiHonapok(const DOLGtype &dolgozo, const JVtype &jogviszony, const QString &datum)
{
    const std::optional<JVtype> tavalyi = elozoEvben(dolgozo, jogviszony);
    int ev = datum.left(4).toInt(), honap = datum.mid(5, 2).toInt();
    std::vector<KorabbiHonap> honapok;
    for (int i = 0; i < 12; ++i) {
        if (--honap < 1) {
            honap = 12;
            --ev;
        }
        KorabbiHonap &uj = honapok.emplace_back(HonapAdatok(honap, ev));
        if (!QFile::exists(BJfile.ut(honap, {.ev = QString::number(ev)})))
            continue;
        if (ev == AktualisEv.toInt())
            uj.jogviszony = jogviszony;
        else if (uj.adatok.elozoEvi)
            uj.jogviszony = tavalyi;
    }
    return honapok;
}
