#include "store/ablak/THNform.h"
#include "AblakTeszt.h"
#include "Nyomtatott.h"
#include "ProbaMappa.h"
#include "store/ablak/TNyomt.h"

TEST(THNformTest, szures_es_nyomtatas)
{
    const ProbaMappa mappa;
    for (int kezelo : {1, 2, 101}) {
        KezeloAzonosito = kezelo;
        HNiras("Kilépés a rendszerből");
        HNiras("Belépés a rendszerbe - Palvena 8.19.1105 verzió");
    }
    KezeloAzonosito = 0;
    megnyilaskor<THNform>([](THNform &naplo) {
        kep(naplo, "naplo");
        EXPECT_TRUE(naplo.Lista->hasFocus());
        EXPECT_EQ(naplo.TetelLabel->text(), "6 bejegyzés");
        EXPECT_TRUE(naplo.Lista->item(5)->text().startsWith("    ") && naplo.Lista->item(5)->text().endsWith(" [5]"));
        naplo.Eszoveg->setFocus();
        gepel("belép");
        gomb(Qt::Key_Return);
        EXPECT_EQ(naplo.Lista->count(), 3);
        EXPECT_TRUE(naplo.Lista->hasFocus());
        naplo.EuserSsz->setFocus();
        gepel("2");
        gomb(Qt::Key_Return);
        EXPECT_EQ(naplo.Lista->count(), 1);

        megnyilaskor<TNyomt>([](TNyomt &) {
            EXPECT_TRUE(nyomtatottBetuk().contains("Kezelő: 2 Szöveg: BELÉP"));
            EXPECT_EQ(nyomtatottBetuk().count("\n002 "), 1);
        });
        naplo.NyomtatGomb->click();
    });
    ablak<THNform>().megnyit();
}
