#include "rules/Naptar.h"
#include "ProbaMappa.h"
#include "store/Katalogus.h"
#include <gtest/gtest.h>

TEST(Naptar, alapnaptar_2018)
{
    const ProbaMappa mappa;
    struct Honap {
        int napok, elsoHelye, munkanapok, unnepek;
        std::map<int, int> kodok; // where they differ from the plain week
    };
    const std::vector<Honap> honapok = {
        {31, 1, 22, 1, {{1, 8}}},
        {28, 4, 20, 0, {}},
        {31, 4, 20, 2, {{10, 1}, {15, 8}, {16, 9}, {30, 8}}},
        {30, 7, 20, 1, {{1, 9}, {2, 8}, {21, 1}, {30, 9}}},
        {31, 2, 21, 2, {{1, 8}, {20, 9}, {21, 8}}},
        {30, 5, 21, 0, {}},
        {31, 7, 22, 0, {}},
        {31, 3, 22, 1, {{20, 8}}},
        {30, 6, 20, 0, {}},
        {31, 1, 22, 1, {{13, 1}, {22, 9}, {23, 8}}},
        {30, 4, 21, 1, {{1, 8}, {2, 9}, {10, 1}}},
        {31, 6, 19, 2, {{1, 1}, {15, 1}, {24, 9}, {25, 8}, {26, 8}, {31, 9}}},
    };
    for (int ho = 1; ho <= 12; ++ho) {
        SCOPED_TRACE(ho);
        const Honap &vart = honapok[std::size_t(ho - 1)];
        const HMItype naptar = HaviAlapNaptar(ho);
        EXPECT_EQ(naptar.munkanap, vart.munkanapok);
        EXPECT_EQ(HetkoznapiUnnepek(ho), vart.unnepek);
        for (int k = 1; k <= 42; ++k) {
            const int nap = k - vart.elsoHelye + 1;
            const bool van = nap >= 1 && nap <= vart.napok;
            EXPECT_EQ(naptar.napok[k].nap, van ? nap : 0);
            const int hetkoznap = k % 7 == 0 || k % 7 == 6 ? 9 : 1;
            EXPECT_EQ(naptar.napok[k].kod, !van ? 0 : vart.kodok.count(nap) ? vart.kodok.at(nap) : hetkoznap) << nap;
        }
    }
    EXPECT_EQ(HaviAlapNaptar(0).munkanap, 0);
}

TEST(Naptar, sajat_alapnaptar_csak_egesz_rekorddal_el)
{
    const ProbaMappa mappa;
    HMItype sajat;
    sajat.munkanap = 5;
    ALAPHMfile.munka(12).hozzafuz(sajat);
    EXPECT_EQ(HaviAlapNaptar(12).munkanap, 5);
    QFile::resize(ALAPHMfile.ut("12"), 1823);
    EXPECT_EQ(HaviAlapNaptar(12).munkanap, 19);
}

TEST(Naptar, unnepi_munka)
{
    const ProbaMappa mappa;
    HMItype aprilis = HaviAlapNaptar(4);
    EXPECT_EQ(MunkanapUnneppel(4, aprilis), 21);
    EXPECT_FALSE(UnnepnapMunkanapkent(4, aprilis));
    for (auto &nap : aprilis.orak)
        nap.ora = 8;
    aprilis.napok[7].kod = NapKod::Ledolgozott; // Sunday, the 1st
    EXPECT_TRUE(UnnepnapMunkanapkent(4, aprilis));
    EXPECT_EQ(UnnepnapiOrak(4, aprilis), 0);
    aprilis.napok[8].kod = NapKod::Ledolgozott;
    EXPECT_EQ(UnnepnapiOrak(4, aprilis), 8);
    CONFIGrek.unnepkiiras = true;
    EXPECT_FALSE(UnnepnapMunkanapkent(4, aprilis));
    EXPECT_EQ(UnnepnapiOrak(4, aprilis), 8);
    CONFIGrek.unnepkiiras = false;
}
