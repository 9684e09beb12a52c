#include "certificates/EFOigazolas.h"
#include "Papiron.h"
#include "certificates/EFOproba.h"

namespace
{
class EFOigazolasTest : public EFOproba
{
protected:
    QString lap(const EFOidoszak &idoszak = {}) const
    {
        const QString szoveg = kinyomtatva([&](Nyomtatas &ny) { EFOigazolas(ny, {d, efo, "2018.06.20"}, idoszak); });
        pdf("EFOigazolas");
        expectPapiron();
        return szoveg;
    }
    static QString idoszaki(const EFOidoszaki &adatok)
    {
        const QString szoveg = kinyomtatva([&](Nyomtatas &ny) { EFOidoszakiIgazolasok(ny, adatok, "2018.06.20"); });
        expectPapiron();
        return szoveg;
    }
};
const QString FOLYTATAS = "Vége a lapnak, folytatás a következőn!";
} // namespace

TEST_F(EFOigazolasTest, napok_honapok_es_idoszak)
{
    BJtype potlekos = fej("05", "07", 30'000, 3'000, 24'765);
    potlekos.EFOdu = 3'000;
    BJtype felNapos = fej("2", "2", 9'000, 1'000, 8'255);
    felNapos.EFOora = 4.5;
    felNapos.JVMssz = 9; // its job was deleted
    szamfejtes(4, 12, 2, felNapos);
    szamfejtes(5, 12, 2, potlekos);
    szamfejtes(5, 12, 1, potlekos); // another relationship

    EXPECT_EQ(lap().section('\n', 3),
              R"(    Dátum: 2018.06.20                                                   Oldal:  1

  EGYSZERŰSÍTETT FOGLALKOZTATÁS IGAZOLÁSA

                           2018. év, január - december

    Munkáltató  neve, megnevezése:     Minta Kft.
       székhelye, lakóhelye:           8000 Székesfehérvár
                                       Fő utca 1.
       adószáma:                       12345678-2-07

    Munkavállaló  neve:                Szűcs Ágnes
      születési neve:                  Kis Ágnes
      születési helye, ideje:          Mór 1980.05.06
      anyja születési neve:            Nagy Anna
      lakóhelye:                       8060 Mór
      TAJ-száma:                       123 456 789
      adóazonosító jele:               8412345678

  ────────────────────────────────────────────────────────────────────────────────
    Dátum    Ledolg.óra Kifizetés összege Megfizetett közteher Munka jellege
                     A munkavégzés szakképzettséget  Mentesített keretösszeg
  ────────────────────────────────────────────────────────────────────────────────
  2018.04.02      4,5          9'000 Ft           1'000 Ft     06 Alkalmi munka
                        NINCS BEÁLLÍTVA!                            8'255 Ft
  ────────────────────────────────────────────────────────────────────────────────
   4.hó  1 nap    4,5          9'000 Ft           1'000 Ft          8'255 Ft
  2018.05.05      8           11'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  2018.05.06      8           11'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  2018.05.07      8           11'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  ────────────────────────────────────────────────────────────────────────────────
   5.hó  3 nap   24           33'000 Ft           3'000 Ft         24'765 Ft

  ────────────────────────────────────────────────────────────────────────────────
  ÉVES ÖSSZESEN  Ledolg.óra  Kifizetés összege  Megfizetett közteher  Ment. összeg
  ────────────────────────────────────────────────────────────────────────────────
      4 nap          28,5       42'000 Ft            4'000 Ft            33'020


             _____________________          _____________________
                  munkáltató                    munkavállaló
␌)");

    const QString majus = lap({{5, 5}}); // while nobody has been paid in December yet
    EXPECT_TRUE(majus.contains("IDŐSZAK ÖSSZ.") && majus.contains("2018. év, május - május\n"));
    // Only payrolls that lie in the week as a whole
    EXPECT_TRUE(lap({{5, 5}, "2018.05.01", "2018.05.07"}).contains("2018.05.07  "));
    const QString semmi = lap({{5, 5}, "2018.05.06", "2018.05.13"});
    EXPECT_TRUE(semmi.startsWith("\n  ───") && semmi.contains(" 0 nap ") && semmi.contains("munkáltató"));
    EXPECT_EQ(lap({{6, 6}}), "");
}

TEST_F(EFOigazolasTest, tobb_lapon)
{
    szamfejtes(10, 12, 2, fej("01", "34", 310'000)); // some of its days do not exist
    szamfejtes(11, 12, 2, fej("01", "17", 170'000));
    szamfejtes(11, 13, 1, fej("01", "01", 1)); // comes after the one that fills the page
    for (const auto &[honap, napok, oldalak] : {std::tuple(10, 31, 3), {11, 17, 2}}) {
        const QString lapok = lap({{honap, honap}});
        EXPECT_EQ(lapok.count(FOLYTATAS), oldalak - 1) << honap;
        EXPECT_EQ(lapok.count("Munkavállaló  neve"), oldalak);
        EXPECT_EQ(lapok.count(QRegularExpression("2018\\.1.\\.\\d\\d  ")), napok);
        const QString vege = lapok.section(u'␌', 1);
        EXPECT_TRUE(vege.contains("Oldal:  2") && vege.contains(".hó ") && vege.contains("_____"));
    }
    szamfejtes(9, 12, 2, fej("", "", 1)); // no days: its sums count all the same
    EXPECT_TRUE(lap({{9, 9}}).contains(" 9.hó "));
}

TEST_F(EFOigazolasTest, idoszaki_es_kontroll_tabla)
{
    szamfejtes(6, 12, 2, fej("01", "01", 9'000, 1'000, 8'255));
    szamfejtes(5, 12, 2, fej("08", "12", 50'000, 5'000, 41'275)); // begins before the interval
    szamfejtes(5, 12, 2, fej("03", "09", 70'000));
    szamfejtes(5, 12, 2, {}); // an ordinary payroll
    dolgozo(12345, "Nagy");
    BJtype hibas = fej("20", "19", 5'000);
    szamfejtes(5, 12345, 1, hibas);               // without a job, and its days are not in order
    szamfejtes(5, 77, 1, fej("20", "20", 5'000)); // nobody's

    EXPECT_TRUE(EFOidoszakiGyujtes("2018.03.15", "2018.02.10").dolgozok.empty());
    EFOidoszaki adatok = EFOidoszakiGyujtes("2018.05.10", "2018.06.30");
    ASSERT_EQ(adatok.dolgozok.size(), 2u);
    EXPECT_EQ(adatok.dolgozok[0].szoveg,
              "  12   2   1 Szűcs Ágnes                              9233 Kézi anyag 8412345678   ");
    EXPECT_TRUE(adatok.dolgozok[1].szoveg.startsWith("12345   1   1 Nagy Béla "));

    const QStringList lapok = idoszaki(adatok).split(u'␌');
    pdf("EFOidoszaki");
    ASSERT_EQ(lapok.size(), 4);
    EXPECT_TRUE(lapok[0].contains("  2018. év, május 10 - június 30 dátumra\n"));
    EXPECT_EQ(lapok[0].section('\n', 22),
              R"(  ────────────────────────────────────────────────────────────────────────────────────
    Dátum    Ledolg.óra Kifizetés összege Megfizetett közteher Munka jellege
                     A munkavégzés szakképzettséget  Mentesített keretösszeg
  ────────────────────────────────────────────────────────────────────────────────────
  2018.05.08       8,0        10'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  2018.05.09       8,0        10'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  2018.05.10       8,0        10'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  2018.05.11       8,0        10'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  2018.05.12       8,0        10'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  ────────────────────────────────────────────────────────────────────────────────────
   5.hó  5 nap    40,0        50'000 Ft           5'000 Ft         41'275 Ft
  2018.06.01       8,0         9'000 Ft           1'000 Ft     06 Alkalmi munka
                             nem igényel                            8'255 Ft
  ────────────────────────────────────────────────────────────────────────────────────
   6.hó  1 nap     8,0         9'000 Ft           1'000 Ft          8'255 Ft
  ────────────────────────────────────────────────────────────────────────────────────
  IDŐSZAK ÖSSZ.  Ledolg.óra  Kifizetés összege  Megfizetett közteher  Ment. összeg
  ────────────────────────────────────────────────────────────────────────────────────
      6 nap         48,0        59'000 Ft            6'000 Ft            49'530


             _____________________          _____________________
                  munkáltató                    munkavállaló
)");
    EXPECT_TRUE(lapok[1].contains("  2018.05.20       0,0               ? Ft               ? Ft     06 Alkalmi munka\n"
                                  "                        NINCS BEÁLLÍTVA! HIBA!\n"));
    EXPECT_TRUE(lapok[1].contains("   5.hó  0 nap     0,0         5'000 Ft "));
    EXPECT_EQ(lapok[2].section('\n', 3),
              R"(    Dátum: 2018.06.20                                                   Oldal:  1

            EFO kontroll tábla

                     2018. év, május 10 - június 30 dátumra

    Munkáltató  neve, megnevezése:     Minta Kft.
       székhelye, lakóhelye:           8000 Székesfehérvár
                                       Fő utca 1.
       adószáma:                       12345678-2-07

    SSz. JV. JVM Dolgozó neve                   Nap     Óra Kifizetés Közteher
    ──────────────────────────────────────────────────────────────────────────
      12   2   1 Szűcs Ágnes                      6    48,0    59'000    6'000
    12345   1   1 Nagy Béla                        0     0,0     5'000        0
    ──────────────────────────────────────────────────────────────────────────
    Mindösszesen                                  6    48,0    64'000    6'000
)");

    adatok.dolgozok.clear();
    EXPECT_TRUE(idoszaki(adatok).contains("Mindösszesen" + KarakterSor(' ', 34) + "0     0,0 "));
}
