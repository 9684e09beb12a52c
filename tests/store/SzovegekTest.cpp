#include "store/Szovegek.h"
#include <gtest/gtest.h>

TEST(Szovegek, oszlopok)
{
    EXPECT_EQ(BalraToltes("abcdef", 4), "abcdef");
    EXPECT_EQ(BalraToltes("ab", 4), "  ab");
    EXPECT_EQ(JobbraToltes("ab", 4), "ab  ");
    EXPECT_EQ(FixSzelesseg("abcdef", 4), "abcd");
    EXPECT_EQ(FixSzelesseg("  abc", 5), "abc  ");
    EXPECT_EQ(Kozepre("abcd", 7), "  abcd  ");
    EXPECT_EQ(Kozepre("abcd", 8), "  abcd  ");
    EXPECT_EQ(Kozepre("abcd", 4), "abcd");
    EXPECT_EQ(Kozepre("abcd", 1), "abcd");
    EXPECT_EQ(NullaToltes("7", 2), "07");
    EXPECT_EQ(NullaToltes(123, 2), "123");
    EXPECT_EQ(KarakterSor('-', 3), "---");
    EXPECT_EQ(KarakterSor('-', -3), "");
}

TEST(Szovegek, szures)
{
    EXPECT_EQ(SzokozTorles("   "), "");
    EXPECT_EQ(SzokozTorles(" \ta b "), "\ta b");
    EXPECT_EQ(VegSzokozTorles(" a "), " a");
    EXPECT_EQ(CsakBetuk("Árvíz 12"), "rvz");
    EXPECT_EQ(CsakSzamjegyek("12-34"), "1234");
    EXPECT_EQ(EkezetNelkul("ÁRVÍZTŰRŐ tükörfúrógép, ÓÖÜÉ ß"), "ARVIZTURO tukorfurogep, OOUE ß");
}

TEST(Szovegek, dos_kodlapok)
{
    const QString betuk = "áéíóöőúüűÁÉÍÓÖŐÚÜŰ x";
    EXPECT_EQ(CP852re(betuk), QByteArray::fromHex("A082A1A2948BA381FBB590D6E0998AE99AEB2078"));
    EXPECT_EQ(CP437re(betuk), QByteArray::fromHex("A08269A29494A381814190494F9999559A9A2078"));
}

TEST(Szovegek, tabulatoros_mezok)
{
    const QString sor = "a\tb\tc\td";
    EXPECT_EQ(TabMezo(1, 3, 0, sor), "c");
    EXPECT_EQ(TabMezo(1, 4, 0, sor), "d");
    EXPECT_EQ(TabMezo(1, 5, 0, sor), "");
    EXPECT_EQ(TabMezo(1, 1, 3, sor), "a  ");
    EXPECT_EQ(TabMezo(2, 2, 10, "x\t20180315"), "2018.03.15");
    EXPECT_EQ(TabMezo(2, 1, 10, "2018.03.15"), "2018.03.15");
    EXPECT_EQ(TabMezo(3, 1, 4, "1 2"), "0012");
}

TEST(Szovegek, jogviszony_azonosito)
{
    EXPECT_EQ(JVazonositoKijelzes("A-01-123456-001"), "10-01-123456-001");
    EXPECT_EQ(JVazonositoTarolas("10-01-123456-001"), "A-01-123456-001");
    EXPECT_EQ(JVazonositoTarolas("3 -01-123456-001"), "3-01-123456-001");
    EXPECT_EQ(JVazonositoKijelzes("3-01-123456-001"), "3 -01-123456-001");
}
