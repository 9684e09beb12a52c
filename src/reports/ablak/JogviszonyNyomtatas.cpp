#include "reports/ablak/JogviszonyNyomtatas.h"

#include "store/Keresesek.h"

JogviszonyNyomtatas::JogviszonyNyomtatas(const QString &cim, const QString &fej) : JogviszonyJelolo(cim, fej)
{
    JVlista->valasztas = [this] { nyomtat(); };
}

std::vector<JogviszonySor> JogviszonyNyomtatas::nyomtatandok()
{
    if (jeloltek().empty() && JVlista->currentItem())
        JVlista->currentItem()->setCheckState(Qt::Checked);
    return JogviszonyokFrissen(jeloltek());
}

QString JogviszonyNyomtatas::sorEleje(const JogviszonySor &s)
{
    return BalraToltes(s.jogviszony.ssz, 4) + ' ' + BalraToltes(s.jogviszony.jvssz, 2) + ' ' +
           FixSzelesseg(DolgozoNeve(s.dolgozo), 25) + ' ' + s.jogviszony.belep + ' ' + s.jogviszony.kilep + ' ';
}

void JogviszonyNyomtatas::sorok()
{
    m_sorok = jogviszonyok();
    JogviszonyJelolo::sorok();
}

void JogviszonyNyomtatas::done(int eredmeny)
{
    listapoz = -1;
    JogviszonyJelolo::done(eredmeny);
}
