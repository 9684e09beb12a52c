#include "ProbaEv.h"
#include "exchange/ElozoEv.h"
#include "maintenance/Visszaallitas.h"
#include "masterdata/Dolgozok.h"
#include "masterdata/Jogviszonyok.h"
#include "payroll/Munkaido.h"
#include "payroll/SzamfejtesProba.h"
#include "payroll/Tarolas.h"
#include "store/mentes/Csomag.h"
#include "store/mentes/Visszatoltes.h"
#include "store/nyomtatas/Nyomtatas.h"

namespace
{
struct CsomagValasztas : ElfogadoValaszok {
    CsomagValasztas() { igenek = {""}; }
    QString fajlNyitas(const QString &, const QString &, const QString &) override { return CsomagUt(); }
};

// A company whose December and January are worked on in turn.
class KetEv : public SzamfejtesProba
{
public:
    KetEv()
    {
        ProbaEv(mappa, "2018", [](QString &) {});
        ProbaEv(mappa, "2019", [](QString &) {});
        tablak();
        CEGrek.adosz = "12345678-2-10";
        valaszok.igenek = {"A dolgozó nettó bére"};
    }
    static void december()
    {
        AktualisEv = "2018";
        MaiDatum = "2018.12.28";
    }
    static void januar()
    {
        AktualisEv = "2019";
        MaiDatum = "2019.01.28";
    }
    static void evkezdes()
    {
        Nyomtatas ny;
        ElozoEviAtvetel(ny, {});
    }

    Integer belep(const char *nev, const char *adoazon, const char *mikor, double havibere)
    {
        DOLGtype uj = dolgozo;
        uj.vez_nev1 = nev;
        uj.adoazon = adoazon;
        DolgozoFelvetel(uj, {});
        JVtype jv = jogviszony;
        jv.ssz = uj.ssz;
        jv.belep = jv.JVkezd = mikor;
        jv.azon = JogviszonyKod(uj, jv, 1);
        JogviszonySorszamozas(jv, JVfile.munka().rekordok());
        JVfile.munka().hozzafuz(jv);
        munkakor.ssz = uj.ssz;
        munkakor.jvssz = jv.jvssz;
        munkakor.ervkezd = mikor;
        JVMfile.munka().hozzafuzSorszammal(munkakor);
        ber("1101", havibere);
        return uj.ssz;
    }
    static void letiltas(Integer ssz, const char *szam, double tartozas, double havonta)
    {
        TKtype l;
        l.ssz = ssz;
        l.hatsz = JobbraToltes(szam, 20);
        l.ossz = l.hatra = tartozas;
        l.hmin = havonta;
        TKfile.munka().hozzafuz(l);
    }
    // Returns what is paid out before the garnishments.
    double berszamfejtes(Integer ssz)
    {
        const int honap = MaiDatum.mid(5, 2).toInt();
        const TorzsAdatok torzs;
        munkakor = *torzs.munkakorok.index().elso(ssz);
        const JVtype &jv = *torzs.jogviszonyok.index().elso(ssz);
        HMItype ido = munkaido(honap);
        AlkalmazashozIgazit(ido, honap, jv, munkakor);
        HMIfile.munka(honap).hozzafuz(ido);
        BJfile.letrehoz(honap);
        JRfile.letrehoz(honap);
        const SzamfejtesAlap alap =
            SzamfejtesAdatok().alap(honap, 0, *torzs.dolgozok.index().elso(ssz), jv, munkakor, ido);
        Elozmenyek elozmenyek;
        Szamfejtes sz = Szamfejt(alap, *kerdesek, elozmenyek);
        SzamfejtesTarolasa(alap, sz);
        return Kifizetendo(sz.fej) + sz.fej.egyeble;
    }
    static void visszavonas(Integer ssz)
    {
        const int honap = MaiDatum.mid(5, 2).toInt();
        const Tabla<BJtype> fejek([&] { return BJfile.munka(honap).rekordok(); });
        SzamfejtesTorlese(honap, *TorzsAdatok().jogviszonyok.index().elso(ssz), *fejek.index().elso(ssz), true);
    }

    void visszatoltes() const
    {
        const CsomagValasztas valasztas;
        cegevUjranyitasa = [] {}; // a test of the start may have left the program's
        VisszatoltesFajlbol(mappa.ut(""), false, [](const QString &) {});
    }

    static QString emberek()
    {
        QStringList nevek;
        for (const DOLGtype &d : DOLGfile.munka().rekordok())
            nevek += QString::number(d.ssz) + SzokozTorles(d.vez_nev1);
        nevek.sort();
        return nevek.join(' ');
    }
    // What is still owed; a debt has gone down by just what its movements say.
    static QString tartozasok()
    {
        QStringList sorok;
        for (const TKtype &l : TKfile.munka().rekordok()) {
            double levont = 0;
            for (const TKMtype &m : TKMfile.munka().rekordok())
                if (m.ssz == l.ssz && m.hatsz == l.hatsz)
                    levont += m.osszeg;
            EXPECT_EQ(l.ossz - l.hatra, levont) << qPrintable(l.hatsz);
            sorok += SzokozTorles(l.hatsz) + "=" + QString::number(l.hatra);
        }
        return sorok.join(' ');
    }
};
} // namespace

