#include "maintenance/Visszaallitas.h"
#include "AblakTeszt.h"
#include "CegProba.h"
#include "Megoles.h"
#include "maintenance/ablak/TDolgVisszaForm.h"
#include "maintenance/ablak/TJogvVisszaForm.h"
#include "masterdata/Dolgozok.h"
#include "masterdata/Jogviszonyok.h"
#include "platform/Beallitasok.h"
#include "shell/ablak/Fomenu.h"
#include "store/HonapAdatok.h"

struct Visszaallitas : CegProba {
    Visszaallitas()
    {
        for (Integer ssz : {1, 2, 3}) {
            DOLGtype d;
            d.ssz = ssz;
            d.vez_nev1 = "Kovács";
            d.ker_nev1 = QString("Béla%1").arg(ssz);
            d.adoazon = QString::number(8473820510 + ssz);
            DOLGfile.munka().hozzafuz(d);
            for (Integer jvssz : {1, 2}) {
                jogviszony(ssz, jvssz, {.azon = QString("0-20-180101-00%1").arg(jvssz)});
                munkakor(ssz, jvssz, "1011", 8, {.JVMazon = ssz * 2 + jvssz - 2});
            }
            for (int honap : {1, 12}) {
                HMItype ido;
                ido.ssz = ssz;
                ido.jvssz = ido.JVMssz = 1;
                ido.munkanap = 20 + honap;
                HMIfile.munka(honap).hozzafuz(ido);
            }
        }
    }
    static DOLGtype dolgozoja(Integer ssz)
    {
        const Tabla<DOLGtype> dolgozok(DOLGfile);
        return *dolgozok.index().elso(ssz);
    }
    static JVtype jogviszonya(Integer ssz, Integer jvssz)
    {
        for (const JVtype &jv : JVfile.munka().rekordok())
            if (jv.ssz == ssz && jv.jvssz == jvssz)
                return jv;
        throw Hiba("nincs ilyen jogviszony");
    }
    static QByteArray tartalom(const QString &ut)
    {
        QFile fajl(ut);
        return fajl.open(QIODevice::ReadOnly) ? fajl.readAll() : QByteArray();
    }
    // The files from which a deletion takes something, and where it puts it.
    static QByteArrayList minden(bool torolteket)
    {
        QByteArrayList mind;
        const auto felvesz = [&](const AllomanyLeiras &allomany, const FajlResz &resz = {}) {
            mind += tartalom(torolteket ? allomany.toroltUt(resz) : allomany.ut(resz));
        };
        felvesz(DOLGfile);
        felvesz(JVfile);
        felvesz(JVMfile);
        for (int honap = 1; honap <= 12; ++honap)
            felvesz(HMIfile, honap);
        return mind;
    }
    static const inline QString MEGJEGYZES =
        "\nHa olyan is visszakerült, amelyet korábban szándékosan törölt, kérem, törölje újra!";
};

TEST_F(Visszaallitas, torles_es_visszaallitas_utan_minden_fajl_a_regi)
{
    const QByteArrayList elotte = minden(false), toroltek = minden(true);
    for (Integer ssz : {2, 3, 1}) {
        DolgozoTorles(dolgozoja(ssz));
        ASSERT_NE(minden(false), elotte);
        EXPECT_EQ(DolgozoVisszaallitas(ToroltDolgozok().front()),
                  "A dolgozót visszaállítottam, vele 2 jogviszonyt és 2 jogviszony kiegészítő adatot." + MEGJEGYZES);
        EXPECT_EQ(minden(false), elotte) << ssz;
        EXPECT_EQ(minden(true), toroltek) << ssz;
    }
    HMIfile.munka(1).atir([](std::vector<HMItype> &mind) { mind.clear(); });
    HMIfile.munka(12).atir([](std::vector<HMItype> &mind) { mind.clear(); });
    const QByteArrayList ido_nelkul = minden(false);
    EXPECT_TRUE(JogviszonyTorles(jogviszonya(2, 1)));
    JogviszonyVisszaallitas(ToroltJogviszonyok().front());
    EXPECT_EQ(minden(false), ido_nelkul);
    EXPECT_EQ(minden(true), toroltek);
}

