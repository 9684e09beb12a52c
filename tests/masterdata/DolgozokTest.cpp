#include "masterdata/Dolgozok.h"
#include "ProbaMappa.h"
#include "masterdata/DolgozoSzuro.h"
#include "rules/UjRekordok.h"

#include <gtest/gtest.h>
#include <set>
#include <thread>

namespace
{
DOLGtype dolgozo(Integer ssz, const char *adoazon = "")
{
    DOLGtype d;
    d.ssz = ssz;
    d.adoazon = adoazon;
    return d;
}

template <class T> void felvesz(const Allomany<T> &hova, std::initializer_list<Integer> kik, const FajlResz &resz = {})
{
    for (Integer ssz : kik) {
        T r;
        r.ssz = ssz;
        hova.munka(resz).hozzafuz(r);
    }
}

// The employees to whom the records of a file belong.
template <class T> std::vector<Integer> kike(const RekordFile<T> &fajl)
{
    std::vector<Integer> kik;
    for (const T &r : fajl.rekordok())
        kik.push_back(r.ssz);
    return kik;
}

using Kik = std::vector<Integer>;

class Dolgozok : public ::testing::Test
{
protected:
    ProbaMappa m_mappa;
};
} // namespace

TEST_F(Dolgozok, uj_sorszam)
{
    const CegEv tavaly{.ev = "2017"};
    QDir().mkpath(HelyMappa(Hely::CegEv, tavaly));
    DOLGfile.munka({}, tavaly).hozzafuz(std::vector{dolgozo(1), dolgozo(57), dolgozo(3)});
    EXPECT_EQ(KovetkezoDolgozoSzam(), 58);

    // Number 58 was deleted last year, but what is deducted from his wage still stands there.
    felvesz(TKfile, {58});
    DOLGtype uj = UjDolgozo();
    DolgozoFelvetel(uj, "a@b.hu");
    EXPECT_EQ(uj.ssz, 59);
    EXPECT_EQ(SSZCONFfile.munka().olvas().kovssz, 60);
    EXPECT_EQ(DolgozoEmailCime(59), "a@b.hu");

    SSZCONFfile.munka().valtoztat(0, [](SSZCONFtype &szamok) { szamok.kovssz = 120; });
    EXPECT_EQ(KovetkezoDolgozoSzam(), 120);
}

TEST_F(Dolgozok, ket_egymas_melletti_evben_egy_szama_van)
{
    for (const char *ev : {"2017", "2018", "2019"})
        QDir().mkpath(HelyMappa(Hely::CegEv, {.ev = ev}));
    const auto szama = [](const char *ev, const char *nev, const char *adoazon = "") {
        AktualisEv = ev;
        DOLGtype uj = dolgozo(0, adoazon);
        uj.vez_nev1 = nev;
        uj.szulido = "1990.05.05";
        DolgozoFelvetel(uj, {});
        return uj.ssz;
    };
    EXPECT_EQ(szama("2018", "Régi"), 1);
    EXPECT_EQ(szama("2019", "Régi"), 1);
    EXPECT_EQ(szama("2019", "Januári", "8473820512"), 2);
    EXPECT_EQ(szama("2018", "Decemberi"), 3) << "Januári's garnishments belong to number 2 in each year";
    EXPECT_EQ(szama("2019", "Decemberi"), 3);
    EXPECT_EQ(szama("2018", "Férjezett", "8473820512"), 2);
    EXPECT_EQ(szama("2019", "Tévedés"), 4);
    DolgozoTorles(DOLGfile.munka().olvas(3));
    EXPECT_EQ(szama("2018", "Új"), 5);
    EXPECT_EQ(szama("2019", "Tévedés"), 6) << "the deleted one can still be brought back as number 4";

    DOLGfile.munka({}, {.ev = "2017"}).hozzafuz(dolgozo(5, "8473820538"));
    EXPECT_EQ(szama("2018", "Tavalyi", "8473820538"), 7) << "his number is somebody else's now";
}

TEST_F(Dolgozok, egy_adoazonosito_egyszer)
{
    DOLGtype elso = dolgozo(0, "8473820512"), masik = elso;
    DolgozoFelvetel(elso, {});
    EXPECT_THROW(DolgozoFelvetel(masik, "a@b.hu"), Elutasitas);
    EXPECT_EQ(kike(DOLGfile.munka()), Kik{1});
    EXPECT_TRUE(CSALSZABfile.munka().rekordok().empty());
    EXPECT_EQ(KovetkezoDolgozoSzam(), 2);

    DOLGtype nincsMeg = dolgozo(0, "          ");
    DolgozoFelvetel(nincsMeg, {});
    DolgozoFelvetel(nincsMeg, {});
    EXPECT_EQ(kike(DOLGfile.munka()), (Kik{1, 2, 3}));
}

TEST_F(Dolgozok, tobb_munkaallomas_egyszerre_vesz_fel)
{
    std::atomic<int> elutasitva = 0;
    std::vector<std::thread> munkaallomasok;
    for (int i = 0; i < 4; ++i)
        munkaallomasok.emplace_back([&] {
            for (const char *adoazon : {"1111111111", "", "2222222222", ""})
                try {
                    DOLGtype uj = dolgozo(0, adoazon);
                    DolgozoFelvetel(uj, {});
                } catch (const Elutasitas &) {
                    ++elutasitva;
                }
        });
    for (std::thread &m : munkaallomasok)
        m.join();
    EXPECT_EQ(elutasitva, 6); // three of four, twice
    const Kik kik = kike(DOLGfile.munka());
    EXPECT_EQ(kik.size(), 10u);
    EXPECT_EQ(std::set(kik.begin(), kik.end()).size(), 10u);
}

