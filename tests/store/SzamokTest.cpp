#include "store/Szamok.h"
#include "Valaszok.h"
#include "platform/Hiba.h"
#include <gtest/gtest.h>

TEST(Szamok, begepelt_szam)
{
    constexpr std::optional<double> NEM_SZAM;
    const struct {
        const char *beirt;
        std::optional<double> osszeg, mennyiseg;
    } beirasok[] = {
        {"350.000", 350'000, 350},
        {"1.250.000", 1'250'000, NEM_SZAM},
        {"-1.250,5 ", -1250.5, NEM_SZAM},
        {"0.125", 0.125, 0.125},
        {"7.5", 7.5, 7.5},
        {"1250.75", 1250.75, 1250.75},
        {"12.34.567", NEM_SZAM, NEM_SZAM},
        {"1250.000", NEM_SZAM, 1250},
        {"350.0000", NEM_SZAM, 350},
        {"0.5000", 0.5, 0.5},
        {"321.4567", 321.4567, 321.4567},
        {"1 234'567,25%", 1'234'567.25, 1'234'567.25},
        {"350\u00a0000", 350'000, 350'000},
        {",5", 0.5, 0.5},
        {"5,", 5, 5},
        {"", 0, 0},
        {"35O000", NEM_SZAM, NEM_SZAM},
        {"5-", NEM_SZAM, NEM_SZAM},
        {"-", NEM_SZAM, NEM_SZAM},
        {"--1", NEM_SZAM, NEM_SZAM},
        {"1e5", NEM_SZAM, NEM_SZAM},
    };
    for (const auto &b : beirasok) {
        EXPECT_EQ(begepeltSzam(b.beirt, Szamfajta::Osszeg), b.osszeg) << b.beirt;
        EXPECT_EQ(begepeltSzam(b.beirt, Szamfajta::Mennyiseg), b.mennyiseg) << b.beirt;
    }
}

TEST(Szamok, szam_egy_fajlban)
{
    const std::pair<QString, QString> esetek[] = {
        {"1 234,50", "1234,50"}, {"1'234.5%", "1234,5"}, {"12%", "12"}, {"-", "0"}, {",", "0"},  {"1.2.3", "0"},
        {"1.234,5", "0"},        {"--1", "0"},           {"12a", "0"},  {"", "0"},  {"5-", "5-"}};
    for (const auto &[be, ki] : esetek)
        EXPECT_EQ(SzamTisztitas(be), ki) << qPrintable(be);
    const std::pair<QString, double> szamok[] = {{"1.5", 1.5}, {"1,5", 1.5}, {"-1'000,25", -1000.25},
                                                 {",5", 0.5},  {"5,", 5},    {"1.234,5", 0}};
    for (const auto &[be, ki] : szamok)
        EXPECT_EQ(SzovegbolSzam(be), ki) << qPrintable(be);
    EXPECT_THROW(SzovegbolSzam("5-"), Hiba);
    EXPECT_TRUE(SzamE("-1,5"));
    EXPECT_FALSE(SzamE(""));
    EXPECT_FALSE(SzamE("1 5"));
}

TEST(Szamok, bekert_szam)
{
    Valaszok valaszok;
    valaszok.var("Alap:", "8o.000").var("\"8o.000\" nem szám. Kérem, javítsa!").var("Alap:", "80.000").var("Alap:");
    EXPECT_EQ(SzamBekeres("Érték bekérés", "Alap:", 7.5), 80'000);
    EXPECT_EQ(SzamBekeres("Érték bekérés", "Alap:").value_or(3), 3);
}

TEST(Szamok, kerekites)
{
    EXPECT_EQ(Kerekites(0, 2.5), 3);
    EXPECT_EQ(Kerekites(0, -2.5), -3);
    EXPECT_EQ(Kerekites(2, 0.125), 0.13);
    EXPECT_EQ(Kerekites(2, 1.005), 1.01);
    EXPECT_EQ(Kerekites(0, 0.4999995), 1);
    EXPECT_EQ(Kerekites(0, 0.499998), 0);
    EXPECT_EQ(Kerekites(-2, 1250), 1300);
    EXPECT_EQ(Kerekites(2, 10'000'000'000.125), 10'000'000'000.13);
    EXPECT_FALSE(std::signbit(Kerekites(0, -0.4)));
    EXPECT_THROW(Kerekites(21, 1), Hiba);
    EXPECT_EQ(EgeszreKerekites(2.5), 2);
    EXPECT_EQ(EgeszreKerekites(-3.5), -4);
    // Rounded amounts are the numbers that their texts read as.
    for (int filler = 0; filler < 100'000; filler += 7)
        ASSERT_EQ(Kerekites(2, filler / 100.0 + 0.0049), QString::number(filler / 100.0, 'f', 2).toDouble());
}

TEST(Szamok, formazas)
{
    EXPECT_EQ(SzamFormazas(15, 2, -1234567.5), "  -1'234'567,50");
    EXPECT_EQ(SzamFormazas(12, 2, -1234567.5), " -1234567,50");
    EXPECT_EQ(SzamFormazas(10, 0, -5), "        -5");
    EXPECT_EQ(SzamFormazas(1, 0, 123), "123");
    EXPECT_EQ(SzamFormazas(6, 2, 0.125), "  0,13"); // halves go up, also behind an even digit
    EXPECT_EQ(SzamFormazas(3, 0, 2.5), "  3");
    EXPECT_EQ(SzamFormazas(3, 0, 0.5), "  1");
    EXPECT_EQ(SzamFormazas(4, 0, -0.4), "  -0");
    EXPECT_EQ(SzamFormazasUres(8, 2, 0), "        ");
    EXPECT_EQ(SzamFormazasUres(8, 2, 1), "    1,00");
    EXPECT_EQ(SzamFormazasElval(0, ' ', 1234567), "1 234 567");
    EXPECT_EQ(SzamSzoveg(1234567.1), "1234567,1");
    EXPECT_EQ(SzamSzoveg(-0.0), "0");
    EXPECT_EQ(SzamSzoveg(1e15), "1000000000000000");
}

TEST(Szamok, osszeg_betuvel)
{
    const std::pair<double, QString> esetek[] = {{1234567, "Egymillió-kettőszázharmincnégyezer-ötszázhatvanhét Forint"},
                                                 {15500, "Tizenötezer-ötszáz Forint"},
                                                 {21, "Huszonegy Forint"},
                                                 {10000, "Tizezer Forint"},
                                                 {2000000, "Kettőmillió Forint"},
                                                 {5000, "ötezer Forint"},
                                                 {-20, "mínusz Husz Forint"},
                                                 {0, " Forint"},
                                                 {3000000001, "Hárommilliárd-egy Forint"},
                                                 {1e12, "1 000 000 000 000 Forint"}};
    for (const auto &[osszeg, szoveg] : esetek)
        EXPECT_EQ(OsszegBetuvel(osszeg), szoveg);
}
