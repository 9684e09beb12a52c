/*
 * Checks which relationships and payrolls an Igazolando gathers for an employee, in this year and
 * the one before. The tests store payrolls whose gross amounts are chosen so that a sum tells
 * which of them were counted. Then they build the Igazolando, ask it for sums or for further
 * relationships, and in one case merge these in. An Igazolando is built anew after the files have
 * changed.
 */
#include "certificates/IgazolasProba.h"

namespace
{
class IgazolasTest : public IgazolasProba
{
protected:
    // A payroll whose gross pay tells whose it is.
    static void brutto(int honap, Integer ssz, Integer jvssz, double mennyi)
    {
        BJtype fej;
        fej.brutto = mennyi;
        szamfejtes(honap, ssz, jvssz, fej);
    }
    // Stores the same person under another number in 2017, with a payroll for December. The
    // payroll is written as raw bytes and ends before moddat, so the file gets shorter records
    // than BJtype has now.
    void elozoEv(Integer ssz, double brutto) const
    {
        const CegEv melyik{.ev = "2017"};
        DOLGtype masik = d;
        masik.ssz = ssz;
        DOLGfile.munka({}, melyik).hozzafuz(masik);
        BJtype fej;
        fej.ssz = ssz;
        fej.jvssz = 1;
        fej.brutto = brutto;
        QFile fajl(BJfile.ut(12, melyik));
        ASSERT_TRUE(fajl.open(QIODevice::Append));
        fajl.write(reinterpret_cast<const char *>(&fej), offsetof(BJtype, moddat));
    }
    // Adds up what fejek lets through, so payrolls of other people in the same months must not
    // show in the sum.
    static double bruttok(const Igazolando &kie, const std::vector<HonapAdatok> &honapok)
    {
        double osszeg = 0;
        for (const HonapAdatok &honap : honapok)
            for (const BJtype &fej : kie.fejek(honap))
                osszeg += fej.brutto;
        return osszeg;
    }
};
} // namespace

TEST_F(IgazolasTest, csak_az_ove_es_amit_osszevontak)
{
    ujJogviszony(2, "0-20-000000-002", "2018.03.01"); // differs in the last digits only
    ujJogviszony(3, "0-21-000000-001", "2018.03.01");
    // Powers of ten: 11 can come from nothing but the first two payrolls, the own one and the
    // merged one.
    brutto(1, 12, 1, 1);
    brutto(3, 12, 2, 10);
    brutto(3, 12, 3, 100);
    brutto(3, 13, 1, 1000); // another employee with the same relationship number

    Igazolando kie(d, jv);
    EXPECT_EQ(kie.evesOsszeg().brutto, 1);
    EXPECT_EQ(kie.munkakor.feor, "4110    ");
    const IgazoltJogviszonyok tobbi = kie.osszevonhatok();
    // The third relationship has 21 in place of 20 in its identifier, so it cannot be merged.
    ASSERT_EQ(tobbi.idei.size(), 1u);
    EXPECT_TRUE(tobbi.elozoEvi.empty());
    kie.osszevon(tobbi);
    EXPECT_EQ(kie.evesOsszeg().brutto, 11);
    EXPECT_EQ(kie.jogviszony.jvssz, 1);

    jv.jelleg = 48;
    EXPECT_TRUE(Igazolando(d, jv).osszevonhatok().ures());
}

TEST_F(IgazolasTest, tavaly_mas_sorszama_volt)
{
    QDir(mappa.ut("PROBA")).mkdir("2017");
    const Igazolando uj(d, jv); // the company has no files of that year yet
    EXPECT_EQ(bruttok(uj, uj.adatok->elozoHonapok), 0);
    // Looking into a year without files must not create them.
    EXPECT_FALSE(QFile::exists(mappa.ut("PROBA/2017/JOGVISZ.DTA")));

    // In 2017 number 12 belonged to somebody with another tax number, so the number alone must not
    // decide.
    DOLGtype idegen;
    idegen.ssz = 12;
    idegen.adoazon = "8499999999";
    DOLGfile.munka({}, {.ev = "2017"}).hozzafuz(idegen);
    // Number 7 also gets a relationship in 2017 below, number 8 does not, so 5 counts and 50 does
    // not.
    elozoEv(7, 5);
    elozoEv(8, 50);
    for (Integer ssz : {12, 7}) {
        JVtype tavalyi = jv;
        tavalyi.ssz = ssz;
        JVfile.munka({}, {.ev = "2017"}).hozzafuz(tavalyi);
        tavalyi.jvssz = 2;
        JVfile.munka({}, {.ev = "2017"}).hozzafuz(tavalyi);
    }
    const Igazolando kie(d, jv);
    EXPECT_EQ(bruttok(kie, kie.adatok->elozoHonapok), 5);
    const IgazoltJogviszonyok tobbi = kie.osszevonhatok(); // known from last year only
    ASSERT_EQ(tobbi.elozoEvi.size(), 1u);
    // The key holds last year's number 7, not this year's 12.
    EXPECT_TRUE(tobbi.elozoEvi[0].kulcs() == std::tuple(7, 2) && tobbi.idei.empty());
}

TEST_F(IgazolasTest, a_dolgozo_minden_jogviszonya)
{
    // Without the number of a relationship it stands for all of the employee's relationships
    // together.
    JVtype mind;
    mind.ssz = d.ssz;
    ujJogviszony(2, "0-21-000000-001", "2016.03.01", "2018.08.31");
    JVtype alkalmi = ujJogviszony(3, "0-20-000000-001", "2010.03.01");
    alkalmi.jelleg = 48;
    JVfile.munka().felulir(2, alkalmi);
    const JVtype egyben = Igazolando(d, mind).jogviszony;
    // The earliest start and the latest end count, but the casual relationship from 2010 is left
    // out.
    EXPECT_EQ(egyben.belep + egyben.kilep, "2016.03.012018.08.31");
    EXPECT_EQ(egyben.jelleg, 0);

    JVtype masfele = ujJogviszony(4, "0-21-000000-001", "2018.01.01");
    masfele.jelleg = 1;
    JVfile.munka().felulir(3, masfele);
    const Igazolando kie(d, mind);
    // One relationship without an end leaves the whole open, and differing values of jelleg give
    // -1.
    EXPECT_EQ(kie.jogviszony.kilep, UresDatum);
    EXPECT_EQ(kie.jogviszony.jelleg, -1);
    EXPECT_EQ(kie.jogviszonyok().idei.size(), 3u);
}
