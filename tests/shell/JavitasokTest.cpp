#include "payroll/SzamfejtesProba.h"
#include "rules/BerOsszegek.h"
#include "shell/AdatFrissites.h"

// A company that an earlier program has set up. Of a rent of 300 000 the tax is 40 500; until it was corrected, a
// health contribution of 42 000 was taken, too.
TEST_F(SzamfejtesProba, a_program_javitasai_elerik_a_korabban_keszult_ceget)
{
    const KozpontiTablak tablak("2018");
    for (const JRtype &regi : tablak.javitottJogcimek)
        JOGCfile.munka().atir([&](auto &lista) { std::ranges::replace(lista, regi.kod, regi, &JRtype::kod); });
    for (KONTtype regi : tablak.javitottKonyveles) {
        if (regi.jogcim == "5112    ")
            regi.nev = JobbraToltes("EHO ingatlan bérbeadás után ({EHO}%)", 50);
        if (regi.jogcim == "1958    ")
            regi.kovetel = "479     "; // somebody has changed it
        KONTfile.munka().hozzafuz(regi);
    }
    ber("1259", 300'000);
    ber("5112", 14);
    ber("4104", 10);
    const auto berbeadas = [&] {
        const Szamfejtes sz = szamfejt(3, munkaido(3));
        return std::vector<double>{tetel(sz, "5112"), sz.fej.LevEHOalap, Kifizetendo(sz.fej)};
    };
    EXPECT_EQ(berbeadas(), (std::vector<double>{42'000, 300'000, 217'500}));

    JavitasokAtvezetese();
    EXPECT_EQ(berbeadas(), (std::vector<double>{0, 0, 259'500}));
    EXPECT_EQ(SzokozTorles(BERTABLAfile.munka().olvas(1).nev), "EHO ingatlan bérbeadás után (2018-tól nincs)");
    EXPECT_EQ(BERTABLAfile.munka().olvas(2).erteke, 10);
    QStringList szamlak;
    for (const KONTtype &sz : KONTfile.munka().rekordok())
        szamlak += SzokozTorles(sz.jogcim) + ' ' + SzokozTorles(sz.tartozik) + ' ' + SzokozTorles(sz.kovetel);
    EXPECT_EQ(szamlak, QStringList({"1953 479 471", "1958 551 479", "4104 561 463", "5112 471 463", "9002 471 361"}));
    EXPECT_EQ(KONTfile.munka().olvas(3).nev, BERTABLAfile.munka().olvas(1).nev);
    const auto lista = JOGCfile.munka().rekordok();
    for (const JRtype &uj : tablak.jogcimek)
        EXPECT_EQ(std::ranges::find(lista, uj.kod, &JRtype::kod)->nev, uj.nev);
}
