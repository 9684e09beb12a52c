#include "shell/Karbantartas.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "platform/Beallitasok.h"
#include "store/Katalogus.h"

TEST(Karbantartas, onadozora_csak_IGEN_valaszra)
{
    const ProbaMappa mappa;
    DOLGtype dolgozo;
    dolgozo.adozasmod = 0;
    DOLGfile.munka().hozzafuz(std::vector<DOLGtype>(2, dolgozo));
    const QString KERDES = "Az összes dolgozót módosíthatom NAV készíti/önadózóra?",
                  BIZTOS = "Biztosan mehet? Írja be: IGEN";
    Valaszok valaszok;
    for (const std::optional<QString> &valasz : {std::optional<QString>(), std::optional<QString>("NEM")}) {
        valaszok.igen(KERDES).var(BIZTOS, valasz);
        OnadozoraAllitas();
        EXPECT_EQ(DOLGfile.munka().olvas(1).adozasmod, 0);
    }
    valaszok.igen(KERDES)
        .var(BIZTOS, "igen")
        .var("A munkáltatói megállapításra állított dolgozók önadózóra módosítva.");
    OnadozoraAllitas();
    EXPECT_EQ(DOLGfile.munka().olvas(0).adozasmod, 1);
    EXPECT_EQ(DOLGfile.munka().olvas(1).adozasmod, 1);
}

TEST(Karbantartas, a_torolt_tartasi_kotelezettsegek_visszanyerhetok)
{
    const ProbaMappa mappa;
    beallitasokCsere({{"fejlesztoi_szo_munka", ProgramKonyvtar.right(6)}}); // no permission code
    TKfile.munka().hozzafuz(std::vector<TKtype>(3));
    TKMfile.munka().hozzafuz(std::vector<TKMtype>(2));
    const QString BIZTOS = "Biztosan ezt szeretné?";
    TKBfile.munka().hozzafuz(TKBtype());
    Valaszok valaszok;
    valaszok.igen(BIZTOS).var("A tartási kötelezettségeket és levonásaikat töröltem. Másolatuk a cég mappájában: "
                              "TARTASIKOT.MEN, TARTKOTMOZG.MEN, TARTKOTBONTAS.MEN");
    TartasiKotelezettsegek();
    EXPECT_TRUE(TKfile.munka().rekordok().empty() && TKMfile.munka().rekordok().empty() &&
                TKBfile.munka().rekordok().empty());
    EXPECT_EQ(TKfile.toroltek().rekordok().size(), 3u);

    valaszok.igen(BIZTOS).var("Nincs tárolt tartási kötelezettség.");
    TartasiKotelezettsegek();
    EXPECT_EQ(QFileInfo(mappa.ut("PROBA/TARTASIKOT.MEN")).size(), 3 * qint64(sizeof(TKtype)));
    EXPECT_EQ(QFileInfo(mappa.ut("PROBA/TARTKOTMOZG.MEN")).size(), 2 * qint64(sizeof(TKMtype)));
    EXPECT_EQ(QFileInfo(mappa.ut("PROBA/TARTKOTBONTAS.MEN")).size(), qint64(sizeof(TKBtype)));
    beallitasokCsere({});
}
