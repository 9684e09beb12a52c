#include "AblakTeszt.h"
#include "HonapProba.h"
#include "masterdata/ablak/TJRform.h"
#include "payslips/MunkaszamLapok.h"
#include "payslips/ablak/TEgyJogcDolgForm.h"
#include "payslips/ablak/THonapValForm.h"
#include "payslips/ablak/TJHOform.h"
#include "store/ablak/TNyomt.h"

class KonyvelesiAblakokTest : public HonapProba
{
protected:
    KonyvelesiAblakokTest()
    {
        MaiDatum = "2018.04.10";
        dolgozo(7);
        jogviszony(7, 1, "1011");
        munkaszam(3, 7, 1, "A1", 100);
        szamfejtes(3, 7, 1, {}, {{"1101", 250'000}});
        JRtype jogcim;
        jogcim.kod = "1101    ";
        jogcim.nev = "Munkabér";
        JOGCfile.munka().hozzafuz(jogcim);
    }
    // Presses "Rendben" and returns what the preview shows.
    static void nyomtat(FeladatLap &ablak, const QString &nev, const QString &benne)
    {
        kep(ablak, nev);
        megnyilaskor<TNyomt>([=](TNyomt &) {
            pdf(nev);
            EXPECT_TRUE(nyomtatottBetuk().contains(benne)) << qPrintable(nyomtatottBetuk());
        });
        ablak.RendbenGomb->click();
        EXPECT_FALSE(ablak.isVisible());
    }
};

TEST_F(KonyvelesiAblakokTest, MonthByItemAndStoredPayrolls)
{
    MSZtype a1;
    a1.kod = "A1";
    MSZfile.munka().hozzafuz(a1);
    megnyilaskor<TJHOform>([](TJHOform &f) {
        EXPECT_EQ(f.CBHonap->currentText(), "Március (2018)");
        f.EMSZ->setText("X");
        f.CBmszbontva->click();
        EXPECT_FALSE(f.EMSZ->isEnabled());
        EXPECT_EQ(f.EMSZ->text(), "");
        nyomtat(f, "TJHOform", "1101     Jogcím 1101                       A1");
    });
    ablak<TJHOform>().osszesito();

    megnyilaskor<TJHOform>([](TJHOform &f) {
        EXPECT_EQ(f.windowTitle(), "Bérszámfejtés összesítő");
        EXPECT_FALSE(f.EMSZ->isEnabled() || f.EIRSZ->isEnabled());
        nyomtat(f, "TJHOform-szamfejtesek", "Rögzített számfejtések 2018. Március");
    });
    ablak<TJHOform>().szamfejtesek();

    megnyilaskor<TJHOform>([](TJHOform &f) { EXPECT_TRUE(f.EMSZ->isEnabled() && f.EIRSZ->isEnabled()); });
    ablak<TJHOform>().osszesito();
}

TEST_F(KonyvelesiAblakokTest, WagesByJobNumber)
{
    megnyilaskor<THonapValForm>([](THonapValForm &f) { nyomtat(f, "THonapValForm", "2018. év március"); });
    ablak<THonapValForm>().nyomtat(MSZberek);
    MaiDatum = "2018.01.10";
    megnyilaskor<THonapValForm>([](THonapValForm &f) { EXPECT_EQ(f.CBHonap->currentText(), "Válasszon hónapot!"); });
    ablak<THonapValForm>().nyomtat(MSZmegosztas);
    MaiDatum = "2019.01.10";
    megnyilaskor<THonapValForm>([](THonapValForm &f) { EXPECT_EQ(f.CBHonap->currentText(), "December (2018)"); });
    ablak<THonapValForm>().nyomtat(MSZmegosztas);
}

TEST_F(KonyvelesiAblakokTest, OneItemIsChosenFromTheList)
{
    megnyilaskor<TEgyJogcDolgForm>([](TEgyJogcDolgForm &f) {
        megnyilaskor<TJRform>([](TJRform &lista) {
            lista.Lista->setCurrentRow(0);
            lista.KivalasztGomb->click();
        });
        gomb(Qt::Key_F1);
        EXPECT_EQ(f.Ejkod->text(), "1101");
        nyomtat(f, "TEgyJogcDolgForm", "Jogcím: 1101     Munkabér");
    });
    ablak<TEgyJogcDolgForm>().megnyit();

    megnyilaskor<TEgyJogcDolgForm>([this](TEgyJogcDolgForm &f) {
        f.Ejkod->setText("9");
        valaszok.var("Nincs ilyen jogcím! A jogcímek listáját az F1 billentyű nyitja meg.");
        f.RendbenGomb->click();
        EXPECT_EQ(fokusz(), f.Ejkod);
    });
    ablak<TEgyJogcDolgForm>().megnyit();
}
