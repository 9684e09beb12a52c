#include "rules/Keresesek.h"
#include "store/Szovegek.h"
#include <gtest/gtest.h>

namespace
{
JVMtype munkakor(const char *kezd, const char *vege, const char *nev, int jvssz = 1)
{
    JVMtype m;
    m.ssz = 5;
    m.jvssz = jvssz;
    m.ervkezd = kezd;
    m.ervvege = vege;
    m.munkakor = nev;
    return m;
}

JVtype jogviszony(const char *belep = "2017.01.01", const char *kilep = "    .  .  ")
{
    JVtype jv;
    jv.ssz = 5;
    jv.jvssz = 1;
    jv.belep = belep;
    jv.kilep = kilep;
    return jv;
}
} // namespace

TEST(Keresesek, nev_es_cim)
{
    DOLGtype d;
    d.titulus1 = "dr.    ";
    d.vez_nev1 = "Őri  ";
    d.ker_nev1 = " Anna";
    d.all_irsz = "6720";
    d.all_varos = "Szeged ";
    d.all_utca = "Dóm";
    d.all_jell = 3;
    d.all_hazsz = "2";
    EXPECT_EQ(DolgozoNeve(d), "dr. Őri Anna");
    EXPECT_EQ(AllandoCim(d), "6720 Szeged Dóm tér 2    ");
    d.vez_nev1 = "";
    EXPECT_EQ(DolgozoNeve(d), "dr.  Anna");
    d.titulus1 = "";
    EXPECT_EQ(DolgozoNeve(d), "Anna");
    d.all_jell = 999; // damaged
    EXPECT_EQ(AllandoCim(d), "6720 Szeged Dóm  2    ");
}

TEST(Keresesek, munkakor_betoltese)
{
    const auto talalt = [](const JVtype &jv, const char *datum, std::vector<JVMtype> munkakorok) {
        munkakorok.push_back(munkakor("2018.01.01", "    .  .  ", "másik jogviszony", 2));
        return HonapMunkakore(jv, datum, munkakorok).munkakor.szoveg();
    };
    const std::vector<JVMtype> valtas = {munkakor("2018.01.01", "2018.03.15", "régi"),
                                         munkakor("2018.03.16", "    .  .  ", "új")};
    EXPECT_EQ(talalt(jogviszony(), "2018.03", valtas), "új");
    EXPECT_EQ(talalt(jogviszony(), "2018.02.30", valtas), "régi");
    EXPECT_EQ(talalt(jogviszony("2018.01.01", "2018.02.10"), "2018.12.31", valtas), "régi");
    EXPECT_EQ(talalt(jogviszony("2018.01.01", "2018.02.10"), "2018.06", valtas), "régi"); // paid after he left
    // When all have ended, the last one counts, whichever was entered last.
    const std::vector<JVMtype> lezartak = {munkakor("2018.06.01", "2018.09.30", "szeptemberig"),
                                           munkakor("2018.01.01", "2018.05.31", "májusig")};
    EXPECT_EQ(talalt(jogviszony(), "    .  .  ", lezartak), "szeptemberig");
    const std::vector<JVMtype> potolt = {munkakor("2018.06.01", "    .  .  ", "mostani"),
                                         munkakor("2018.01.01", "2018.05.31", "utólag bevitt")};
    for (const char *mikor : {"2018.12", "2018.12.31", ""})
        EXPECT_EQ(talalt(jogviszony(), mikor, potolt), "mostani");
    EXPECT_EQ(talalt(jogviszony(), "2018.05", potolt), "utólag bevitt");
    const std::vector<JVMtype> helyettesites = {munkakor("2018.01.01", "", "állandó"),
                                                munkakor("2018.06.01", "2018.08.31", "helyettesítő")};
    EXPECT_EQ(talalt(jogviszony(), "2018.07", helyettesites), "helyettesítő");
    EXPECT_EQ(talalt(jogviszony(), "2018.12", helyettesites), "állandó");
    // None is valid: the last one.
    EXPECT_EQ(talalt(jogviszony("2018.01.01", "2018.04.30"), "2018.06", {munkakor("2018.05.01", "", "későbbi")}),
              "későbbi");
    EXPECT_EQ(talalt(jogviszony(), "2018.06", {}), "");
    JVtype barmelyik = jogviszony();
    barmelyik.jvssz = 0;
    EXPECT_EQ(talalt(barmelyik, "2018.01", {}), "másik jogviszony");
}

