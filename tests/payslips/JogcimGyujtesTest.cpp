#include "payslips/JogcimGyujtes.h"
#include "HonapProba.h"
#include "payslips/JogcimOsszesito.h"
#include "payslips/UtalasTabla.h"
#include "store/Szamok.h"

namespace
{
constexpr int HO = 3;

class JogcimGyujtesTest : public HonapProba
{
protected:
    // One person with a wage, sick-leave pay, two accounts and a garnishment; another in simplified employment.
    JogcimGyujtesTest()
    {
        dolgozo(1);
        dolgozo(2);
        jogviszony(1, 1, "1011", "RAKTAR");
        jogviszony(2, 1, "6720", "BOLT");
        BJtype fej;
        fej.brutto = 120'000;
        fej.nyugdd = 20'000;
        fej.betegsz = 20'000;
        fej.CafjEHO10 = 500;
        fej.RehabKedvAlap = 10'003; // 1950.6
        fej.szocado = 23'400;
        szamfejtes(HO, 1, 1, fej, {{"1101", 200'000}, {"1101", 5'000}, {"6200", 9'000}, {"2121", 0.001}});
        BJtype egyszerusitett;
        egyszerusitett.efjell = 1;
        egyszerusitett.kifizj = 30'000;
        egyszerusitett.EFOejsz = 2'000;
        egyszerusitett.kozteher = 1'000;
        szamfejtes(HO, 2, 1, egyszerusitett, {{"1101", 10'000}});

        for (Integer ssz : {1, 1, 2}) {
            DBtype szamla;
            szamla.ssz = ssz;
            szamla.szaz = 50;
            DBfile.munka().hozzafuz(szamla);
        }
        for (double osszeg : {15'001, -3'000}) {
            TKMtype levonas;
            levonas.ssz = levonas.jvssz = 1;
            levonas.ev = 2018;
            levonas.ho = HO;
            levonas.osszeg = osszeg;
            TKMfile.munka().hozzafuz(levonas);
        }
    }

    static QString gyujtve(JogcimGyujtes mit)
    {
        mit.honap = HO;
        JogcimHaviGyujtes(mit);
        QStringList sorok;
        for (const JHOtype &r : JHOfile().rekordok()) {
            QStringList mezok{r.kod, SzamSzoveg(r.osszeg), r.msz, r.ktghely};
            sorok += mezok.join(' ').simplified();
        }
        return sorok.join(", ");
    }
};
} // namespace

TEST_F(JogcimGyujtesTest, AddsUpItemsHeadersAndGarnishments)
{
    EXPECT_EQ(gyujtve({}), "1101 195000, BANK 116000, BETS 20000, EFKI 32000, EFKT 1000, REHABKED 1951, TKOT 15001");
    EXPECT_EQ(gyujtve({.irsz = "67"}), "1101 10000, BANK 16000, EFKI 32000, EFKT 1000");
    EXPECT_EQ(
        gyujtve({.koltseghelyenkent = true}),
        "1101 185000 RAKTAR, 1101 10000 BOLT, BANK 100000 RAKTAR, BANK 16000 BOLT, BETS 20000 RAKTAR, EFKI 32000 BOLT, "
        "EFKT 1000 BOLT, REHABKED 1951 RAKTAR, TKOT 15001 RAKTAR");
    for (int i : {0, 1})
        JVfile.munka().valtoztat(i, [](JVtype &jv) { jv.banktilt = true; });
    EXPECT_FALSE(gyujtve({}).contains("BANK"));
}

TEST_F(JogcimGyujtesTest, AllowancesTakeNoMoreThanTheTax)
{
    dolgozo(3);
    jogviszony(3, 1, "8000");
    BJtype fej;
    fej.szocado = 35'198;
    szamfejtes(HO, 3, 1, fej, {{"4408", 19'500}, {"4414", 19'500}});
    EXPECT_EQ(gyujtve({.irsz = "80"}), "4408 19500, 4414 15698");
    dolgozo(4);
    jogviszony(4, 1, "9000");
    fej.szocado = 0; // the company pays the small business tax
    fej.RehabKedvAlap = 276'000;
    szamfejtes(HO, 4, 1, fej);
    EXPECT_EQ(gyujtve({.irsz = "90"}), "");
}

// A casual worker of two sites, one of them by a supplement alone, who was switched off after the season.
TEST_F(JogcimGyujtesTest, CasualWorkersCountAtTheSiteWhereTheyWorked)
{
    dolgozo(3);
    jogviszony(3, 1, "8000", "HEGY", Jelleg::Egyszerusitett);
    JVMtype masik;
    masik.JVMssz = 2;
    masik.ktsghely = "VOLGY";
    munkakor(3, 1, "9000", 8, masik);
    JVfile.munka().valtoztat(2, [](JVtype &jv) {
        jv.aktiv = false;
        jv.banktilt = true;
    });
    BJtype fej;
    fej.efjell = EFJelleg::Alkalmi;
    fej.kifizj = 20'000;
    fej.kozteher = 1'000;
    szamfejtes(HO, 3, 1, fej);
    fej.JVMssz = 2;
    fej.kifizj = 0;
    fej.EFOvas = 7'000;
    szamfejtes(HO, 3, 1, fej);
    munkaszam(HO, 3, 1, "C", 100);
    EXPECT_EQ(gyujtve({.irsz = "80"}), "EFKI 20000, EFKT 1000");
    EXPECT_EQ(gyujtve({.irsz = "90"}), "EFKI 7000, EFKT 1000");
    EXPECT_EQ(gyujtve({.msz = "C"}), "EFKI 27000 C, EFKT 2000 C");
    EXPECT_TRUE(gyujtve({.koltseghelyenkent = true}).contains("EFKI 20000 HEGY, EFKI 7000 VOLGY"));

    const HonapAdatok honap(HO);
    const TorzsAdatok torzs;
    const double kozteher[] = {1'000, 1'000, 0};
    for (std::size_t i = 0; const char *irsz : {"80", "90", "70"}) {
        TablaFeltoltes(UTALfile.munka(), honap, torzs, {.irsz = irsz}, true);
        EXPECT_EQ(UTALfile.munka().olvas(11).osszegek[HO].havi, kozteher[i++]) << irsz;
    }
}

TEST_F(JogcimGyujtesTest, DividesByJobNumber)
{
    munkaszam(HO, 1, 1, "A1", 60);
    munkaszam(HO, 1, 1, "A10", 30);
    munkaszam(HO, 2, 1, "B", 100);
    EXPECT_EQ(gyujtve({.msz = "A1"}),
              "1101 166500 A1, BANK 90000 A1, BETS 18000 A1, REHABKED 1755,9 A1, TKOT 13501 A1");

    for (const char *kod : {"A1", "", "A10", "A1"}) { // one without a code, one twice
        MSZtype munkaszam;
        munkaszam.kod = kod;
        MSZfile.munka().hozzafuz(munkaszam);
    }
    EXPECT_EQ(gyujtve({.mszbontva = true}),
              "1101 111000 A1, 1101 55500 A10, BANK 60000 A1, BANK 30000 A10, BETS 12000 A1, BETS 6000 A10, "
              "REHABKED 1170,6 A1, REHABKED 585,3 A10, TKOT 9001 A1, TKOT 4500 A10");
}

TEST_F(JogcimGyujtesTest, IsPrintedWithPercentagesAndAccounts)
{
    const auto szabaly = [](const char *jogcim, const char *munkaszam, const char *tartozik) {
        KONTtype r;
        r.jogcim = JobbraToltes(jogcim, 8);
        r.munkaszam = JobbraToltes(munkaszam, 8);
        r.tartozik = JobbraToltes(tartozik, 8);
        r.kovetel = "471     ";
        KONTfile.munka().hozzafuz(r);
    };
    szabaly("1101", "B", "999");
    szabaly("1101", "", "541");
    szabaly("1101", "", "542");
    JRtype jogcim;
    jogcim.kod = "1101    ";
    jogcim.egyseg = 1;
    jogcim.erteke = 12.5;
    JOGCfile.munka().hozzafuz(jogcim);

    JogcimOsszesitoValasztas valasztas;
    valasztas.honap = HO;
    valasztas.irsz = "67";
    EXPECT_EQ(lista([&](Nyomtatas &ny) { JogcimHaviOsszesito(ny, valasztas); }).section('\n', 3),
              R"(␁      Jogcímek havi összesítése 2018. év 3. hó␂   Dátum: 2018.01.01 Oldal: 1
                     Legyűjtés szűkítve "67" irányítószámra.
␆
        Jogcím   Megnevezés                       Munkaszám %érték Összesen Ft Tartozik Követel
        ---------------------------------------------------------------------------------------
        1101     Jogcím 1101                                 12,5%       10000 541      471
        BANK     Utalás bankszámlára                                     16000
        EFKI     Egyszerűsített foglalkoztatás kif                       32000
        EFKT     Egyszerűsített foglalkoztatás köz                        1000
        ---------------------------------------------------------------------------------------␇
␌)");

    valasztas.honap = 0;
    EXPECT_EQ(lista([&](Nyomtatas &ny) { JogcimHaviOsszesito(ny, valasztas); }), "");
    EXPECT_FALSE(QFile::exists(BJfile.ut(0)));
}
