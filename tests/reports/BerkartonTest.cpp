#include "reports/Berkarton.h"
#include "Nyomtatott.h"
#include "Papiron.h"
#include "reports/MunkaidoProba.h"

#include <QRegularExpression>

namespace
{
class BerkartonTest : public testing::Test, protected MunkaidoProba
{
protected:
    void SetUp() override
    {
        d.vez_nev3 = "Kis";
        d.ker_nev3 = "Ágnes";
        d.avez_nev = "Nagy";
        d.aker_nev = "Anna";
        d.szulido = "1980.05.06";
        d.szulhely = "Székesfehérvár";
        d.tajszam = "123-456-789";
        d.adoazon = "8412345678";
        tarol();
    }
    template <class T> T sajat(T rekord) const
    {
        rekord.ssz = SSZ;
        rekord.jvssz = JVSSZ;
        return rekord;
    }
    void nyitoSor(const char *kod, double b, double e) const
    {
        ADATtype sor;
        sor.kod = kod;
        sor.ertek[1] = b;
        sor.ertek[3] = e;
        ADATfile.munka("ADATLAP2018").hozzafuz(sajat(sor));
    }
    void tetel(const char *kod, double ertek, double koltseg = 0) const
    {
        JRtype t;
        t.kod = kod;
        t.sz_ert = ertek;
        t.ktsg_ft = koltseg;
        JRfile.munka(1).hozzafuz(sajat(t));
    }
    QString kartonok(bool oraban) const
    {
        Nyomtatas ny(Tajolas::Fekvo);
        Berkartonok(ny, kik(), {"2018.12.31", oraban});
        ny.NyomtatasVege();
        return nyomtatottBetuk().replace(QRegularExpression(" +\n"), "\n");
    }
};
} // namespace

