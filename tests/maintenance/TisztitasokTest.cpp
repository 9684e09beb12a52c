#include "maintenance/Tisztitasok.h"
#include "CegProba.h"
#include "KisLemez.h"
#include "maintenance/Visszaallitas.h"
#include "platform/Beallitasok.h"
#include "shell/ablak/Fomenu.h"

namespace
{
// Employee 1 is well, 2 has been deleted, 3 has no relationship yet, and nobody knows 9.
struct Tisztitasok : CegProba {
    Tisztitasok()
    {
        for (Integer ssz : {1, 2, 3})
            dolgozo(ssz, "Kovács", QString("Béla%1").arg(ssz));
        DOLGfile.munka().torolMind([](const DOLGtype &d) { return d.ssz == 2; });
        jogviszony(1);
        munkakor(1, 1, "1011");
    }
    static CegEv tavaly() { return {.ev = "2017"}; }
    static void tavalyiDolgozo(Integer ssz)
    {
        QDir().mkpath(HelyMappa(Hely::CegEv, tavaly()));
        JVtype jv;
        jv.ssz = ssz;
        JVfile.munka({}, tavaly()).hozzafuz(jv);
    }
    template <class T> static void mindenkie(const Allomany<T> &allomany)
    {
        for (Integer ssz : {1, 2, 3, 4, 9}) {
            T r;
            r.ssz = ssz;
            allomany.munka().hozzafuz(r);
        }
    }
    template <class T> static std::vector<Integer> kiei(const RekordFile<T> &fajl)
    {
        std::vector<Integer> mind;
        for (const T &r : fajl.rekordok())
            mind.push_back(r.ssz);
        return mind;
    }
    static QStringList naplo()
    {
        QStringList sorok;
        for (const HNtype &r : HNfile.munka().rekordok())
            sorok += r.szoveg.szoveg().trimmed();
        return sorok;
    }
    // The second time there is nothing left to do, and the log is silent.
    static void ketszer(QString (*rutin)(), const QString &nev, int db, const QString &tette,
                        const QString &megjegyzes = {})
    {
        const QStringList elotte = naplo();
        EXPECT_EQ(rutin(), QString("%1: %2 rekordot %3.").arg(nev).arg(db).arg(tette) + megjegyzes);
        EXPECT_EQ(naplo(), elotte + QStringList(QString("%1: %2 db").arg(nev).arg(db)));
        EXPECT_EQ(rutin(), nev + ": nem volt mit módosítani." + megjegyzes);
        EXPECT_EQ(naplo().size(), elotte.size() + 1);
    }
    using Sorszamok = std::vector<Integer>;
};
} // namespace

TEST_F(Tisztitasok, alapra_allitasok_masolattal)
{
    JVtype elteres;
    elteres.tavdij = 70;
    jogviszony(1, 2, elteres);
    ketszer(TavolletiDijAlapra, "Távolléti díj alapra állítása", 1, "módosítottam");
    for (const JVtype &jv : JVfile.munka().rekordok())
        EXPECT_EQ(jv.tavdij, 100);
    EXPECT_EQ(RekordFile<JVtype>(AutoMentesUt("JOGVISZ", 1)).olvas(1).tavdij, 70);
    EXPECT_FALSE(QFile::exists(AutoMentesUt("JOGVISZ", 2)));

    CSALSZABtype szabadsag;
    szabadsag.alapszab = 20;
    CSALSZABfile.munka().hozzafuz(szabadsag);
    szabadsag.kivettszab = 5;
    CSALSZABfile.munka().hozzafuz(szabadsag);
    szabadsag.kivettszab = 0;
    szabadsag.kivettora = 8;
    CSALSZABfile.munka().hozzafuz(szabadsag);
    ketszer(HozottSzabadsagAlapra, "Hozott szabadság adatok alapra állítása", 2, "módosítottam");
    for (const CSALSZABtype &r : CSALSZABfile.munka().rekordok())
        EXPECT_TRUE(r.kivettszab == 0 && r.kivettora == 0 && r.alapszab == 20);
    EXPECT_EQ(RekordFile<CSALSZABtype>(AutoMentesUt("CSALSZAB", 1)).olvas(1).kivettszab, 5);
}

