/*
 * Calculates payrolls and compares the amounts on the payslip, the wage card, the tables and the
 * certificates, so that a paper that adds up differently stands out. In each test ber puts items
 * into the wage table and szamfejt calculates a month from it. Where papers are printed, the
 * results are first appended to the files, since the reports read them from there. lap prints a
 * report into text, and sora and szamai find amounts in it by the words in front of them. Tests of
 * changed law rewrite the tables with ProbaEv and call tablak() before they calculate.
 */
#include "ProbaEv.h"
#include "certificates/Adatlap.h"
#include "certificates/EgyebJovedelemIgazolas.h"
#include "certificates/JarulekIgazolas.h"
#include "certificates/JovedelemIgazolas.h"
#include "certificates/KeresetiIgazolas.h"
#include "certificates/RendszeresJovedelmek.h"
#include "payslips/BerlapProba.h"
#include "reports/AdoEsJarulekAlapok.h"
#include "reports/Berkarton.h"
#include "reports/JarulekEsAdoTabla.h"
#include "store/Szamok.h"

#include <QRegularExpression>

namespace
{
// Takes any callable that prints on a Nyomtatas; the text is read after NyomtatasVege(), when the
// last page is complete.
template <class F> QString lap(F jelentes)
{
    Nyomtatas ny;
    jelentes(ny);
    ny.NyomtatasVege();
    return nyomtatottBetuk();
}

// What follows a text in its line.
QString sora(const QString &lap, const QString &eleje)
{
    // The first occurrence of eleje counts, so it must not stand earlier on the page. Runs of
    // blanks shrink to one, which keeps the expected texts free of column widths. If eleje is not
    // found, the result is empty.
    return lap.section(eleje, 1).section('\n', 0, 0).simplified();
}

// The amounts in it.
std::vector<double> szamai(const QString &lap, const QString &eleje)
{
    // Digits with apostrophes between the thousands and perhaps a decimal comma. The apostrophes
    // are removed before the conversion: 58'500 is read as 58500.
    static const QRegularExpression SZAM("-?[0-9][0-9']*(,[0-9]+)?");
    std::vector<double> szamok;
    for (const auto &m : SZAM.globalMatch(sora(lap, eleje)))
        szamok.push_back(SzovegbolSzam(m.captured().remove(u'\'')));
    return szamok;
}
} // namespace

