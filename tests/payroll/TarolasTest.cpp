/*
 * Checks that storing a payroll writes all its effects or none, and that deleting it brings the
 * earlier bytes back. The fixture writes one employee's March data to the record files and
 * calculates a payroll from it in memory; the tests then hand that basis and result to
 * SzamfejtesTarolasa and SzamfejtesTorlese and compare minden() snapshots or single records. A
 * store makes the basis stale, so a second one needs a deletion or elokeszitUjra() first. The
 * HetiEloleg tests need no files and work on plain vectors. On Linux the same operations are also
 * killed midway, run short of disk space and raced between processes.
 */
#include "payroll/Tarolas.h"
#include "KisLemez.h"
#include "Megoles.h"
#include "SzamfejtesProba.h"
#include "masterdata/Dolgozok.h"
#include "masterdata/Jogviszonyok.h"
#include "masterdata/Letiltasok.h"
#include "payroll/HetiEloleg.h"
#include "payroll/Letiltas.h"
#include "payroll/LetiltasKonyveles.h"
#include "platform/Beallitasok.h"
#include "platform/EgyuttIras.h"

namespace
{
// March of an employee with three garnishment orders and two weekly advances.
class TarolasProba : public SzamfejtesProba
{
public:
    // The files are already filled when this body runs, because the initializer of alap calls
    // marcius() first.
    TarolasProba()
    {
        Elozmenyek elozmenyek;
        szamfejtes = Szamfejt(alap, *kerdesek, elozmenyek);
    }
    // Writes the records in an order the tests rely on, since they address them by index: HMIfile
    // 0 is the other job and 1 this one, TKfile 0 to 2 are the orders as listed, HBfile 0 is the
    // February advance and 1 and 2 those of March.
    SzamfejtesAlap marcius()
    {
        JVMfile.munka().hozzafuz(munkakor);
        ber("1101", 300'000); // 199 500 net
        HMIfile.munka(3).hozzafuz(std::vector{masMunkakore(), munkaido(3)});
        letiltas("reszletes", 200'000, 100'000, 20'000);
        letiltas("folyamatos", 0, 0, 10'000);
        letiltas("hatralek", 3'000, 3'000, 10'000);
        // A share of 5 000 for costs within the first order. Of its 20 000 a month only 15 000
        // lowers the debt, so 100 000 becomes 85 000.
        TKBtype koltseg;
        koltseg.ssz = 7;
        koltseg.hatsz = JobbraToltes("reszletes", 20);
        koltseg.nemcs = true;
        koltseg.kedvn = "Végrehajtó";
        koltseg.fixft = 5'000;
        TKBfile.munka().hozzafuz(koltseg);
        HBtype eloleg;
        eloleg.ssz = 7;
        eloleg.jvssz = 1;
        for (const auto &[datum, osszeg] :
             {std::pair("2018.02.27", 7'000), {"2018.03.09", 30'000}, {"2018.03.16", 20'000}}) {
            ++eloleg.sorszam;
            eloleg.datum = datum;
            eloleg.elszam = osszeg;
            HBfile.munka().hozzafuz(eloleg);
        }
        BJfile.letrehoz(3);
        JRfile.letrehoz(3);
        return SzamfejtesAdatok().alap(3, 0, dolgozo, jogviszony, munkakor, munkaido(3));
    }

    // An order with both ossz and hatra zero has no total to reach and is deducted month after
    // month; the others end when hatra runs out. The payee gets the order's number as name, which
    // lets a test recognise the share that falls to the payee.
    void letiltas(const char *szam, double ossz, double hatra, double hmin)
    {
        TKtype l;
        l.ssz = 7;
        l.hatsz = JobbraToltes(szam, 20);
        l.ossz = ossz;
        l.hatra = hatra;
        l.hmin = hmin;
        l.kedvn = szam;
        TKfile.munka().hozzafuz(l);
    }
    HMItype masMunkakore()
    {
        HMItype m = munkaido(3);
        m.JVMssz = 2;
        return m;
    }
    // Stores a copy, because SzamfejtesTarolasa writes the payroll's number into its argument. The
    // member stays as calculated and can be stored again.
    void tarol() const
    {
        Szamfejtes sz = szamfejtes;
        SzamfejtesTarolasa(alap, sz);
    }
    // After another payroll of the employee
    void elokeszitUjra()
    {
        // Only the orders and the month's snapshot are taken over. hetiEloleg stays as it was, so
        // a test whose first payroll settled the advances must set it to 0 itself.
        const SzamfejtesAlap uj = SzamfejtesAdatok().alap(3, 0, dolgozo, jogviszony, munkakor, munkaido(3));
        alap.letiltasok = uj.letiltasok;
        alap.haviLenyomat = uj.haviLenyomat;
    }
    void torol(bool munkaidotIs = false) const { SzamfejtesTorlese(3, jogviszony, fej(), munkaidotIs); }
    // Reads the first head of the month, so torol() deletes that one even when several are stored.
    static BJtype fej() { return BJfile.munka(3).olvas(); }
    // Everything that payrolls write, without the clock.
    static QByteArray minden()
    {
        QByteArray mind;
        const auto hozza = [&](const auto &rekordok) {
            mind.append(reinterpret_cast<const char *>(rekordok.data()), qsizetype(rekordok.size_bytes())).append('/');
        };
        std::vector<BJtype> fejek;
        for (BJtype f : BJfile.munka(3).rekordok()) {
            f.rogzido = "";
            fejek.push_back(f);
        }
        hozza(std::span(fejek));
        hozza(JRfile.munka(3).rekordok());
        hozza(HMIfile.munka(3).rekordok());
        hozza(HBfile.munka().rekordok());
        hozza(TKfile.munka().rekordok());
        hozza(TKMfile.munka().rekordok());
        hozza(TKBAfile.munka().rekordok());
        return mind;
    }
    // The operation must throw Elutasitas with ok somewhere in its message and leave the files
    // untouched. Any other exception passes through and fails the test, so a breakdown is not
    // taken for a refusal.
    void elutasitja(const char *ok, const std::function<void()> &muvelet) const
    {
        const QByteArray elotte = minden();
        try {
            muvelet();
            ADD_FAILURE() << "not refused: " << ok;
        } catch (const Elutasitas &e) {
            EXPECT_TRUE(e.uzenet().contains(ok)) << e.what();
        }
        EXPECT_EQ(minden(), elotte) << ok;
    }

    // Must stay a member with this initializer: marcius() uses members of the base class, which
    // exist by now, and the constructor body needs the result.
    SzamfejtesAlap alap = marcius();
    Szamfejtes szamfejtes;
};
} // namespace

TEST_F(TarolasProba, tarolas_torles_es_ujra)
{
    const QByteArray elotte = minden();
    // The setting is swapped at once, in the capture; the guard puts the old one back even if an
    // assertion leaves the test early.
    const auto vissza =
        qScopeGuard([regi = beallitasokCsere({{"verzio_evbol", "MASIK, " + CegKonyvtar}})] { beallitasokCsere(regi); });
    KezeloAzonosito = 12;
    KezeloNev = "Kiss Éva";
    Szamfejtes sz = szamfejtes;
    // Negative zero equals zero in EXPECT_EQ, hence the signbit check below. The last comparison
    // with utana also needs both fields to be zero in szamfejtes itself, since tarol() stores that
    // one.
    sz.fej.szjak = sz.tetelek[0].hmin = -0.0;
    SzamfejtesTarolasa(alap, sz);

    EXPECT_EQ(fej().hanyadik, 1);
    EXPECT_EQ(sz.fej.hanyadik, 1);
    EXPECT_EQ(fej().rogznev, "Kiss Éva");
    EXPECT_EQ(fej().PRver, "8.01.0000");
    // The three orders and the two March advances, 83 000 together; the 7 000 of February is not
    // in it.
    EXPECT_EQ(fej().egyeble, 20'000 + 10'000 + 3'000 + 50'000);
    const auto tetelek = JRfile.munka(3).rekordok();
    EXPECT_EQ(tetelek.size(), alap.tetelek.size());
    EXPECT_FALSE(std::signbit(fej().szjak) || std::signbit(tetelek[0].hmin)) << "-0";
    for (const JRtype &t : tetelek)
        EXPECT_TRUE(Osszetartoznak(t, fej()) && t.PRver == fej().PRver);
    EXPECT_EQ(HMIfile.munka(3).olvas(0).hanyadik, 0) << "another job's";
    EXPECT_EQ(HMIfile.munka(3).olvas(1).hanyadik, 1);
    EXPECT_EQ(HBfile.munka().olvas(0).rendezve, 0) << "of February";
    EXPECT_EQ(HBfile.munka().olvas(1).rendezve, 30'000);
    EXPECT_EQ(HBfile.munka().olvas(2).rendezve, 20'000);

    std::vector<double> tartozasok, mozgasok, reszek;
    for (const TKtype &l : TKfile.munka().rekordok())
        tartozasok.push_back(l.hatra);
    for (const TKMtype &m : TKMfile.munka().rekordok())
        mozgasok.push_back(m.osszeg);
    for (const TKBtype &r : TKBAfile.munka().rekordok())
        reszek.push_back(r.szamolt);
    EXPECT_EQ(tartozasok, (std::vector<double>{85'000, 0, 0})) << "costs do not lower the debt";
    // The costs are booked as a movement of their own with the opposite sign: 20 000 - 5 000 is
    // the 15 000 that comes off the debt.
    EXPECT_EQ(mozgasok, (std::vector<double>{20'000, -5'000, 10'000, 3'000}));
    EXPECT_EQ(reszek, (std::vector<double>{5'000, 15'000})) << "the payee of the order gets the rest";
    EXPECT_EQ(TKBAfile.munka().olvas(1).kedvn, "reszletes");

    const QByteArray utana = minden();
    torol();
    EXPECT_EQ(minden(), elotte);
    EXPECT_EQ(BJfile.toroltek(3).olvas().hanyadik, 1);
    EXPECT_FALSE(BJfile.toroltek(3).olvas().torlido.ures());
    EXPECT_EQ(JRfile.toroltek(3).rekordok().size(), alap.tetelek.size());
    // No refresh is needed here, because the deletion restored the debts, the advances and the
    // month that alap was built from. The number 1 is given out again as well, or the bytes would
    // differ.
    tarol();
    EXPECT_EQ(minden(), utana);

    torol(true);
    // The record left is that of the other job; a deletion may take only the working time its own
    // payroll used.
    EXPECT_EQ(HMIfile.munka(3).rekordok().size(), 1u);
    EXPECT_EQ(HMTRfile.munka(3).olvas().hanyadik, 1);
    EXPECT_EQ(HNfile.munka().olvas().szoveg.szoveg().trimmed(), "Számfejtés törlése: (7/1) 0-00-000000-000");
}

// Another workstation has changed something since the payroll was calculated, or since the list was shown.
TEST_F(TarolasProba, amit_kozben_masok_valtoztattak)
{
    // Each change is undone before the next one, so every refusal has a single cause.
    HBfile.munka().valtoztat(1, [](HBtype &b) { b.elszam = 25'000; });
    elutasitja("heti bérelőleg", [&] { tarol(); });
    HBfile.munka().valtoztat(1, [](HBtype &b) { b.elszam = 30'000; });
    TKfile.munka().valtoztat(2, [](TKtype &l) { l.hatra = 1'000; });
    elutasitja("\"hatralek\" határozatszámú", [&] { tarol(); });
    TKfile.munka().valtoztat(2, [](TKtype &l) { l.hatra = 3'000; });
    HMIfile.munka(3).valtoztat(1, [](HMItype &m) { m.napok[8].kod = NapKod::Betegszabadsag; });
    elutasitja("munkaidő", [&] { tarol(); });
    HMIfile.munka(3).valtoztat(1, [&](HMItype &m) { m = munkaido(3); });
    // Not a number is an error of the program and not a conflict with another user, so Hiba is
    // expected here instead of a refusal.
    szamfejtes.fej.brutto = qQNaN();
    EXPECT_THROW(tarol(), Hiba);
    szamfejtes.fej.brutto = 300'000;

    elutasitja("heti bérelőleg", [&] { // the first advance came after the calculation
        SzamfejtesAlap elotte = alap;
        elotte.hetiEloleg = 0;
        Szamfejtes sz = szamfejtes;
        // The items of the advance go together with hetiEloleg, which gives the payroll as it
        // would look had no advance existed when it was calculated.
        std::erase_if(sz.tetelek, [](const JRtype &t) { return t.kod.kezdodik("900129"); });
        SzamfejtesTarolasa(elotte, sz);
    });

    EXPECT_TRUE(JVMfile.munka().torol(0, munkakor));
    elutasitja("közben egy másik munkaállomáson törölték", [&] { tarol(); });
    JVMfile.munka().hozzafuz(munkakor);

    tarol();
    elutasitja("normál számfejtése", [&] { tarol(); });
    // Kept for the last step: once the payroll is deleted, fej() has no head left to read.
    const BJtype tarolt = fej();
    BJfile.munka(3).valtoztat(0, [](BJtype &f) { f.zdatum = "2018.04.05"; });
    elutasitja("lezárták", [&] { torol(); });
    BJfile.munka(3).valtoztat(0, [](BJtype &f) { f.zdatum = Datum(); });
    torol();
    elutasitja("már törölték", [&] { SzamfejtesTorlese(3, jogviszony, tarolt, true); });
}

// Such orders come from older data.
TEST_F(TarolasProba, teljes_osszeg_nelkuli_tartozas_is_veget_er)
{
    const auto letiltas = [] { return TKfile.munka().olvas(2); };
    // With ossz 0 and hatra paid down to 0 the order would look just like the "folyamatos" one,
    // which never ends. Storing must therefore leave something in the record that makes
    // VanMitLevonni false, and the deletion must still give back the 3 000.
    TKfile.munka().valtoztat(2, [](TKtype &l) { l.ossz = 0; });
    tarol();
    EXPECT_FALSE(VanMitLevonni(letiltas()));
    torol();
    EXPECT_EQ(letiltas().hatra, 3'000);
}

TEST_F(TarolasProba, kulon_kifizetes_nem_nyul_a_munkaidohoz)
{
    szamfejtes.fej.modszer = 3;
    tarol();
    EXPECT_EQ(HMIfile.munka(3).olvas(1).hanyadik, 0);
    elokeszitUjra();
    // The first payroll has settled the March advances, so nothing is open for the second.
    alap.hetiEloleg = 0;
    szamfejtes.fej.modszer = 0;
    tarol();
    // The working time carries the number of the payroll that used it, here the second of the
    // month.
    EXPECT_EQ(HMIfile.munka(3).olvas(1).hanyadik, 2);
}

TEST(HetiEloleg, elszamolas_es_visszaadas)
{
    struct Eset {
        std::vector<double> fizetve, elotte;
        double osszeg;
        std::vector<double> utana, visszaadva;
    };
    // Settling fills the advances from the first one on, and giving back empties them from the
    // last. The return does not know the earlier split: in the last case 25 000 is settled as +30
    // 000 and -5 000, but comes back as 20 000 from the second and 5 000 from the first. The sum
    // is again 25 000, only divided otherwise.
    const Eset esetek[] = {
        {{30'000, 20'000}, {0, 0}, 40'000, {30'000, 10'000}, {0, 0}},
        {{30'000, 20'000}, {30'000, 10'000}, 10'000, {30'000, 20'000}, {30'000, 10'000}},
        {{20'000, 15'000}, {20'000, 15'000}, 0, {20'000, 15'000}, {20'000, 15'000}},
        // 5 000 too much had been withdrawn: it is paid back, and not once more.
        {{30'000, 20'000}, {30'000, 25'000}, -5'000, {30'000, 20'000}, {30'000, 25'000}},
        {{30'000, 20'000}, {0, 25'000}, 25'000, {30'000, 20'000}, {25'000, 0}},
    };
    for (const auto &[fizetve, elotte, osszeg, utana, visszaadva] : esetek) {
        SCOPED_TRACE(osszeg);
        std::vector<HBtype> elolegek(fizetve.size());
        for (std::size_t i = 0; i < fizetve.size(); ++i) {
            elolegek[i].elszam = fizetve[i];
            elolegek[i].rendezve = elotte[i];
        }
        const auto rendezve = [&] {
            std::vector<double> lista;
            for (const HBtype &b : elolegek)
                lista.push_back(b.rendezve);
            return lista;
        };
        HetiElolegElszamolas(elolegek, osszeg);
        EXPECT_EQ(rendezve(), utana);
        HetiElolegVisszaadas(elolegek, osszeg);
        EXPECT_EQ(rendezve(), visszaadva);
    }
}

// An advance of 30 000, and 10 000 of it paid back with a later payroll: whichever is deleted first, all is open again.
TEST(HetiEloleg, visszavett_eloleg)
{
    for (const bool elsotElobb : {true, false}) {
        std::vector<HBtype> elolegek(1);
        elolegek[0].elszam = 30'000;
        HetiElolegElszamolas(elolegek, 30'000);
        elolegek.emplace_back().elszam = -10'000;
        HetiElolegElszamolas(elolegek, -10'000);
        // The amounts are given back once in the order of settling and once in reverse; neither
        // may end up on the other record.
        for (const double osszeg : {elsotElobb ? 30'000 : -10'000, elsotElobb ? -10'000 : 30'000})
            HetiElolegVisszaadas(elolegek, osszeg);
        EXPECT_EQ(elolegek[0].hatralek(), 30'000);
        EXPECT_EQ(elolegek[1].hatralek(), -10'000);
    }
}

TEST_F(TarolasProba, a_levonas_reszei)
{
    struct Eset {
        double levonas;
        std::vector<std::pair<double, double>> reszek; // per cent or forints, computed
        std::vector<double> utana;
    };
    // Shares are rounded to whole forints and must add up to the deduction. Three times 33 333
    // leaves 1, which goes to the last share. Where the shares ask for more than there is, the
    // earlier ones go first: of 10 000 the second gets 2 000 instead of 6 000, and the third gets
    // no record. A lone share of 25 per cent leaves 15 000, which goes into a new record.
    const Eset esetek[] = {
        {100'000, {{33.333333, 33'333.33}, {33.333333, 33'333.33}, {33.333333, 33'333.33}}, {33'333, 33'333, 33'334}},
        {100'000, {{33.33, 33'330}, {33.33, 33'330}, {33.33, 33'330}}, {33'330, 33'330, 33'340}},
        {40'000, {{0, 30'000}, {50, 20'000}}, {30'000, 10'000}},
        {10'000, {{0, 8'000}, {0, 6'000}, {0, 1'000}}, {8'000, 2'000}},
        {20'000, {{25, 5'000}}, {5'000, 15'000}},
    };
    szamfejtes.levonasok.resize(1);
    for (const auto &[levonas, reszek, utana] : esetek) {
        SCOPED_TRACE(levonas);
        szamfejtes.levonasok[0].osszeg = levonas;
        szamfejtes.bontasok.assign(reszek.size(), szamfejtes.bontasok[0]);
        for (std::size_t i = 0; i < reszek.size(); ++i) {
            szamfejtes.bontasok[i].szaz = reszek[i].first;
            szamfejtes.bontasok[i].fixft = reszek[i].first == 0 ? reszek[i].second : 0;
            szamfejtes.bontasok[i].szamolt = reszek[i].second;
        }
        tarol();
        std::vector<double> tarolt;
        for (const TKBtype &r : TKBAfile.munka().rekordok())
            tarolt.push_back(r.szamolt);
        EXPECT_EQ(tarolt, utana);
        // Without this the next case would read these shares too, and would start from a lowered
        // debt.
        torol();
    }
}

// 30 000 are deducted each month for a debt of 90 000; the last deduction is what is left with the costs.
TEST_F(TarolasProba, a_koltsegek_mellett_is_veget_er)
{
    using Resz = std::tuple<bool, double, double>; // of the costs; forints, per cent
    // With 5 000 of costs the debt falls by 25 000 a month: 90 000, 65 000, 40 000, 15 000, so the
    // last deduction is 15 000 + 5 000. With 10 per cent it falls by 27 000, and the 9 000 left
    // needs 10 000. In the last case 12 600 / 0.43 is about 29 302, but there the costs round up
    // to 8 205 and 8 498 and 1 forint of debt would remain; 29 301 covers it exactly.
    const std::pair<std::vector<Resz>, std::vector<double>> esetek[] = {
        {{{true, 5'000, 0}}, {30'000, 30'000, 30'000, 20'000}},
        {{{false, 25'000, 0}, {true, 5'000, 0}}, {30'000, 30'000, 30'000, 20'000}},
        {{{true, 0, 10}, {false, 0, 90}}, {30'000, 30'000, 30'000, 10'000}},
        // 12 600 is left, and 8204 and 8497 are the shares of the costs
        {{{true, 0, 28}, {true, 0, 29}}, {30'000, 30'000, 30'000, 30'000, 30'000, 30'000, 29'301}},
    };
    for (const auto &[reszek, vart] : esetek) {
        // The case before has paid the debt down to 0, so each one starts it anew.
        TKfile.munka().valtoztat(0, [](TKtype &l) {
            l.hmin = 30'000;
            l.ossz = l.hatra = 90'000;
        });
        std::vector<TKBtype> bontas;
        for (const auto &[koltseg, fix, szaz] : reszek) {
            TKBtype &resz = bontas.emplace_back();
            resz.ssz = 7;
            resz.hatsz = JobbraToltes("reszletes", 20);
            resz.nemcs = koltseg;
            resz.fixft = fix;
            resz.szaz = szaz;
        }
        std::vector<double> levonasok;
        // The limit of ten turns a debt that never runs out into a failed comparison instead of an
        // endless loop.
        while (VanMitLevonni(TKfile.munka().olvas()) && levonasok.size() < 10) {
            // Read again in each round, because the booking has just lowered hatra.
            alap.letiltasok = {TKfile.munka().olvas()};
            szamfejtes.levonasok.clear();
            szamfejtes.bontasok.clear();
            // The limit of 99 750 is well above 30 000, so it cuts no deduction and only the debt
            // decides the last one.
            Letiltas{.jovedelem = 199'500, .hatar = 99'750}.vonas(alap.letiltasok, bontas, szamfejtes.fej, 3,
                                                                  szamfejtes.levonasok, szamfejtes.bontasok);
            levonasok.push_back(szamfejtes.levonasok[0].osszeg);
            // Books the orders alone, without storing a payroll, so the joint write has to be
            // opened here.
            egyuttIr(HelyMappa(Hely::Ceg), [&] { LetiltasokKonyvelese(alap, szamfejtes); });
        }
        EXPECT_EQ(levonasok, vart);
        EXPECT_EQ(TKfile.munka().olvas().hatra, 0);
    }
}

#ifdef __linux__
TEST_F(TarolasProba, megolt_es_teli_lemezu_munkaallomas)
{
    const QByteArray elotte = minden();
    tarol();
    const QByteArray utana = minden();
    torol();
    // Repeats the operation with a later stop each time, as long as the files still show the old
    // state. A killed run may leave the old or the new state, a finished one only the new, and a
    // mixture fails at once. Where the process cannot be followed, the operation simply runs here,
    // so that the next step still finds the state it starts from.
    const auto egesz = [&](const char *mi, const std::function<void()> &muvelet, const QByteArray &honnan,
                           const QByteArray &hova) {
        Vege vege = Vege::Megoltuk;
        for (int n = 1; minden() == honnan; n += 30) {
            SCOPED_TRACE(std::string(mi) + ", stop " + std::to_string(n));
            vege = futtat(n, muvelet);
            ASSERT_NE(vege, Vege::Hibazott);
            if (vege == Vege::NemKovetheto)
                return muvelet();
            ASSERT_TRUE(minden() == hova || (vege == Vege::Megoltuk && minden() == honnan));
        }
        EXPECT_EQ(minden(), hova);
    };
    egesz(
        "save", [&] { tarol(); }, elotte, utana);
    egesz(
        "delete", [&] { torol(); }, utana, elotte);

    // Allows 1 500 more in each round until the store fits. Every attempt that fails on the way
    // must leave the files as they were.
    for (rlim_t hely = 0; minden() == elotte; hely += 1500) {
        const KisLemez lemez(hely);
        try {
            tarol();
        } catch (const IOHiba &) {
            ASSERT_EQ(minden(), elotte) << hely;
        }
    }
    EXPECT_EQ(minden(), utana);
}

// What the month gives once was divided by the payrolls that were there.
TEST_F(TarolasProba, kozben_keszult_a_dolgozo_masik_szamfejtese)
{
    szamfejtes.fej.modszer = Modszer::Jutalom;
    // Without deductions and items the store touches neither debts nor advances, so the refusal
    // below can only come from the month's snapshot.
    szamfejtes.levonasok.clear();
    szamfejtes.tetelek.clear();
    tarol();
    elutasitja("számfejtse újra", [&] { tarol(); });
    elokeszitUjra();
    BJfile.munka(3).valtoztat(0, [](BJtype &f) { f.zdatum = "2018.04.10"; });
    tarol(); // closing the month changes no amount
    EXPECT_EQ(BJfile.munka(3).rekordok().size(), 2u);
}

TEST_F(TarolasProba, ket_munkaallomas_egyszerre)
{
    // A second normal payroll would be refused, so the four are stored with another modszer.
    // Dropping the deductions and all but three items keeps them from using up the same debts and
    // advances.
    szamfejtes.fej.modszer = 1;
    szamfejtes.levonasok.clear();
    szamfejtes.tetelek.resize(3);
    std::vector<pid_t> irok;
    for (int i = 0; i < 4; ++i)
        if (irok.push_back(::fork()); irok.back() == 0) {
            for (int proba = 0; proba < 100; ++proba)
                try {
                    // A refused store means the month has changed, so each attempt starts from a
                    // fresh snapshot. The child changes only its own copy of alap.
                    elokeszitUjra();
                    tarol();
                    ::_exit(0);
                } catch (const Elutasitas &) { // another one was quicker
                } catch (const std::exception &) {
                    // Anything but a refusal ends the child with exit code 1. It leaves through
                    // _exit in every case, so it does not run the test's cleanup on files the
                    // parent still uses.
                    break;
                }
            ::_exit(1);
        }
    for (const pid_t iro : irok) {
        int allapot = 0;
        ::waitpid(iro, &allapot, 0);
        EXPECT_EQ(allapot, 0);
    }
    std::vector<Integer> sorszamok;
    for (const BJtype &f : BJfile.munka(3).rekordok())
        sorszamok.push_back(f.hanyadik);
    // Neither a gap nor a repeated number: each store has to see the ones before it. Three items
    // for each of the four make the 12 below.
    EXPECT_EQ(sorszamok, (std::vector<Integer>{1, 2, 3, 4}));
    EXPECT_EQ(JRfile.munka(3).rekordok().size(), 12u);
}

// Whoever comes first decides: either the payroll stands with its job, or both are gone.
TEST_F(TarolasProba, torles_a_tarolas_kozben)
{
    HMIfile.munka(3).torolMind([](const HMItype &) { return true; }); // it would keep the relationship
    HBfile.munka().torolMind([](const HBtype &) { return true; });
    szamfejtes.fej.modszer = 1;
    szamfejtes.levonasok.clear();
    szamfejtes.tetelek.resize(3);
    // Matches the advances removed above; otherwise every store would be refused and there would
    // be no race.
    alap.hetiEloleg = 0;
    int megmaradt = 0;
    for (int kor = 0; kor < 20; ++kor) {
        // Puts back what the round before may have deleted, and removes its payroll, so that the
        // snapshot in alap fits again.
        DOLGfile.munka().atir({dolgozo});
        JVfile.munka().atir({jogviszony});
        JVMfile.munka().atir({munkakor});
        BJfile.munka(3).atir([](auto &fejek) { fejek.clear(); });
        const pid_t masik = ::fork();
        if (masik == 0) {
            try {
                tarol();
            } catch (const Elutasitas &) {
            }
            ::_exit(0);
        }
        ::usleep(useconds_t(kor * 150));
        try {
            if (kor % 2 == 0)
                DolgozoTorles(dolgozo);
            else
                EXPECT_TRUE(JogviszonyTorles(jogviszony));
        } catch (const Elutasitas &) {
        }
        ::waitpid(masik, nullptr, 0);
        // One payroll and one job, or none of either. A payroll without its job would mean that
        // both sides had won.
        EXPECT_EQ(BJfile.munka(3).rekordok().size(), JVMfile.munka().rekordok().size()) << kor;
        megmaradt += int(JVMfile.munka().rekordok().size());
    }
    // Only recorded, because how many rounds the store wins depends on timing.
    RecordProperty("megmaradt", megmaradt);
}
#endif
