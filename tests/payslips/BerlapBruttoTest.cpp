#include "BerlapEllenorzes.h"
#include "BerlapProba.h"

namespace
{
// The amount of a line, which stands behind a label of 60 letters and the margin.
double osszeg(const QString &sor)
{
    return sor.mid(70, 12).remove('\'').replace(',', '.').toDouble();
}
} // namespace

QStringList BerlapElteresek(int honap, const SzamfejtesProba &ki, const Szamfejtes &sz)
{
    const Berlap lap = SzamfejtesBerlapja(honap, ki, sz);
    QStringList hibak;
    for (Nyelv nyelv : {Nyelv::Magyar, Nyelv::Nemet, Nyelv::Angol}) {
        double tetelek = 0, tetel = 0, reszek = 0;
        const auto tetelVege = [&](const QString &sor) {
            if (reszek != 0 && std::abs(reszek - tetel) > 1)
                hibak += sor + QString(": %1 / %2").arg(reszek).arg(tetel);
            reszek = 0;
        };
        const QString szoveg = BerlapBlokk(lap, nyelv, BerlapBrutto);
        for (const QString &sor : szoveg.split('\n'))
            if (sor.startsWith("                  - "))
                reszek += osszeg(sor);
            else if (sor.size() > 70 && sor[69] == '+') {
                tetelVege(sor);
                tetel = osszeg(sor);
                tetelek += tetel;
            }
        if (std::abs(tetelek - 2 * tetel) > 1) // the last one is the total
            hibak += QString("összesen %1 / %2").arg(tetelek - tetel).arg(tetel);
    }
    return hibak;
}

