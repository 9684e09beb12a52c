#include "store/HasznalatiNaplo.h"
#include "Nyomtatott.h"
#include "ProbaMappa.h"
#include "store/Katalogus.h"

#include <gtest/gtest.h>

class HasznalatiNaploTest : public testing::Test
{
protected:
    HasznalatiNaploTest()
    {
        CEGrek = {};
        KezeloAzonosito = 7;
        KezeloNev = "Hosszúnevű Kovácsné Éva";
        MaiDatum = "2018.11.05";
    }
    ~HasznalatiNaploTest() override
    {
        CEGrek = {};
        KezeloAzonosito = 0;
        KezeloNev.clear();
        MaiDatum = "2018.01.01";
    }

    ProbaMappa mappa;
    HNszuro mind{"2018.01.01 00:00", "2018.12.31 23:59", {}, {}};
};

TEST_F(HasznalatiNaploTest, bejegyzes_es_szuro)
{
    HNiras("Belépés a rendszerbe - " + QString(60, 'x'));
    CEGrek.cegkod = 3;
    HNiras("Cég választása");
    EXPECT_EQ(QFileInfo(MunkaKonyvtar + "/HN201811.dta").size(), 352);
    const auto sorok = HNfile.munka().rekordok();
    EXPECT_EQ(sorok[0].kezelonev, QString("Hosszúnevű Kovácsné Éva"));
    EXPECT_EQ(sorok[0].szoveg.meret(), 50);
    EXPECT_EQ(sorok[1].feldolgdatum.szoveg().left(11), "2018.11.05 ");

    CEGrek.cegkod = 4; // another company sees only what was done before one was open
    EXPECT_TRUE(mind.megfelel(sorok[0]));
    EXPECT_FALSE(mind.megfelel(sorok[1]));

    HNtype b = sorok[0];
    b.feldolgdatum = "2018.12.31 23:59:30";
    EXPECT_FALSE(mind.megfelel(b));
    for (const auto &[kezelo, szoveg, jo] : {std::tuple(7, "BELÉPÉS", true), {8, "", false}, {7, "KILÉPÉS", false}}) {
        HNszuro szuro = mind;
        szuro.kezelo = kezelo;
        szuro.szoveg = szoveg;
        EXPECT_EQ(szuro.megfelel(sorok[0]), jo) << kezelo << szoveg;
    }
}

TEST_F(HasznalatiNaploTest, nyomtatas)
{
    CEGrek.nev = "Próba Kft.";
    HNtype b;
    b.kezelonev = "Rendszerkezelő      ";
    b.cegnev = "Próba Kft.          ";
    b.feldolgdatum = "2018.11.05 08:00:00";
    b.szoveg = QString("Nyomtató váltás").leftJustified(50);
    for (int i = 0; i < 70; ++i) {
        b.kezelo = i % 2 ? 101 : 7;
        HNfile.munka().hozzafuz(b);
    }
    Nyomtatas ny;
    HNnyomtatas(ny, mind);
    ny.NyomtatasVege();
    const QStringList lapok = nyomtatottBetuk().split(u'␌');
    ASSERT_EQ(lapok.size(), 3);
    const QStringList sorok = lapok[0].split('\n');
    EXPECT_EQ(sorok[6].trimmed(), "Próba Kft." + QString(34, ' ') + "Dátum: 2018.11.05 Oldal:   1");
    EXPECT_EQ(sorok[10],
              "007 Rendszerkezelő       Próba Kft.           2018.11.05 08:00:00 Nyomtató váltás" + QString(25, ' '));
    EXPECT_EQ(sorok[11].left(5), "    R");
    EXPECT_EQ(lapok[0].count("Nyomtató váltás"), 63); // the 69th counted line exceeds 68.44
    EXPECT_EQ(lapok[1].count("Nyomtató váltás"), 7);
}
