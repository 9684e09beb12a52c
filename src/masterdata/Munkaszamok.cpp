#include "masterdata/Munkaszamok.h"

#include "platform/Hiba.h"

void MunkaszamCsere(const ShortString<8> &regi, const ShortString<8> &uj)
{
    const auto csere = [&](const auto &fajl, auto mezo) {
        if (QFile::exists(fajl.ut()))
            fajl.atir([&](auto &rekordok) {
                for (auto &r : rekordok)
                    if (r.*mezo == regi)
                        r.*mezo = uj;
            });
    };
    for (int honap = 1; honap <= 12; ++honap)
        csere(MSZHfile.munka(honap), &MSZHtype::kod);
    csere(KONTfile.munka(), &KONTtype::munkaszam);
}

void MunkaszamTorlesEllenorzes(const ShortString<8> &kod)
{
    const auto ezAKod = [&](const ShortString<8> &masik) { return masik == kod; };
    for (int honap = 1; honap <= 12; ++honap)
        if (QFile::exists(MSZHfile.ut(honap)) &&
            std::ranges::any_of(MSZHfile.munka(honap).rekordok(), ezAKod, &MSZHtype::kod))
            throw Elutasitas(QString("Nem törölhető, mert a %1. hónapban bér van rá megosztva!").arg(honap));
    if (std::ranges::any_of(KONTfile.munka().rekordok(), ezAKod, &KONTtype::munkaszam))
        throw Elutasitas("Nem törölhető, mert kontírozási szabály tartozik hozzá!");
}
