#include "certificates/KorabbiHonapok.h"

#include "reports/JelentesHonapjai.h"
#include "rules/Keresesek.h"
#include "rules/Szabalyok.h"

std::vector<KorabbiHonap> KorabbiHonapok(const DOLGtype &dolgozo, const JVtype &jogviszony, const QString &datum)
{
    JVtype tavalyi = jogviszony;
    tavalyi.ssz = jogviszony.belep.szoveg() < EvElsoNapja() ? ElozoEviSorszam(dolgozo, ElozoEviTabla(DOLGfile)) : 0;
    const QString elsoSzamfejtes = ElsoSzamfejtesHonapja(EgyszerusitettE(jogviszony));
    int ev = datum.left(4).toInt(), honap = datum.mid(5, 2).toInt();
    std::vector<KorabbiHonap> honapok;
    for (int i = 0; i < 12; ++i) {
        if (--honap < 1) {
            honap = 12;
            --ev;
        }
        KorabbiHonap &uj = honapok.emplace_back(HonapAdatok(honap, ev));
        uj.masholSzamfejtett = MasholSzamfejtett(jogviszony, HonapSzoveg(honap, ev), elsoSzamfejtes);
        uj.elsoSzamfejtes = elsoSzamfejtes;
        if (!uj.adatok.szamfejtett)
            continue;
        if (ev == AktualisEv.toInt())
            uj.jogviszony = jogviszony;
        else if (uj.adatok.elozoEvi && tavalyi.ssz != 0)
            uj.jogviszony = tavalyi;
    }
    return honapok;
}

void MasholSzamfejtettJelzese(const DOLGtype &dolgozo, std::span<const KorabbiHonap> honapok)
{
    if (const auto hol = std::ranges::find_if(honapok, &KorabbiHonap::masholSzamfejtett); hol != honapok.end())
        MasholSzamfejtettJelzese(dolgozo, hol->elsoSzamfejtes);
}
