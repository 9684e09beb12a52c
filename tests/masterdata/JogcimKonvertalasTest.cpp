/*
 * Checks how last year's JRtype lists are carried over into the current year: single lists through
 * JRfileKonvert, a wage table through FolytatodoTetelek, and the whole set through
 * EvesTablakKonvertalasa. Old files are made by writing only the first 512 bytes of today's
 * record, or by storing through an Allomany with an earlier year. The results are then compared
 * field by field or by code.
 */
#include "masterdata/JogcimKonvertalas.h"
#include "ProbaMappa.h"
#include <QFile>
#include <gtest/gtest.h>

namespace
{
// A list as last year's program wrote it: shorter records.
QString regiLista(const QString &nev, const std::vector<const char *> &kodok)
{
    QFile fajl(MunkaKonyvtar + "/" + nev);
    EXPECT_TRUE(fajl.open(QIODevice::WriteOnly));
    for (const char *kod : kodok) {
        JRtype regi;
        regi.kod = kod;
        regi.erteke = 5;
        regi.szorzo = 3;
        regi.kodkocka = 4;
        regi.idkezd = "2017.05.01";
        // Only the leading 512 bytes go out, so fields beyond them are lost; those set above have
        // to lie within that part.
        fajl.write(reinterpret_cast<const char *>(&regi), 512);
    }
    return fajl.fileName();
}

template <class T> QStringList mezok(const RekordFile<T> &fajl, auto mezo)
{
    QStringList kodok;
    // The member pointer picks the field to list, and trimming lets padded codes compare with
    // short literals.
    for (const T &r : fajl.rekordok())
        kodok += std::invoke(mezo, r).szoveg().trimmed();
    return kodok;
}
} // namespace

TEST(JogcimKonvertalas, elozo_evi_lista_az_idei_ertekekkel)
{
    const ProbaMappa mappa;
    // Each old value is 5, so only 3121 and 51191 get a new one. "3121,5" must not be taken for
    // 3121, and codes that are not plain numbers come through unchanged.
    const std::pair<const char *, double> esetek[] = {{"3121    ", 7320}, {"51191   ", 19.5}, {"1001    ", 5},
                                                      {"A12", 5},         {"3121,5", 5},      {"5-", 5}};
    std::vector<const char *> kodok;
    for (const auto &[kod, idei] : esetek)
        kodok.push_back(kod);

    const auto tetelek = JRfileKonvert(regiLista("JOGC2017.DTA", kodok));
    ASSERT_EQ(tetelek.size(), std::size(esetek));
    for (std::size_t i = 0; i < tetelek.size(); ++i) {
        const JRtype &uj = tetelek[i];
        EXPECT_EQ(uj.kod, esetek[i].first);
        EXPECT_EQ(uj.erteke, esetek[i].second);
        EXPECT_EQ(uj.szorzo, 3);
        EXPECT_EQ(uj.kodkocka, 0);
        // The old start of 2017.05.01 is not moved by a year: every item gets the whole of 2018.
        EXPECT_EQ(uj.idkezd.szoveg() + uj.idvege, "2018.01.012018.12.31");
        EXPECT_EQ(uj.moddat, MaiDatum);
    }
}

