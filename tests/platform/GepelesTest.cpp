#include "AblakTeszt.h"
#include "platform/ablak/Urlap.h"

namespace
{
// As the desktop reports it: it learns later that the window has closed, or another one has opened above it.
void leut(const QWidget &hol, const QByteArray &betuk, Qt::KeyboardModifiers mod = {}, bool tartja = false)
{
    for (const char betu : betuk)
        for (const auto fajta : {QEvent::KeyPress, QEvent::KeyRelease})
            qt_handleKeyEvent(hol.windowHandle(), fajta, QChar(betu).toUpper().unicode(), mod, QChar(betu), tartja);
}

class SzamosLap : public Urlap
{
public:
    SzamosLap() : Urlap("Próba") {}
    std::function<void()> munka = [this] { accept(); }, takarva = [] {};
    QLineEdit *Szam = mezo("Szám", new QLineEdit);
    QPushButton *RogzitesGomb = gomb("&Rögzítés", [this] { munka(); });
    QPushButton *Egyik = gomb("&Hozzáad", [this] { munka(); }), *Masik = gomb("&Help", [this] { munka(); });

protected:
    bool event(QEvent *mi) override
    {
        if (mi->type() == QEvent::WindowBlocked)
            takarva();
        return Urlap::event(mi);
    }
};
} // namespace

TEST(Gepeles, ami_elore_gepelt_egeszben_a_kovetkezo_ablakba_jut)
{
    SzamosLap also, felso;
    also.takarva = [&] { leut(also, "1111"); };
    also.munka = [&] {
        megnyilaskor<SzamosLap>([](SzamosLap &f) {
            EXPECT_EQ(f.Szam->text(), "1111");
            leut(f, "r", Qt::AltModifier);
            EXPECT_FALSE(f.isVisible());
        });
        felso.megnyit();
        leut(felso, "22");
    };
    megnyilaskor<SzamosLap>([](SzamosLap &f) {
        leut(f, "r", Qt::AltModifier);
        QCoreApplication::processEvents();
        EXPECT_EQ(f.Szam->text(), "22");
    });
    also.megnyit();
}

TEST(Gepeles, a_gyorsbillentyu_egyszer_kattint_es_kozos_betunel_csak_oda_lep)
{
    SzamosLap form;
    int kattintas = 0;
    form.munka = [&] { ++kattintas; };
    megnyilaskor<SzamosLap>([&](SzamosLap &f) {
        leut(f, "r", Qt::AltModifier);
        for (int i = 0; i < 3; ++i)
            leut(f, "r", Qt::AltModifier, true);
        EXPECT_EQ(kattintas, 1);
        leut(f, "h", Qt::AltModifier);
        EXPECT_TRUE(f.Egyik->hasFocus());
        leut(f, "h", Qt::AltModifier);
        EXPECT_TRUE(f.Masik->hasFocus());
        EXPECT_EQ(kattintas, 1);
    });
    form.megnyit();
}

TEST(Gepeles, kerdesre_csak_az_felel_aki_mar_lathatta)
{
    DobozValaszado dobozok;
    Valaszado *elozo = valaszadoCsere(&dobozok);
    SzamosLap form;
    form.takarva = [&] { leut(form, "i"); };
    megnyilaskor<SzamosLap>([](SzamosLap &f) {
        megnyilaskor<QMessageBox>([](QMessageBox &doboz) {
            EXPECT_TRUE(doboz.isVisible());
            leut(doboz, "n");
            EXPECT_FALSE(doboz.isVisible()); // the Enter behind it would answer "yes"
        });
        EXPECT_FALSE(kerdes("Biztosan ki akar lépni?"));
        EXPECT_EQ(f.Szam->text(), "");
    });
    form.megnyit();
    valaszadoCsere(elozo);
}
