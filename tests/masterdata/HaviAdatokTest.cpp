/*
 * Checks which monthly data stand in the way of narrowing a period or deleting a person,
 * relationship or job. Records are put into monthly files under the same ssz, then
 * IdoszakonKivuliAdat and TorlestGatloAdat are asked with keys of different depth. Their result
 * converts to false when nothing is found; otherwise it gives the month and the kind of data.
 */
#include "masterdata/HaviAdatok.h"
#include "ProbaMappa.h"
#include <gtest/gtest.h>

namespace
{
class HaviAdatok : public ::testing::Test
{
protected:
    template <class T> void felvesz(const Allomany<T> &hova, int honap, int JVMssz)
    {
        T r;
        r.ssz = 5;
        r.jvssz = 1;
        r.JVMssz = JVMssz;
        hova.munka(honap).hozzafuz(r);
    }
    template <class K> K kie(int ssz, int jvssz = 0, int JVMssz = 0)
    {
        K k;
        k.ssz = ssz;
        // DOLGtype keys carry only ssz; if constexpr keeps the assignment from being compiled for
        // them.
        if constexpr (!std::is_same_v<K, DOLGtype>)
            k.jvssz = jvssz;
        if constexpr (std::is_same_v<K, JVMtype>)
            k.JVMssz = JVMssz;
        return k;
    }
    ProbaMappa m_mappa;
};
} // namespace

TEST_F(HaviAdatok, idoszakon_kivul)
{
    felvesz(HMIfile, 11, 1);
    felvesz(BJfile, 3, 1);
    felvesz(JRfile, 7, 2);
    const auto munkakor = kie<JVMtype>(5, 1, 1);

    // March has data too, but the period reaches into it from the 15th, so only November is
    // outside.
    const HaviAdat november = IdoszakonKivuliAdat({"2018.03.15", "2018.10.31"}, munkakor);
    EXPECT_EQ(november.honap, 11);
    EXPECT_TRUE(november.munkaido && !november.szamfejtes);
    EXPECT_FALSE(IdoszakonKivuliAdat({"2017.06.01", UresDatum}, munkakor));
    // One day in a month is enough to keep it: March 31 and November 1 cover both.
    EXPECT_FALSE(IdoszakonKivuliAdat({"2018.03.31", "2018.11.01"}, munkakor));
    // Wholly outside the year: all its months are left out.
    EXPECT_TRUE(IdoszakonKivuliAdat({"2017.01.01", "2017.12.31"}, munkakor).szamfejtes);
    // With every month outside, the earliest one with data is reported, whatever order the records
    // were added in.
    EXPECT_EQ(IdoszakonKivuliAdat({"2019.01.01", UresDatum}, munkakor).honap, 3);
    EXPECT_FALSE(IdoszakonKivuliAdat({"2019.01.01", ""}, kie<JVMtype>(5, 1, 3)));
    // What the period has left out before does not count.
    EXPECT_EQ(IdoszakonKivuliAdat({"2018.04.01", "2018.10.31"}, munkakor, {"2018.03.01", "2018.10.15"}).honap, 3);
    // November was already outside the old period, which ended on October 15, so nothing is newly
    // left out.
    EXPECT_FALSE(IdoszakonKivuliAdat({"2018.03.01", "2018.10.31"}, munkakor, {"2018.03.01", "2018.10.15"}));
    // A relationship has the data of all its jobs.
    EXPECT_EQ(IdoszakonKivuliAdat({"2018.01.01", "2018.06.30"}, kie<JVtype>(5, 1)).honap, 7);
    EXPECT_FALSE(IdoszakonKivuliAdat({"2018.01.01", "2018.06.30"}, kie<JVtype>(5, 2)));
}

TEST_F(HaviAdatok, torles)
{
    felvesz(HMIfile, 2, 1);
    // Working time blocks deleting the relationship and its job, but not the person.
    EXPECT_FALSE(TorlestGatloAdat(kie<DOLGtype>(5)));
    EXPECT_TRUE(TorlestGatloAdat(kie<JVtype>(5, 1)).munkaido);
    EXPECT_EQ(TorlestGatloAdat(kie<JVMtype>(5, 1, 1)).honap, 2);
    EXPECT_FALSE(TorlestGatloAdat(kie<JVMtype>(5, 1, 2)));

    HBtype eloleg;
    eloleg.ssz = 5;
    eloleg.jvssz = 2;
    eloleg.datum = "2018.04.06";
    eloleg.elszam = 30000;
    eloleg.adojarulek = 10050.4;
    eloleg.rendezve = 19950; // settled up to the fraction of a forint
    HBfile.munka().hozzafuz(eloleg);
    EXPECT_FALSE(TorlestGatloAdat(kie<DOLGtype>(5)));
    // 30000 - 10050.4 - 10000 leaves 9949.6 open, so the advance now blocks the person and
    // relationship 2, though not a job, as it has no job number.
    HBfile.munka().valtoztat(0, [](HBtype &e) { e.rendezve = 10000; });
    EXPECT_TRUE(TorlestGatloAdat(kie<DOLGtype>(5)).eloleg);
    EXPECT_EQ(TorlestGatloAdat(kie<JVtype>(5, 2)).honap, 4);
    EXPECT_FALSE(TorlestGatloAdat(kie<JVMtype>(5, 2, 1)));
    // It has to be withheld by a payroll of its month.
    EXPECT_TRUE(IdoszakonKivuliAdat({"2018.01.01", "2018.03.31"}, kie<JVtype>(5, 2)).eloleg);
    // Whole months count: a period ending on April 2 still covers the advance of April 6.
    EXPECT_FALSE(IdoszakonKivuliAdat({"2018.01.01", "2018.04.02"}, kie<JVtype>(5, 2)));
    EXPECT_FALSE(IdoszakonKivuliAdat({"2018.01.01", "2018.03.31"}, kie<JVMtype>(5, 2, 1)));
    EXPECT_FALSE(TorlestGatloAdat(kie<DOLGtype>(6)));

    felvesz(BJfile, 9, 1);
    // Unlike working time, payroll data block the person as well.
    EXPECT_TRUE(TorlestGatloAdat(kie<DOLGtype>(5)).szamfejtes);
}
