#include "store/Kodtablak.h"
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
    EXPECT_EQ(NyugdijpenztarNev(0), "Állami nyugdíj rendszer");
    EXPECT_EQ(NyugdijpenztarNev(3) + EgeszsegpenztarNev(0), "");
    EXPECT_EQ(EgeszsegpenztarNev(13), "Budai Egészségpénztár ");
}

TEST(Kodtablak, listak)
{
    EXPECT_EQ(JogviszonyJellegek.value(55), "Szociális szövetkezeti tag munkavégzésre irányuló jogviszony (17) 55");
    EXPECT_EQ(KozteruletJellegek.size(), 177);
    EXPECT_EQ(KozteruletJellegek.value(3), "tér");
}
