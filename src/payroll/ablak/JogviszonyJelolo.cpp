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
    for (const int i : jeloltSorok())
        mind.push_back(&m_sorok[std::size_t(i)]);
    return mind;
}

void JogviszonyJelolo::jeloles(const std::function<bool(bool volt)> &uj)
{
    {
        const QSignalBlocker csend(JVlista);
        for (int i = 0; i < JVlista->count(); ++i) {
            QListWidgetItem *sor = JVlista->item(i);
            sor->setCheckState(uj(sor->checkState() == Qt::Checked) ? Qt::Checked : Qt::Unchecked);
        }
    }
    JVlista->viewport()->update();
    gombokBeallitasa();
}

QPushButton *JogviszonyJelolo::jelologomb(const QString &felirat, bool be)
{
    auto *uj = gombokMelle(new QPushButton(felirat));
    uj->setAutoDefault(false);
    kapcsol(uj, &QPushButton::clicked, this, [this, be] { jeloles([be](bool) { return be; }); });
    return uj;
}

void JogviszonyJelolo::sorok()
{
    for (const JogviszonySor &s : m_sorok) {
        JVlista->sor(s.szoveg);
        JVlista->item(JVlista->count() - 1)->setCheckState(s.jelolt ? Qt::Checked : Qt::Unchecked);
    }
}
