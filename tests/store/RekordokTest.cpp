#include "ProbaMappa.h"
#include "masterdata/Rendezesek.h"
#include "rules/UjRekordok.h"
#include "store/RegiRekordok.h"
#include <gtest/gtest.h>

TEST(Rekordok, uresek)
{
    EXPECT_EQ(BJtype{}.ervvege, "0000.00.00");
    HMItype munkaido;
    munkaido.napok[1].nap = 3;
    munkaido = {};
    EXPECT_EQ(munkaido.napok[1].nap, 0);

    EXPECT_EQ(JVMtype{}.tamkezd, "");
    EXPECT_EQ(JVMtype{}.fixvege, UresDatum);
    const CSALSZABtype csalad;
    for (int tag = 1; tag <= 10; ++tag) {
        EXPECT_EQ(csalad.vege[tag], UresDatum);
        EXPECT_FALSE(EltartottKedvezmenybeSzamit(csalad, tag));
    }
    EXPECT_THROW(csalad.nev[0], std::out_of_range);
}

TEST(Rekordok, ujak_tudjak_a_napot_es_az_evet)
{
    const ProbaMappa mappa;
    MaiDatum = "2018.06.12";
    CONFIGrek.modterm = 4;
    JRtype tetel;
    Belyegez(tetel);
    EXPECT_EQ(tetel.moddat, "2018.06.12");
    EXPECT_EQ(tetel.modido.meret(), 8);
    EXPECT_EQ(tetel.modterm, 4);
    EXPECT_EQ(UjDolgozo().betegszaz, 70);
}

TEST(Rekordok, ekezetes_szoveg_osszehasonlitasa)
{
    JVMtype munkakor;
    munkakor.munkakor = "Főkönyvelő";
    EXPECT_TRUE(munkakor.munkakor == "Főkönyvelő");
    EXPECT_FALSE(munkakor.munkakor == "Fökönyvelö");
    EXPECT_FALSE(munkakor.munkakor == "Fokonyvelo");
}

TEST(Rekordok, serult_tartalom_nem_art)
{
    JVtype rekord;
    std::memset(static_cast<void *>(&rekord), 0xFF, sizeof rekord);
    EXPECT_EQ(rekord.azon.szoveg().size(), 15);
    EXPECT_TRUE(rekord.aktiv);
    EXPECT_EQ(rekord.kulcs(), JVtype(rekord).kulcs());
    JVtype masolat;
    masolat.EHtarsNev = rekord.mszmod;
    EXPECT_EQ(masolat.EHtarsNev.hossz, 20);
}

TEST(Rekordok, sorszamok)
{
    const ProbaMappa mappa;
    const auto munkakor = [](Integer ssz, Integer jvssz) {
        JVMtype uj;
        uj.ssz = ssz;
        uj.jvssz = jvssz;
        JVMfile.munka().hozzafuzSorszammal(uj);
        return std::pair<Integer, Integer>(uj.JVMssz, uj.JVMazon);
    };
    EXPECT_EQ(munkakor(1, 1), std::pair(1, 1));
    EXPECT_EQ(munkakor(1, 1), std::pair(2, 2));
    EXPECT_EQ(munkakor(1, 2), std::pair(1, 3));

    BJtype fej;
    fej.ssz = fej.jvssz = fej.JVMssz = 1;
    BJfile.munka(3).hozzafuzSorszammal(fej);
    fej.JVMssz = 2; // counted within the relationship, not the job
    BJfile.munka(3).hozzafuzSorszammal(fej);
    EXPECT_EQ(fej.hanyadik, 2);
}

TEST(Rekordok, regi_elrendezesek)
{
    const QTemporaryDir mappa;
    const QString ut = mappa.filePath("regi.dta");
    const auto ir = [&](const auto &rekord, qsizetype meret, int db = 2, char tolto = 0) {
        QFile fajl(ut);
        ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
        for (int i = 0; i < db; ++i)
            fajl.write(QByteArray(reinterpret_cast<const char *>(&rekord), meret - 2) + QByteArray(2, tolto));
    };
    JRtype jr;
    jr.kodkocka = 3;
    jr.erteke = 12;
    ir(jr, 512);
    const auto tetelek = RegiRekordok<JRtype>(ut);
    ASSERT_EQ(tetelek.size(), 2u);
    EXPECT_EQ(tetelek[1].erteke, 12);
    EXPECT_EQ(tetelek[1].kodkocka, 0);
    EXPECT_EQ(tetelek[1].ures26, UresDatum);

    BJtype bj;
    bj.brutto = 5;
    ir(bj, 816);
    EXPECT_EQ(RegiRekordok<BJtype>(ut).at(1).brutto, 5);
    EXPECT_EQ(RegiRekordok<BJtype>(ut)[1].ervkezd, "0000.00.00");

    JVMtype jvm;
    jvm.munkakor = "Lakatos";
    ir(jvm, 280, 2, '\x7F'); // ends in padding of any content
    EXPECT_EQ(RegiRekordok<JVMtype>(ut).at(1).munkakor, "Lakatos");
    EXPECT_EQ(RegiRekordok<JVMtype>(ut)[1].gyedkezd, UresDatum);

    TKMtype tkm;
    tkm.ho = 312;
    ir(tkm, 48);
    EXPECT_EQ(RegiRekordok<TKMtype>(ut).at(1).ho, 12);

    CONFIGtype config;
    config.teaor = "6920";
    ir(config, 284, 1);
    EXPECT_EQ(RegiRekordok<CONFIGtype>(ut).at(0).pdfvarakozik, 0);
    EXPECT_EQ(RegiRekordok<CONFIGtype>(ut).at(0).teaor, "6920");
    EXPECT_EQ(RegiRekordok<CONFIGtype>(ut).at(0).modterm, 1);
    // Such a file is neither read as today's settings nor overwritten.
    EXPECT_THROW(RekordFile<CONFIGtype>(ut, CONFIGtype{}).olvas(), IOHiba);
    EXPECT_EQ(QFileInfo(ut).size(), 284);
}

TEST(Rekordok, jogcimek_kod_szerint)
{
    const QTemporaryDir mappa;
    const RekordFile<JRtype> fajl(mappa.filePath("jogc.dta"));
    for (const char *kod : {"B       ", "1101    ", "11      ", "A       "}) {
        JRtype tetel;
        tetel.kod = kod;
        fajl.hozzafuz(tetel);
    }
    JogcimFileRendezes(fajl);
    QStringList kodok;
    for (const JRtype &tetel : fajl.rekordok())
        kodok += tetel.kod.szoveg().trimmed();
    EXPECT_EQ(kodok, QStringList({"11", "1101", "A", "B"}));
}

TEST(Rekordok, munkaszam_megosztas_szaz_szazalek)
{
    const auto sor = [](Integer ssz, Double arany) {
        MSZHtype r;
        r.ssz = ssz;
        r.jvssz = 1;
        r.arany = arany;
        return r;
    };
    std::vector<MSZHtype> aranyok(9, sor(1, 10.1));
    EXPECT_FALSE(MegosztasTeljes(aranyok, 1, 1));
    aranyok.push_back(sor(1, 9.1));
    aranyok.push_back(sor(2, 99));
    EXPECT_TRUE(MegosztasTeljes(aranyok, 1, 1));
    EXPECT_FALSE(MegosztasTeljes(aranyok, 2, 1));
    EXPECT_TRUE(MegosztasTeljes(aranyok, 3, 1));
}
