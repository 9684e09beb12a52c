#include "platform/ablak/Urlap.h"
#include "AblakTeszt.h"
#include "Valaszok.h"

namespace
{
const QString ROSSZ = "Ez nem jó!";

// Its first field refuses whatever is in it.
class Elutasito : public Urlap
{
public:
    Elutasito() : Urlap("Próba")
    {
        elhagyaskor(Mezo, [] { throw Elutasitas(ROSSZ); });
    }
    int rogzitve = 0;
    QLineEdit *Mezo = mezo("Mező", new QLineEdit);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { ++rogzitve; });
    QPushButton *MegseGomb = megseGomb();
};
} // namespace

TEST(Urlap, elutasitott_mezo_utan_csak_a_megse_hat)
{
    Elutasito form;
    Valaszok valaszok;
    megnyilaskor<Elutasito>([&](Elutasito &f) {
        valaszok.var(ROSSZ);
        f.RogzitesGomb->click();
        EXPECT_TRUE(f.Mezo->hasFocus());

        // Pressed, but released elsewhere: the field has been left all the same.
        QTest::mousePress(f.RogzitesGomb, Qt::LeftButton);
        QCoreApplication::processEvents();
        EXPECT_TRUE(f.RogzitesGomb->hasFocus());
        valaszok.var(ROSSZ);
        QTest::mouseMove(f.RogzitesGomb, {-50, -50});
        QTest::mouseRelease(f.RogzitesGomb, Qt::LeftButton, {}, {-50, -50});
        QCoreApplication::processEvents();
        EXPECT_TRUE(f.Mezo->hasFocus());

        valaszok.var(ROSSZ);
        f.MegseGomb->click();
        EXPECT_FALSE(f.isVisible());
    });
    form.megnyit();
    EXPECT_EQ(form.rogzitve, 0);
}

namespace
{
class Oldalas : public Urlap
{
public:
    Oldalas() : Urlap("Oldalak")
    {
        oldal("&Első");
        Nev = mezo("Név", new QLineEdit);
        oldal("&Második");
        tablazat("Gyermekek", {"Név", "Kora"});
        Gyermek = mezo("1.", new QLineEdit);
        Kora = mezo({}, new QLineEdit);
        RogzitesGomb = gomb("&Rögzítés", [this] { elutasit(Nev, ROSSZ); });
    }
    QLineEdit *Nev, *Gyermek, *Kora;
    QPushButton *RogzitesGomb;
};
} // namespace

TEST(Urlap, lapozas_oda_es_vissza)
{
    Oldalas form;
    megnyilaskor<Oldalas>([&](Oldalas &f) {
        for (int i = 0; i < 2; ++i) {
            gomb(Qt::Key_M, Qt::AltModifier);
            EXPECT_TRUE(f.Gyermek->isVisible());
            f.Gyermek->setFocus();
            gomb(Qt::Key_E, Qt::AltModifier);
            EXPECT_TRUE(f.Nev->isVisible());
        }
    });
    form.megnyit();
}

TEST(Urlap, az_enter_es_a_hiba_a_masik_oldalra_vezet)
{
    Oldalas form;
    Valaszok valaszok;
    megnyilaskor<Oldalas>([&](Oldalas &f) {
        EXPECT_TRUE(f.Nev->hasFocus());
        gomb(Qt::Key_Return);
        EXPECT_TRUE(f.Gyermek->hasFocus() && f.Gyermek->isVisible());
        gomb(Qt::Key_Return);
        EXPECT_TRUE(f.Kora->hasFocus());
        gomb(Qt::Key_Return);
        EXPECT_TRUE(f.RogzitesGomb->hasFocus());
        valaszok.var(ROSSZ);
        f.RogzitesGomb->click();
        EXPECT_TRUE(f.Nev->hasFocus() && f.Nev->isVisible());
        gomb(Qt::Key_Return, Qt::ShiftModifier);
        EXPECT_TRUE(f.RogzitesGomb->hasFocus());
    });
    form.megnyit();
}

TEST(Urlap, a_gombok_szabad_billentyut_kapnak)
{
    struct Gombos : Urlap {
        Gombos() : Urlap("Próba") {}
        QLineEdit *Mezo = mezo("&Mező", new QLineEdit);
        QList<QPushButton *> Gombok{gomb("Rendezés", [] {}), gomb("&Rögzítés", [] {}), gomb("Mégse", [] {})};
    } form;
    megnyilaskor<Gombos>([](Gombos &) {});
    form.megnyit();
    QStringList feliratok;
    for (const QPushButton *gomb : form.Gombok)
        feliratok += gomb->text();
    EXPECT_EQ(feliratok, QStringList({"R&endezés", "&Rögzítés", "M&égse"}));
}

TEST(Urlap, egymasbol_nyilo_ablakok_egymas_folott_maradnak)
{
    struct Egyik : Urlap {
        Egyik() : Urlap("Egyik") {}
    };
    struct Masik : Urlap {
        Masik() : Urlap("Másik") {}
    };
    const auto egymasbol = [](auto &also, auto &felso) {
        using Also = std::decay_t<decltype(also)>;
        using Felso = std::decay_t<decltype(felso)>;
        megnyilaskor<Also>([&](Also &) {
            megnyilaskor<Felso>([&](Felso &f) { EXPECT_EQ(f.windowHandle()->transientParent(), also.windowHandle()); });
            felso.megnyit();
        });
        also.megnyit();
    };
    Egyik egyik;
    Masik masik;
    egymasbol(egyik, masik);
    egymasbol(masik, egyik);
}
