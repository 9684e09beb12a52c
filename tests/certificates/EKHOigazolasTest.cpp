/*
 * Checks the EKHO certificate in two ways: one whole page letter by letter, and the choice of the
 * table cell for several kinds of employment and tax. Payroll items are stored first, then an
 * Igazolando is built from the employee and the relationship, and EKHOellenorzes and EKHOigazolas
 * both work from it. The check gives the messages, while the certificate prints the table and
 * leaves its cells empty where the income cannot be classified.
 */
#include "certificates/EKHOigazolas.h"
#include "Papiron.h"
#include "certificates/IgazolasProba.h"

namespace
{
class EKHOigazolasTest : public IgazolasProba
{
protected:
    // Prints on a default Nyomtatas, which will do here because the caller reads single cells and
    // not the layout of the page.
    static QString lap(const Igazolando &kie)
    {
        return kinyomtatva([&](Nyomtatas &ny) { EKHOigazolas(ny, kie); });
    }
};
} // namespace

TEST_F(EKHOigazolasTest, minden_jogviszony_bevetele_egy_lapon)
{
    jv.EKHOhatar = 1;
    // 9'500 + 4'000 + 1'500 = 15'000 is 15 % of 100'000. Item 1101 is ordinary pay and must stay
    // out of the income, which would otherwise end in 7.
    szamfejtes(1, 12, 1, {}, {{"1141", 100'000}, {"2016", 9'500}, {"2017", 4'000}, {"2018", 1'500}, {"1101", 7}});
    szamfejtes(12, 12, 2, {}, {{"1143", 200'000}, {"2016", 19'000}, {"2017", 8'000}, {"2018", 3'000}});
    // Belongs to employee 13; if it were counted, the sums would end in 1.
    szamfejtes(12, 13, 1, {}, {{"1141", 1}, {"2016", 1}});

    const Igazolando kie(d, jv, "2018.12.20");
    // No message is queued, as the limit is set and all three tax items are there.
    EKHOellenorzes(kie);
    Nyomtatas ny(Tajolas::Fekvo);
    EKHOigazolas(ny, kie);
    // The printing has to be finished before pdf() and nyomtatottBetuk() take the result.
    ny.NyomtatasVege();
    pdf("EKHOigazolas");
    expectPapiron();
    // Blanks at the ends of lines are dropped and the first three lines are cut off, so the
    // comparison starts at the title.
    EXPECT_EQ(nyomtatottBetuk().replace(QRegularExpression(" +\n"), "\n").section('\n', 3),
              R"(                          Igazolás*

          a magánszemély részére a 2018. évben az egyszerűsített közteherviselési hozzájárulás szerint adózott
                bevételekről és a levont adóról, valamint a magánszemély által átvállalt kötelezettségről

        1. Az igazolás kiállítójának
        1.1. megnevezése:       Minta Kft.
        1.2. székhelye:         8000 Székesfehérvár Fő utca 1.
        1.3. adószáma:          12345678-2-07

        2. A magánszemély
        2.1. neve:              Szűcs Ágnes
        2.2. adóazonosító jele: 8412345678
        2.3. lakóhelye:         8060 Mór
        2.4. FEOR szám(mal azonosított foglalkozás): 4110     Irodai adminisztrátor
        2.5. Az EKHO alkalmazására jogosító értékhatár (1,2,3): 1

        ┌───────────────────────────────────────────────────────────────────┬─────────────────────┬─────────────────────┬─────────────────────┐
        │                                                                   │         15%         │        11,1%        │         9,5%        │
        │ 3.  Az egyszerűsített közteherviselési hozzájárulás alkalmazására ├──────────┬──────────┼──────────┬──────────┼──────────┬──────────┤
        │     tett nyilatkozat alapján adózott bevétel és adója             │  Bevétel │  Levont  │  Bevétel │  Levont  │  Bevétel │  Levont  │
        │                                                                   │          │    adó   │          │    adó   │          │    adó   │
        ├───────────────────────────────────────────────────────────────────┼──────────┼──────────┼──────────┼──────────┼──────────┼──────────┤
        │ 3.1 Az EKHO alkalmazására jogosító munkaviszonyból származó       │   300'000│    45'000│          │          │          │          │
        │     bevétel és levont adója                                       │          │          │          │          │          │          │
        ├───────────────────────────────────────────────────────────────────┼──────────┼──────────┼──────────┼──────────┼──────────┼──────────┤
        │ 3.2 Az EKHO alkalmazására jogosító személyes közreműködésre       │          │          │          │          │          │          │
        │     tekintettel megszerzett bevétel és levont adója               │          │          │          │          │          │          │
        │     Nyilatkozattal a magánsz. átvállalta az EKHO megfizetését [ ] │          │          │          │          │          │          │
        ├───────────────────────────────────────────────────────────────────┼──────────┼──────────┼──────────┼──────────┼──────────┼──────────┤
        │ 3.3 Az EKHO alkalmazására jogosító megbízásos jogviszony alapján  │          │          │          │          │          │          │
        │     megszerzett önálló tevékenységből származó bevétel és adója   │          │          │          │          │          │          │
        │     Nyilatkozattal a magánsz. átvállalta az EKHO megfizetését [ ] │          │          │          │          │          │          │
        └───────────────────────────────────────────────────────────────────┴──────────┴──────────┴──────────┴──────────┴──────────┴──────────┘

        4. A levont adóból a 9,5%-os személyi jövedelemadó összege: 28'500 Ft
        5. Megjegyzés: ________________________________________________________________________________________________________________

        * Az igazolás az egyszerűsített közteherviselési hozzájárulásról szóló 2005. évi CXX. törvény 13. § (6) bekezdése alapján,
           legalább a táblázatban jelölt adatokat tartalmazza.
        ** Az igazolásban jelölni kell, ha az EKHO megállapítását, bevallását és megfizetését a magánszemély
          az idézett törvény 5. § (3) bekezdése szerint a kifizetőtől átvállalta. Ebben az esetben a táblázatnak csak a
          bevétel oszlopa kitöltött.


        Székesfehérvár, 2018.12.20                                                 __________________
                                                                                    cégszerű aláírás
␌)");
}

