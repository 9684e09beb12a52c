/*
 * Pays one employee's March in several ways that add up to the same month and compares the papers
 * printed from each. fizet stores a share of a fixed month in the payroll, item and working time
 * files; tablak, igazolasok and statisztikak print from the store and return the texts by name.
 * The texts of a single payroll are the standard. Before each other way ujra empties the March
 * files, while the employee and both jobs stay. The shares of a way have to add up to 1, or the
 * papers cannot agree.
 */
#include "MunkaugyiProba.h"
#include "certificates/Adatlap.h"
#include "certificates/Allaskeresesi.h"
#include "certificates/EgyebJovedelemIgazolas.h"
#include "certificates/JarulekIgazolas.h"
#include "certificates/JovedelemIgazolas.h"
#include "certificates/KeresetiIgazolas.h"
#include "certificates/MunkaltatoiIgazolas.h"
#include "payslips/EvesJogcimek.h"
#include "reports/AdoEsJarulekAlapok.h"
#include "reports/AdokesKedvezmenyek.h"
#include "reports/AranyosSzolgalatiIdo.h"
#include "reports/Berkarton.h"
#include "reports/EvesStat.h"
#include "reports/FoglalkoztatasTabla.h"
#include "reports/HaviStat.h"
#include "reports/IdoszakiJogcimTabla.h"
#include "reports/JarulekEsAdoTabla.h"
#include "reports/JovedelemEsJarulek.h"
#include "reports/KivaTabla.h"
#include "reports/MunkaugyiLista.h"
#include "reports/NyugdijAdatlap.h"
#include "reports/NyugdijjarulekTabla.h"
#include "reports/OraTabla.h"
#include "reports/SzakkepzesiTabla.h"
#include "reports/SzochoTabla.h"
#include "rules/Kieso.h"
#include "store/Szamok.h"

namespace
{
constexpr int MARCIUS = 3;

// An employee who is promoted on 16 March. Whichever payrolls pay the month, the papers show the same.
class HonapReszeiTest : public MunkaugyiProba
{
protected:
    // The two jobs follow each other without a gap. The second is made from the record read back
    // from the file, so it differs from the stored first one in number and dates only.
    HonapReszeiTest()
    {
        JVMtype m;
        m.kivakedv = 1;
        m.ervvege = "2018.03.15";
        felvesz(1, {.nev = "Előléptetett", .szulido = "1996.01.01"}, m);
        m = JVMfile.munka().olvas();
        m.JVMssz = 2;
        m.ervkezd = "2018.03.16";
        m.ervvege = UresDatum;
        JVMfile.munka().hozzafuz(m);
    }

    // A part of the month's pay, with the working time from one day to another.
    static void fizet(double resz, Integer JVMssz, int tol, int ig, Integer modszer = Modszer::Normal)
    {
        BJtype fej;
        fej.JVMssz = JVMssz;
        fej.modszer = modszer;
        // Amounts of the whole month that fit together: of 400'000, 10% is the 40'000 of nyugdd,
        // 8.5% the 34'000 of egbiztd and 19.5% the 78'000 of szocado. The allowance of 80'000
        // leaves 320'000, and 15% of that is the 48'000 of szjam.
        fej.brutto = fej.TBalap = fej.anyugdd = fej.aegbiztd = fej.adoalap = 400'000;
        fej.nyugdd = 40'000;
        fej.egbiztd = 34'000;
        fej.csalkedv = fej.RehabKedvAlap = 80'000;
        fej.szjam = 48'000;
        fej.szocado = 78'000;
        fej.EgyebSzochoKedv = 15'600;
        fej.Szakk = 4'800;
        // Header and items are scaled by the same share, bases included: 0.5 gives 200'000 of
        // brutto with 20'000 of nyugdd, and -0.25 takes 100'000 back.
        for (const auto osszeg : BJ_OSSZEGEK)
            fej.*osszeg *= resz;
        std::vector<Tetel> tetelek = {
            {"1101", 400'000}, {"2111", 40'000, 400'000}, {"4407", 15'600, 80'000}, {"6204", 6'900}};
        // With shares of 0.75 and 0.25 the 6200 items hold a base of 60'000 but the headers 80'000
        // of csalkedv, so a paper that went by the items would lose 20'000.
        if (modszer == Modszer::Normal)
            tetelek.push_back({"6200", 12'000, 80'000});
        for (Tetel &t : tetelek) {
            t.sz_ert *= resz;
            t.sz_alap *= resz;
        }
        const BJtype tarolt = CegProba::szamfejtes(MARCIUS, 1, 1, fej, tetelek);
        // A bonus has no working time, so its tol and ig are not used.
        if (modszer != Modszer::Normal)
            return;
        HMItype munkaido = naptar(MARCIUS);
        for (int i = 1; i <= munkaido.napok.size(); ++i)
            if (HMItype::Nap &nap = munkaido.napok[i]; nap.nap != 0 && (nap.nap < tol || nap.nap > ig)) {
                // Days outside the part lose their hours, or two halves of March would count each
                // day twice. Places with nap 0 are no days and stay as they are.
                nap.kod = NapKod::NemAlkalmazott;
                munkaido.orak[i].ora = 0;
            }
        // Has to come after the marking, so that the counts are those of the part and not of the
        // whole month.
        NapTipusSzamlalas(munkaido);
        munkaido.ssz = munkaido.jvssz = 1;
        munkaido.JVMssz = JVMssz;
        // Ties the time sheet to the payroll just stored, whose number szamfejtes returns in the
        // header.
        munkaido.hanyadik = tarolt.hanyadik;
        HMIfile.munka(MARCIUS).hozzafuz(munkaido);
    }

