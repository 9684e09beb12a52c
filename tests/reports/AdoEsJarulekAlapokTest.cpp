#include "reports/AdoEsJarulekAlapok.h"
#include "AblakTeszt.h"
#include "CegProba.h"
#include "reports/ablak/TAesJform.h"
#include "store/ablak/TNyomt.h"

using AdoEsJarulekAlapokTest = CegProba;

TEST_F(AdoEsJarulekAlapokTest, jogviszonyok_es_osszesen)
{
    BJtype fej;
    fej.adoalap = fej.TBalap = fej.anyugdd = fej.aegbiztd = 200'000;
    fej.szjam = 30'000;
    fej.szjakem = 5'000;
    fej.kifizal = 1'000;
    fej.szjak = 150;
    fej.szocado = 39'000;
    fej.RehabKedvAlap = 10'003; // 1950.6 Ft, rounded in each payroll
    fej.nyugdd = 20'000;
    fej.Szakk = 3'000;
    fej.egbiztd = 14'000;
    fej.MEPJD = 2;
    BJtype kicsi;
    kicsi.adoalap = 100;

    dolgozo(12, "Szűcs", "Ágnes");
    dolgozo(3, "Kovács", "Béla");
    for (const auto &[ssz, jvssz] : {std::pair(12, 1), {7, 1}, {3, 2}, {3, 1}})
        jogviszony(ssz, jvssz);
    for (int honap : {1, 2})
        szamfejtes(honap, 3, 1, fej);
    szamfejtes(3, 12, 1, kicsi);
    szamfejtes(3, 7, 1, kicsi);
    szamfejtes(4, 12, 1, kicsi); // later than asked for

    valaszok.var("Súlyos hiba! Nem találom a dolgozó alap adatait! Dolgozó ssz.: 7");
    EXPECT_EQ(lap([](Nyomtatas &ny) {
                  AdoEsJarulekAlapok(ny, {{1, 3}});
              }),
              R"(
␁                                    Adóalap és járulékalapok, ill. adók és járulékok összesítője                                    ␂

                   Nyomtatva: 2018.01.01     Lekérdezés 2018. év Január - Március időintervallumban      1. oldal
␆
  SSz. JV Dolgozó neve           Munkáltatói  SZJA    Kifizetői SZJA   Szoc. hozzájár.adó     Dolgozói NYBJ       Szakképzési hj.   Dolgozói EBJ + MPJ
                               alapja  és  összege  alapja és összege  alapja és  összege  alapja  és  összege alapja  és  összege  alapja és  összege
  ────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
     3  1 Kovács Béla            400'000    50'000     2'000       300   400'000    74'098   400'000    40'000   400'000     6'000   400'000    28'004
    12  1 Szűcs Ágnes                100         0         0         0         0         0         0         0         0         0         0         0
  ────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
  Összesen :                     400'100    50'000     2'000       300   400'000    74'098   400'000    40'000   400'000     6'000   400'000    28'004
       - támogatott                                                                      0                                       0
␇␌)");
}

TEST_F(AdoEsJarulekAlapokTest, ablak_es_lapok)
{
    BJtype fej;
    fej.adoalap = fej.TBalap = fej.anyugdd = fej.aegbiztd = 1'234'567;
    for (Integer ssz = 1; ssz <= 27; ++ssz) {
        dolgozo(ssz, "Kovácsné Hosszúnevű", "Erzsébet");
        jogviszony(ssz, 1);
        szamfejtes(12, ssz, 1, fej);
    }
    megnyilaskor<TAesJform>([&](TAesJform &f) {
        EXPECT_EQ(f.CBkezd->currentText() + f.CBvege->currentText(), "Január (2018)December (2018)");
        kep(f, "TAesJform");
        megnyilaskor<TNyomt>([&](TNyomt &e) {
            kep(e, "AdoEsJarulekAlapok");
            pdf("AdoEsJarulekAlapok");
            const QStringList lapok = nyomtatottBetuk().split(u'␌');
            ASSERT_EQ(lapok.size(), 3);
            EXPECT_EQ(lapok[0].count("Kovácsné"), 26);
            EXPECT_TRUE(lapok[1].contains("Összesen :                    33333309 ")); // all 27 of them
        });
        f.RendbenGomb->click();
        EXPECT_TRUE(f.isVisible()); // ready for other months
    });
    ablak<TAesJform>().megnyit();
}
