#include "shell/ablak/Menu.h"
#include "platform/ablak/Ablak.h"
#include "platform/ablak/Gyorsbillentyuk.h"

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
