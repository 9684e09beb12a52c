#include "payroll/HetiLapok.h"
#include "HetiProba.h"

#include <QRegularExpression>

namespace
{
struct HetiLapokTest : HetiProba {
};
} // namespace

TEST_F(HetiLapokTest, teljes_szamfejtes_lapja)
{
    const HBtype b = teljesBer(dolgozo(7, "Szűcs", "Ágnes"), "2018.03.02");
    const QString lap = lista([&](Nyomtatas &ny) { HetiElszamoloLap(ny, {}, b); });
    pdf("HetiSzamfejtes");
    EXPECT_EQ(lap.section('\n', 4), R"(␈         Heti bérelőleg elszámolása␉

              Kifizető neve    :Őrség Kft.
              Kifizető adószáma:12345678-2-18
              Kifizető címe    :9941 Őriszentpéter Kovácsszer 3.

              Dátum : 2018.03.02

              Munkavállaló neve    : Szűcs Ágnes
              Munkavállaló adóazon.: 8473820512
              Munkaköre            : 9112 Takarító

              Elszámolt összeg     :         50'000
              SZJA előleg          :          7'500
              Nyugdíj járulék      :          5'000
              Eg.bizt. járulék     :          3'500
              Munkaerőpiaci jár.   :            750
              Levonás              :            250
              ─────────────────────────────────────
              Összesen             :         33'000
              ─────────────────────────────────────
              Bankszámlára utalva  :         30'000
              Pénztárból fizetendő :          3'000

              Elszámolást és a pénztárból kifizetendő összeget átvettem.

                                              __________________________
                                                    munkavállaló

␌)");
}

TEST_F(HetiLapokTest, egy_nap_lapjai)
{
    const std::vector jogviszonyok = {dolgozo(1, "Kovács", "Béla", "8200"), dolgozo(2, "Szűcs", "Ágnes", "8100")};
    for (const JVtype &jv : jogviszonyok)
        for (const char *nap : {"2018.03.02", "2018.03.09"})
            ber(jv, nap, 10'000, [](HBtype &b) { b.utalva = 10'000; });
    const auto lapok = [&](const HetiKifizetes &melyik) {
        return lista([&](Nyomtatas &ny) { HetiElszamoloLapok(ny, jogviszonyok, melyik); });
    };
    QString lap = lapok({"2018.03.09", "82"});
    pdf("HetiEloleg");
    EXPECT_EQ(lap.count("Kovács Béla"), 2); // two copies on one page
    EXPECT_EQ(lap.count("Szűcs") + lap.count("2018.03.02") + lap.count("SZJA"), 0);
    EXPECT_EQ(lap.count("Elszámolást átvettem."), 2);
    EXPECT_EQ(lap.count(u'␌'), 1);
    EXPECT_EQ(lapok({"2018.03.09", ""}).count(u'␌'), 2);
    EXPECT_EQ(lapok({"2018.03.10", ""}), "");

    DOLGfile.munka().atir([](auto &dolgozok) { dolgozok.clear(); });
    valaszok.var("Súlyos hiba! Nem találom a dolgozó alap adatait! Hívja az ügyfélszolgálatot!");
    EXPECT_TRUE(lapok({"2018.03.09", "82"}).contains("Munkavállaló neve    :\n"));
}

TEST_F(HetiLapokTest, nyilvantarto)
{
    const JVtype kovacs = dolgozo(12, "Kovács", "Béla"),
                 szucs = dolgozo(3, "Szűcs", "Ágnes", "8200", [](JVtype &jv) { jv.banktilt = true; });
    DBtype szamla;
    szamla.ssz = 12;
    szamla.szla = "11773016-11111018-00000000";
    szamla.bnev = "Őrségi Takarék";
    szamla.kezd = "2018.03.01";
    DBfile.munka().hozzafuz(szamla);
    teljesBer(kovacs, "2018.03.31");
    ber(szucs, "2018.04.01", 1);
    ber(szucs, "2018.03.31", 20'000, [](HBtype &b) {
        b.utalva = 5'000;
        b.rendezve = 20'000;
        b.rendezdat = "2018.04.05";
    });
    JVtype idegen;
    idegen.ssz = 99;
    ber(idegen, "2018.03.01", 1);
    valaszok.igen("Súlyos hiba! Nem találom a jogviszonyt (99/0)! Ennek ellenére folytassam?");
    const auto nyilvantarto = [](Nyomtatas &ny) { HetiNyilvantarto(ny, {}); };
    EXPECT_EQ(lista(nyilvantarto, Tajolas::Fekvo).section('\n', 3),
              R"(\\FONTSIZE=18\  Heti bér(előleg) elszámolás 2018.03.01 - 2018.03.31 időszakban␇

␆                                                                                                               Nyomtatva: 2018.03.20 Oldal:  1
  ─────────────────────────────────────────────────────────────┬────────────────────────────────────────────────────────┬──────────────────────
                         Dolgozó adatai                        │               Adott havi tételek adatai                │       Visszavonva
  SSz NySz Név                            FEOR és munkakör     │ Kifizetés   Elszámolt    Levonás     Utalva    Pénztár │     Összeg   Dátuma
  ─────────────────────────────────────────────────────────────┼────────────────────────────────────────────────────────┼──────────────────────
    1    3 Szűcs Ágnes                    9112 Takarító        │ 2018.03.31     20'000          0      5'000     15'000 │     20'000 2018.04.05
    2   12 Kovács Béla                    9112 Takarító        │ 2018.03.31     50'000     17'000     30'000      3'000 │          0     .  .
           11773016-11111018-00000000                          │Őrségi Takarék                                          │
  ─────────────────────────────────────────────────────────────┼────────────────────────────────────────────────────────┼──────────────────────
  Összesen:                                                    │                70'000     17'000     35'000     18'000 │     20'000
  ─────────────────────────────────────────────────────────────┴────────────────────────────────────────────────────────┴──────────────────────
␇␌)");
}

TEST_F(HetiLapokTest, nyilvantarto_lapjai)
{
    const JVtype jv = dolgozo(1, "Kovácsné Hosszúnevű", "Erzsébet");
    for (int i = 0; i < 43; ++i)
        ber(jv, "2018.03.02", 1'234'567);
    const QStringList lapok = lista([](Nyomtatas &ny) { HetiNyilvantarto(ny, {}); }, Tajolas::Fekvo).split(u'␌');
    pdf("HetiNyilvantarto");
    ASSERT_EQ(lapok.size(), 3);
    EXPECT_EQ(lapok[0].count("Kovácsné"), 35);
    EXPECT_TRUE(lapok[1].contains(" 53'086'381 ")); // all 43 of them
}
