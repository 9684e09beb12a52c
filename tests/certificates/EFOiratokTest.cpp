#include "certificates/EFOiratok.h"
#include "Papiron.h"
#include "certificates/EFOproba.h"

namespace
{
class EFOiratokTest : public EFOproba
{
protected:
    template <class F> static QString irat(const char *nev, F kiir)
    {
        const QString szoveg = kinyomtatva(kiir);
        pdf(nev);
        expectPapiron();
        return szoveg;
    }
    EFOmunka munka(BJtype fej) const
    {
        fej.ssz = 12;
        fej.jvssz = 2;
        fej.hanyadik = 1;
        return {5, fej, munkakor};
    }
    static void levonas(const char *hatarozat, double osszeg, Integer jvssz, Integer hanyadik, Integer ho = 5)
    {
        TKMtype m;
        m.ssz = 12;
        m.ev = 2018;
        m.ho = ho;
        m.hatsz = JobbraToltes(hatarozat, 20);
        m.osszeg = osszeg;
        m.jvssz = jvssz;
        m.hanyadik = hanyadik;
        TKMfile.munka().hozzafuz(m);
    }
};
const QString SZEMELYEK = "8412345678\n\n"; // ends what all papers begin with
} // namespace

TEST_F(EFOiratokTest, kifizetesi_jegyzek)
{
    TKtype letiltas;
    letiltas.ssz = 12;
    letiltas.hatsz = JobbraToltes("1/2018", 20);
    letiltas.kedvn = "Kovács Éva";
    TKfile.munka().hozzafuz(letiltas);
    levonas("1/2018", 7'000, 2, 1);
    levonas("2/2018", 1'000, 0, 0);
    levonas("1/2018", -4'000, 2, 1); // costs that do not lower the debt
    for (const auto &[jvssz, hanyadik, ho] : {std::tuple(1, 1, 5), {2, 2, 5}, {2, 1, 4}})
        levonas("3/2018", 1, jvssz, hanyadik, ho);
    BJtype f = fej("05", "07", 30'000, 3'000);
    f.EFOvas = 3'000;
    f.egyeble = 8'000;

    const QString teljes = irat("EFOjegyzek", [&](Nyomtatas &ny) { EFOkifizetesiJegyzek(ny, d, munka(f), true); });
    EXPECT_EQ(teljes.section(SZEMELYEK, 1), R"(    Munkavégzési hely:                 Raktár

    ──────────────────────────────────────────────────────────────────────────
            Dátum    Ledolg.óra Kifizetés összege Megfizetett közteher
    ──────────────────────────────────────────────────────────────────────────
          2018.05.05      8           11'000 Ft           1'000 Ft
          2018.05.06      8           11'000 Ft           1'000 Ft
          2018.05.07      8           11'000 Ft           1'000 Ft
    ──────────────────────────────────────────────────────────────────────────
    Összesen:  3 nap     24           33'000 Ft           3'000 Ft

    Tartási kötelezettségek / Letiltások
    ──────────────────────────────────────────────────────────────────────────
    1/2018 Kovács Éva                                          -      7'000 Ft
    2/2018                                                     -      1'000 Ft
    ──────────────────────────────────────────────────────────────────────────
    Kifizetendő:                                         25'000 Ft
                                            A kifizetendő összeget átvettem.

             _____________________          _____________________
                  munkáltató                    munkavállaló

␌)");

    TKMfile.munka().torolMind([](const TKMtype &) { return true; });
    const QString levonasNelkul =
        irat("EFOjegyzek2", [&](Nyomtatas &ny) { EFOkifizetesiJegyzek(ny, d, munka(f), false); });
    EXPECT_FALSE(levonasNelkul.contains("Letiltások") || levonasNelkul.contains("Kifizetendő:") ||
                 levonasNelkul.contains("átvettem"));
}

TEST_F(EFOiratokTest, igazolas_es_szerzodes)
{
    const QString igazolas =
        irat("EFOmunkaIgazolas", [&](Nyomtatas &ny) { EFOmunkaIgazolas(ny, d, munka(fej("01", "31", 310'000))); });
    const QStringList lapok = igazolas.split(u'␌');
    ASSERT_EQ(lapok.size(), 3); // the sum and the signatures stand together
    EXPECT_TRUE(lapok[1].contains("Összesen: 31 nap     248     ") && lapok[1].contains("munkavállaló"));

    const auto szerzodes = [&](const BJtype &f) {
        return irat("EFOmunkaszerzodes", [&](Nyomtatas &ny) { EFOmunkaszerzodes(ny, d, munka(f), "2018.05.04"); });
    };
    EXPECT_EQ(szerzodes(fej("05", "07", 30'000)).section(SZEMELYEK, 1),
              R"(    Egyszerűsített munka jellege:      06 Alkalmi munka
    Munkakör:                          Kézi anyagmozgató
    Munkaviszony kezdete:              2018.05.05
    Munkaviszony vége:                 2018.05.07
    Alkalmi munka esetén a ledolgozott
    munkaórák száma (naponként):**     8,0 óra/nap
    Rendes munkaidő:                   8,0 óra/nap
    Személyi alapbér (bruttó):         10'000 Ft/nap
    Személyi alapbér (bruttó összesen):30'000 Ft
    Munkavégzési hely: ***             Raktár

    Kelt: Székesfehérvár, 2018 év május hó 04.nap


             _____________________          _____________________
                 munkavállaló                    munkáltató

  * Legkésőbb a bejelentési kötelezettség teljesítésekor kell kitölteni.
  ** Legkésőbb a munkaviszony megszűnésekor kell kitölteni.
  *** A munkáltató székhelyét, telephelyét, vagy ha a munkavégzés ezeken kívül történik, annak
  címét vagy egyéb megjelölését kell beírni.
␌)");
    munkakor.napiora = 0;
    const QString egyNap = szerzodes(fej("05", "05", 10'000));
    EXPECT_TRUE(egyNap.contains("___ óra/nap") && !egyNap.contains("összesen"));
    EXPECT_TRUE(szerzodes(fej("05", "04", 10'000)).contains("10'000 Ft/nap"));
}
