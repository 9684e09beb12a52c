#include "reports/EFtabla.h"
#include "AblakTeszt.h"
#include "MunkaugyiProba.h"
#include "PdfNyomtato.h"
#include "reports/ablak/TEFtablaForm.h"
#include "store/ablak/TNyomt.h"

namespace
{
const QString URES_HONAPOK = "Figyelem! Nincs tárolt számfejtés ebben az időszakban: január, február, március, április";

class EFtablaTest : public MunkaugyiProba
{
protected:
    EFtablaTest() { MaiDatum = "2018.06.15"; }

    static BJtype napok(const char *kezd, const char *vege, Double kifiz, Double kozteher = 0, Double mentes = 0)
    {
        BJtype fej;
        fej.efjell = 1;
        fej.efkezd = kezd;
        fej.efvege = vege;
        fej.kifizj = kifiz;
        fej.kozteher = kozteher;
        fej.EFOment = mentes;
        return fej;
    }
    void negyen()
    {
        felvesz(1, {.nev = "Munkaviszonyos"});
        szamfejtes(5, 1, napok("1", "1", 9'000));

        felvesz(2, {.nev = "Kovács Béla", .jelleg = 48});
        DOLGfile.munka().valtoztat(1, [](DOLGtype &d) { d.adoazon = "8412345678"; });
        BJtype potlekos = napok("03", "05", 30'000, 3'000, 50'000);
        potlekos.EFOdu = 3'000;
        szamfejtes(5, 2, potlekos);
        szamfejtes(5, 2, napok("8", "8", 0, 1'000));
        szamfejtes(12, 2, napok("1", "1", 10'000));
        BJtype nemEgyszerusitett = napok("10", "10", 5'000);
        nemEgyszerusitett.efjell = 0;
        szamfejtes(5, 2, nemEgyszerusitett);

        felvesz(3, {.nev = "Tóth Anna", .jelleg = 47});
        szamfejtes(5, 3, napok("30", "33", 40'000, 0, 10'000)); // two of its days do not exist

        felvesz(4, {.nev = "Napok Nélküli", .jelleg = 48});
    }
};
} // namespace

TEST_F(EFtablaTest, havi_es_eves_tabla)
{
    negyen();
    EFtablaValasztas v;
    v.honap = 5;
    {
        Nyomtatas ny(Tajolas::Fekvo);
        EFhaviOssz(ny, v);
    }
    EXPECT_EQ(
        nyomtatottLap(),
        R"(      Dátum: 2018.06.15                Egyszerűsített foglalkoztatás munkanap összesítő tábla                 Oldal:  1
                                                 Legyűjtött időszak: 2018. Május
    SSz. JV Dolgozó neve          1  2  3  4  5  6  7  8  9 10 11 12 13 14 15 16 17 18 19 20 21 22 23 24 25 26 27 28 29 30 31 Nap  Összes Ft Közteher
    ─────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
       2  1 Kovács Béla                 *  *  *        !                                                                        4     33'000    4'000
       3  1 Tóth Anna                                                                                                    *  *   2     20'000        0
    ─────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
    Összesen                      0  0  1  1  1  0  0  1  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0  0   4     53'000    4'000
␌)");
    valaszok.var(URES_HONAPOK);
    {
        Nyomtatas ny(Tajolas::Fekvo);
        EFevesOssz(ny, v);
    }
    EXPECT_EQ(
        nyomtatottLap(),
        R"(      Dátum: 2018.06.15                Egyszerűsített foglalkoztatás munkanap összesítő tábla                 Oldal:  1
                                                  Legyűjtött időszak: 2018. év
    SSz. JV Dolgozó neve                             Adóazonosító            Kifizetés Napok száma  Mentesített    Jövedelem
         Január     Február    Március    Április    Május      Június     Július    Augusztus Szeptember   Október   November   December    Összesen
       nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg nap összeg  Nap  összeg
    ───────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
       2  1 Kovács Béla                              8412345678                 43'000       5           43'000            0
        0:      0  0:      0  0:      0  0:      0  4: 33'000  0:      0  0:      0  0:      0  0:      0  0:      0  0:      0  1: 10'000   5:  43'000
       3  1 Tóth Anna                                                           20'000       2            5'000       15'000
        0:      0  0:      0  0:      0  0:      0  2: 20'000  0:      0  0:      0  0:      0  0:      0  0:      0  0:      0  0:      0   2:  20'000
    ───────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
        0          0          0          0          6          0          0          0          0          0          0          1           7
                0          0          0          0     53'000          0          0          0          0          0          0     10'000       63'000
␌)");
    const EGYSZTABtype tarolt = RekordFile<EGYSZTABtype>(mappa.ut("PROBA/egysztab.dta")).olvas();
    EXPECT_EQ(tarolt.kifiz[5][4], 11'000);
    EXPECT_EQ(tarolt.kifizossz, 43'000);
}

TEST_F(EFtablaTest, ablak_es_lapok)
{
    negyen();
    for (Integer ssz = 5; ssz <= 46; ++ssz) {
        felvesz(ssz, {.nev = "Kovácsné Hosszúnevű Erzsébet", .jelleg = 48});
        szamfejtes(6, ssz, napok("1", "30", 345'678, 30'000));
    }
    megnyilaskor<TEFtablaForm>([&](TEFtablaForm &f) {
        const auto lapok = [&](const QString &nev) {
            QStringList szoveg;
            megnyilaskor<TNyomt>([&](TNyomt &e) {
                kep(e, nev);
                pdf(nev);
                szoveg = nyomtatottBetuk().split(u'␌');
                KikuldesPDFbe(MunkaKonyvtar, nev);
                EXPECT_EQ(pdfOldalak(nev), szoveg.size() - 1) << "a page is longer than its sheet";
            });
            f.RendbenGomb->click();
            EXPECT_EQ(fokusz(), f.CBmelyik);
            return szoveg;
        };
        EXPECT_FALSE(f.CBHonap->isEnabled() || f.CBlapdobas->isEnabled());
        valaszok.var("Válasszon kimutatást!");
        f.RendbenGomb->click();

        f.CBmelyik->setCurrentIndex(EFtablaValasztas::Havi);
        EXPECT_EQ(f.CBHonap->currentText(), "Június (2018)");
        kep(f, "TEFtablaForm");
        EXPECT_EQ(lapok("EFhaviOssz").size(), 2);
        f.CBHonap->setCurrentIndex(0);
        valaszok.var("Válasszon hónapot!");
        f.RendbenGomb->click();

        f.CBmelyik->setCurrentIndex(EFtablaValasztas::Eves);
        EXPECT_FALSE(f.CBHonap->isEnabled());
        valaszok.var(URES_HONAPOK);
        const QStringList ev = lapok("EFevesOssz");
        ASSERT_EQ(ev.size(), 4);
        EXPECT_EQ(ev[0].count("Kovácsné"), 18); // and two others
        EXPECT_EQ(ev[1].count("Kovácsné"), 20);

        f.CBlapdobas->setChecked(true);
        valaszok.var(URES_HONAPOK);
        const QStringList kulon = lapok("EFevesOsszKulon");
        ASSERT_EQ(kulon.size(), 45);
        EXPECT_TRUE(kulon[43].contains("Oldal:  1"));
        EXPECT_TRUE(kulon[43].contains("   345'678 ") && !kulon[43].contains("43'000"));
    });
    ablak<TEFtablaForm>().megnyit();
}
