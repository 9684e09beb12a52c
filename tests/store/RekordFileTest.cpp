#include "store/Katalogus.h"
#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(RekordFile, felvesz_modosit_torol)
{
    QTemporaryDir mappa;
    const RekordFile<DBtype> fajl(mappa.filePath("a.dta"), mappa.filePath("t.dta"));
    EXPECT_EQ(fajl.rekordok().size(), 0u);
    DBtype r;
    for (int i = 0; i < 3; ++i) {
        r.ssz = i;
        EXPECT_EQ(fajl.hozzafuz(r), i);
    }
    r = fajl.olvas(1);
    EXPECT_EQ(r.ssz, 1);
    EXPECT_EQ(r.kezd, "2018.01.01");
    DBtype uj = r;
    uj.bnev = "Őrségi Takarék";
    EXPECT_TRUE(fajl.modosit(0, r, uj));
    EXPECT_EQ(fajl.olvas(1).bnev, QString("Őrségi Takarék"));
    EXPECT_TRUE(fajl.torol(0, r));
    EXPECT_EQ(fajl.rekordok().size(), 2u);
    EXPECT_EQ(RekordFile<DBtype>(mappa.filePath("t.dta")).olvas().ssz, 1);
    EXPECT_THROW(fajl.olvas(2), IOHiba);
}