namespace
{
class BerlapBruttoProba : public SzamfejtesProba
{
public:
    // A base wage of 300 000 with 3 days of leave in March, which has 20 working days and 2 holidays.
    BerlapBruttoProba()
    {
        lap.honap = 3;
        lap.fej.tavoldij = 10'000;
        lap.munkaido = munkaido(3, {{5, 7, NapKod::Szabadsag}});
        lap.munkakor.napiora = 8;
        tetel("1101", "Munkabér", 300'000);
    }
    JRtype &tetel(const char *kod, const char *nev, double osszeg)
    {
        JRtype t;
        t.kod = JobbraToltes(kod, 8);
        t.nev = JobbraToltes(nev, 50);
        t.noveli = true;
        t.sz_ert = osszeg;
        lap.fej.brutto += osszeg;
        return lap.tetelek.emplace_back(t);
    }
    // The items and their parts, without title and total.
    QString tetelek(Nyelv nyelv = Nyelv::Magyar)
    {
        const QString vonal = QString(75, '-') + "\n", szoveg = BerlapBlokk(lap, nyelv, BerlapBrutto);
        return "\n" + szoveg.section(vonal, 1, 1).section('\n', 0, -2) + "\n";
    }
    Berlap lap;
};
} // namespace

TEST_F(BerlapBruttoProba, PartsOfTheBaseWageAddUpInEachLanguage)
{
    lap.tetelek[0].idegennev = "Monthly wage";
    EXPECT_EQ(BerlapBlokk(lap, Nyelv::Magyar, BerlapBrutto), R"(

          Bruttó jövedelem részletezése
          ---------------------------------------------------------------------------
          1101     Munkabér                                          +  300'000,00 Ft
                  - ebből ledolgozott munkaidőre eső                    270'000,00 Ft
                  - fizetett szabadság alapján                           30'000,00 Ft
          ---------------------------------------------------------------------------
          Bruttó jövedelem összesen:                                 +  300'000,00 Ft

)");
    EXPECT_EQ(BerlapBlokk(lap, Nyelv::Nemet, BerlapBrutto), R"(

          Details des Bruttoeinkommens
          ---------------------------------------------------------------------------
          1101     Monthly wage                                      +  300'000,00 Ft
                  - Davon nach Arbeitszeiten berechnet                  250'000.00 Ft
                  - Nach Urlaubstagen berechnet                          30'000,00 Ft
                  - Feier der Gezahlten Löhne                            20'000,00 Ft
          ---------------------------------------------------------------------------
          Total Bruttogehalt:                                        +  300'000,00 Ft

)");
    EXPECT_EQ(BerlapBlokk(lap, Nyelv::Angol, BerlapBrutto), R"(

          Emoluments
          ---------------------------------------------------------------------------
          1101     Monthly wage                                      +  300'000,00 Ft
                  - of which worked day                                 270'000.00 Ft
                  - of which paid holiday                                30'000,00 Ft
          ---------------------------------------------------------------------------
          Total Gross :                                              +  300'000,00 Ft

)");
}

TEST_F(BerlapBruttoProba, HolidaysAreApartWhereTheyArePaidSo)
{
    CONFIGrek.fizunmod = 251;
    lap.tetelek[0].jovkieg = 5'000;
    EXPECT_EQ(tetelek(), R"(
          1101     Munkabér                                          +  300'000,00 Ft
                  - ebből ledolgozott munkaidőre eső                    245'000,00 Ft
                  - fizetett szabadság alapján                           30'000,00 Ft
                  - fizetett ünnepre eső                                 20'000,00 Ft
                  - kiegészítés a minimálbérre/gar.bérminimumra           5'000,00 Ft
)");
    // On leave all month: the wage holds no more than the leave
    lap.munkaido = munkaido(3, {{1, 31, NapKod::Szabadsag}});
    lap.fej.tavoldij = 15'000;
    EXPECT_EQ(tetelek(), R"(
          1101     Munkabér                                          +  300'000,00 Ft
                  - fizetett szabadság alapján                          300'000,00 Ft
)");
}

// Three shifts of 12 hours are three days of a monthly wage, and by the hour 36 hours.
TEST_F(BerlapBruttoProba, LeaveOfLongShiftsIsShownAsItIsPaid)
{
    for (int i = 1; i <= 42; ++i)
        if (lap.munkaido.napok[i].kod == NapKod::Szabadsag)
            lap.munkaido.orak[i].ora = 12;
    EXPECT_TRUE(tetelek().contains("szabadság alapján                           30'000,00"));
    lap.munkakor.bermod = Bermod::Oradijas;
    EXPECT_TRUE(tetelek().contains("szabadság alapján                           45'000,00"));
}

// The absence fee is that of another wage.
TEST_F(BerlapBruttoProba, HolidaysOfAnEkhoWageFollowFromItsOwnBase)
{
    CONFIGrek.fizunmod = 251;
    lap.munkaido = munkaido(3);
    lap.fej.tavoldij = 9'025;
    lap.tetelek.clear();
    tetel("1141", "EKHO alapbér", 245'000).sz_alap = 245'000;
    EXPECT_EQ(tetelek(), R"(
          1141     EKHO alapbér                                      +  245'000,00 Ft
                  - ebből ledolgozott munkaidőre eső                    220'500,00 Ft
                  - fizetett ünnepre eső                                 24'500,00 Ft
)");
}

TEST_F(BerlapBruttoProba, WorkOnAHolidayHasALineOfItsOwn)
{
    lap.munkaido.napok[18].kod = NapKod::Ledolgozott; // the 15th
    lap.munkaido.orak[18].ora = 8;
    NapTipusSzamlalas(lap.munkaido);
    lap.munkaido.munkanap = 20;
    lap.tetelek[0].erteke = 300'000;
    EXPECT_EQ(tetelek(), R"(
          1101     Munkabér                                          +  286'363,64 Ft
                  - ebből ledolgozott munkaidőre eső                    256'363,64 Ft
                  - fizetett szabadság alapján                           30'000,00 Ft
                   Munkaszüneti napon végzett munkáért járó munkabér +   13'636,36 Ft
)");
    lap.munkakor.bermod = 1;
    lap.tetelek[0].sz_alap = 1'500;
    EXPECT_EQ(tetelek(), R"(
          1101     Munkabér                                          +  288'000,00 Ft
                  - ebből ledolgozott munkaidőre eső                    248'000,00 Ft
                  - fizetett szabadság alapján                           30'000,00 Ft
                  - fizetett ünnepre eső                                 10'000,00 Ft
                   Munkaszüneti napon végzett munkáért járó munkabér +   12'000,00 Ft
)");
    lap.munkakor.bermod = 3;
    lap.munkakor.mkido = 1;
    lap.munkakor.mkeret = 168;
    lap.tetelek[0].sz_alap = 300'000;
    EXPECT_EQ(tetelek(), R"(
          1101     Munkabér                                          +  286'363,64 Ft
                  - ebből ledolgozott munkaidőre eső                    246'363,64 Ft
                  - fizetett szabadság alapján                           30'000,00 Ft
                  - fizetett ünnepre eső                                 10'000,00 Ft
                   Munkaszüneti napon végzett munkáért járó munkabér +   13'636,36 Ft
)");
    CONFIGrek.unnepkiiras = true;
    EXPECT_EQ(tetelek(), R"(
          1101     Munkabér                                          +  300'000,00 Ft
                  - ebből ledolgozott munkaidőre eső                    260'000,00 Ft
                  - fizetett szabadság alapján                           30'000,00 Ft
                  - fizetett ünnepre eső                                 10'000,00 Ft
)");
}

TEST_F(BerlapBruttoProba, ItemsTellHowTheyWereMultiplied)
{
    lap.tetelek.clear();
    tetel("1191", "Túlmunka", 30'000).szorzo = 10;
    lap.tetelek.back().sz_alap = 3'000;
    tetel("1103", "Éjszakai pótlék", 300).szorzo = 2;
    lap.tetelek.back().sz_alap = 1'500;
    lap.tetelek.back().egyseg = 1;
    lap.tetelek.back().erteke = 10;
    tetel("1109", "Levonás", -5'000);
    tetel("1803", "Külszolgálat", 20'000);
    tetel("93013", "Tagdíj", -3'000);
    tetel("85031", "SZÉP kártya", 10'000);
    tetel("2016", "EKHO", 9'500).noveli = false;
    tetel("1701", "Költségtérítés", 8'000).mibol = 1;
    EXPECT_EQ(tetelek(), R"(
          1191     Túlmunka                                          +   30'000,00 Ft (10X3000 Ft)
          1103     Éjszakai pótlék                                   +      300,00 Ft (2X150 Ft)
          1109     Levonás                                           -    5'000,00 Ft
          1803   * Külszolgálat                                      +   20'000,00 Ft
)");
    lap.munkakor.bermod = 4;
    for (int i = 1; i <= 42; ++i)
        lap.munkaido.orak[i].telj = 105;
    EXPECT_TRUE(tetelek().contains("30'000,00 Ft (10 X 3000Ft X105%)"));
}

TEST_F(BerlapBruttoProba, PerformanceWageTellsItsPercentage)
{
    lap.munkakor.bermod = 2;
    lap.fej.ledolgoz = 100'000;
    for (const auto &[szorzo, vart] : {std::pair(1.25, "(125% X 80'000 Ft)"), {1.125, "(112% X 88'889 Ft)"}}) {
        lap.tetelek[0].szorzo = szorzo;
        EXPECT_EQ(tetelek().section('\n', 2, 2).section("Ft  ", 1), vart);
        EXPECT_EQ(tetelek(Nyelv::Nemet).section('\n', 2, 2).section("Ft  ", 1), vart);
    }
}

TEST_F(BerlapBruttoProba, OwnersSeeTheirSickLeaveInOtherLanguages)
{
    lap.munkaido = munkaido(3, {{5, 6, NapKod::Betegszabadsag}});
    lap.fej.betegsz = 14'000;
    tetel("1201", "Személyes közreműködői díj", 100'000);
    EXPECT_EQ(tetelek(Nyelv::Angol).count("- paid sick leave"), 2);
    EXPECT_EQ(tetelek().count("- betegszabadság"), 1);
}
