#include "AblakTeszt.h"
#include "Valaszok.h"
#include "reports/NettoKalkulator.h"
#include "reports/ablak/TNetKalkForm.h"

TEST(NettoKalkulator, brutto_a_nettohoz)
{
    struct {
        double netto, alap;
        bool jarulekbolIs;
        double brutto, tenylegesSzja, tenylegesJarulek, elveszo, optimalisAlap;
    } const ESETEK[] = {
        {0, 0, false, 0, 0, 0, 0, 0},
        {100'000, 0, false, 150'376, 22'556, 27'820, 0, 0},
        // The tax of 18 405 Ft is all that 30 000 Ft can be taken from.
        {100'000, 200'000, false, 122'700, 0, 22'700, 11'595, 122'700},
        {100'000, 200'000, true, 105'265, 0, 5'265, 0, 200'000},
        // Of the contributions only the one to the labour market remains.
        {100'000, 400'000, true, 101'523, 0, 1'523, 27'513, 216'580},
    };
    for (const auto &e : ESETEK) {
        SCOPED_TRACE(e.alap);
        const NettoKalkulacio k = BruttoKereses(e.netto, e.alap, e.jarulekbolIs, TorvenyEkkor(1, "2018"));
        EXPECT_EQ(k.netto, e.netto);
        EXPECT_NEAR(k.brutto, e.brutto, 0.5);
        EXPECT_EQ(k.tenylegesSzja(), e.tenylegesSzja);
        EXPECT_EQ(k.tenylegesJarulek(), e.tenylegesJarulek);
        EXPECT_EQ(k.elveszo, e.elveszo);
        EXPECT_EQ(k.optimalisAlap, e.optimalisAlap);
    }
}

TEST(NettoKalkulator, a_torveny_kulcsaival)
{
    Torveny torveny = TorvenyEkkor(1, "2018");
    torveny.Szja = 16;
    torveny.Szocho = 17.5;
    const NettoKalkulacio k = BruttoKereses(100'000, 0, false, torveny);
    EXPECT_EQ(k.brutto, 152'672); // 34.5 % are deducted
    EXPECT_EQ(k.szja, 24'428);
    EXPECT_EQ(k.szocho, 26'718);
}

TEST(NettoKalkulator, barmekkora_szamnal_veget_er)
{
    for (double netto : {5e15, 6e15, 7e15, 1e30, 1e250})
        for (double alap : {0., 1e6, netto})
            EXPECT_LE(BruttoKereses(netto, alap, true, TorvenyEkkor(1, "2018")).netto, netto);
}

TEST(NetKalkForm, szamolas_billentyuzettel)
{
    Valaszok valaszok;
    megnyilaskor<TNetKalkForm>([&](TNetKalkForm &f) {
        EXPECT_EQ(f.ENetto->selectedText(), "0");
        gepel("1oo.000");
        valaszok.var("\"1oo.000\" nem szám. Kérem, javítsa!");
        gomb(Qt::Key_Return);
        EXPECT_EQ(f.EBrutto->text(), "0");
        f.ENetto->selectAll();
        gepel("100.000");
        gomb(Qt::Key_Tab);
        gepel("200000");
        gomb(Qt::Key_Return);
        EXPECT_EQ(f.ENetto->selectedText(), "100'000");
        EXPECT_EQ(f.ECsalAlap->text(), "200000");
        EXPECT_EQ(f.EBrutto->text(), "122'700");
        EXPECT_EQ(f.EMibeKerul->text(), "25'768"); // 23 927 + 1 841
        EXPECT_EQ(f.EKTSG->text(), "148'468");
        EXPECT_EQ(f.Eelvcsalalap->text(), "77'300");
        f.CBjarkedvis->click();
        EXPECT_EQ(f.EBrutto->text(), "105'265");
        EXPECT_EQ(f.ECsalJarFt->text(), "14'210");
        EXPECT_EQ(f.EOsszLev->text(), "5'265");
        kep(f, "TNetKalkForm");
    });
    TNetKalkForm f;
    f.megnyit();
    megnyilaskor<TNetKalkForm>([](TNetKalkForm &f) {
        EXPECT_EQ(f.ENetto->text() + f.EBrutto->text() + f.EKTSG->text(), "000");
        EXPECT_EQ(f.ECsalAlap->text(), "200000");
        EXPECT_EQ(f.EOsszCsalFt->text(), "30'000");
    });
    f.megnyit();
}
