#include "AblakTeszt.h"
#include "certificates/IgazolasProba.h"
#include "certificates/ablak/TKilepoForm.h"
#include "masterdata/ablak/TJVvalForm.h"
#include "shell/ablak/Fomenu.h"
#include "store/ablak/TNyomt.h"

namespace
{
class TMNL2010FormTest : public IgazolasProba
{
protected:
    void SetUp() override
    {
        IgazolasProba::SetUp();
        BJtype fej;
        fej.aegbiztd = 300'000;
        szamfejtes(2, 12, 1, fej);
        szamfejtes(5, 12, 1, fej);
        szamfejtes(6, 12, 1, {});
        JRtype ber;
        ber.ssz = 12;
        ber.jvssz = ber.JVMssz = 1;
        ber.kod = "1101    ";
        ber.erteke = 180'000;
        BERTABLAfile.munka().hozzafuz(ber);
    }
    // Prints both certificates that name the contract wage, once.
    template <class F> QString nyomtatva(F kitoltes)
    {
        QString szoveg;
        megnyilaskor<TKilepoForm>([&](TKilepoForm &f) {
            f.Edit1->setText("0");
            f.Edit4->setText("1");
            f.Edit10->setText("1");
            megnyilaskor<TMNL2010Form>([&](TMNL2010Form &adatok) {
                kitoltes(adatok);
                megnyilaskor<TNyomt>([&](TNyomt &) { szoveg = nyomtatottBetuk(); });
            });
            f.RendbenGomb->click();
        });
        ablak<TKilepoForm>().megnyit(d, jv);
        return szoveg;
    }
};
// The company's first payroll is February's.
const QString KORABBI_HONAPOK =
    "Figyelem! A program nem ismeri Szűcs Ágnes 2018.02.01 előtti számfejtéseit. Ezek a "
    "hónapok az igazoláson üresen maradnak, vagy hiányoznak az összegekből: kérem, pótolja!";
} // namespace

TEST_F(TMNL2010FormTest, javitott_adatok)
{
    valaszok.var(KORABBI_HONAPOK);
    const QString szoveg = nyomtatva([this](TMNL2010Form &f) {
        kep(f, "TMNL2010Form");
        EXPECT_EQ(f.E6honap->text(), "Irodai adminisztrátor");
        EXPECT_EQ(f.EKezdonap->teljes(), "2017.04.01");
        EXPECT_EQ(f.EJarAlap->text(), "300000");
        EXPECT_EQ(f.Ealapber->text(), "180000");

        f.EJarAlap->setText("5");
        f.EKezdonap->setFocus();
        gomb(Qt::Key_Return);
        EXPECT_EQ(f.EJarAlap->text(), "5"); // the day is still the same
        f.EKezdonap->setFocus();
        f.EKezdonap->beallit("2017.07.01");
        gomb(Qt::Key_Return);
        EXPECT_EQ(f.EJarAlap->text(), "600000");

        f.Ealapber->setText("0");
        valaszok.igen("Nem adott meg szerződés szerinti alapbért! Javítsuk?");
        f.RendbenGomb->click();
        EXPECT_TRUE(f.isVisible() && f.Ealapber->hasFocus());
        f.Ealapber->setText("250000");
        f.RendbenGomb->click();
        EXPECT_FALSE(f.isVisible());
    });
    EXPECT_TRUE(szoveg.contains("Igazolólap") && szoveg.contains(" 600'000 Ft"));
    EXPECT_EQ(szoveg.count(" 250'000 Ft"), 2);
    EXPECT_EQ(szoveg.count(u'␌'), 2);
}

TEST_F(TMNL2010FormTest, megsem)
{
    valaszok.var(KORABBI_HONAPOK);
    const QString szoveg = nyomtatva([](TMNL2010Form &f) {
        f.Ealapber->setText("250000");
        f.MegseGomb->click();
    });
    EXPECT_FALSE(szoveg.contains("Igazolólap"));
    EXPECT_EQ(szoveg.count(" 180'000 Ft"), 1); // looked up anew
}

TEST_F(TMNL2010FormTest, jovedelem_igazolas_a_menubol)
{
    ujJogviszony(2, "0-20-000000-002", "2018.03.01");
    valaszok.var(KORABBI_HONAPOK);
    QString szoveg;
    megnyilaskor<TJVvalForm>([&](TJVvalForm &f) {
        f.Lista->setCurrentRow(0);
        megnyilaskor<TNyomt>([&](TNyomt &) { szoveg = nyomtatottBetuk(); });
        f.RendbenGomb->click();
    });
    std::ranges::find(Fomenu(), QString("Jvedelemigazolsegbiztelltoshoz1"), &Menupont::nev)->muvelet();
    EXPECT_TRUE(szoveg.contains("Székesfehérvár, 2018.06.20 ") && szoveg.contains(" 180'000 Ft"));
    EXPECT_EQ(EgybeJVFile.munka().rekordok().size(), 2u);
}
