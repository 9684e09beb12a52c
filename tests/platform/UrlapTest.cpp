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