TEST_F(KetEv, december_es_januar_felvaltva)
{
    december();
    ASSERT_EQ(belep("Régi", "8473820511", "2015.01.05", 300'000), 1);
    letiltas(1, "R", 100'000, 20'000);
    berszamfejtes(1);
    ASSERT_TRUE(BecsomagoljaZIP(CsomagUt(), [](const QString &) {}));
    januar();
    evkezdes();
    EXPECT_EQ(belep("Januári", "8473820512", "2019.01.01", 200'000), 2);
    letiltas(2, "J", 60'000, 10'000);
    december();
    EXPECT_EQ(belep("Decemberi", "8473820513", "2018.12.03", 400'000), 3);
    letiltas(3, "D", 50'000, 15'000);
    berszamfejtes(3);
    EXPECT_EQ(tartozasok(), "R=80000 J=60000 D=35000");

    // Starting the year again brings Decemberi; Januári comes back from the deleted ones, with her wage.
    januar();
    evkezdes();
    EXPECT_EQ(emberek(), "1Régi 3Decemberi");
    DolgozoVisszaallitas(ToroltDolgozok().back());
    EXPECT_EQ(emberek(), "1Régi 2Januári 3Decemberi");
    EXPECT_EQ(berszamfejtes(1), 300'000 * 0.665);
    EXPECT_EQ(berszamfejtes(2), 200'000 * 0.665);
    EXPECT_EQ(berszamfejtes(3), 400'000 * 0.665);
    EXPECT_EQ(tartozasok(), "R=60000 J=50000 D=20000");
    EXPECT_THROW(evkezdes(), Elutasitas) << "Januári has a payroll now";
    EXPECT_EQ(emberek(), "1Régi 2Januári 3Decemberi");

    december();
    visszavonas(1);
    EXPECT_EQ(tartozasok(), "R=80000 J=50000 D=20000");
    berszamfejtes(1);

    // The package does not know Decemberi. Entered again, he is who he is in January.
    visszatoltes();
    EXPECT_EQ(emberek(), "1Régi");
    EXPECT_EQ(tartozasok(), "R=60000 J=50000 D=35000");
    EXPECT_EQ(belep("Decemberi", "8473820513", "2018.12.03", 400'000), 3);
    berszamfejtes(3);
    EXPECT_EQ(tartozasok(), "R=60000 J=50000 D=20000");
    januar();
    visszavonas(2);
    EXPECT_EQ(tartozasok(), "R=60000 J=60000 D=20000");
}

// January was opened while December's wages were not paid yet.
TEST_F(KetEv, a_decemberi_eloleg_hatraleka)
{
    december();
    belep("Régi", "8473820511", "2015.01.05", 300'000);
    const auto eloleg = [&] {
        ber("9001", 50'000, [](JRtype &t) {
            t.idkezd = "2018.12.01";
            t.emax = 200'000;
        });
    };
    eloleg();
    januar();
    evkezdes();
    december();
    berszamfejtes(1);
    EXPECT_EQ(valaszok.uzenetek, QStringList()) << "the next months withhold it";

    visszavonas(1);
    BERTABLAfile.munka({}, {.ev = "2019"}).atir([](std::vector<JRtype> &tetelek) { tetelek.pop_back(); });
    berszamfejtes(1);
    ASSERT_EQ(valaszok.uzenetek.size(), 1);
    EXPECT_TRUE(valaszok.uzenetek[0].startsWith(
        "A bérelőlegből (9001) még 150'000 Ft hátravan. A következő hónapok ezt nem vonják le maguktól: a 2019. évi "));
}

// What December has deducted came back with January's package, though the payroll did not: made again, it would leave
// the whole wage to the employee.
TEST_F(KetEv, visszavont_december_levonasa_januar_mentesebol_sem_ter_vissza)
{
    december();
    belep("Régi", "8473820511", "2015.01.05", 300'000);
    letiltas(1, "R", 100'000, 20'000);
    MaiDatum = "2018.11.28";
    berszamfejtes(1);
    TKMfile.munka().valtoztat(0, [](TKMtype &regi) { regi.jvssz = regi.hanyadik = 0; }); // fits any payroll
    december();
    berszamfejtes(1);
    januar();
    evkezdes();
    berszamfejtes(1);
    EXPECT_EQ(tartozasok(), "R=40000");
    ASSERT_TRUE(BecsomagoljaZIP(CsomagUt(), [](const QString &) {}));

    december();
    visszavonas(1);
    januar();
    visszatoltes();
    EXPECT_EQ(tartozasok(), "R=60000") << "November and January";
    december();
    berszamfejtes(1);
    EXPECT_EQ(tartozasok(), "R=40000");

    // A year without any payroll is not a missing one.
    visszavonas(1);
    MaiDatum = "2018.11.28";
    visszavonas(1);
    januar();
    visszatoltes();
    EXPECT_EQ(tartozasok(), "R=80000");

    // On a new machine nothing tells what became of the other year.
    QDir(mappa.ut("PROBA/2018")).removeRecursively();
    TKfile.munka().torolMind([](const TKtype &) { return true; });
    TKMfile.munka().torolMind([](const TKMtype &) { return true; });
    januar();
    visszatoltes();
    EXPECT_EQ(tartozasok(), "R=40000");
}