    using Papirok = std::map<QString, QString>;
    static Papirok tablak()
    {
        const HonapTartomany ho{MARCIUS, MARCIUS};
        // Records count from 0, so olvas(1) is the second job. Its papers have to include what was
        // paid under the first job, too.
        const std::vector<JogviszonySor> kik{
            {DOLGfile.munka().olvas(), JVfile.munka().olvas(), JVMfile.munka().olvas(1), {}}};
        return {
            {"szolgálati idő", lap(AranyosSzolgalatiIdo)},
            {"órák", lap(OraTabla)},
            {"nyugdíjjárulék", lap(NyugdijjarulekTabla)},
            {"szocho", lap([](auto &ny) { SzochoTabla(ny, {}); })},
            {"szakképzési", lap([](auto &ny) { SzakkepzesiTabla(ny, {}); })},
            {"szakképzési, EVA", lap([](auto &ny) { SzakkepzesiTabla(ny, {.evas = true}); })},
            {"SZJA és kedvezmények", lap([](auto &ny) { AdokesKedvezmenyek(ny, true); })},
            {"jövedelem és járulék", lap([=](auto &ny) { JovedelemEsJarulek(ny, {.honapok = ho}); })},
            {"alapok", lap([=](auto &ny) { AdoEsJarulekAlapok(ny, {ho}); })},
            {"járulék és adó", lap([=](auto &ny) { JarulekEsAdoTabla(ny, {.honapok = ho}); })},
            {"jogcímek", lap([](auto &ny) { IdoszakiJogcimTabla(ny, {}); })},
            {"dolgozó jogcímei", lap([&](auto &ny) { DolgozoEvesJogcimei(ny, kik[0].dolgozo, kik[0].jogviszony); })},
            {"bérkarton", lap([&](auto &ny) { Berkartonok(ny, kik, {}); })},
            {"bérkarton órában", lap([&](auto &ny) { Berkartonok(ny, kik, {.oraban = true}); })},
            {"kieső idő", lap([=](auto &ny) { KiesoIdoTabla(ny, {.honapok = ho}); })},
            {"KIVA", lap([](auto &ny) {
                         // Remembers the tax mode before the next line changes it and puts it back
                         // at the end, or the papers printed later would run as Kiva. Of the text
                         // only what follows the first "Összesen:" is kept.
                         const auto vissza = qScopeGuard([mod = CONFIGrek.adomod] { CONFIGrek.adomod = mod; });
                         CONFIGrek.adomod = Adozas::Kiva;
                         KIVAnyomtatas(ny, {MARCIUS, false});
                     }).section("Összesen:", 1)},
        };
    }
    static Papirok igazolasok()
    {
        JogviszonySor kilepo{DOLGfile.munka().olvas(), JVfile.munka().olvas(), JVMfile.munka().olvas(1), {}};
        kilepo.jogviszony.kilep = "2018.03.31";
        const Igazolando kie(kilepo.dolgozo, kilepo.jogviszony, "2018.06.15");
        // The test expects 400000 and 1 here: two payrolls in March still make one month.
        const NegyedevekAlapja alap = NegyNegyedevAlapja(kie, "2017.04.01");
        const std::vector<KorabbiHonap> honapok = KorabbiHonapok(kilepo.dolgozo, kilepo.jogviszony, "2018.06.15");
        return {
            {"adatlap", lap([&](auto &ny) { Adatlap(ny, kie); })},
            {"járulékok", lap([&](auto &ny) { JarulekIgazolas(ny, kie, true); })},
            {"álláskeresési", SzamSzoveg(alap.osszeg) + ' ' + SzamSzoveg(alap.honapok)},
            {"munkáltatói", lap([&](auto &ny) { MunkaltatoiIgazolas(ny, kie); })},
            {"egészségbiztosítási", lap([&](auto &ny) { JovedelemIgazolas(ny, kie); })},
            {"kereseti", SzamSzoveg(IgazoltAtlagkereset(kilepo, honapok, {.fajta = 2}))},
            {"egyéb jövedelem",
             lap([&](auto &ny) { EgyebJovedelemIgazolas(ny, kilepo.dolgozo, honapok, {.idoszak = 2}); })},
            {"NYENYI", lap([&](auto &ny) { NyugdijAdatlapok(ny, std::vector{kilepo}, "2018.06.15"); })},
        };
    }
    // They tell bonuses from the rest.
    static Papirok statisztikak()
    {
        return {
            {"havi", lap([](auto &ny) { HaviStat(ny, {.honap = MARCIUS}); })},
            {"egyenértékes", lap([](auto &ny) { UjHaviStat(ny, {.honap = MARCIUS}); })},
            {"éves", lap([](auto &ny) { EvesStat(ny, {}); })},
            {"munkaügyi lista", lap([](auto &ny) {
                 MunkaugyiLista(ny, {.honapok = {MARCIUS, MARCIUS}});
             })},
        };
    }
    static void ujra()
    {
        // Headers, items and time sheets go together; what stayed behind would be counted into the
        // next way.
        BJfile.munka(MARCIUS).atir([](auto &rekordok) { rekordok.clear(); });
        JRfile.munka(MARCIUS).atir([](auto &rekordok) { rekordok.clear(); });
        HMIfile.munka(MARCIUS).atir([](auto &rekordok) { rekordok.clear(); });
    }
    static void egyeznek(const Papirok &egyben, const Papirok &tobben)
    {
        // A difference is reported under the name of the paper, and the loop goes on to the
        // others.
        for (const auto &[nev, papir] : egyben)
            EXPECT_EQ(tobben.at(nev), papir) << nev.toStdString();
    }
};
} // namespace