TEST_F(BerkartonTest, napokban)
{
    BJtype fej;
    fej.brutto = 310'000;
    fej.betegsz = 10'000;
    fej.kifizj = 1'000;
    fej.TBalap = fej.anyugdd = 290'000;
    fej.ST1alap = 100;
    fej.ST2alap = 200;
    fej.jarkiegA = 300;
    fej.EKHOalap = 400;
    fej.szocado = 56'550;
    fej.Szakk = 4'350;
    fej.nyugdd = 29'000;
    fej.MNYP = 10;
    fej.cskj_nyj = 1'000;
    fej.aegbiztd = 289'000;
    fej.egbiztd = 20'300;
    fej.cskj_tegb = 100;
    fej.cskj_pegb = 200;
    fej.MEPJD = 60;
    fej.LevontEHO = 70;
    fej.adoalap = 310'000;
    fej.kifizal = 1'000;
    fej.szjam = 46'500;
    fej.szjak = 150;
    fej.szjakem = 6'500;
    fej.szjakek = 50;
    fej.egyeble = 5;
    BJtype alkalmi; // simplified employment has no part in the net wage
    alkalmi.efjell = 1;
    alkalmi.brutto = 1'000;
    alkalmi.EFOejsz = 10;
    alkalmi.EFOdu = 20;
    alkalmi.EFOtulm = 30;
    alkalmi.EFOvas = 40;
    alkalmi.EFOfizun = 50;
    BJtype masik = sajat(fej);
    masik.jvssz = 2;
    for (const BJtype &b : {sajat(fej), sajat(alkalmi), masik})
        BJfile.munka(1).hozzafuz(b);
    tetel("90091   ", 5'000);
    tetel("1259    ", 100'000, 20'000);
    tetel("5112    ", 14'000);
    tetel("1141    ", 30'000);
    tetel("2016    ", 2'000);
    nyitoSor("1.a", 1, 50'000);
    nyitoSor("18.", 1, 40'000);
    nyitoSor("65.", 1, 6'000);
    nyitoSor("165.", 7'000, 1'050);
    nyitoSor("176.", 300, 45);
    nyitoSor("9.", 1, 1);
    NYPtype tagsag;
    tagsag.ssz = SSZ;
    tagsag.kod = "0012";
    tagsag.pnev = "Próba";
    tagsag.nysz = "77";
    tagsag.kezd = "2010.01.01";
    NYPfile.munka().hozzafuz(tagsag);

    QString lap = kartonok(false);
    pdf("Berkarton");
    lap.remove(QRegularExpression("│( [2-9]|1[0-2]) .*\n")); // months of zeros
    EXPECT_EQ(lap.section('\n', 3), R"(  Nyomtatás dátuma: 2018.12.31
  Szűcs Ágnes                                 BÉRKARTON 2018

  Születési neve : Kis Ágnes                                               ┌───────────────────────────────────────────────────────────────────┐
  Anyja neve     : Nagy Anna                                               │                       Foglalkoztatás adatai                       │
  Szül.ideje     : 1980.05.06  Szül.helye: Székesfehérvár                  │ Megnevezés              01 02 03 04 05 06 07 08 09 10 11 12 Össz. │
  TAJ szám       : 123-456-789                                             ├───────────────────────────────────────────────────────────────────┤
  Adóazonosító   : 8412345678                                              │ Naptári nap             31 28 31 30 31 30 31 31 30 31 30 31   365 │
  Áll. lakóhelye :                                                         │ Munkanap                22 20 20 20 21 21 22 22 20 22 21 19   250 │
  Tartózkod.hely :                                                         │ Ledolgozott napok       18  0  0  0  0  0  0  0  0  0  0  0    18 │
  Jogv. kezdete  : 2017.05.01 Jogviszony vége:     .  .                    │ Fizetett szabadság       0  0  0  0  0  0  0  0  0  0  0  0     0 │
  Alkalmazás min.: Főfoglalkozású munkaviszony                             │ Fiz. nélk. távollét      2  0  0  0  0  0  0  0  0  0  0  0     2 │
  FEOR/megnevezés: 4110     Irodai adminisztrátor                          │ Betegszabadság           1  0  0  0  0  0  0  0  0  0  0  0     1 │
  Fogl. jellege  : Normál foglalkoztatás                                   │ Táppénzes napok          0  0  0  0  0  0  0  0  0  0  0  0     0 │
  Beosztás       : Fizikai                                                 │ Egyéb kieső idő          1  0  0  0  0  0  0  0  0  0  0  0     1 │
  Munkaidő       : Válasszon!                                              │ Nem állt alkalmazásban   0 28 31 30 31 30 31 31 30 31 30 31   334 │
                                                                           └───────────────────────────────────────────────────────────────────┘

  Magánnyugdíjpénztár adatai
\\FONTSIZE=08\
    0012 Próba                                                        Nyilv. szám: 77                             Tagság: 2010.01.01 -     .  .

┌───────────────────────────────────────────────────────────────────────────┬───────────────────┬───────────────────────────────────────────────────┬──────────────────┐
│Hó   Bruttó Betegsz.   Külön   Szoc.ho START I. START II Jár.kieg   EKHO-s │ Szoc.ho. Szakképz.│                    Dolgozói                       │       SZJA       │
│       jöv. összege adózó jöv    alap    alap     alap                jöv. │  összege hozzájár.│nyj.alap  ny.jár.  EGB alap EGB.jár.   MEPJ    EHO │  adóalap   levont│
├───────────────────────────────────────────────────────────────────────────┼───────────────────┼───────────────────────────────────────────────────┼──────────────────┤
│NY   50'000        0    7'000        0        0        0        0        0 │        0        0 │        0        0        0        0      0      0 │   47'000    7'050│
│ 1  296'000   15'000    1'150  290'000      100      200      300      400 │   56'550    4'350 │  290'000   28'010  289'000   20'000     60     70 │  311'000   40'100│
│F:  296'000   15'000    1'150  290'000      100      200      300      400 │   56'550    4'350 │  290'000   28'010  289'000   20'000     60     70 │  311'000   40'100│
│Ö:  346'000   15'000    8'150  290'000      100      200      300      400 │   56'550    4'350 │  290'000   28'010  289'000   20'000     60     70 │  358'000   47'150│
└───────────────────────────────────────────────────────────────────────────┴───────────────────┴───────────────────────────────────────────────────┴──────────────────┘
 F: Forgalmi adat, Ö: mindösszesen adat (nyitó összegeket is tartalmazza)

                 Január    Február    Március    Április      Május     Június     Július  Augusztus Szeptember    Október   November   December     Összesen
  ───────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
  Nettó bér:    105'925          0          0          0          0          0          0          0          0          0          0          0      105'925
  EKHO net.:     28'000          0          0          0          0          0          0          0          0          0          0          0       28'000
  Ingatlan bérbeadás ────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
  Bruttó   :    100'000          0          0          0          0          0          0          0          0          0          0          0      100'000
  SZJA     :     12'000          0          0          0          0          0          0          0          0          0          0          0       12'000
  EHO      :     14'000          0          0          0          0          0          0          0          0          0          0          0       14'000
␌)");

    for (int i = 0; i < 3; ++i)
        NYPfile.munka().hozzafuz(tagsag);
    kartonok(false);
    expectPapiron();
}

TEST_F(BerkartonTest, visszavett_ber_es_masik_jogviszony)
{
    for (const double resz : {1.0, -1.0 / 6}) { // 300 000 and less 50 000
        BJtype fej;
        fej.brutto = 300'000 * resz;
        fej.nyugdd = 30'000 * resz;
        fej.egbiztd = 25'500 * resz;
        fej.szjam = 45'000 * resz;
        BJfile.munka(1).hozzafuz(sajat(fej));
    }
    EXPECT_TRUE(kartonok(false).contains("  Nettó bér:    166'250 "));

    JVMtype munkakor = munkakorok[0];
    munkakor.jvssz = jv.jvssz = 2;
    munkakor.ervvege = UresDatum;
    munkakor.napiora = 2;
    JVMfile.munka().hozzafuz(munkakor);
    EXPECT_TRUE(
        kartonok(true).contains("│ Munkaórák száma          44  40  40  40  42  42  44  44  40  44  42  38   500 │"));
}

TEST_F(BerkartonTest, orakban)
{
    nyitoSor("176.", 300, 45);
    const QString lap = kartonok(true);
    pdf("BerkartonOraban");
    EXPECT_EQ(
        lap.section('\n', 6, 19),
        R"(  Születési neve : Kis Ágnes                                         ┌───────────────────────────────────────────────────────────────────────────────┐
  Anyja neve     : Nagy Anna                                         │                          Foglalkoztatás adatai órában                         │
  Szül.ideje     : 1980.05.06  Szül.helye: Székesfehérvár            │ Megnevezés               01  02  03  04  05  06  07  08  09  10  11  12 Össz. │
  TAJ szám       : 123-456-789                                       ├───────────────────────────────────────────────────────────────────────────────┤
  Adóazonosító   : 8412345678                                        │ Naptári nap munkaóra    186   0   0   0   0   0   0   0   0   0   0   0   186 │
  Áll. lakóhelye :                                                   │ Munkaórák száma         128  80  88  84  92  84  88  92  80  92  88  84  1080 │
  Tartózkod.hely :                                                   │ Ledolgozott órák        114   0   0   0   0   0   0   0   0   0   0   0   114 │
  Jogv. kezdete  : 2017.05.01 Jogviszony vége:     .  .              │ Fizetett szabadság        0   0   0   0   0   0   0   0   0   0   0   0     0 │
  Alkalmazás min.: Főfoglalkozású munkaviszony                       │ Fiz. nélk. távollét       8   0   0   0   0   0   0   0   0   0   0   0     8 │
  FEOR/megnevezés: 4110     Irodai adminisztrátor                    │ Betegszabadság            4   0   0   0   0   0   0   0   0   0   0   0     4 │
  Fogl. jellege  : Normál foglalkoztatás                             │ Táppénzes órák            0   0   0   0   0   0   0   0   0   0   0   0     0 │
  Beosztás       : Fizikai                                           │ Egyéb kieső idő           4   0   0   0   0   0   0   0   0   0   0   0     4 │
  Munkaidő       : Válasszon!                                        │ Nem állt alkalmazásban    0   0   0   0   0   0   0   0   0   0   0   0     0 │
                                                                     └───────────────────────────────────────────────────────────────────────────────┘)");
    EXPECT_TRUE(lap.contains("│NY        0        0      300 ")); // this card alone knows the row
}
