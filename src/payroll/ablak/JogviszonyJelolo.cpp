#include "payroll/ablak/JogviszonyJelolo.h"

JogviszonyJelolo::JogviszonyJelolo(const QString &cim, const QString &fej) : ListaAblak(cim, fej)
{
    pipasLista();
}

const JogviszonySor *JogviszonyJelolo::kivalasztott() const
{
    const int i = JVlista->currentRow();
    return i < 0 ? nullptr : &m_sorok[std::size_t(i)];
}

std::vector<const JogviszonySor *> JogviszonyJelolo::jeloltek() const
{
    std::vector<const JogviszonySor *> mind;
    for (const std::size_t i : jeloltSorok())
        mind.push_back(&m_sorok[i]);
    return mind;
}

void JogviszonyJelolo::sorok()
{
    for (const JogviszonySor &s : m_sorok)
        JVlista->pipasSor(s.szoveg, s.jelolt);
}
