#include "payroll/Letiltas.h"
#include "SzamfejtesProba.h"

namespace
{
struct Rendelkezes {
    double ossz, hatra, szazalek, minimum;
    bool aktiv = true;
};

struct Letiltasok : ::testing::Test {
    Letiltasok() { valaszok.igenek = {"A dolgozó nettó bére"}; }

    // What each order takes from a net of 100 000, of which half may be taken; the parts belong to the first one.
    std::vector<double> levonasok(std::initializer_list<Rendelkezes> rendelkezesek)
    {
        std::vector<TKtype> letiltasok;
        for (const Rendelkezes &r : rendelkezesek) {
            TKtype l;
            l.ssz = 7;
            l.hatsz = QString::number(letiltasok.size() + 1);
            l.ossz = r.ossz;
            l.hatra = r.hatra;
            l.hszaz = r.szazalek;
            l.hmin = r.minimum;
            l.aktiv = r.aktiv;
            letiltasok.push_back(l);
        }
        std::vector<TKMtype> mozgasok;
        bontasok.clear();
        Letiltas{.jovedelem = 100'000, .hatar = 50'000}.vonas(letiltasok, reszek, {}, 3, mozgasok, bontasok);
        std::vector<double> osszegek;
        for (const TKMtype &m : mozgasok)
            osszegek.push_back(m.osszeg);
        return osszegek;
    }

    ElfogadoValaszok valaszok;
    std::vector<TKBtype> reszek, bontasok;
};
using Osszegek = std::vector<double>;
} // namespace

TEST_F(Letiltasok, szazalek_minimum_es_tartozas_szerint)
{
    EXPECT_EQ(levonasok({{0, 0, 50, 20'000}}), Osszegek{50'000}); // child support goes on without a total
    EXPECT_EQ(levonasok({{0, 0, 10, 20'000}}), Osszegek{20'000});
    EXPECT_EQ(levonasok({{90'000, 3'000, 0, 10'000}}), Osszegek{3'000});
    EXPECT_EQ(levonasok({{90'000, 0, 33, 10'000}}), Osszegek()); // paid off
    EXPECT_EQ(levonasok({{0, 0, 0, 40'000}, {0, 0, 0, 40'000}, {0, 0, 0, 40'000}}), (Osszegek{40'000, 10'000}));
    EXPECT_EQ(valaszok.uzenetek, QStringList());

    EXPECT_EQ(levonasok({{90'000, 90'000, 33, 0, false}, {90'000, 0, 33, 0, false}}), Osszegek());
    ASSERT_EQ(valaszok.uzenetek.size(), 1); // nothing is said of the one that was paid off
    EXPECT_TRUE(valaszok.uzenetek[0].startsWith("Nem fogom vonni a(z) \"1\" határozatszámú"));
}

TEST_F(Letiltasok, a_tartozasnal_tobbet_csak_tudva)
{
    TKBtype koltseg;
    koltseg.ssz = 7;
    koltseg.hatsz = "1";
    koltseg.nemcs = true;
    const QString kerdes = "Letiltás:  (1) Érték: 40000 Ft,\nEz több, mint a hátralévő tartozás (19000 Ft). "
                           "Módosíthatom %1 Ft-ra?";
    for (const auto &[fix, szaz, vege] : {std::tuple(0, 0, 19'000), {5'000, 0, 24'000}, {0, 5, 20'000}}) {
        koltseg.fixft = fix;
        koltseg.szaz = szaz;
        reszek = {koltseg};
        valaszok.ertekek = {};
        valaszok.kerdesek = {};
        EXPECT_EQ(levonasok({{90'000, 19'000, 0, 30'000}}), Osszegek{double(vege)});
        EXPECT_EQ(valaszok.kerdesek.size(), 1) << "the amount alone";

        valaszok.ertekek[""] = "40000";
        EXPECT_EQ(levonasok({{90'000, 19'000, 0, 30'000}}), Osszegek{40'000});
        EXPECT_EQ(valaszok.kerdesek.last(), kerdes.arg(vege));
        valaszok.igenek += "Letiltás:";
        EXPECT_EQ(levonasok({{90'000, 19'000, 0, 30'000}}), Osszegek{double(vege)});
        valaszok.igenek.removeLast();
    }
    EXPECT_EQ(levonasok({{90'000, -1'000, 0, 30'000}}), Osszegek()) << "more was taken already";
}

TEST_F(Letiltasok, negativ_osszeget_nem_fogad_el)
{
    valaszok.ertekek[""] = "-5000";
    EXPECT_EQ(levonasok({{0, 0, 0, 40'000}}), Osszegek{40'000});
    EXPECT_EQ(valaszok.uzenetek, QStringList("A levonás nem lehet negatív. Kérem, javítsa!"));
}

TEST_F(Letiltasok, reszekre_bontva)
{
    for (const auto &[fix, szaz] : {std::pair(30'000, 0), {0, 50}}) {
        TKBtype resz;
        resz.ssz = 7;
        resz.hatsz = "1";
        resz.fixft = fix;
        resz.szaz = szaz;
        reszek.push_back(resz);
    }
    reszek.push_back(reszek[1]);
    reszek[2].ssz = 8; // the same decision number of somebody else
    levonasok({{0, 0, 0, 40'000}});
    ASSERT_EQ(bontasok.size(), 2);
    EXPECT_EQ(bontasok[0].szamolt, 30'000);
    EXPECT_EQ(bontasok[1].szamolt, 20'000);
}

// The smallest pension stays with the employee unless the clerk takes over.
TEST_F(SzamfejtesProba, minimalnyugdij_alatt_nincs_letiltas)
{
    munkakor.bermod = Bermod::OraEsTelj; // without a minimum wage
    ber("1101", 187.5);                  // 30 000 for 160 hours
    TKtype l;
    l.ssz = 7;
    l.hmin = 5'000;
    TKfile.munka().hozzafuz(l);
    valaszok.igenek = {"A dolgozó nettó bére"};
    EXPECT_TRUE(szamfejt(9, munkaido(9)).levonasok.empty()); // net 19 950
    valaszok.igenek += "A nettó jövedelem alacsonyabb";
    EXPECT_EQ(szamfejt(9, munkaido(9)).fej.egyeble, 5'000);
}

// Enter alone takes nothing from what the law protects, and nobody is asked about an order that takes nothing.
TEST_F(SzamfejtesProba, minimalnyugdij_alatt_enterrel)
{
    EnteresValaszok enter;
    munkakor.bermod = Bermod::OraEsTelj; // without a minimum wage
    ber("1101", 125);                    // 20 000 for 160 hours
    TKtype l;
    l.ssz = 7;
    l.hszaz = 33;
    TKfile.munka().hozzafuz(l);
    const auto kerdezte = [&] { return !enter.kerdesek.filter("alacsonyabb, mint a minimálnyugdíj").isEmpty(); };
    const Szamfejtes sz = szamfejt(9, munkaido(9));
    EXPECT_EQ(Kifizetendo(sz.fej), 13'300);
    EXPECT_TRUE(sz.levonasok.empty());
    EXPECT_TRUE(kerdezte());

    for (const bool aktiv : {false, true}) {
        TKfile.munka().valtoztat(0, [&](TKtype &r) {
            r.aktiv = aktiv;
            r.ossz = aktiv ? 90'000 : 0; // paid off
        });
        enter.kerdesek.clear();
        szamfejt(9, munkaido(9));
        EXPECT_FALSE(kerdezte()) << aktiv;
    }
}
