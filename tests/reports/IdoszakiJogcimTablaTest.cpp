/*
 * Checks the yearly table of pay items by its printed text, which has the month's total, the
 * running total and rounded thousands for each code. The tests store small payrolls with
 * szamfejtes, then print either through the window, as a user would, or directly with lista.
 * szurve cuts January and February out of the text, and the amounts used with it show by their
 * digits whose pay was counted.
 */
#include "reports/IdoszakiJogcimTabla.h"
#include "AblakTeszt.h"
#include "Papiron.h"
#include "payslips/HonapProba.h"
#include "reports/ablak/TIJTform.h"
#include "store/ablak/TNyomt.h"

namespace
{
class IdoszakiJogcimTablaTest : public HonapProba
{
protected:
    // What of the code 1101 a choice leaves, as the total of January and February.
    static QString szurve(const JogcimTablaSzures &szures)
    {
        const QString szoveg = lista([&](Nyomtatas &ny) { IdoszakiJogcimTabla(ny, szures); }, Tajolas::Fekvo);
        // The part after the first "Havi összesen" begins with the months of the first code, and
        // 22 characters of it cover January and February. This holds as long as no code comes
        // before 1101.
        return szoveg.section("Havi összesen", 1, 1).left(22).simplified();
    }
};
} // namespace

TEST_F(IdoszakiJogcimTablaTest, MonthsAndTheYearSoFar)
{
    // 3201 is stored first but printed last, and 11011 gets lines of its own beside 1101. January
    // adds up two employees: 1'000 and 499 make 1'499.
    szamfejtes(1, 7, 1, {}, {{"3201", -20}, {"1101", 1'000}});
    szamfejtes(1, 8, 1, {}, {{"1101", 499}});
    // Thousands are the rounded running total less what the earlier months showed. 1'499 rounds to
    // 1 and 1'500 to 2, so this one forint shows as 1 in February; 2'000 is still 2, so the 500 of
    // March show as 0.
    szamfejtes(2, 7, 1, {}, {{"1101", 1}});
    szamfejtes(3, 7, 1, {}, {{"1101", 500}});
    szamfejtes(12, 7, 1, {}, {{"11011", 1'234'567}});
    // Each handler is set before the step that opens its window, the one for printing inside the
    // other.
    megnyilaskor<TIJTform>([](TIJTform &f) {
        EXPECT_TRUE(f.RBmindenki->isChecked());
        EXPECT_TRUE(f.RendbenGomb->hasFocus());
        kep(f, "TIJTform");
        megnyilaskor<TNyomt>([](TNyomt &e) { kep(e, "IdoszakiJogcimTabla"); });
        f.RendbenGomb->click();
        EXPECT_TRUE(f.isVisible()); // ready for another choice
    });
    ablak<TIJTform>().megnyit();
    EXPECT_EQ(
        nyomtatott().replace(QRegularExpression(" +\n"), "\n").section('\n', 3),
        R"(␆     Dátum: 2018.01.01␁                                      Jogcímek éves összesítő táblázata 2018. év                                      ␂ Oldal:  1

     Jellege          Január    Február    Március    Április      Május     Június     Július  Augusztus Szeptember    Október   November   December
     ────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
␁     1101     Jogcím 1101                                       ␂
     Havi összesen     1'499          1        500          0          0          0          0          0          0          0          0          0
     Göngyölített      1'499      1'500      2'000      2'000      2'000      2'000      2'000      2'000      2'000      2'000      2'000      2'000
     eFt kerekít.          1          1          0          0          0          0          0          0          0          0          0          0
␁     11011    Jogcím 11011                                      ␂
     Havi összesen         0          0          0          0          0          0          0          0          0          0          0  1'234'567
     Göngyölített          0          0          0          0          0          0          0          0          0          0          0  1'234'567
     eFt kerekít.          0          0          0          0          0          0          0          0          0          0          0      1'235
␁     3201     Jogcím 3201                                       ␂
     Havi összesen       -20          0          0          0          0          0          0          0          0          0          0          0
     Göngyölített        -20        -20        -20        -20        -20        -20        -20        -20        -20        -20        -20        -20
     eFt kerekít.          0          0          0          0          0          0          0          0          0          0          0          0
     ────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────────
␇␌)");
}

TEST_F(IdoszakiJogcimTablaTest, OfSomeRelationships)
{
    jogviszony(1, 1, "1011");
    jogviszony(2, 1, "1012", {}, 7); // sole proprietor
    jogviszony(3, 1, "8000");
    // Records count from 0, so this is the job of employee 3: at 8000 until 20 January, at 1013
    // from 1 February.
    JVMfile.munka().valtoztat(2, [](JVMtype &m) { m.ervvege = "2018.01.20"; });
    JVMtype uj = JVMfile.munka().olvas(2);
    uj.ervkezd = "2018.02.01";
    uj.ervvege = UresDatum;
    uj.mhirsz = "1013";
    JVMfile.munka().hozzafuz(uj);
    // Each employee has a decimal place of their own, so 101 means employees 1 and 3.
    for (int honap : {1, 2})
        for (const auto &[ssz, osszeg] : {std::pair(1, 1), {2, 10}, {3, 100}, {4, 1'000}}) // 4 has no relationship
            szamfejtes(honap, ssz, 1, {}, {{"1101", double(osszeg)}});

    using enum JogcimTablaSzures::Kik;
    EXPECT_EQ(szurve({}), "1'111 1'111");
    EXPECT_EQ(szurve({EgyeniVallalkozok, ""}), "10 10");
    EXPECT_TRUE(nyomtatott().contains(" A kimutatás szűkítve egyéni vállalkozóra "));
    // Employee 4 is in the total without a choice, but belongs neither to the sole proprietors nor
    // to the others.
    EXPECT_EQ(szurve({Tobbiek, ""}), "101 101");
    EXPECT_TRUE(nyomtatott().contains(" A kimutatás szűkítve csak a nem egyéni vállalkozókra "));
    // Matches the beginning of mhirsz: 1011 and 1012 give 11 in January, and 1013 adds 100 in
    // February.
    EXPECT_EQ(szurve({Mindenki, "101"}), "11 111");
    EXPECT_EQ(szurve({Tobbiek, "101"}), "1 101");
}

TEST_F(IdoszakiJogcimTablaTest, FullPages)
{
    std::vector<Tetel> tetelek;
    // Thirteen codes at ten to a page need a second page. The amounts are eleven characters long,
    // as wide as the column of a month.
    for (const char *kod : {"01", "02", "03", "04", "05", "06", "07", "08", "09", "10", "11", "12", "13"})
        tetelek.emplace_back(kod, 123'456'789);
    szamfejtes(1, 7, 1, {}, tetelek);
    const QStringList lapok = lista([](Nyomtatas &ny) { IdoszakiJogcimTabla(ny, {}); }, Tajolas::Fekvo).split(u'␌');
    pdf("IdoszakiJogcimTabla");
    expectPapiron();
    // Two pages make three parts, since a form feed ends the last page as well.
    ASSERT_EQ(lapok.size(), 3);
    EXPECT_EQ(lapok[0].count("Havi összesen"), 10);
    EXPECT_TRUE(lapok[1].contains("Oldal:  2"));
}