TEST(Keresesek, honapban_ervenyes)
{
    DBtype szamla;
    szamla.kezd = "2018.05.20";
    szamla.vege = "2018.05.21";
    EXPECT_TRUE(BankszamlaErvenyes(szamla, "2018.05"));
    szamla.vege = "2018.04.30";
    EXPECT_FALSE(BankszamlaErvenyes(szamla, "2018.05"));

    EGPtype tagsag;
    tagsag.mjarft = 5000;
    EXPECT_TRUE(EgeszsegpenztarErvenyes(tagsag, "2018.05", "3201    "));
    EXPECT_FALSE(EgeszsegpenztarErvenyes(tagsag, "2018.05", "3202    "));
    EXPECT_TRUE(NyugdijpenztarErvenyes(tagsag, "2018.05", "2203    "));
    EXPECT_FALSE(NyugdijpenztarErvenyes(tagsag, "2018.05", "2202    "));
    tagsag.kezd = "2018.06.01";
    EXPECT_FALSE(NyugdijpenztarErvenyes(tagsag, "2018.05", "2203    "));
}

// Any of these may have been corrected since last year.
TEST(Keresesek, mi_alapjan_azonos_a_tavalyi_dolgozo)
{
    DOLGtype most;
    most.ssz = 12;
    most.adoazon = "8412345678";
    most.tajszam = "123456789";
    most.vez_nev1 = "Szűcs";
    most.ker_nev1 = "Ágnes";
    most.szulido = "1980.05.06";
    const auto akkor = [](Integer ssz, const char *adoazon, const char *taj, const char *nev, const char *szulido) {
        DOLGtype d;
        d.ssz = ssz;
        d.adoazon = adoazon;
        d.tajszam = taj;
        d.vez_nev1 = JobbraToltes(nev, 40);
        d.ker_nev1 = JobbraToltes("Ágnes", 40);
        d.szulido = szulido;
        return d;
    };
    const DOLGtype idegen = akkor(12, "8499999999", "999999999", "Nagy", "1980.05.06");
    const struct {
        std::vector<DOLGtype> tavalyiak;
        Integer ssz;
    } esetek[] = {
        {{akkor(12, "8412345678", "", "Kis", "    .  .  ")}, 12},
        {{akkor(12, "", "123456789", "Kis", "1981.05.06")}, 12},
        {{akkor(12, "8499999999", "", "Szűcs", "1980.05.06")}, 12},
        {{akkor(12, "8499999999", "", "Szűcs", "1980.05.07")}, 0},
        {{akkor(7, "8412345678", "", "Szűcs", "1980.05.06"), akkor(12, "", "123456789", "Kis", "")}, 12},
        {{idegen, akkor(7, "", "123456789", "Kis", "")}, 7},
        {{idegen, akkor(7, "", "", "Szűcs", "1980.05.06"), akkor(8, "8412345678", "", "Kis", "")}, 8}, // the surer one
        {{idegen}, 0},
    };
    for (const auto &e : esetek)
        EXPECT_EQ(ElozoEviSorszam(most, e.tavalyiak), e.ssz) << &e - esetek;

    for (DOLGtype ures : {DOLGtype(), akkor(12, "0000000000", "000000000", "Szűcs", "    .  .  ")}) {
        ures.ssz = 12; // who has no numbers is not everybody else without them
        EXPECT_EQ(ElozoEviSorszam(ures, std::vector{ures}), 0);
    }
}
