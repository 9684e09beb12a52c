#include "rules/KivasHonapok.h"

#include "platform/Kerdes.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"

KivasHonapok::KivasHonapok()
{
    for (int honap = 1; honap <= 12; ++honap)
        m_honapok[std::size_t(honap)] = KivasCeg(honap);
}

void KivasHonapok::valtozasJelzese() const
{
    QStringList honapok;
    for (int honap = 1; honap <= 12; ++honap)
        if (m_honapok[std::size_t(honap)] != KivasCeg(honap) && QFile::exists(BJfile.ut(honap)) &&
            std::ranges::any_of(BJfile.munka(honap).rekordok(),
                                [](const BJtype &fej) { return fej.efjell == EFJelleg::Nincs; }))
            honapok += HonapNev(honap);
    if (!honapok.isEmpty())
        uzenet("Ezeknek a hónapoknak a számfejtései még a korábbi adózási mód szerint készültek: " +
               honapok.join(", ") + ". Kérem, törölje és készítse el őket újra!");
}
