#include "store/nyomtatas/Racs.h"

#include "store/Szovegek.h"

QString Racs::sor(const QStringList &cellak) const
{
    QString sor = "│";
    for (qsizetype i = 0; i < qsizetype(m_oszlopok.size()); ++i)
        sor += JobbraToltes(cellak.value(i), m_oszlopok[std::size_t(i)]) + "│";
    return sor;
}

std::vector<int> Racs::oszlopvonalak() const
{
    std::vector<int> vonalak;
    if (!m_oszlopok.empty())
        vonalak.push_back(0);
    for (int szelesseg : m_oszlopok)
        vonalak.push_back(vonalak.back() + szelesseg + 1);
    return vonalak;
}

QString Racs::vonal(const Racs &fent, const Racs &lent)
{
    const auto fenti = fent.oszlopvonalak(), lenti = lent.oszlopvonalak();
    const int utolso = std::max(fenti.empty() ? 0 : fenti.back(), lenti.empty() ? 0 : lenti.back());
    QString vonal;
    for (int i = 0; i <= utolso; ++i) {
        // By the column lines that meet it: none, from above, from below, both
        const char16_t *jelek = i == 0 ? u"─└┌├" : i == utolso ? u"─┘┐┤" : u"─┴┬┼";
        vonal += QChar(jelek[std::ranges::count(fenti, i) + 2 * std::ranges::count(lenti, i)]);
    }
    return vonal;
}
