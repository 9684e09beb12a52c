#include "rules/Kodtablak.h"
#include "store/Kozteruletek.h"
#include <gtest/gtest.h>

TEST(Kodtablak, nevek)
{
    EXPECT_EQ(BiztositasiJogviszonyNev("20"), "munkaviszony");
    EXPECT_EQ(BiztositasiJogviszonyNev(" 20 "), "munkaviszony");
    EXPECT_EQ(BiztositasiJogviszonyNev("96"), BiztositasiJogviszonyNev("98"));
    EXPECT_EQ(BiztositasiJogviszonyNev("12") + BiztositasiJogviszonyNev("abc"), "");
    EXPECT_EQ(TavolletNev(7), "Táppénz (11)");
    EXPECT_EQ(TavolletNev(1), "Ledolgozott ()");
    EXPECT_EQ(TavolletNev(29), "Igazolt távollét, jogszerű sztrájk (72)");
    for (int napfajta : {-1, 0, 11, 30})
        EXPECT_EQ(TavolletNev(napfajta), " ()");
}

TEST(Kodtablak, listak)
{
    EXPECT_EQ(JogviszonyJellegek.value(55), "Szociális szövetkezeti tag munkavégzésre irányuló jogviszony (17) 55");
    EXPECT_EQ(KozteruletJellegek.size(), 177);
    EXPECT_EQ(KozteruletJellegek.value(3), "tér");
    EXPECT_EQ(JogviszonyRovidNev(47), "Eü. pénzbeli ellátás");
    EXPECT_EQ(BiztositasiJogviszonyKod(47) + BiztositasiJogviszonyKod(8) + BiztositasiJogviszonyKod(56), "6019");
    EXPECT_EQ(BertablaFajtak.value(27 - 1), "Társas vállalkozó EV mellett");
}

TEST(Kodtablak, korkedvezmenyes_munkakorok)
{
    EXPECT_EQ(KorkedvezmenyesMunkakorok.size(), 740);
    const std::pair<int, const char *> kodok[] = {{1, "01001"},   {154, "04005"}, {543, "06002"}, {549, "07003"},
                                                  {550, "07003"}, {551, "07004"}, {564, "09001"}, {739, "14032"}};
    for (const auto &[hely, kod] : kodok)
        EXPECT_EQ(KorkedvezmenyesMunkakorok.value(hely), kod) << hely;
}

TEST(Kodtablak, orszagok)
{
    const QStringList ketto = Allampolgarsagok(), harom = OrszagokHaromBetuvel();
    EXPECT_EQ(ketto.size(), 236);
    EXPECT_EQ(ketto.first() + ", " + ketto.last(), "AD Andorra, EU Európai Közösség");
    EXPECT_EQ(ketto.filter("Szerbia").join(',') + harom.filter("Szerbia").join(','), "XS SzerbiaSRB Szerbia");
    EXPECT_EQ(harom.size(), 241);
    EXPECT_EQ(harom.first() + ", " + harom.last(), "AFG Afganisztán, CPV Zöld-foki Köztársaság");
    EXPECT_EQ(OrszagKetBetuvel("AUT") + OrszagKetBetuvel("sk ") + OrszagKetBetuvel("MCO"), "ATSK");
}