TEST_F(EKHOigazolasTest, besorolas)
{
    // One case of the table: the identifier of the relationship, its payroll items, the row and
    // column where the income must appear, counted from 0, and the end of the expected message,
    // empty if there is none.
    struct Eset {
        const char *azon;
        std::vector<Tetel> tetelek;
        int sor, oszlop; // -1: no cell
        const char *hiba;
    };
    const QString eleje = "Nem tudom besorolni az EKHO táblázatba Szűcs Ágnes ";
    const char *kulcs = "jövedelmeit (15; 11,1; 9,5%). Kérem ellenőrizze!";
    // Any limit but 0 keeps the message about the limit away, so that the cases can bring up the
    // one about classification alone.
    jv.EKHOhatar = 2;
    // The second group of the identifier picks the row: 20, 36 and 41 give rows 0, 1 and 2, and 99
    // gives none. The tax items present pick the column: 2016, 2017 and 2018 together mean 15 %,
    // 2016 with 2018 means 11.1 %, and 2016 alone 9.5 %. Other sets fit no column. The amounts
    // play no part in it, since 11 is far below 9.5 % of 777.
    for (int honap = 0;
         const Eset &eset :
         {Eset{"0-20-000000-001", {{"1141", 777}, {"2016", 5}, {"2018", 6}}, 0, 1, ""},
          {"0-36-000000-001", {{"1141", 777}, {"2016", 11}}, 1, 2, ""},
          {"0-41-000000-001", {{"1141", 777}, {"2016", 5}, {"2017", 4}, {"2018", 2}}, 2, 0, ""},
          {"0-20-000000-001", {{"1141", 777}, {"2017", 11}}, -1, -1, kulcs},
          {"0-20-000000-001", {{"1141", 777}, {"2016", 5}, {"2017", 6}}, -1, -1, kulcs},
          {"0-99-000000-001", {{"1141", 777}, {"2016", 11}}, -1, -1, "foglalkoztatás módját. Kérem ellenőrizze!"}}) {
        // The increment stands inside the trace and drives the cases: the first gets month 1 and
        // employee 101, the last month 6 and employee 106. With an employee of its own, no case
        // adds to the sums of another.
        SCOPED_TRACE(++honap);
        d.ssz = 100 + honap;
        // Employee and relationship must carry the same number, or the payroll stored below would
        // not belong to them.
        jv.ssz = d.ssz;
        jv.azon = eset.azon;
        szamfejtes(honap, d.ssz, 1, {}, eset.tetelek);
        const Igazolando kie(d, jv);
        if (*eset.hiba)
            valaszok.var(eleje + eset.hiba);
        EKHOellenorzes(kie);
        // Picks the first line of each of the three rows. The heading "3.  Az" does not match,
        // because the pattern wants a digit right after the point.
        const QStringList sorok = lap(kie).split('\n').filter(QRegularExpression("│ 3\\.[123] "));
        ASSERT_EQ(sorok.size(), 3);
        for (int sor = 0; sor < 3; ++sor)
            for (int oszlop = 0; oszlop < 3; ++oszlop) {
                // Field 0 is the margin and field 1 the text of the row, so the pairs of income
                // and tax are fields 2-3, 4-5 and 6-7 for columns 0, 1 and 2.
                const QStringList cellak = sorok[sor].section(u'│', 2 + 2 * oszlop, 3 + 2 * oszlop).split(u'│');
                const bool ez = sor == eset.sor && oszlop == eset.oszlop;
                // All nine cells are looked at, so an amount printed in a second place fails too.
                // In the cases with a cell the tax items add up to 11, and with row -1 every cell
                // has to be empty.
                EXPECT_EQ(cellak[0].trimmed() + '|' + cellak[1].trimmed(), ez ? "777|11" : "|");
            }
    }
    // jv still has the identifier with 99 from the last case, so both messages come, the one about
    // the limit first.
    jv.EKHOhatar = 0;
    valaszok.var("Nincs beállítva a jogviszony lapon az EKHO értékhatár! Hibás lesz az igazolás!")
        .var(eleje + "foglalkoztatás módját. Kérem ellenőrizze!");
    EKHOellenorzes({d, jv});
}
