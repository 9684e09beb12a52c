#include "SzemelyProba.h"

using SzemelyLapokTest = SzemelyProba;

TEST_F(SzemelyLapokTest, mezok_ertekei)
{
    struct {
        MezoErtek ertek;
        const char *sor;
    } const esetek[] = {
        {ShortString<8>("Ő  \n1=2"), "7=Ő  1=2\r\n"}, // as stored, but no second line
        {-3, "7=-3\r\n"},
        {1234.5, "7=1235\r\n"},
        {-1234.5, "7=-1235\r\n"},
        {-0.4, "7=0\r\n"},
        {12'345'678'901.0, "7=12345678901\r\n"},
        {Ezerforint(1499.8), "7=1\r\n"},
        {Ezerforint(1499.9), "7=2\r\n"},
        {DatumJegyek(Datum("2018.03.31")), "7=20180331\r\n"},
        {DatumJegyek(Datum()), "7=        \r\n"},
        {DatumJegyek({}), "7=\r\n"},
        {AdoszamJegyek("12345678-2-41"), "7=12345678241\r\n"},
    };
    for (const auto &[ertek, sor] : esetek) {
        MezoSorok mezok;
        mezok.ir(7, ertek);
        EXPECT_EQ(kodlaprol(mezok.szoveg()), sor);
    }
    MezoSorok mezok;
    mezok.ir(20513, 0, "árvíz");
    mezok.irHaVan(1, 0.0);
    mezok.irHaVan(2, 3, 0.0);
    mezok.irHaVan(2, 3, 0.2);
    EXPECT_EQ(mezok.szoveg(), "20513[0]=\xE1rv\xEDz\r\n2[3]=0\r\n");
    EXPECT_EQ(mezok.db(), 2);
}

TEST_F(SzemelyLapokTest, jogviszony_idoszaka_es_azonositoja)
{
    struct {
        const char *belep, *kilep, *kezd, *vege;
    } const esetek[] = {
        {"2017.05.01", "    .  .  ", "20180301", "20180331"},
        {"2018.03.05", "2018.03.10", "20180305", "20180310"},
        {"2018.03.05", "2018.04.10", "20180305", "20180331"},
        {"2017.05.01", "2018.02.15", "20180215", "20180215"}, // paid after leaving,
        {"2018.04.10", "    .  .  ", "20180410", "20180410"}, // or before entering
    };
    jogviszony.azon = "A-20-123456-001";
    for (const auto &[belep, kilep, kezd, vege] : esetek) {
        jogviszony.belep = belep;
        jogviszony.kilep = kilep;
        EXPECT_EQ(mezok([](SzemelyBevallas &b, const JogviszonyHonap &j) {
                      JogviszonyMezok(b.mezok, 22436, 2, j.idoszak(), j.azon());
                  }),
                  QString("22436[2]=%1\n22437[2]=%2\n22438[2]=10\n22439[2]=20\n22440[2]=123456\n22441[2]=001\n")
                      .arg(kezd, vege));
    }
}

TEST_F(SzemelyLapokTest, mely_lapok_kellenek)
{
    const auto lapok = [&](Integer jelleg, Integer mido = 1, Integer jvfajt = 0) {
        jogviszony.jelleg = jelleg;
        jogviszony.jvfajt = jvfajt;
        munkakor.mido = mido;
        QStringList kell;
        int szam = 8;
        for (const auto kellE : {M08kell, M09kell, M10kell}) {
            if (kellE(honap()))
                kell += QString::number(szam);
            ++szam;
        }
        return kell.join(' ');
    };
    EXPECT_EQ(lapok(0), "8 9");
    EXPECT_EQ(lapok(0, 3), "9"); // occasional work
    EXPECT_EQ(lapok(25, 3), "8 9");
    EXPECT_EQ(lapok(0, 1, 9), "8 9 10"); // EKHO
    EXPECT_EQ(lapok(19), "9");
    EXPECT_EQ(lapok(36), "8");
    EXPECT_EQ(lapok(50), "");
    EXPECT_EQ(lapok(55), "9");
    tetel("1141    ", 1);
    EXPECT_EQ(lapok(0), "8 9 10"); // was paid under EKHO
}
