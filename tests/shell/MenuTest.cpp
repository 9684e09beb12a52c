#include "AblakTeszt.h"
#include "Nyomtatott.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "shell/ablak/Fomenu.h"
#include "store/ablak/TNyomt.h"

TEST(Menu, csak_az_nyilik_amiben_van_valaszthato)
{
    const Menupont pontok[] = {
        {0, "Adatok", "Adatok"}, {1, "Kész", "Kesz"}, {2, "Lista", "Lista", 5, [] {}},
        {2, "Később", "Kesobb"}, {1, "Épül", "Epul"}, {2, "Épülő", "Epulo"},
    };
    QMenuBar menu;
    MenuEpites(&menu, pontok);
    const auto elerhetok = [&](bool jogosult) {
        MenuJogositas(&menu, pontok, [=](int) { return jogosult; });
        QStringList nevek;
        for (const Menupont &pont : pontok)
            if (menu.findChild<QAction *>(pont.nev)->isEnabled())
                nevek.append(pont.nev);
        return nevek;
    };
    EXPECT_EQ(elerhetok(true), (QStringList{"Adatok", "Kesz", "Lista"}));
    EXPECT_EQ(elerhetok(false), QStringList{"Adatok"});
}

TEST(Menu, gyorsbillentyuk)
{
    QMenuBar menu;
    MenuEpites(&menu, Fomenu());
    const auto betuk = [](const QList<QAction *> &tetelek) {
        QString mind;
        for (const QAction *tetel : tetelek)
            if (const QString felirat = tetel->text(); felirat.contains('&'))
                mind += felirat[felirat.indexOf('&') + 1].toUpper();
        return mind;
    };
    EXPECT_EQ(betuk(menu.actions()), "THLKBSV");
    for (const QMenu *almenu : menu.findChildren<QMenu *>()) {
        const QString mind = betuk(almenu->actions());
        EXPECT_EQ(std::set(mind.begin(), mind.end()).size(), std::size_t(mind.size())) << qPrintable(almenu->title());
    }
}

TEST(Menu, reszletesseget_kerdezo_listak)
{
    const ProbaMappa mappa;
    DOLGfile.munka().hozzafuz(DOLGtype());
    JVfile.munka().hozzafuz(JVtype());
    TKfile.munka().hozzafuz(TKtype());
    BJfile.munka(1).hozzafuz(BJtype());
    struct Lista {
        const char *nev, *kerdes, *cim, *csakReszletes;
        Tajolas tajolas;
    };
    for (const Lista &lista : {Lista{"Adkadkedvezmnyektblja1", "Részletesen, havi bontásban?",
                                     "adókedvezmények ellenőrző táblája", "január", Tajolas::Fekvo},
                               {"artsiktelezettsgek1", "Részletes listát nyomtassak?",
                                "Tartási kötelezettségek nyilvántartása", "Összesen:", Tajolas::Allo}})
        for (const bool reszletes : {true, false}) {
            Valaszok valaszok;
            valaszok.var(lista.kerdes, reszletes ? std::optional(QString()) : std::nullopt);
            megnyilaskor<TNyomt>([](TNyomt &) {});
            std::ranges::find(Fomenu(), QString(lista.nev), &Menupont::nev)->muvelet();
            EXPECT_TRUE(nyomtatott().contains(lista.cim));
            EXPECT_EQ(nyomtatott().contains(lista.csakReszletes), reszletes);
            EXPECT_EQ(NyomtTajolas, lista.tajolas);
        }
}