TEST_F(Tisztitasok, egy_csaladi_rekord_marad_dolgozonkent)
{
    mindenkie(CSALSZABfile);
    CSALSZABfile.munka().valtoztat(0, [](CSALSZABtype &elso) { elso.alapszab = 21; });
    mindenkie(CSALSZABfile);
    const Sorszamok elotte = kiei(CSALSZABfile.munka());
#ifdef __linux__
    {
        const KisLemez betelt(sizeof(CSALSZABtype));
        valaszok.var("Hiba íráskor");
        EXPECT_THROW(CsalSzabFileTisztitas(), Elutasitas) << "without a safety copy";
    }
    EXPECT_EQ(kiei(CSALSZABfile.munka()), elotte);
#endif
    ketszer(CsalSzabFileTisztitas, "Szabadság/családi adat fájl ellenőrzése", 7, "töröltem");
    EXPECT_EQ(kiei(CSALSZABfile.munka()), (Sorszamok{1, 2, 3}));
    EXPECT_EQ(CSALSZABfile.munka().olvas().alapszab, 21);
    EXPECT_EQ(kiei(RekordFile<CSALSZABtype>(AutoMentesUt("CSALSZAB", 1))), elotte);
}

TEST_F(Tisztitasok, serult_jogviszonyok_kozul_a_hasznaltak_maradnak)
{
    for (Integer ssz : {4, 5, 6, 7}) { // without an employee
        jogviszony(ssz);
        munkakor(ssz, 1, "1011");
    }
    for (Integer jvssz : {5, 6}) // without a relationship
        munkakor(3, jvssz, "1011");
    szamfejtes(12, 5, 1, {});
    HMItype munkaido;
    munkaido.ssz = 6;
    munkaido.jvssz = 1;
    HMIfile.munka(1).hozzafuz(munkaido);
    HBtype hetiBer;
    hetiBer.ssz = 3;
    hetiBer.jvssz = 6;
    HBfile.munka().hozzafuz(hetiBer);

    ketszer(SerultJogviszonyokTorles, "Sérült JV/JVM adatok eltávolítása", 5, "töröltem",
            "\nSérült, de megmaradt, mert van számfejtése, munkaideje vagy heti bére: ismeretlen (5), "
            "ismeretlen (6), Kovács Béla3 (3).");
    EXPECT_EQ(kiei(JVfile.munka()), (Sorszamok{1, 5, 6}));
    EXPECT_EQ(kiei(JVfile.toroltek()), (Sorszamok{4, 7}));
    EXPECT_EQ(kiei(JVMfile.munka()), (Sorszamok{1, 5, 6, 3}));
    EXPECT_EQ(kiei(JVMfile.toroltek()), (Sorszamok{4, 7, 3}));
    EXPECT_FALSE(QFile::exists(BJfile.ut(1))) << "a month without payrolls stays one";
}

TEST_F(Tisztitasok, letiltasa_annak_marad_akinek_van_jogviszonya)
{
    mindenkie(TKfile);
    tavalyiDolgozo(4);
    const QString nev = "Tartási kötelezettségek ellenőrzése";
    EXPECT_EQ(TartasiKotelezettsegekEllenorzese(),
              nev +
                  ": 3 rekordot töröltem.\nNem volt jogviszonya: Kovács Béla2 (2), Kovács Béla3 (3), ismeretlen (9).");
    EXPECT_EQ(TartasiKotelezettsegekEllenorzese(), nev + ": nem volt mit módosítani.");
    EXPECT_EQ(kiei(TKfile.munka()), (Sorszamok{1, 4}));
    EXPECT_EQ(kiei(TKfile.toroltek()), (Sorszamok{2, 3, 9}));
}

