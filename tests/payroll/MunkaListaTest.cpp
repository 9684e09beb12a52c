#include "SzamfejtesProba.h"

namespace
{
struct MunkaLista : SzamfejtesProba {
    QStringList kodok(Integer modszer = 0)
    {
        QStringList lista;
        for (const MunkaTetel &t :
             SzamfejtesAdatok().alap(9, modszer, dolgozo, jogviszony, munkakor, munkaido(9)).tetelek)
            lista += SzokozTorles(t.kod);
        return lista;
    }
    void tiltas(const char *kod, Integer JVMssz)
    {
        JRtype t;
        t.ssz = 7;
        t.jvssz = 1;
        t.JVMssz = JVMssz;
        t.kod = kod;
        BERTILTOfile.munka().hozzafuz(t);
    }
};
} // namespace

TEST_F(MunkaLista, sajat_bertabla_sablon_es_tiltasok)
{
    ber("1101", 300'000);
    ber("2121", 10); // takes the place of the template's
    ber("1118", 1, [](JRtype &t) { t.idvege = "2018.08.31"; });
    ber("1109", 1, [](JRtype &t) { t.idkezd = "2018.09.30"; });
    tiltas("3113", 1);
    tiltas("3112", 2); // of another job
    EXPECT_EQ(kodok(), QStringList({"1101", "2121", "1109", "2111", "3111", "3112", "6101"}));
    EXPECT_EQ(kodok(3), QStringList({"1153", "2111", "3111", "3112", "6101", "2121"})); // a premium
    ber("1281", 1);
    EXPECT_EQ(kodok().back(), "51191") << "the tax of this income alone";
    ber("5119", 19.5);
    EXPECT_FALSE(kodok().contains("51191")) << "the whole tax base bears it already";
}

TEST_F(MunkaLista, sablon_a_foglalkoztatas_szerint)
{
    jogviszony.jvfajt = 4;
    jogviszony.jelleg = 1;
    EXPECT_EQ(kodok().mid(6), QStringList({"4301", "4302"}));
    jogviszony.jelleg = 5; // pensioners have no START card
    EXPECT_EQ(kodok(), QStringList());
    ASSERT_EQ(valaszok.uzenetek.size(), 1);
    EXPECT_TRUE(valaszok.uzenetek[0].startsWith("Nem tudom betölteni a bértáblát(5)!"));
}