TEST_F(Visszaallitas, ami_kozben_elfoglalta_a_helyet_megmarad)
{
    const DOLGtype masodik = dolgozoja(2);
    const JVtype elso = jogviszonya(2, 1);
    DolgozoTorles(masodik);
    const QByteArrayList toroltek = minden(true);
    EXPECT_THROW(JogviszonyVisszaallitas(elso), Elutasitas) << "without its employee";

    dolgozo(2, "Új", "Ember");
    EXPECT_THROW(DolgozoVisszaallitas(masodik), Elutasitas) << "the number is in use";
    DOLGfile.munka().atir([&](std::vector<DOLGtype> &mind) {
        mind.back().ssz = 4;
        mind.back().adoazon = masodik.adoazon;
    });
    const QByteArrayList elotte = minden(false);
    EXPECT_THROW(DolgozoVisszaallitas(masodik), Elutasitas) << "the tax number is in use";
    EXPECT_EQ(minden(false), elotte);
    EXPECT_EQ(minden(true), toroltek);

    DOLGfile.munka().atir([](std::vector<DOLGtype> &mind) { mind.back().adoazon = ""; });
    jogviszony(2, 1, {.azon = "uj"}); // left over from a damaged file
    munkakor(4, 1, "1011", 8, {.JVMazon = 3});
    DolgozoVisszaallitas(masodik);
    EXPECT_EQ(jogviszonya(2, 1).azon, "uj");
    EXPECT_EQ(jogviszonya(2, 2).azon, "0-20-180101-002");
    EXPECT_EQ(JVfile.toroltek().rekordok().size(), 1u);
    QSet<Integer> azonositok;
    for (const JVMtype &m : JVMfile.munka().rekordok())
        azonositok.insert(m.JVMazon);
    EXPECT_EQ(azonositok.size(), 7) << "each job has an identifier of its own";
}

TEST_F(Visszaallitas, aktiv_jogviszony_kodja_egyszer_szerepel)
{
    JVfile.munka().torolMind([](const JVtype &jv) { return jv.ssz == 1 && jv.jvssz == 1; });
    const JVtype torolt = ToroltJogviszonyok().front();
    jogviszony(1, 3, {.azon = torolt.azon});
    EXPECT_THROW(JogviszonyVisszaallitas(torolt), Elutasitas);
    EXPECT_EQ(JVfile.toroltek().rekordok().size(), 1u);
    EXPECT_TRUE(JVfile.munka().valtoztatElso([](const JVtype &jv) { return jv.jvssz == 3; },
                                             [](JVtype &jv) { jv.aktiv = false; }));
    JogviszonyVisszaallitas(torolt);
    EXPECT_EQ(jogviszonya(1, 1).azon, torolt.azon);
}

TEST_F(Visszaallitas, tobb_azonos_kozul_az_utoljara_torolt_jon_vissza)
{
    DOLGtype regi = dolgozoja(2);
    regi.telefon = "regi";
    DOLGfile.toroltek().hozzafuz(regi);
    DolgozoTorles(dolgozoja(2));
    ASSERT_EQ(ToroltDolgozok().size(), 1u);
    DolgozoVisszaallitas(ToroltDolgozok().front());
    EXPECT_EQ(dolgozoja(2).telefon, "");
    EXPECT_EQ(DOLGfile.toroltek().olvas().telefon, "regi");
}

TEST_F(Visszaallitas, csak_a_munkakor_nelkuli_jogviszonyok_kapnak_munkakort)
{
    const QByteArrayList elotte = minden(false);
    munkakor(1, 1, "1011", 8, {.JVMssz = 2, .JVMazon = 7});
    JVMfile.munka().torolMind([](const JVMtype &m) { return m.JVMssz == 2; }); // on purpose: another job is there
    JVMfile.munka().torolMind([](const JVMtype &m) { return m.ssz == 2; });
    JVMfile.toroltek().hozzafuz(JVMtype{.ssz = 9, .jvssz = 1, .JVMssz = 1}); // has no relationship
    beallitasokCsere({{"fejlesztoi_szo_munka", ProgramKonyvtar.right(6)}});  // no permission code
    for (const char *eredmeny : {"2 rekordot visszaállítottam.", "nem volt mit módosítani."}) {
        valaszok.igen("Biztosan indíthatom?").var(QString("Törölt jv. kiegészítő adat helyreállítása: ") + eredmeny);
        std::ranges::find(Fomenu(), QString("rltjogviszonykiegsztadathelyrelltsa1"), &Menupont::nev)->muvelet();
        EXPECT_EQ(minden(false), elotte);
    }
    beallitasokCsere({});
    EXPECT_EQ(JVMfile.toroltek().rekordok().size(), 2u);
}

