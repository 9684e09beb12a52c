#include "store/HonapAdatok.h"
#include "ProbaMappa.h"
#include "Valaszok.h"

namespace
{
template <class T> T rekord(int ssz, int jvssz, int JVMssz = 1, int hanyadik = 1)
{
    T r;
    r.ssz = ssz;
    r.jvssz = jvssz;
    if constexpr (requires { r.JVMssz; })
        r.JVMssz = JVMssz;
    if constexpr (requires { r.hanyadik; })
        r.hanyadik = hanyadik;
    return r;
}

std::string kodok(auto &&tetelek)
{
    std::string lista;
    for (const JRtype &t : tetelek)
        lista += t.kod.szoveg().toStdString() + " ";
    return lista;
}
} // namespace

TEST(HonapAdatok, ami_osszetartozik)
{
    const ProbaMappa mappa;
    int kod = 0;
    for (const auto &[ssz, jvssz, JVMssz, hanyadik] : std::vector<std::array<int, 4>>{
             {7, 1, 1, 1}, {5, 1, 1, 2}, {5, 1, 1, 1}, {5, 2, 1, 1}, {7, 1, 2, 2}, {5, 1, 1, 2}}) {
        auto tetel = rekord<JRtype>(ssz, jvssz, JVMssz, hanyadik);
        tetel.kod = QString::number(++kod);
        JRfile.munka(3).hozzafuz(tetel);
    }
    for (int hanyadik : {2, 1})
        BJfile.munka(3).hozzafuz(rekord<BJtype>(5, 1, 1, hanyadik));
    for (int ho : {2, 3}) {
        auto levonas = rekord<TKMtype>(5, 1, 1, 2);
        levonas.ev = 2018;
        levonas.ho = ho;
        levonas.osszeg = ho;
        TKMfile.munka().hozzafuz(levonas);
    }
    const HonapAdatok honap(3);
    EXPECT_EQ(kodok(honap.tetelek()), "1 2 3 4 5 6 ");
    const BJtype &fej = honap.fejek()[0];
    EXPECT_EQ(kodok(honap.tetelek(fej)), "2 6 ") << "of the payroll";
    EXPECT_EQ(kodok(honap.tetelek(rekord<JVtype>(5, 1))), "2 3 6 ") << "of the relationship, in file order";
    EXPECT_EQ(kodok(honap.tetelek(rekord<JVMtype>(7, 1, 2))), "5 ") << "of the job";
    EXPECT_EQ(kodok(honap.tetelek(rekord<JVtype>(6, 1))), "");
    EXPECT_EQ(honap.levonasok.elso(fej)->osszeg, 3);
    EXPECT_EQ(honap.levonasok().size(), 1u);
    EXPECT_EQ(honap.munkaidok.elso(fej), nullptr);

    JVfile.munka().hozzafuz(rekord<JVtype>(5, 2));
    JVfile.munka().hozzafuz(rekord<JVtype>(5, 1));
    const TorzsAdatok torzs;
    EXPECT_EQ(torzs.jogviszonyok.elso(fej), &torzs.jogviszonyok()[1]);
    EXPECT_EQ(torzs.dolgozok.elso(fej), nullptr);

    // Data belong to the company for which they were made, also when they are read after another one was opened.
    const HonapAdatok kesobbOlvasott(3);
    const TorzsAdatok kesobbiTorzs;
    CegKonyvtar = "MASIK";
    mappaLetrehozas(HelyMappa(Hely::CegEv));
    EXPECT_EQ(kesobbOlvasott.fejek().size(), 2u);
    EXPECT_EQ(kesobbiTorzs.jogviszonyok().size(), 2u);
    EXPECT_TRUE(HonapAdatok(3).fejek().empty());

    // An unreachable company does not look like one without wages.
    CegKonyvtar = "nincs";
    EXPECT_THROW(HonapAdatok(3).fejek(), IOHiba);
}

// Only the program of 2017 stored the shorter records.
TEST(HonapAdatok, az_elozo_ev_rekordjai)
{
    const ProbaMappa mappa;
    const auto elozoEvi = [](const char *ev, qsizetype meret, int hossz) {
        const QString ut = BJfile.ut(3, {.ev = ev});
        QDir().mkpath(QFileInfo(ut).path());
        QFile fajl(ut);
        ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
        for (int ssz = 1; ssz <= 8; ++ssz) {
            const auto fej = rekord<BJtype>(ssz, 1);
            fajl.write(reinterpret_cast<const char *>(&fej), meret);
        }
        ASSERT_TRUE(fajl.resize(hossz));
    };
    const auto kik = [](int ev) {
        std::vector<Integer> sorszamok;
        const HonapAdatok honap(3, ev);
        for (const BJtype &fej : honap.fejek())
            sorszamok.push_back(fej.ssz);
        return sorszamok;
    };
    const std::vector<Integer> mind{1, 2, 3, 4, 5, 6, 7, 8};
    AktualisEv = "2019";
    elozoEvi("2018", sizeof(BJtype), 8 * sizeof(BJtype));
    EXPECT_EQ(kik(2018), mind);
    AktualisEv = "2018";
    elozoEvi("2017", 816, 8 * 816);
    EXPECT_EQ(kik(2017), mind);
    elozoEvi("2017", 816, 8 * 816 - 100);
    Valaszok valaszok;
    valaszok.var("Sérült adatfájl: a vége hiányzik, ezért az összesítésekből is hiányozhatnak adatok. Kérem, "
                 "ellenőrizze, amit a program ennek az évnek az adataiból számol!\n" +
                 BJfile.ut(3, {.ev = "2017"}));
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(kik(2017), (std::vector<Integer>{1, 2, 3, 4, 5, 6, 7}));
}

TEST(HonapAdatok, a_csonka_fajl_egyszer_szol)
{
    const ProbaMappa mappa;
    for (const int honap : {3, 4})
        BJfile.munka(honap).hozzafuz(std::vector{rekord<BJtype>(1, 1), rekord<BJtype>(2, 1)});
    QFile fajl(BJfile.ut(3));
    ASSERT_TRUE(fajl.resize(fajl.size() - 100));
    Valaszok valaszok;
    valaszok.var("Sérült adatfájl: a vége hiányzik, ezért az összesítésekből is hiányozhatnak adatok. Kérem, töltse "
                 "vissza a legutóbbi jó mentést!\n" +
                 fajl.fileName());
    for (const int honap : {3, 4, 3})
        EXPECT_EQ(HonapAdatok(honap).fejek().size(), honap == 3 ? 1u : 2u);
}