TEST_F(HonapReszeiTest, egy_vagy_tobb_szamfejtes)
{
    fizet(1, 2, 1, 31);
    const Papirok egyben = tablak(), egybenIg = igazolasok(), egybenStat = statisztikak();
    // Fixed values for the standard itself, as equal texts alone would not show that the amounts
    // are in them.
    EXPECT_TRUE(egyben.at("KIVA").contains(" 300'000\n"));
    EXPECT_EQ(egybenIg.at("álláskeresési"), "400000 1");

    ujra(); // a payroll for each job
    fizet(0.5, 1, 1, 15);
    fizet(0.5, 2, 16, 31);
    egyeznek(egyben, tablak());
    egyeznek(egybenIg, igazolasok());
    egyeznek(egybenStat, statisztikak());

    ujra(); // a bonus, which notes the family allowance in its header alone
    fizet(0.75, 2, 1, 31);
    // The statistics are not compared from here on, since they show these 100'000 as a bonus.
    fizet(0.25, 2, 0, 0, Modszer::Jutalom);
    egyeznek(egyben, tablak());
    egyeznek(egybenIg, igazolasok());

    ujra(); // too much was paid, and taken back
    fizet(1.25, 2, 1, 31);
    fizet(-0.25, 2, 0, 0, Modszer::Jutalom);
    egyeznek(egyben, tablak());
    egyeznek(egybenIg, igazolasok());
}