TEST_F(Visszaallitas, ablakbol_billentyuzettel)
{
    const QByteArrayList elotte = minden(false);
    DolgozoTorles(dolgozoja(1));
    DolgozoTorles(dolgozoja(2));
    megnyilaskor<TJogvVisszaForm>([&](TJogvVisszaForm &f) {
        EXPECT_EQ(f.Lista->count(), 4);
        f.Lista->setCurrentRow(-1);
        valaszok.var("Először jelölje ki, melyiket!");
        gomb(Qt::Key_V, Qt::AltModifier);
        f.Lista->setFocus();
        f.Lista->setCurrentRow(0);
        EXPECT_TRUE(f.Lista->currentItem()->text().startsWith("   1 Kovács Béla1"));
        kep(f, "TJogvVisszaForm");
        valaszok.igen("Visszaállíthatom Kovács Béla1 jogviszonyát (0-20-180101-001)?")
            .var("Ennek a jogviszonynak nincs meg a dolgozója. Először a dolgozót állítsa vissza!");
        gomb(Qt::Key_Return);
    });
    ablak<TJogvVisszaForm>().megnyit();
    megnyilaskor<TDolgVisszaForm>([&](TDolgVisszaForm &f) {
        f.Lista->setCurrentRow(0);
        gomb(Qt::Key_Down);
        kep(f, "TDolgVisszaForm");
        valaszok.var("Visszaállíthatom: Kovács Béla2 (2)?");
        gomb(Qt::Key_V, Qt::AltModifier);
        EXPECT_EQ(f.Lista->count(), 2);
        for (const char *ki : {"Kovács Béla2 (2)", "Kovács Béla1 (1)"}) {
            valaszok.igen(QString("Visszaállíthatom: %1?").arg(ki))
                .var("A dolgozót visszaállítottam, vele 2 jogviszonyt és 2 jogviszony kiegészítő adatot." + MEGJEGYZES);
            gomb(Qt::Key_V, Qt::AltModifier);
        }
        EXPECT_EQ(f.Lista->count(), 0);
    });
    ablak<TDolgVisszaForm>().megnyit();
    EXPECT_EQ(minden(false), elotte);
}

#ifdef __linux__
TEST_F(Visszaallitas, megolt_visszaallitas_nem_hagy_nyomot)
{
    const DOLGtype kit = dolgozoja(2);
    const auto allapot = [] { // reading puts back what a killed writer has left
        return std::tuple(DOLGfile.munka().rekordok().size(), DOLGfile.toroltek().rekordok().size(),
                          JVfile.munka().rekordok().size(), JVfile.toroltek().rekordok().size(),
                          JVMfile.munka().rekordok().size(), JVMfile.toroltek().rekordok().size(),
                          HMIfile.munka(12).rekordok().size(), HMIfile.toroltek(12).rekordok().size());
    };
    const auto utana = allapot();
    DolgozoTorles(kit);
    const auto elotte = allapot();
    Vege vege = Vege::Megoltuk;
    int megolt = 0;
    for (int n = 1; vege == Vege::Megoltuk; n += 40) {
        SCOPED_TRACE(n);
        vege = futtat(n, [&] { DolgozoVisszaallitas(kit); });
        ASSERT_NE(vege, Vege::Hibazott);
        if (vege == Vege::NemKovetheto)
            GTEST_SKIP() << "no process can be traced here";
        const auto most = allapot();
        ASSERT_TRUE(most == utana || (vege == Vege::Megoltuk && most == elotte));
        if (most == utana)
            break;
        ++megolt;
    }
    EXPECT_GT(megolt, 5);
}
#endif
