#include "reports/TartKotLista.h"
#include "Papiron.h"
#include "masterdata/Letiltasok.h"
#include "payslips/HonapProba.h"

namespace
{
class TartKotListaTest : public HonapProba
{
protected:
    static void letiltas(Integer ssz, const char *hatsz, double ossz, double hatra, bool aktiv = true)
    {
        TKtype r;
        r.ssz = ssz;
        r.hatsz = JobbraToltes(hatsz, 20);
        r.kelte = "2011.03.01";
        r.ossz = ossz;
        r.hatra = hatra;
        r.aktiv = aktiv;
        TKfile.munka().hozzafuz(r);
    }
    static TKMtype levonas(Integer ssz, const char *hatsz, Integer ev, Integer ho, double osszeg)
    {
        TKMtype r;
        r.ssz = ssz;
        r.hatsz = JobbraToltes(hatsz, 20);
        r.ev = ev;
        r.ho = ho;
        r.osszeg = osszeg;
        r.jvssz = 1;
        r.hanyadik = 2;
        return r;
    }
    // The file in which the deductions of an earlier year lie.
    static void regi(const char *ev, const TKMtype &levonas, int meret = sizeof(TKMtype))
    {
        const QString mappa = HelyMappa(Hely::CegEv, {CegKonyvtar, ev});
        QDir().mkpath(mappa);
        QFile fajl(mappa + "/TARTKM.DTA");
        ASSERT_TRUE(fajl.open(QIODevice::WriteOnly));
        fajl.write(reinterpret_cast<const char *>(&levonas), meret);
    }
    static QString nyilvantartas(bool reszletes)
    {
        return lista([=](Nyomtatas &ny) { TartKotLista(ny, reszletes); });
    }
};
} // namespace

TEST_F(TartKotListaTest, OrdersAndWhatWasDeducted)
{
    EXPECT_EQ(nyilvantartas(true), "");
    dolgozo(7, "Szűcs", "Ágnes");
    letiltas(7, "V-1/2011", 100'000, 40'000);
    letiltas(99, "V-2", 50'000, 50'000);
    letiltas(7, "V-3", 0, 0, false);
    regi("2011", levonas(7, "V-1/2011", 2011, 105, 10'000), 48);
    regi("2012", levonas(7, "V-1/2011", 2012, 3, 20'000));
    regi("2013", levonas(7, "V-1/2011", 2013, 12, 5'000.4));
    TKMtype masSzam = levonas(7, "V-1/2011", 2018, 1, 1);
    masSzam.hatsz = "V-1/2011"; // without the blanks behind it
    TKMfile.munka().hozzafuz(std::vector{
        levonas(7, "V-1/2011", 2017, 4, 30'000), levonas(7, "V-1/2011", 2017, 4, -5'000), masSzam,
        levonas(99, "V-2", 2018, 1, 1'000), levonas(98, "V-2", 2018, 1, 1), levonas(7, "V-3", 2018, 1, 8'000)});

    EXPECT_EQ(nyilvantartas(false).section('\n', 3),
              R"(␆                     Letiltások / Tartási kötelezettségek nyilvántartása

    Dátum: 2018.01.01                                                             Oldal:  1
    Dolgozó kódja és neve      Határozat száma        Kelte    Teljes összeg   Még hátravan
    ---------------------------------------------------------------------------------------
        7 Szűcs Ágnes          V-1/2011             2011.03.01       100'000         40'000
       99                      V-2                  2011.03.01        50'000         50'000
        7 Szűcs Ágnes          V-3                  2011.03.01             0              0
    ---------------------------------------------------------------------------------------
␇␌)");
    EXPECT_EQ(nyilvantartas(true).section('\n', 6),
              R"(␁    Dolgozó kódja és neve      Határozat száma        Kelte    Teljes összeg   Még hátravan␂
                                    Jogviszony HSz.  Terhelés  Levont összeg
    ---------------------------------------------------------------------------------------
␁        7 Szűcs Ágnes          V-1/2011             2011.03.01       100'000         40'000␂
                                                    2011.05        10'000,00
                                             1    2 2012.03        20'000,00
                                             1    2 2013.12         5'000,40
                                             1    2 2017.04        30'000,00
                                             1    2 2017.04        -5'000,00 nem beleszámítandó ktg.
                                           Összesen:               60'000,40
␁       99                      V-2                  2011.03.01        50'000         50'000␂
                                             1    2 2018.01         1'000,00
␁                                           Összesen:                1'000,00 HIBA!   -1'000 Ft ***␂
␁        7 Szűcs Ágnes          V-3                  2011.03.01             0              0␂
                                             1    2 2018.01         8'000,00
                                           Összesen:                8'000,00
    ---------------------------------------------------------------------------------------
␇␌)");
}

TEST_F(TartKotListaTest, EveryPageHasItsHead)
{
    letiltas(7, "V-1", 0, 0);
    const std::vector<TKMtype> egyLapnyi(62, levonas(7, "V-1", 2018, 1, 1'000)); // fills the page to its last line
    TKMfile.munka().hozzafuz(egyLapnyi);
    const QStringList lapok = nyilvantartas(true).split(u'␌');
    pdf("TartKotLista");
    expectPapiron();
    ASSERT_EQ(lapok.size(), 3);
    EXPECT_EQ(lapok[0].count("2018.01 "), 62);
    EXPECT_TRUE(lapok[1].contains("Oldal:  2\n"));
    EXPECT_EQ(lapok[1].section("---\n", 1, 1).simplified().left(19), "Összesen: 62'000,00");
}
