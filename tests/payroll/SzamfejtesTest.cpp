#include "SzamfejtesProba.h"

// Whole payrolls. The figures were worked out by hand from the law and the rules of the pay items.

TEST_F(SzamfejtesProba, havi_ber_teljes_honap)
{
    ber("1101", 300'000);
    const Szamfejtes sz = szamfejt(3, munkaido(3));
    EXPECT_EQ(valaszok.uzenetek, QStringList());
    EXPECT_EQ(valaszok.kerdesek, QStringList());
    const BJtype &f = sz.fej;
    EXPECT_EQ(f.brutto, 300'000);
    EXPECT_EQ(f.ledolgoz, 300'000);
    EXPECT_EQ(f.nyugdd, 30'000);  // 10 %
    EXPECT_EQ(f.egbiztd, 21'000); // 4 + 3 %
    EXPECT_EQ(f.MEPJD, 4'500);    // 1,5 %
    EXPECT_EQ(f.szjam, 45'000);   // 15 %
    EXPECT_EQ(Levonasok(f), 100'500);
    EXPECT_EQ(Kifizetendo(f), 199'500);
    EXPECT_EQ(f.szocado, 58'500); // 19,5 %
    EXPECT_EQ(f.Szakk, 4'500);
    EXPECT_EQ(tetel(sz, "2121"), 58'500);
}