// What an employee is given must agree: the certificates with the payroll and with the wage card.
TEST_F(SzamfejtesProba, az_igazolasok_a_szamfejtessel_egyeznek)
{
    ber("1101", 300'000);
    const Szamfejtes sz = szamfejt(5, munkaido(5));
    // Certificates get just the employee and the relationship, so they can find the amounts in the
    // files alone; all of it has to be stored before the first print.
    BJfile.munka(5).hozzafuz(sz.fej);
    for (const MunkaTetel &t : sz.tetelek)
        JRfile.munka(5).hozzafuz(t);
    DOLGfile.munka().hozzafuz(dolgozo);
    JVfile.munka().hozzafuz(jogviszony);

    // 10 % pension contribution, 7 % and 1.5 % health and labour market contribution, 15 % income tax
    const std::vector<JogviszonySor> kik{{dolgozo, jogviszony, munkakor, {}}};
    EXPECT_EQ(sora(lap([&](Nyomtatas &ny) { Berkartonok(ny, kik, {}); }), "│Ö:"),
              "300'000 0 0 300'000 0 0 0 0 │ 58'500 4'500 │ 300'000 30'000 300'000 21'000 4'500 0 │ 300'000 45'000│");
    const QString adatlap = lap([&](Nyomtatas &ny) { Adatlap(ny, {dolgozo, jogviszony}); });
    EXPECT_TRUE(sora(adatlap, "│  1.│").endsWith("│ 300000│"));
    EXPECT_TRUE(sora(adatlap, "│ 65.│").endsWith("│ 45000│"));
    // The month shows 30'000 + 21'000 = 51'000 for pension and health; the 4'500 for the labour
    // market is not part of it.
    EXPECT_EQ(sora(adatlap, "│ 5. Május"), "│ 300000 │ 51000 │ │ 51000 │");
    const QString jarulek = lap([&](Nyomtatas &ny) { JarulekIgazolas(ny, {dolgozo, jogviszony}, true); });
    EXPECT_EQ(sora(jarulek, "járulék 4+3% (dolgozói)"), "21'000 Ft");
    EXPECT_EQ(sora(jarulek, "nem MNYP tag"), "30'000 Ft");
    EXPECT_EQ(sora(jarulek, "Munkaerőpiaci járulék (dolgozói)"), "4'500 Ft");
    EXPECT_EQ(sora(jarulek, "fizetendő szociális hozzájárulási adó"), "58'500 Ft");
}

// The next year is prepared in its tables alone: with five other rates in them, everything that is calculated and
// printed follows.
TEST_F(SzamfejtesProba, a_kovetkezo_ev_a_tablaibol_el)
{
    // The fields are name, first month and value. The tab after the value belongs to the pattern,
    // so that 15 cannot match the beginning of a longer number.
    ProbaEv(mappa, "2019", [](QString &torveny) {
        for (const auto &[regi, uj] : {std::pair("Szja\t1\t15\t", "Szja\t1\t16\t"),
                                       {"Nyugdijjarulek\t1\t10\t", "Nyugdijjarulek\t1\t11\t"},
                                       {"TermeszetbeniEgbizt\t1\t4\t", "TermeszetbeniEgbizt\t1\t5\t"},
                                       {"Szocho\t1\t19.5\t", "Szocho\t1\t17.5\t"},
                                       {"SzakkSzazalek\t1\t1.5\t", "SzakkSzazalek\t1\t2\t"}}) {
            // replace() says nothing when it finds nothing, and the test would then go on with the
            // old rate.
            ASSERT_TRUE(torveny.contains(regi));
            torveny.replace(regi, uj);
        }
    });
    MaiDatum = "2019.06.03";
    // Comes after ProbaEv, so that the calculation works with the changed rates.
    tablak();
    dolgozo.vez_nev1 = "Próba";
    ber("1101", 300'000);
    const Szamfejtes sz = szamfejt(5, munkaido(5));
    BJfile.munka(5).hozzafuz(sz.fej);
    HMIfile.munka(5).hozzafuz(sz.munkaido);
    for (const MunkaTetel &t : sz.tetelek)
        JRfile.munka(5).hozzafuz(t);
    DOLGfile.munka().hozzafuz(dolgozo);
    JVfile.munka().hozzafuz(jogviszony);
    JVMfile.munka().hozzafuz(munkakor);

    const QString berlap =
        lap([&](Nyomtatas &ny) { BerszamfejtoLap(ny, SzamfejtesBerlapja(5, *this, sz), Nyelv::Magyar); });
    // 16 % tax, 11 % pension, 5 + 3 = 8 % health and an unchanged 1.5 % for the labour market
    // leave 190'500 of the 300'000.
    EXPECT_EQ(szamai(berlap, "Nettó kifizetendő összesen:").at(0), 300'000 - 48'000 - 33'000 - 24'000 - 4'500);
    const std::vector<JogviszonySor> kik{{dolgozo, jogviszony, munkakor, {}}};
    EXPECT_EQ(sora(lap([&](Nyomtatas &ny) { Berkartonok(ny, kik, {}); }), "│Ö:"),
              "300'000 0 0 300'000 0 0 0 0 │ 52'500 6'000 │ 300'000 33'000 300'000 24'000 4'500 0 │ 300'000 48'000│");
    // The rate in the caption has to follow the table as well, besides the amount of 17.5 % of
    // 300'000.
    EXPECT_TRUE(sora(lap([](Nyomtatas &ny) { JarulekEsAdoTabla(ny, {}); }), "Szociális hozzájárulási adó (17,5%)")
                    .contains("52'500"));
    const QString jarulek = lap([&](Nyomtatas &ny) { JarulekIgazolas(ny, {dolgozo, jogviszony}, true); });
    // One of the two parts of the health contribution was raised from 4 to 5, and the caption has
    // to show it next to the 8 % of 300'000.
    EXPECT_EQ(sora(jarulek, "járulék 5+3% (dolgozói)"), "24'000 Ft");
    EXPECT_EQ(sora(jarulek, "fizetendő szociális hozzájárulási adó"), "52'500 Ft");
    EXPECT_TRUE(sora(lap([&](Nyomtatas &ny) { Adatlap(ny, {dolgozo, jogviszony}); }), "│ 65.│").endsWith("│ 48000│"));
}

// A change within the year reaches the items of wage tables and templates, which stand there with January's values.
TEST_F(SzamfejtesProba, az_ev_kozben_valtozo_torveny_a_honapjatol_el)
{
    // A name may have several rows, each valid from its month on: July gets 17.5 while January
    // keeps 19.5. The second limit is a plain number in place of the formula, so that the expected
    // amounts are easy to follow.
    ProbaEv(mappa, "2019", [](QString &torveny) {
        torveny.replace("Szocho\t1\t19.5", "Szocho\t7\t17.5\nSzocho\t1\t19.5");
        torveny.replace("KozfoglHatar\t1\t130%*KozfoglBer", "KozfoglHatar\t7\t120000\nKozfoglHatar\t1\t100000");
    });
    tablak();
    ber("1101", 300'000);
    ber("4402", 9.75);
    ber("4411", 9.75); // only the amount of this one is limited
    ber("5119", 5);    // somebody has set it
    // Gives the amounts of the four items in a fixed order and then the name of item 5119, which
    // contains the rate. Codes are stored filled up with blanks to eight characters, hence the
    // long literal.
    const auto tetelek = [&](int honap) {
        const Szamfejtes sz = szamfejt(honap, munkaido(honap));
        QStringList mind;
        for (const char *kod : {"2121", "4402", "4411", "5119"})
            mind += QString::number(tetel(sz, kod));
        for (const MunkaTetel &t : sz.tetelek)
            if (t.kod == "5119    ")
                mind += SzokozTorles(t.nev);
        return mind.join(' ');
    };
    // The rate of 9.75 is half of 19.5, and 9.75 % of 100'000 is 9'750 for both items.
    EXPECT_EQ(tetelek(6), "58500 9750 9750 15000 EHO utána fizetendő (19,5%)");
    // Half of 17.5 is 8.75. Item 4402 stays on its base of 100'000 and gives 8'750, while 4411
    // follows the new limit: 8.75 % of 120'000 is 10'500. The 5 % of item 5119 was set by hand and
    // must stay 15'000, though the rate in its name changes.
    EXPECT_EQ(tetelek(7), "52500 8750 10500 15000 EHO utána fizetendő (17,5%)");
}

// The contribution on dividends has ended, the employer's on favoured benefits has not.
TEST_F(SzamfejtesProba, a_levont_eho_vege_nem_szunteti_meg_a_juttatasoket)
{
    // The line break at the front ties the pattern to the row named EHO, so a longer name that
    // ends in the same letters is left alone.
    ProbaEv(mappa, "2019", [](QString &torveny) { torveny.replace("\nEHO\t1\t14", "\nEHO\t1\t0"); });
    tablak();
    ber("1951", 1'000'000);
    ber("5111", TorvenyEkkor(3).EHO);
    ber("85031", 10'000);
    const Szamfejtes sz = szamfejt(3, munkaido(3));
    // The two amounts must not hang on the same rate: the one withheld falls to 0 with the table,
    // the one on the benefit keeps its 14 %.
    EXPECT_EQ(sz.fej.LevontEHO, 0);
    EXPECT_EQ(sz.fej.CafjEHO10, 1'652); // 14 % of 1.18 * 10 000
}

// A year with a premium in February, an allowance for three children in March, sick leave, sick pay, and half a month
// at the end. What the payslips add up to stands on many papers.
TEST_F(SzamfejtesProba, egy_ev_osszegei_minden_papiron_egyeznek)
{
    using Szamok = std::vector<double>;
    const QString evVege = "2019.01.10";
    dolgozo.vez_nev1 = "Próba";
    jogviszony.kilep = "2018.06.15";
    jogviszony.csalkedv = 1;
    DOLGfile.munka().hozzafuz(dolgozo);
    JVfile.munka().hozzafuz(jogviszony);
    ber("1101", 300'000);
    // Takes back the record added last, so it fits right after the month that needed the record,
    // before another is added.
    const auto utolsoNelkul = [](auto &rekordok) { rekordok.pop_back(); };

    double brutto = 0, netto = 0;
    // Calculates a month, stores it, and reads gross and net from the printed payslip, not from
    // the calculated record. The running totals therefore hold what the employee has seen. The
    // months must be called in order, since the sick pay of May builds on the earlier ones.
    const auto honapBere = [&](int honap, const std::vector<Napok> &tavollet = {}) {
        const Szamfejtes sz = szamfejt(honap, munkaido(honap, tavollet));
        BJfile.munka(honap).hozzafuz(sz.fej);
        HMIfile.munka(honap).hozzafuz(sz.munkaido);
        for (const MunkaTetel &t : sz.tetelek)
            JRfile.munka(honap).hozzafuz(t);
        const QString berlap =
            lap([&](Nyomtatas &ny) { BerszamfejtoLap(ny, SzamfejtesBerlapja(honap, *this, sz), Nyelv::Magyar); });
        brutto += szamai(berlap, "Bruttó jövedelem összesen:").at(0);
        const double kifizetve = szamai(berlap, "Nettó kifizetendő összesen:").at(0);
        netto += kifizetve;
        return kifizetve;
    };
    // 300'000 less 15 % tax, 10 % pension, 7 % health and 1.5 % labour market contribution, so
    // 66.5 % remains.
    EXPECT_EQ(honapBere(1), 199'500);
    ber("1111", 100'000, [](JRtype &t) { t.jovtip = 1; });
    // 66.5 % of 400'000, the wage and the premium together.
    EXPECT_EQ(honapBere(2), 266'000);
    // Without this the premium would be paid again in March.
    BERTABLAfile.munka().atir(utolsoNelkul);
    CSALSZABtype csalad;
    csalad.ssz = dolgozo.ssz;
    // The arrays are filled from index 1. Three times 220'000 is more than the pay of 300'000, so
    // no tax is left in March, and the rest of the allowance covers the pension and health
    // contributions. Just the 4'500 is withheld.
    for (int i = 1; i <= 3; ++i) {
        csalad.eltart[i] = 1;
        csalad.mert[i] = 220'000;
    }
    CSALSZABfile.munka().hozzafuz(csalad);
    EXPECT_EQ(honapBere(3), 295'500); // 21 000 and 30 000 of the contributions stay with the employee
    CSALSZABfile.munka().atir(utolsoNelkul);
    // April has 277'500 gross, 22'500 less than a full month, and each deduction is rounded on its
    // own. In May the 1'277'500 is the gross of January to April and 120 their calendar days; 60 %
    // of a day's share is 6'388 rounded, ten days give 63'880, and that bears 15 % tax but no
    // contributions.
    EXPECT_EQ(honapBere(4, {{9, 13, NapKod::Betegszabadsag}}), 184'537);
    // 13 of 21 days, and 60 % of ten days at 1 277 500 / 120
    EXPECT_EQ(honapBere(5, {{7, 16, NapKod::Tappenz}}), 177'798);
    EXPECT_EQ(honapBere(6, {{16, 30, NapKod::NemAlkalmazott}}), 104'501); // 11 of 21

    const std::vector<JogviszonySor> kik{{dolgozo, jogviszony, munkakor, {}}};
    const QString karton = lap([&](Nyomtatas &ny) { Berkartonok(ny, kik, {}); });
    const Szamok ev = szamai(karton, "│Ö:");
    // The columns are taken by position below, so a changed layout has to stop the test here.
    ASSERT_EQ(ev.size(), 18u);
    const double szochoAlap = ev[3], szocho = ev[8], szakkepzesi = ev[9], nyugdijAlap = ev[10], nyugdij = ev[11],
                 egbiztAlap = ev[12], egbizt = ev[13], mepj = ev[14], adoalap = ev[16], szja = ev[17];
    EXPECT_EQ(ev[0] + ev[1], brutto);
    EXPECT_EQ(adoalap, brutto);
    EXPECT_EQ(szamai(karton, "Nettó bér:").back(), netto);
    // This table shows the contributions before the family allowance, so the 30'000 and 21'000 of
    // March are added back to what was really paid.
    EXPECT_EQ(szamai(lap([](Nyomtatas &ny) { AdoEsJarulekAlapok(ny, {}); }), "Próba"),
              (Szamok{adoalap, szja, 0, 0, szochoAlap, szocho, nyugdijAlap, nyugdij + 30'000, szochoAlap, szakkepzesi,
                      egbiztAlap, egbizt + 21'000 + mepj}));

    const Igazolando kie(dolgozo, jogviszony);
    const QString adatlap = lap([&](Nyomtatas &ny) { Adatlap(ny, kie); });
    EXPECT_EQ(szamai(adatlap, "│ 18.│"), Szamok{adoalap});
    EXPECT_EQ(szamai(adatlap, "│ 65.│"), Szamok{szja});
    // Base, contributions before the allowance, the allowance itself, and what was paid.
    EXPECT_EQ(szamai(adatlap, "│13. Összesen"),
              (Szamok{egbiztAlap, nyugdij + egbizt + 51'000, 51'000, nyugdij + egbizt}));

    const QString jarulek = lap([&](Nyomtatas &ny) { JarulekIgazolas(ny, kie, true); });
    for (const auto &[cim, osszeg] : {std::pair("Egészségbiztosítási alapot képező jövedelem", egbiztAlap),
                                      {"Ténylegesen megfizetett egészségbiztosítási járulék", egbizt},
                                      {"Nyugdíjbiztosítási alapot képező jövedelem", nyugdijAlap},
                                      {"Ténylegesen megfizetett nyugdíjbiztosítási járulék", nyugdij},
                                      {"Munkaerőpiaci járulék (dolgozói)", mepj},
                                      {"Szociális hozzájárulási adó alapja", szochoAlap},
                                      {"fizetendő szociális hozzájárulási adó", szocho}})
        EXPECT_EQ(szamai(jarulek, cim), Szamok{osszeg}) << cim;

    const QString egbiztIgazolas = lap([&](Nyomtatas &ny) { JovedelemIgazolas(ny, kie); });
    // The premium of February is not part of this income, hence 100'000 less.
    EXPECT_EQ(szamai(egbiztIgazolas, "│ Összesen"), (Szamok{egbiztAlap - 100'000}));
    const QString jovedelmek = lap([&](Nyomtatas &ny) { RSZjovedelmek(ny, kik, evVege); }).section("Próba", 1);
    // A row of this paper takes two lines. The bar put in front makes the rest of the first line
    // readable by szamai, the line break leads to the second, and the last amounts of the two give
    // the gross together.
    EXPECT_EQ(szamai("│" + jovedelmek, "│").back() + szamai(jovedelmek, "\n").back(), brutto);

    const auto honapok = KorabbiHonapok(dolgozo, jogviszony, evVege);
    const QString egyeb = lap([&](Nyomtatas &ny) {
        EgyebJovedelemIgazolas(ny, dolgozo, honapok, {.cel = {}, .datum = evVege, .idoszak = 4});
    });
    // Starts from six zeros and adds the rows month by month. transform stops at the shorter
    // range, so a month without a row adds nothing.
    Szamok egyebOsszesen(6);
    for (int honap : HonapTartomany())
        std::ranges::transform(egyebOsszesen, szamai(egyeb, "2018 " + NullaToltes(honap, 2)), egyebOsszesen.begin(),
                               std::plus());
    EXPECT_EQ(egyebOsszesen, (Szamok{brutto, szja, egbizt, nyugdij, mepj, netto}));
    // The divisor is 12 although the employment ended in June.
    EXPECT_EQ(IgazoltAtlagkereset(kik[0], honapok, {.fajta = 3}), EgeszreKerekites(netto / 12));
}
