#include "AblakTeszt.h"
#include "CegProba.h"
#include "certificates/ablak/TJelNyForm.h"
#include "store/ablak/TNyomt.h"

using JelenletiIvTest = CegProba;

TEST_F(JelenletiIvTest, lap)
{
    CEGrek.nev = "Próba Kft.";
    CEGrek.adosz = "12345678-2-06";
    JogviszonySor kie;
    kie.dolgozo.vez_nev1 = "Szűcs";
    kie.dolgozo.ker_nev1 = "Ágnes";
    kie.munkakor.munkakor = "Eladó";
    kie.munkakor.mhirsz = "6720";
    kie.munkakor.mhnev = "Bolt";
    const auto iv = [&](int honap, const JelenletiIvValasztas &v) {
        Nyomtatas ny;
        JelenletiIv(ny, kie, honap, v);
        ny.NyomtatasVege();
        return nyomtatott();
    };
    const QString februar = iv(2, {.napnevek = true});
    EXPECT_TRUE(februar.startsWith(R"(␇␈              Jelenléti ív              ␉

                                  2018. február                                  
␆
    Foglalkoztató neve: Próba Kft.                         Adószám : 12345678-2-06
    Dolgozó neve      : ␁Szűcs Ágnes                       ␂ Munkakör: Eladó
    M.hely ir.szám/név: 6720 Bolt

    ┌───┬────────┬────────┬──────────┬───────┬──────┬───┬────────┬────────┬──────────┬───────┬──────┐
    │Nap│Érkezett│Távozott│Megjegyzés│Aláírás│Túlóra│Nap│Érkezett│Távozott│Megjegyzés│Aláírás│Túlóra│
    ├───┼────────┼────────┼──────────┼───────┼──────┼───┼────────┼────────┼──────────┼───────┼──────┤
    │ ␁ 1␂│        │        │          │       │      │ ␁17␂│        │        │          │       │      │
    │Csü│        │        │          │       │      │Szo│        │        │          │       │      │
)")) << februar.toStdString();
    EXPECT_TRUE(februar.contains("│ ␁12␂│        │        │          │       │      │ ␁28␂│"));
    EXPECT_TRUE(februar.contains("│ ␁13␂│        │        │          │       │      │   │"));
    EXPECT_TRUE(februar.endsWith("┴──────┘\n␇␌"));

    const QString januar = iv(1, {.alairas = true, .osszesito = true});
    EXPECT_TRUE(januar.contains("│ ␁15␂│        │        │          │       │      │ ␁31␂│"));
    EXPECT_FALSE(januar.contains("Hét"));
    EXPECT_TRUE(januar.contains("Igazolatlan távollét") && januar.contains("Vezető aláírása"));
    expectPapiron();
    pdf("JelenletiIv");
}

TEST_F(JelenletiIvTest, ablak)
{
    MaiDatum = "2018.03.10";
    dolgozo(1, "Kovács", "Béla");
    dolgozo(2, "Szűcs", "Ágnes");
    dolgozo(3, "Tóth", "Éva");
    JVtype volt, uj;
    volt.JVkezd = "2017.01.01";
    volt.JVvege = "2018.02.28";
    uj.JVkezd = "2018.03.31";
    uj.aktiv = false;
    jogviszony(1, 1, volt);
    jogviszony(2, 1, uj);
    jogviszony(3, 1);
    munkakor(1, 1, "6720");
    munkakor(2, 1, "6720");
    munkakor(3, 1, "1011");
    const auto kik = [](const TJelNyForm &f) {
        QString nevek;
        for (int i = 0; i < f.JVlista->count(); ++i)
            nevek += f.JVlista->item(i)->text().mid(5, 3);
        return nevek;
    };
    megnyilaskor<TJelNyForm>([&](TJelNyForm &f) {
        EXPECT_EQ(f.CBHonap->currentText(), "Március (2018)");
        EXPECT_EQ(kik(f), "SzűTót");
        gomb(Qt::Key_Return); // from the month to the list
        f.EMHirsz->setFocus();
        gepel("67");
        gomb(Qt::Key_Return);
        EXPECT_EQ(kik(f), "Szű");
        EXPECT_EQ(fokusz(), f.JVlista);
        f.CBnapOssz->click();
        f.MindenGomb->click();
        kep(f, "TJelNyForm");
        megnyilaskor<TNyomt>([](TNyomt &) {
            EXPECT_TRUE(nyomtatott().contains("2018. március") && nyomtatott().contains("Fizetett ünnepnapok"));
            EXPECT_EQ(nyomtatott().count(u'␌'), 1);
        });
        f.RendbenGomb->click();
    });
    ablak<TJelNyForm>().megnyit();
    EXPECT_EQ(QFileInfo(mappa.ut("PROBA/jeliv_alair.dta")).size(), 3);
    megnyilaskor<TJelNyForm>([&](TJelNyForm &f) {
        EXPECT_TRUE(f.CBnapOssz->isChecked() && !f.CBalairas->isChecked() && !f.CBnapNev->isChecked());
        EXPECT_EQ(kik(f), "SzűTót");
    });
    ablak<TJelNyForm>().megnyit();
}
