#include "reports/ablak/JogviszonyNyomtatas.h"

#include "rules/Keresesek.h"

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

std::vector<JogviszonySor> JogviszonyNyomtatas::jeloltekFrissen(const QString &hianyzik, const QString &datum)
{
    const auto kertek = jeloltek();
    auto vannak = JogviszonyokFrissen(kertek, datum);
    if (vannak.size() < kertek.size())
        uzenet(hianyzik);
    return vannak;
}

QString JogviszonyNyomtatas::sorEleje(const JogviszonySor &s)
{
    return BalraToltes(s.jogviszony.ssz, 4) + ' ' + BalraToltes(s.jogviszony.jvssz, 2) + ' ' +
           FixSzelesseg(DolgozoNeve(s.dolgozo), 25) + ' ' + s.jogviszony.belep + ' ' + s.jogviszony.kilep + ' ';
}

QString JogviszonyNyomtatas::rovidSor(const JogviszonySor &s)
{
    return BalraToltes(s.jogviszony.ssz, 4) + ' ' + FixSzelesseg(DolgozoNeve(s.dolgozo), 25) + ' ' +
           s.jogviszony.belep + ' ' + s.jogviszony.kilep + ' ' + FixSzelesseg(s.munkakor.munkakor, 30);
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
