#include "rules/KivasHonapok.h"

#include "platform/Kerdes.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"

namespace
{
// Whether the month's payrolls were made the other way: the small business tax takes the place of the social
// contribution tax.
bool maskeppSzamfejtve(int honap)
{
    if (!QFile::exists(BJfile.ut(honap)))
        return false;
    const auto fejek = BJfile.munka(honap).rekordok();
    const auto van = [&](Double BJtype::*mi) {
        return std::ranges::any_of(fejek, [=](const BJtype &fej) { return fej.*mi != 0; });
    };
    return van(&BJtype::TBalap) && van(&BJtype::szocado) == KivasCeg(honap);
}
} // namespace

KivasHonapok::KivasHonapok()
{
    for (int honap = 1; honap <= 12; ++honap)
        m_honapok[std::size_t(honap)] = KivasCeg(honap);
}

void KivasHonapok::valtozasJelzese() const
{
    QStringList honapok;
    for (int honap = 1; honap <= 12; ++honap)
        if (m_honapok[std::size_t(honap)] != KivasCeg(honap) && maskeppSzamfejtve(honap))
            honapok += HonapNev(honap);
    if (!honapok.isEmpty())
        uzenet("Ezeknek a hónapoknak a számfejtései még a korábbi adózási mód szerint készültek: " +
               honapok.join(", ") + ". Kérem, törölje és készítse el őket újra!");
}
