/*
 * Checks the certificate of contributions: its full text once, and then the rules for bases,
 * allowances and fund membership on single lines. Payroll heads and items are stored by month, an
 * Igazolando picks the relationship or all of them, and the print is compared as text. The same
 * BJtype is often stored again after a few changes, so a field keeps its value until it is reset.
 */
#include "certificates/JarulekIgazolas.h"
#include "certificates/IgazolasProba.h"

namespace
{
class JarulekIgazolasTest : public IgazolasProba
{
protected:
    // With munkaltatoit the lines on what the employer pays are printed too; without it they are
    // left out and the rest is numbered anew.
    static QString lap(const Igazolando &kie, bool munkaltatoit)
    {
        return kinyomtatva([&](Nyomtatas &ny) { JarulekIgazolas(ny, kie, munkaltatoit); });
    }
    // The numbered lines
    static QString osszegek(const QString &lap) { return lap.section("juttatások:\n\n", 1).section("\n\n", 0, 0); }
};
} // namespace

TEST_F(JarulekIgazolasTest, munkaltatoival)
{
    BJtype fej;
    fej.aegbiztd = fej.anyugdd = fej.TBalap = 100'000;
    fej.egbiztd = 7'000;
    fej.nyugdd = 10'000;
    fej.cskj_tegb = 4'000;
    fej.cskj_pegb = 500;
    fej.cskj_nyj = 2'000;
    fej.MNYP = 30;
    fej.MEPJD = 1'500;
    fej.szocado = 19'500;
    fej.UtanaEHO = 1;
    fej.CafjEHO10 = 20;
    fej.CafjEHO27 = 300;
    fej.LevontEHO = 40;
    szamfejtes(1, 12, 1, fej,
               {{"2202", 10.5}, {"2203", 20}, {"3202", 30}, {"3201", 40}, {"3121", 7'320}, {"4301", 100.25}});
    // The same 200.25 is also item 4410 and must be counted once: 100.25 + 200.25 = 300.5. This is
    // printed as 301, and the 38'699.5 that remains as 38'700, each rounded on its own.
    fej.EgyebSzochoKedv = 200.25;
    szamfejtes(2, 12, 1, fej, {{"2202", 11.5}, {"4410", 200.25}, {"157", 5'000}, {"214", 500}, {"8501", 9}});
    NYPtype tagsag;
    tagsag.ssz = 12;
    tagsag.kod = "0012";
    tagsag.pnev = "Próba Pénztár";
    tagsag.nysz = "77";
    tagsag.kezd = "2010.01.01";
    tagsag.jelleg = 1; // a voluntary one
    NYPfile.munka().hozzafuz(tagsag);
    tagsag.jelleg = 0;
    // Ends on the last day of the employment, which still counts as membership although the paper
    // is issued five days later.
    tagsag.vege = "2018.06.15";
    NYPfile.munka().hozzafuz(tagsag);

    const QString teljes = lap({d, jv, "2018.06.20"}, true);
    pdf("JarulekIgazolas");
    EXPECT_EQ(teljes.section('\n', 3), R"(                                    Igazolás
           a 2018 évben levont egyéni és munkáltatói járulékalapot
                             képező juttatásokról


    1. Munkáltató adatai
    1.1 Neve:    Minta Kft.
    1.2 Címe:    8000 Székesfehérvár Fő utca 1.
    1.3 Adószám: 12345678-2-07

    2. Munkavállaló adatai
    2.1 Név:                    Szűcs Ágnes
    2.2 Anyja neve:             Nagy Anna
    2.3 Szül.ideje:             1980.05.06
    2.4 Szül.helye:             Mór
    2.5 TAJ szám:               123 456 789
    2.6 Állandó lakóhelye:      8060 Mór
    2.7 Tartózkod. helye:
    2.8 Munkaviszony iőtartama: 2017.05.01 - 2018.06.15
    2.9 Alkalmazás minősége:    Főfoglalkozású munkaviszony
        FEOR / megnevezés:      4110     Irodai adminisztrátor

    3. Magánnyugdíjpénztár adatai
    Magánnyugdíjpénztár neve   : 0012 Próba Pénztár
    Magánnyugdíjp. nyilv.szám  : 77
    Magánnyugdíjp. belépés kelt: 2010.01.01

    Igazolom a munkáltató részéről, hogy az alábbi összegű járulékalapot képező
    kifizetésben részesült, melyből az egyéni járulékalapot képező juttatások:

     1. Egészségbiztosítási alapot képező jövedelem                           200'000 Ft
     2. Egészségbiztosítási járulék 4+3% (dolgozói)                            14'000 Ft
        - ebből igénybe vett családi járulék kedvezmény                -        9'000 Ft
        Ténylegesen megfizetett egészségbiztosítási járulék                     5'000 Ft
     3. Nyugdíjbiztosítási alapot képező jövedelem                            200'000 Ft
     4. Nyugdíjjárulék 10% nem MNYP tag                                        20'000 Ft
        - ebből igénybe vett családi járulék kedvezmény                -        4'000 Ft
        Ténylegesen megfizetett nyugdíjbiztosítási járulék                     16'000 Ft
     5. Nyugdíjjárulék 10% MNYP tag                                                60 Ft
     6. Kiegészítő tagdíj (saját)                                                  22 Ft
     7. Kiegészítő tagdíj (munkáltatói)                                            20 Ft
     8. Dolgozói önkéntes egészségpénztári befizetés                               30 Ft
     9. Munkáltatói hozzájárulás önsegélyező egészségpénztár befiz.                40 Ft
    10. Munkaerőpiaci járulék (dolgozói)                                        3'000 Ft
    11. Szociális hozzájárulási adó alapja                                    200'000 Ft
    12. Munkáltató által fizetendő szociális hozzájárulási adó                 39'000 Ft
        Ebből az igénybe vett kedvezmény miatt jóváírva               (-)         301 Ft
        Ténylegesen fizetett szociális hozzájárulási adó                       38'700 Ft
    13. Egészségügyi hozzájárulás (munkáltató által fizetett %-os)                642 Ft
    14. Egészségügyi hozzájárulás (munkavállalótól levont %-os)                    80 Ft
    15. Egészségügyi szolgáltatási járulék                                      7'320 Ft
    16. Felszolgálási díj összege                                               5'000 Ft
    17. Felszolgálási díj nyugdíjjáruléka                                         500 Ft


    Kelt: Székesfehérvár, 2018.06.20



                                                             _________________
                                                                  Kifizető
␌)");
}

// A job, a commission of which nothing was paid, and one whose pension contribution goes to a private fund.
TEST_F(JarulekIgazolasTest, csak_a_jarulekos_alapokat_adja_ossze)
{
    // A base counts where a contribution was paid on it. The second relationship has none and adds
    // nothing. The third has paid 7'000 to a private fund, which brings its 70'000 into the
    // pension base: 300'000 + 70'000 = 370'000. The health and social contribution bases stay at
    // 300'000.
    BJtype fej;
    fej.aegbiztd = fej.anyugdd = fej.TBalap = 70'000;
    szamfejtes(1, 12, 2, fej);
    fej.MNYP = 7'000;
    szamfejtes(1, 12, 3, fej);
    fej.aegbiztd = fej.anyugdd = fej.TBalap = 300'000;
    // Must be cleared, as the head is used again and this relationship pays its pension
    // contribution to the state.
    fej.MNYP = 0;
    fej.egbiztd = 21'000;
    fej.nyugdd = 30'000;
    fej.szocado = 58'500;
    szamfejtes(1, 12, 1, fej);
    for (const Integer jvssz : {2, 3})
        ujJogviszony(jvssz, "0-41-000000-001", "2018.01.01");
    // No jvssz is set, so the three relationships are added up.
    JVtype mind;
    mind.ssz = 12;
    const QString sorok = osszegek(lap({d, mind}, true));
    for (const auto &[cim, osszeg] : {std::pair("Egészségbiztosítási alapot képező jövedelem", "300'000"),
                                      {"Nyugdíjbiztosítási alapot képező jövedelem", "370'000"},
                                      {"Szociális hozzájárulási adó alapja", "300'000"}})
        EXPECT_EQ(sorok.section(cim, 1).section(" Ft", 0, 0).trimmed(), osszeg) << cim;
}

// In each month, as on its payslip: what is too much in one takes nothing off the tax of another.
TEST_F(JarulekIgazolasTest, a_kedvezmeny_legfeljebb_a_havi_szocho)
{
    BJtype fej;
    fej.szocado = 19'500;
    fej.EgyebSzochoKedv = 18'000;
    szamfejtes(1, 12, 1, fej, {{"4301", 6'000}, {"4410", 18'000}}); // 19 500 of these 24 000
    fej.EgyebSzochoKedv = 0;
    // 19.5 % of 50'000 is 9'750, well below the 19'500 of the month.
    fej.RehabKedvAlap = 50'000;
    szamfejtes(2, 12, 1, fej); // 9 750
    // 19'500 + 9'750 = 29'250 is taken off and 9'750 of the 39'000 remains. A limit on the yearly
    // sum instead would let 24'000 + 9'750 = 33'750 through.
    const QString sorok = osszegek(lap({d, jv}, true));
    EXPECT_TRUE(
        sorok.contains("jóváírva               (-)      29'250 Ft\n"
                       "        Ténylegesen fizetett szociális hozzájárulási adó                        9'750 Ft"))
        << sorok.toStdString();
}

TEST_F(JarulekIgazolasTest, csak_a_dolgozoe)
{
    BJtype fej; // a base of which nothing was paid
    fej.aegbiztd = fej.anyugdd = 100'000;
    szamfejtes(1, 12, 1, fej);
    NYPtype tagsag;
    tagsag.ssz = 12;
    tagsag.kezd = "2010.01.01";
    // Membership is looked up on the last day of the employment, 15 June, so this one is over by a
    // day and the paper shows dashes.
    tagsag.vege = "2018.06.14"; // ended before the employment did
    NYPfile.munka().hozzafuz(tagsag);
    // With this setting the name from the configuration stands under the signature line in place
    // of the general word.
    CONFIGrek.kif_nev = 1;
    CONFIGrek.cegnev = "Minta Holding";

    const QString teljes = lap({d, jv}, false);
    // The bases of 100'000 must print as 0, and the employer's lines are absent, so the labour
    // market contribution moves up from number 10 to 8.
    EXPECT_EQ(osszegek(teljes),
              R"(     1. Egészségbiztosítási alapot képező jövedelem                                 0 Ft
     2. Egészségbiztosítási járulék 4+3% (dolgozói)                                 0 Ft
        - ebből igénybe vett családi járulék kedvezmény                -            0 Ft
        Ténylegesen megfizetett egészségbiztosítási járulék                         0 Ft
     3. Nyugdíjbiztosítási alapot képező jövedelem                                  0 Ft
     4. Nyugdíjjárulék 10% nem MNYP tag                                             0 Ft
        - ebből igénybe vett családi járulék kedvezmény                -            0 Ft
        Ténylegesen megfizetett nyugdíjbiztosítási járulék                          0 Ft
     5. Nyugdíjjárulék 10% MNYP tag                                                 0 Ft
     6. Kiegészítő tagdíj (saját)                                                   0 Ft
     7. Dolgozói önkéntes egészségpénztári befizetés                                0 Ft
     8. Munkaerőpiaci járulék (dolgozói)                                            0 Ft
     9. Egészségügyi hozzájárulás (munkavállalótól levont %-os)                     0 Ft)");
    EXPECT_TRUE(teljes.contains("Magánnyugdíjpénztár neve   : ----\n    Magánnyugdíjp. nyilv.szám  :\n"));
    EXPECT_TRUE(teljes.contains("__________________\n" + KarakterSor(' ', 68) + "Minta Holding\n\n␌"));

    // Without an end of employment the date of issue decides, and 14 June is still within the
    // membership.
    jv.kilep = UresDatum; // still a member on the date of issue
    EXPECT_TRUE(lap({d, jv, "2018.06.14"}, false).contains("Magánnyugdíjp. belépés kelt: 2010.01.01"));
}

// For simplified employment the paper can be about a single payroll. While none is set, the two
// months give 2 * 100 = 200; once kie.szamfejtes is filled, its own 100 is shown, along with the 5
// of item 3202.
TEST_F(JarulekIgazolasTest, egyszerusitett_foglalkoztatas)
{
    jv.jelleg = 48;
    BJtype fej;
    fej.MEPJD = 100;
    szamfejtes(1, 12, 1, fej, {{"3202", 5}});
    szamfejtes(2, 12, 1, fej);
    Igazolando kie(d, jv);
    EXPECT_TRUE(osszegek(lap(kie, false)).contains(" 200 Ft")); // without a payroll of its own: the year
    kie.szamfejtes = fej;
    const QString egy = osszegek(lap(kie, false));
    EXPECT_TRUE(egy.contains(" 100 Ft") && egy.contains(" 5 Ft"));
}