TEST(JogcimKonvertalas, a_bertablakban_csak_az_valtozik_amit_a_torveny_megvaltoztatott)
{
    const ProbaMappa mappa;
    const auto fajlba = [](const QString &ut, std::initializer_list<std::pair<const char *, double>> tetelek) {
        QFile fajl(ut);
        EXPECT_TRUE(QDir().mkpath(QFileInfo(ut).path()) && fajl.open(QIODevice::WriteOnly));
        for (const auto &[kod, erteke] : tetelek) {
            JRtype regi;
            regi.kod = JobbraToltes(kod, 8);
            regi.erteke = erteke;
            fajl.write(reinterpret_cast<const char *>(&regi), 512);
        }
        return ut;
    };
    const QString bertabla = fajlba(mappa.ut("BERTABLA.DTA"), {{"6101", 0}, {"2121", 22}, {"1101", 300'000}});
    // The table is read again at each call, so the second call sees the 2017 list written in
    // between.
    const auto ertekek = [&] {
        QList<double> idei;
        for (const JRtype &tetel : FolytatodoTetelek(bertabla))
            idei += tetel.erteke;
        return idei;
    };
    EXPECT_EQ(ertekek(), QList<double>({15, 19.5, 300'000})) << "nothing tells what has changed";
    // For 6101 last year's list already had 15, the same as this year, so the table's own 0 stays.
    // For 2121 the list had 22 against 19.5 now, so the new value replaces it.
    fajlba(JOGCfile.ut({}, {.ev = "2017"}), {{"6101", 15}, {"2121", 22}});
    EXPECT_EQ(ertekek(), QList<double>({0, 19.5, 300'000})) << "whose tax is paid abroad";
}

TEST(JogcimKonvertalas, hianyzo_vagy_ures_elozo_ev_nem_torli_az_ideit)
{
    const ProbaMappa mappa;
    const auto idei = [](const Allomany<JRtype> &allomany, const FajlResz &resz) {
        JRtype r;
        r.kod = "IDEI";
        allomany.munka(resz).hozzafuz(r);
    };
    // Template 34 has a row to convert, 2 has an empty file and 1 has none, which covers the three
    // cases checked below.
    regiLista("jogc2017.dta", {"1101", "1102"});
    regiLista("bt342017.dta", {"1103"});
    regiLista("bt022017.dta", {});
    for (const int sablon : {1, 2, 34})
        idei(BTfile, sablon);
    const auto szabaly = [](const char *ev, std::initializer_list<const char *> jogcimek) {
        for (const char *jogcim : jogcimek) {
            KONTtype r;
            r.jogcim = jogcim;
            KONTkozpontifile.munka({}, {.ev = ev}).hozzafuz(r);
        }
    };
    szabaly("2017", {"R1"});
    szabaly("2018", {"U1", "U2"});

    const QStringList kimaradtak = EvesTablakKonvertalasa();
    EXPECT_EQ(kimaradtak.size(), 33);
    EXPECT_EQ(kimaradtak.mid(0, 2), QStringList({"BT012017.DTA", "BT022017.DTA"}));
    EXPECT_EQ(mezok(JOGCkozpontifile.munka(), &JRtype::kod), QStringList({"1101", "1102"}));
    // Both the missing and the empty source are reported as skipped, and this year's row survives;
    // template 34 has its row replaced instead.
    EXPECT_EQ(mezok(BTfile.munka(1), &JRtype::kod), QStringList("IDEI"));
    EXPECT_EQ(mezok(BTfile.munka(2), &JRtype::kod), QStringList("IDEI"));
    EXPECT_EQ(mezok(BTfile.munka(34), &JRtype::kod), QStringList("1103"));
    // The single 2017 rule takes the place of U1, while U2 stays although the old list is shorter.
    EXPECT_EQ(mezok(KONTkozpontifile.munka(), &KONTtype::jogcim), QStringList({"R1", "U2"}));
}

TEST(JogcimKonvertalas, a_rekordok_hosszat_az_ev_donti_el)
{
    const ProbaMappa mappa;
    JRtype regi;
    regi.kod = "1101";
    const CegEv elozo{.ev = "2018"};
    // Eight records of 608 bytes make 4864, which is nine and a half records of 512, so the older
    // length could not read this file.
    JOGCkozpontifile.munka({}, elozo).hozzafuz(std::vector(8, regi));
    // The conversion takes its target year from here, as the start date of 2019.01.01 shows.
    AktualisEv = "2019";
    const QString ut = JOGCkozpontifile.ut({}, elozo);
    const auto tetelek = JRfileKonvert(ut);
    ASSERT_EQ(tetelek.size(), 8u);
    EXPECT_EQ(tetelek.back().kod, "1101");
    EXPECT_EQ(tetelek.back().idkezd, "2019.01.01");
    // One byte short, the file no longer holds whole records, and it is refused instead of being
    // read up to the last full one.
    ASSERT_TRUE(QFile::resize(ut, 8 * 608 - 1));
    EXPECT_THROW(JRfileKonvert(ut), Elutasitas);
}
