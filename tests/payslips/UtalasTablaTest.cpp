/*
 * Stores payroll results as payslips and checks the table that TablaFeltoltes builds from them. As
 * a rule a test sets the inherited input, adds items with ber, calls tarol to store the payslip
 * and then sorok, which fills the table and reads it back as text. The table in UTALfile keeps its
 * contents between calls, and the tests for several months and for typed values rely on that.
 */
#include "payslips/UtalasTabla.h"
#include "payroll/SzamfejtesProba.h"
#include "store/Szamok.h"

// What a payroll brings to the table of taxes and contributions. The amounts are those of its payslip.

namespace
{
class UtalasTabla : public SzamfejtesProba
{
public:
    // The lines that are not 0, as in "1:45000 3:58500".
    static QString sorok(int honap, const Szukites &szukites = {})
    {
        TablaFeltoltes(UTALfile.munka(), HonapAdatok(honap), TorzsAdatok(), szukites);
        QStringList sorok;
        for (const UTALtype &sor : UTALfile.munka().rekordok())
            if (const double havi = sor.osszegek[honap].havi; havi != 0)
                sorok += QString::number(UtalasSorszam(sor)) + ":" + SzamSzoveg(havi);
        return sorok.join(' ');
    }
    void tarol(int honap, Integer modszer = 0)
    {
        // Only method 0 gets the working time of the month; the dividend cases pass 2 and run with
        // an empty HMItype.
        const Szamfejtes sz = szamfejt(honap, modszer == 0 ? munkaido(honap) : HMItype(), modszer);
        JVfile.munka().atir({jogviszony});
        JVMfile.munka().atir({munkakor});
        // The payslip and its items need the same key. The family record in
        // csaladi_jarulekkedvezmeny repeats the 7.
        const auto kulcsolt = [](auto r) {
            r.ssz = 7;
            r.jvssz = r.JVMssz = r.hanyadik = 1;
            return r;
        };
        BJfile.munka(honap).hozzafuz(kulcsolt(sz.fej));
        for (const MunkaTetel &t : sz.tetelek)
            JRfile.munka(honap).hozzafuz(kulcsolt(JRtype(t)));
    }
};

// One case with its input and the expected lines. adatok is a plain function pointer, so the
// lambdas cannot capture and reach the fixture through their argument. PrintTo makes GoogleTest
// show the name instead of raw bytes.
struct Eset {
    const char *nev;
    void (*adatok)(UtalasTabla &);
    const char *sorok;
    friend void PrintTo(const Eset &e, std::ostream *hova) { *hova << e.nev; }
};
class UtalasTablaSorai : public UtalasTabla, public ::testing::WithParamInterface<Eset>
{
};

const Eset ESETEK[] = {
    {"havi_ber",
     [](UtalasTabla &t) {
         t.ber("1101", 300'000);
         t.tarol(9);
     },
     "1:45000 3:58500 5:30000 7:25500 9:4500"},
    // 300 000 * 19.5 % less 276 000 * 19.5 %; the personal allowance is 6900
    {"rehab_kartya_szemelyi_kedvezmennyel",
     [](UtalasTabla &t) {
         t.jogviszony.jvfajt = 6;
         t.jogviszony.spkezd = "2018.02.01";
         t.ber("1101", 300'000);
         t.ber("6204", 6900);
         t.tarol(9);
     },
     "1:38100 3:4680 5:30000 7:25500 9:4500"},
    // 46 800 less 17 % of 207 000
    {"start_kartya",
     [](UtalasTabla &t) {
         t.jogviszony.jvfajt = 1;
         t.jogviszony.spkezd = "2018.01.15";
         t.jogviszony.spvege = "2020.01.14";
         t.ber("1101", 240'000);
         t.tarol(9);
     },
     "1:36000 3:11610 5:24000 7:20400 9:3600"},
    // The allowance takes 19 500; 1.5 % of 150 000 are left
    {"gyed_utani_kedvezmeny_es_szep_kartya",
     [](UtalasTabla &t) {
         t.ber("1101", 250'000);
         t.ber("4405", 19.5, [](JRtype &r) { r.hmax = 0; });
         t.ber("85031", 300'000);
         t.tarol(9);
     },
     "1:37500 2:53100 3:29250 4:54428 5:25000 7:21250 9:2250"},
    {"csaladi_jarulekkedvezmeny",
     [](UtalasTabla &t) {
         t.jogviszony.csalkedv = 1;
         CSALSZABtype csalad;
         csalad.ssz = 7;
         csalad.eltart[1] = 1;
         csalad.mert[1] = 660'000;
         CSALSZABfile.munka().hozzafuz(csalad);
         t.ber("1101", 300'000);
         t.tarol(9);
     },
     "3:58500 7:4500 9:4500"},
    {"ekho",
     [](UtalasTabla &t) {
         t.jogviszony.jvfajt = 9;
         t.ber("1141", 400'000);
         t.tarol(9);
     },
     "10:78000 11:60000"},
    {"osztalek",
     [](UtalasTabla &t) {
         t.valaszok.ertekek["Osztalék számítás alapja"] = "1000000";
         t.tarol(9, 2);
     },
     "1:150000 4:140000"},
    {"osztalek_januarban",
     [](UtalasTabla &t) {
         t.valaszok.ertekek["Osztalék számítás alapja"] = "1000000";
         t.tarol(1, 2);
     },
     "1:150000 6:140000"},
    {"egyeni_vallalkozo",
     [](UtalasTabla &t) {
         t.jogviszony.jelleg = 7;
         t.ber("1201", 300'000);
         t.tarol(9);
     },
     "13:30000 14:25500 15:58500 17:45000"},
    {"nyugdijas_egyeni_vallalkozo",
     [](UtalasTabla &t) {
         t.jogviszony.jelleg = 52;
         t.ber("1201", 300'000);
         t.tarol(9);
     },
     "13:30000 16:7320 17:45000"},
    {"szocialis_szovetkezet_tagja",
     [](UtalasTabla &t) {
         t.jogviszony.jelleg = Jelleg::SzocialisSzovetkezet;
         t.ber("3121", 7320);
         t.tarol(9);
     },
     "8:7320"},
    {"az_nfa_masfel_eve_tamogatja", // with 75 % of 7320
     [](UtalasTabla &t) {
         t.jogviszony.jelleg = Jelleg::SzocialisSzovetkezet;
         t.munkakor.tamnfa = true;
         t.munkakor.tamkezd = "2017.03.15";
         t.ber("3121", 7320);
         t.tarol(9);
     },
     "8:1830"},
};
} // namespace

TEST_P(UtalasTablaSorai, megegyeznek_a_berlappal)
{
    GetParam().adatok(*this);
    // The case does not tell its month. The payslip file of month 1 exists only if the case stored
    // into January.
    EXPECT_EQ(sorok(QFile::exists(BJfile.ut(1)) ? 1 : 9), GetParam().sorok);
}
INSTANTIATE_TEST_SUITE_P(Utalas, UtalasTablaSorai, ::testing::ValuesIn(ESETEK),
                         [](const auto &eset) { return std::string(eset.param.nev); });

// 58 500 a month: 58.5, 117 and 175.5 thousand together
TEST_F(UtalasTabla, AYearOfRoundedAmountsAddsUp)
{
    ber("1101", 300'000);
    // The months are filled in order because each takes the rounded total less what went before:
    // 58.5 gives 59, 117 less 59 gives 58, and 176 less 117 gives 59. The correction of -1 is 58
    // against the 59 that 58 500 alone would round to.
    for (int honap : {1, 2, 3}) {
        tarol(honap);
        sorok(honap);
    }
    const UTALtype szocho = UTALfile.munka().olvas(2);
    EXPECT_EQ(szocho.osszegek[1].utalandoEFt, 59);
    EXPECT_EQ(szocho.osszegek[2].utalandoEFt, 58);
    EXPECT_EQ(szocho.osszegek[2].kerekitesKorr, -1);
    EXPECT_EQ(szocho.osszegek[3].utalandoEFt, 59);
    EXPECT_EQ(szocho.osszegek[3].gongyolitett, 175'500);
}

TEST_F(UtalasTabla, AllowancesTakeNothingFromTheTaxOfOthers)
{
    BJtype fej;
    fej.ssz = fej.jvssz = fej.JVMssz = fej.hanyadik = 1;
    fej.szocado = 58'500;
    // Person 1 has allowances of 50 000 and 20 000 against 58 500. The surplus of 11 500 must not
    // reach person 2, or the line would show 47 000.
    fej.EgyebSzochoKedv = 50'000;
    JRtype start;
    start.ssz = start.jvssz = start.JVMssz = start.hanyadik = 1;
    start.kod = "4301    ";
    start.sz_ert = 20'000;
    JRfile.munka(9).hozzafuz(start);
    BJfile.munka(9).hozzafuz(fej);
    fej.ssz = 2;
    fej.EgyebSzochoKedv = 0;
    BJfile.munka(9).hozzafuz(fej);
    EXPECT_EQ(sorok(9), "3:58500");
}

TEST_F(UtalasTabla, KeepsWhatWasTypedIn)
{
    ber("1101", 300'000);
    tarol(9);
    sorok(9);
    UTALfile.munka().valtoztat(0, [](UTALtype &sor) {
        sor.osszegek[9].revizio = 2;
        sor.osszegek[9].utalt = 45'000;
        sor.bankszamla = "12345678-12345678-00000000";
    });
    // With no payslips left, filling again has to clear the computed havi and leave the typed
    // fields alone.
    BJfile.munka(9).torolMind([](auto &) { return true; });
    sorok(9);
    const UTALtype sor = UTALfile.munka().olvas(0);
    EXPECT_EQ(sor.osszegek[9].havi, 0);
    EXPECT_EQ(sor.osszegek[9].revizio, 2);
    EXPECT_EQ(sor.osszegek[9].utalt, 45'000);
    EXPECT_EQ(sor.bankszamla, "12345678-12345678-00000000");
}
