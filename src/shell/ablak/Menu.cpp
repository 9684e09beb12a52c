#include "shell/ablak/Menu.h"
#include "platform/ablak/Ablak.h"

namespace
{
// Captions without an access key get one: the first letter that is still free, of a word if possible.
void gyorsbillentyuk(const QList<QAction *> &tetelek)
{
    QString foglalt;
    for (const QAction *tetel : tetelek)
        if (const QString felirat = tetel->text(); felirat.contains('&'))
            foglalt += felirat[felirat.indexOf('&') + 1];
    for (QAction *tetel : tetelek) {
        const QString felirat = tetel->text();
        if (felirat.contains('&'))
            continue;
        const auto szoElso = [&](qsizetype i) { return i == 0 || !felirat[i - 1].isLetterOrNumber(); };
        qsizetype hol = -1;
        for (qsizetype i = felirat.size(); i-- > 0;)
            if (felirat[i].isLetterOrNumber() && !foglalt.contains(felirat[i], Qt::CaseInsensitive) &&
                (hol < 0 || szoElso(i) || !szoElso(hol)))
                hol = i;
        if (hol >= 0) {
            foglalt += felirat[hol];
            tetel->setText(QString(felirat).insert(hol, '&'));
        }
    }
}
} // namespace

void MenuEpites(QMenuBar *menu, std::span<const Menupont> pontok)
{
    menu->clear();
    QList<QMenu *> szulok;
    for (std::size_t i = 0; i < pontok.size(); ++i) {
        const Menupont &pont = pontok[i];
        szulok.resize(pont.szint);
        const bool almenu = i + 1 < pontok.size() && pontok[i + 1].szint > pont.szint;
        QAction *tetel;
        if (almenu) {
            auto *uj = new QMenu(pont.felirat, menu);
            tetel = szulok.isEmpty() ? menu->addMenu(uj) : szulok.last()->addMenu(uj);
            szulok.append(uj);
        } else
            tetel = szulok.isEmpty() ? menu->addAction(pont.felirat) : szulok.last()->addAction(pont.felirat);
        tetel->setObjectName(pont.nev);
        if (pont.muvelet)
            kapcsol(tetel, &QAction::triggered, menu, pont.muvelet);
    }
    gyorsbillentyuk(menu->actions());
    for (const QMenu *almenu : menu->findChildren<QMenu *>())
        gyorsbillentyuk(almenu->actions());
}

void MenuJogositas(QMenuBar *menu, std::span<const Menupont> pontok, const std::function<bool(int jog)> &jogosult)
{
    for (std::size_t i = pontok.size(); i-- > 0;) { // a submenu after its items
        const Menupont &pont = pontok[i];
        auto *tetel = menu->findChild<QAction *>(pont.nev);
        bool elerheto = pont.muvelet || (pont.szint == 0 && tetel->menu());
        if (tetel->menu())
            for (const QAction *benne : tetel->menu()->actions())
                elerheto = elerheto || benne->isEnabled();
        tetel->setEnabled(elerheto && (pont.jog == Menupont::NINCS_JOG || jogosult(pont.jog)));
    }
}