TEST_F(Dolgozok, modositas_az_email_cimmel)
{
    DOLGtype d = dolgozo(0);
    DolgozoFelvetel(d, {});
    DOLGtype uj = d;
    uj.telefon = "1234";
    DolgozoModositas(d, uj, "a@b.hu");
    CSALSZABfile.munka().valtoztat(0, [](CSALSZABtype &r) { r.alapszab = 20; });
    DolgozoModositas(d, uj, {});
    EXPECT_EQ(DOLGfile.munka().olvas().telefon, "1234");
    EXPECT_EQ(DolgozoEmailCime(1), "");
    EXPECT_EQ(CSALSZABfile.munka().olvas().alapszab, 20);
    EXPECT_THROW(DolgozoModositas(dolgozo(7), uj, "a@b.hu"), Elutasitas); // deleted meanwhile
    EXPECT_EQ(CSALSZABfile.munka().rekordok().size(), 1u);
}

TEST_F(Dolgozok, torles_masolattal)
{
    felvesz(DOLGfile, {11, 12, 13});
    felvesz(JVfile, {12, 13, 12});
    felvesz(JVMfile, {13, 12});
    felvesz(HMIfile, {12, 13}, 12);
    felvesz(DBfile, {12});
    DolgozoTorles(dolgozo(12));
    EXPECT_EQ(kike(DOLGfile.munka()), (Kik{11, 13}));
    EXPECT_EQ(kike(JVfile.munka()), Kik{13});
    EXPECT_EQ(kike(JVMfile.munka()), Kik{13});
    EXPECT_EQ(kike(HMIfile.munka(12)), Kik{13});
    EXPECT_EQ(kike(DBfile.munka()), Kik{12});
    EXPECT_EQ(kike(DOLGfile.toroltek()), Kik{12});
    EXPECT_EQ(kike(JVfile.toroltek()), (Kik{12, 12}));
    EXPECT_EQ(kike(JVMfile.toroltek()), Kik{12});
    EXPECT_EQ(kike(HMIfile.toroltek(12)), Kik{12});
}

TEST_F(Dolgozok, nem_torolheto_akinek_szamfejtese_vagy_elolege_van)
{
    felvesz(DOLGfile, {12, 13});
    felvesz(JVfile, {12, 13});
    felvesz(BJfile, {12}, 12);
    HBtype eloleg;
    eloleg.ssz = 13;
    eloleg.datum = "2018.03.02";
    eloleg.elszam = 20000;
    HBfile.munka().hozzafuz(eloleg);
    EXPECT_THROW(DolgozoTorles(dolgozo(12)), Elutasitas);
    EXPECT_THROW(DolgozoTorles(dolgozo(13)), Elutasitas);
    EXPECT_EQ(kike(DOLGfile.munka()), (Kik{12, 13}));
    EXPECT_EQ(kike(JVfile.munka()), (Kik{12, 13}));
}

TEST_F(Dolgozok, felbeszakadt_torles_mindent_visszatesz)
{
    felvesz(DOLGfile, {12});
    felvesz(JVfile, {12});
    felvesz(JVMfile, {12});
    felvesz(HMIfile, {12}, 3);
    QDir().mkpath(JVfile.toroltUt()); // no copy can be kept there
    EXPECT_THROW(DolgozoTorles(dolgozo(12)), IOHiba);
    EXPECT_EQ(kike(DOLGfile.munka()), Kik{12});
    EXPECT_EQ(kike(JVfile.munka()), Kik{12});
    EXPECT_EQ(kike(JVMfile.munka()), Kik{12});
    EXPECT_EQ(kike(HMIfile.munka(3)), Kik{12});
    EXPECT_EQ(kike(JVMfile.toroltek()), Kik{});
}

TEST(DolgozoSzuro, kit_mutat)
{
    DOLGtype d = dolgozo(1, "8473820512");
    d.titulus1 = "DR.    ";
    d.vez_nev1 = QString("Szűcs").leftJustified(40);
    d.ker_nev1 = QString("Ödön").leftJustified(40);
    d.allamp = "DE";
    d.ny_fajta = 8;
    d.szulido = "1992.12.31";
    const struct {
        DolgozoSzuro szuro;
        bool mutatja;
    } ESETEK[] = {
        {{}, true},
        {{.nev = "SZŰ"}, true},
        {{.nev = "SZUCS"}, false},
        {{.adoazon = "205"}, true},
        {{.tajszam = "1"}, false},
        {{.allampolgarsag = DolgozoSzuro::CsakMagyar}, false},
        {{.allampolgarsag = DolgozoSzuro::CsakNemMagyar}, true},
        {{.nyugdij = 9}, true},
        {{.nyugdij = 1}, false},
        {{.fiatalVagyIdos = true}, false}, // 1993 and later, or 1963 and earlier
        {{.csokkentMunkakepessegu = true}, false},
    };
    for (const auto &[szuro, mutatja] : ESETEK)
        EXPECT_EQ(szuro.megfelel(d), mutatja) << &szuro - &ESETEK[0].szuro;
    for (const char *szulido : {"1993.01.01", "1963.12.31", "    .  .  "}) {
        d.szulido = szulido;
        EXPECT_TRUE(DolgozoSzuro{.fiatalVagyIdos = true}.megfelel(d)) << szulido;
    }
}
