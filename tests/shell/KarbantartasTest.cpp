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
    Valaszok valaszok;
    valaszok.igen(BIZTOS).var("A tartási kötelezettségeket és levonásaikat töröltem. Másolatuk a cég mappájában: "
                              "TARTASIKOT.MEN, TARTKOTMOZG.MEN");
    TartasiKotelezettsegek();
    EXPECT_TRUE(TKfile.munka().rekordok().empty() && TKMfile.munka().rekordok().empty());
    EXPECT_EQ(TKfile.toroltek().rekordok().size(), 3u);

    valaszok.igen(BIZTOS).var("Nincs tárolt tartási kötelezettség.");
    TartasiKotelezettsegek();
    EXPECT_EQ(QFileInfo(mappa.ut("PROBA/TARTASIKOT.MEN")).size(), 3 * qint64(sizeof(TKtype)));
    EXPECT_EQ(QFileInfo(mappa.ut("PROBA/TARTKOTMOZG.MEN")).size(), 2 * qint64(sizeof(TKMtype)));
    beallitasokCsere({});
}

TEST(Karbantartas, az_elozo_ev_penztarai_es_bankszamlai)
{
    const ProbaMappa mappa;
    AktualisEv = "2018";
    beallitasokCsere({{"fejlesztoi_szo_munka", ProgramKonyvtar.right(6)}}); // no permission code
    const QString BIZTOS = "Biztosan ezt szeretné?",
                  NINCS = "Az előző évnek nincs átvehető adata, ezért az idei adatok változatlanok maradtak.";
    const auto felvesz = [](const auto &allomany, Integer ssz, const CegEv &ev = {}, const char *vege = "") {
        std::decay_t<decltype(allomany.munka().olvas())> rekord;
        rekord.ssz = ssz;
        if (*vege)
            rekord.vege = vege;
        allomany.munka({}, ev).hozzafuz(rekord);
    };
    const auto dolgozok = [](const auto &fajl) {
        QList<Integer> sorszamok;
        for (const auto &rekord : fajl.rekordok())
            sorszamok += rekord.ssz;
        return sorszamok;
    };
    using Lista = QList<Integer>;
    for (const Integer ssz : {1, 2})
        DOLGfile.munka().hozzafuz(DOLGtype{.ssz = ssz});
    felvesz(NYPfile, 9);
    felvesz(DBfile, 9);
    Valaszok valaszok;
    valaszok.igen(BIZTOS).var(NINCS).var(NINCS);
    ElozoEviPenztarak();
    ElozoEviBankok();
    EXPECT_EQ(dolgozok(NYPfile.munka()) + dolgozok(DBfile.munka()), Lista({9, 9}));

    const CegEv elozo{.ev = "2017"};
    QDir().mkpath(HelyMappa(Hely::CegEv, elozo));
    felvesz(NYPfile, 1, elozo);
    felvesz(EGPfile, 3, elozo);
    felvesz(DBfile, 1, elozo, "2017.12.31");
    felvesz(DBfile, 1, elozo, "2018.01.01");
    felvesz(DBfile, 2, elozo);
    felvesz(DBfile, 3, elozo); // no longer an employee
    valaszok.igen(BIZTOS).var("Az átemelés megtörtént.").var("Az átemelés megtörtént!");
    ElozoEviPenztarak();
    ElozoEviBankok();
    EXPECT_EQ(dolgozok(NYPfile.munka()) + dolgozok(EGPfile.munka()), Lista({1, 3}));
    EXPECT_EQ(dolgozok(DBfile.munka()), Lista({1, 2}));
    EXPECT_EQ(dolgozok(NYPfile.toroltek()) + dolgozok(DBfile.toroltek()), Lista({9, 9}));
    beallitasokCsere({});
}