TEST_F(Tisztitasok, torolt_dolgozo_archivalt_adatairol_visszaallitaskor_szol)
{
    mindenkie(DBfile);
    mindenkie(NYPfile);
    mindenkie(EGPfile);
    mindenkie(TKfile);
    mindenkie(TKBfile);
    TFtype foglalkoztato;
    TFDOLGfile.munka().hozzafuz(foglalkoztato);
    foglalkoztato.dolgozo = 2;
    TFDOLGfile.munka().hozzafuz(foglalkoztato);
    const QString nev = "Törölt dolgozó adatainak archiválása";
    tavalyiDolgozo(2);
    ketszer(ToroltDolgozokArchivalasa, nev, 4, "archiváltam");
    EXPECT_EQ(kiei(TKfile.munka()).size(), 5u) << "last year may need the order";
    JVfile.munka({}, tavaly()).valtoztat(0, [](JVtype &jv) { jv.ssz = 1; });
    ketszer(ToroltDolgozokArchivalasa, nev, 2, "archiváltam");
    for (const Sorszamok &maradtak : {kiei(DBfile.munka()), kiei(NYPfile.munka()), kiei(EGPfile.munka()),
                                      kiei(TKfile.munka()), kiei(TKBfile.munka())})
        EXPECT_EQ(maradtak, (Sorszamok{1, 3, 4, 9}));
    EXPECT_EQ(TFDOLGfile.munka().rekordok().size(), 1u);
    EXPECT_EQ(TFDOLGfile.toroltek().olvas().dolgozo, 2);

    DBfile.munka().hozzafuz(DBtype{.ssz = 2});
    EXPECT_TRUE(DolgozoVisszaallitas(ToroltDolgozok().front())
                    .endsWith("\nFIGYELEM! Ezeket az adatait korábban törölték vagy archiválták, ezért ha kellenek, "
                              "vegye fel újra: nyugdíjpénztár, egészségpénztár, letiltás."));
}

TEST_F(Tisztitasok, elveszett_dolgozok_adatai_maradnak)
{
    mindenkie(CSALSZABfile);
    mindenkie(DBfile);
    QFile::resize(DOLGfile.ut(), 0);
    for (const auto rutin : {CsalSzabFileTisztitas, SerultJogviszonyokTorles, ToroltDolgozokArchivalasa})
        EXPECT_THROW(rutin(), Elutasitas);
    EXPECT_EQ(CSALSZABfile.munka().rekordok().size(), 5u);
    EXPECT_EQ(DBfile.munka().rekordok().size(), 5u);
    EXPECT_EQ(JVfile.munka().rekordok().size(), 1u);
}

TEST_F(Tisztitasok, menubol_kerdes_utan_indulnak)
{
    const QString letiltasok = "A program ellenőrzi a tartási kötelezettségeket, hogy van-e hozzájuk tartozó "
                               "jogviszony. Azokat törli, amikhez nincs és rendezi az összesítőt.";
    struct {
        const char *pont;
        bool engedellyel;
        QString uzenet, nev;
    } const esetek[] = {
        {"volltidjalapralltsa1", false, {}, "Távolléti díj alapra állítása"},
        {"rltdolgozadatainakarchivlsa1", true, {}, "Törölt dolgozó adatainak archiválása"},
        {"artsiktelezettsgellenrzse1", true, letiltasok, "Tartási kötelezettségek ellenőrzése"},
        {"Hozottszabadsgadatokalapra1", true, {}, "Hozott szabadság adatok alapra állítása"},
        {"HibsJVJVMadatokeltvoltsa1", true, {}, "Sérült JV/JVM adatok eltávolítása"},
        {"Szabadsgcsaldiadatfjlellenrzse1", false, {}, "Szabadság/családi adat fájl ellenőrzése"},
    };
    for (const auto &eset : esetek) {
        SCOPED_TRACE(eset.pont);
        const auto &muvelet = std::ranges::find(Fomenu(), QString(eset.pont), &Menupont::nev)->muvelet;
        if (eset.engedellyel) {
            valaszok.var("Kérem adja meg az engedélykódot:").var("Hozzáférés megtagadva");
            muvelet();
        }
        beallitasokCsere({{"fejlesztoi_szo_munka", ProgramKonyvtar.right(6)}}); // no permission code
        for (const bool indul : {false, true}) {
            if (!eset.uzenet.isEmpty())
                valaszok.var(eset.uzenet);
            valaszok.var("Biztosan indíthatom?", indul ? std::optional<QString>("") : std::nullopt);
            if (indul)
                valaszok.var(eset.nev + ": nem volt mit módosítani.");
            muvelet();
        }
        beallitasokCsere({});
    }
}
