#include "store/Datumok.h"
#include "ProbaMappa.h"
#include <gtest/gtest.h>

TEST(Datumok, ervenyesseg)
{
    for (const char *jo : {"2018.13.01", "2018.00.00", "    .  .  "})
        EXPECT_TRUE(DatumJo(jo)) << jo;
    for (const char *rossz : {"2017.12.31", "2018.1.01", "2018.14.01", "2018.01.32", "2018-01-01", "2018.0a.01", ""})
        EXPECT_FALSE(DatumJo(rossz)) << rossz;
}

TEST(Datumok, leptetes)
{
    EXPECT_EQ(DatumNoveles("2018.02.28", 1), "2018.03.01");
    EXPECT_EQ(DatumNoveles("2016.02.28", 1), "2016.02.29");
    EXPECT_EQ(DatumNoveles("2018.12.31", 1), "2019.01.01");
    EXPECT_EQ(DatumNoveles("2015.12.31", 60), "2016.02.29");
    EXPECT_EQ(DatumNoveles("2018.05.10", 0), "2018.05.10");
    EXPECT_EQ(DatumNoveles("abc", 1), "1980.01.02");
    EXPECT_EQ(DatumNoveles("2051.01.01", 1), "1980.01.02");
    EXPECT_EQ(DatumNoveles("0000.00.00", 1), "1980.01.02");
    EXPECT_EQ(DatumNoveles(UresDatum, 5), "0000.00.05");
    EXPECT_EQ(DatumCsokkentes("2018.03.01", 1), "2018.02.28");
    EXPECT_EQ(DatumCsokkentes("2016.03.01", 1), "2016.02.29"); // the date's own year counts, not the processed one
    EXPECT_EQ(DatumCsokkentes("2018.01.01", 1), "2017.12.31");
    EXPECT_EQ(DatumCsokkentes(UresDatum, 1), UresDatum);
}

TEST(Datumok, napok_szama)
{
    EXPECT_EQ(NapokSzama("2018.01.01", "2018.12.31"), 365);
    EXPECT_EQ(NapokSzama("2018.03.10", "2018.03.10"), 1);
    EXPECT_EQ(NapokSzama("2018.03.10", "2018.03.01"), 1);
    EXPECT_EQ(NapokSzama("2017.12.31", "2018.01.05"), 0);
    EXPECT_EQ(NapokSzama(UresDatum, "2018.01.05"), 1000);
    EXPECT_EQ(HonapNapjai(2), 28);
    EXPECT_EQ(HonapHossza(2), 28);
    EXPECT_EQ(HonapNapjai(13), 31);
    EXPECT_EQ(HonapHossza(13), 0);
}

TEST(Datumok, idoszakok)
{
    const struct {
        Idoszak mikor;
        const char *kezd, *vege;
        bool erinti;
    } esetek[] = {
        {Idoszak(5), "2018.05.31", "2018.05.31", true},
        {Idoszak(5), "2018.06.01", Datum::URES, false},
        {Idoszak(5), "2017.01.01", "2018.04.30", false},
        {Idoszak("2018.05"), "", "", true},
        {Idoszak("2018.05.00"), Datum::URES, "2018.05.01", true},
        {Idoszak("2018.05.10"), "2018.05.11", "", false},
        {Idoszak("2018.05.10"), "", "2018.05.09", false},
        {Idoszak("2018.05.10", "2018.06"), "2018.06.30", "", true},
    };
    for (const auto &e : esetek)
        EXPECT_EQ(e.mikor.erinti(e.kezd, e.vege), e.erinti) << &e - esetek;

    const auto honapok = [](HonapTartomany t) { return std::vector<int>(t.begin(), t.end()); };
    EXPECT_EQ(honapok({11, 12}), std::vector({11, 12}));
    EXPECT_EQ(honapok({0, 2}), std::vector({1, 2})); // no first month was chosen
    EXPECT_TRUE(honapok({0, 0}).empty() && honapok({5, 3}).empty());
}

TEST(Datumok, a_honap_amelyen_dolgoznak)
{
    const ProbaMappa mappa;
    const struct {
        const char *ma;
        int mai, elozo;
    } esetek[] = {{"2018.01.31", 1, 1},   {"2018.02.01", 2, 1},   {"2018.12.31", 12, 11},
                  {"2019.01.08", 12, 12}, {"2019.03.05", 12, 12}, {"2017.12.20", 1, 1}};
    for (const auto &e : esetek) {
        MaiDatum = e.ma;
        EXPECT_EQ(std::pair(MaiHonap(), ElozoHonap()), std::pair(e.mai, e.elozo)) << e.ma;
    }
}

TEST(Datumok, egyeb)
{
    EXPECT_EQ(NegyedevKezdeteEgyEvvelKorabban("2018.05.17"), "2017.04.01");
    EXPECT_EQ(NegyedevKezdeteEgyEvvelKorabban("2018.12.31"), "2017.10.01");
    EXPECT_EQ(NegyedevKezdeteEgyEvvelKorabban("2019.01.05"), "");
    EXPECT_EQ(AdoazonositobolSzuletesiDatum("8000001234"), "1867.01.01");
    EXPECT_EQ(AdoazonositobolSzuletesiDatum("8410001234"), "1979.04.04");
    EXPECT_EQ(IdoSzoveg().size(), 8);
    EXPECT_EQ(HonapNev(12), "december");
    EXPECT_EQ(HonapNev(0) + HonapNev(13), "");
    EXPECT_EQ(NapNev(5), "Péntek");
    EXPECT_EQ(NapNev(0), NapNev(7));
    EXPECT_EQ(NapNev(8), "");
}
