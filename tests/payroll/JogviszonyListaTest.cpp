#include "payroll/JogviszonyLista.h"
#include "ProbaMappa.h"
#include "Valaszok.h"

namespace
{
class JogviszonyListaProba : public ::testing::Test
{
public:
    void dolgozo(Integer ssz, const char *nev)
    {
        DOLGtype d;
        d.ssz = ssz;
        d.vez_nev1 = nev;
        d.adoazon = "8123456789";
        DOLGfile.munka().hozzafuz(d);
    }
    void jogviszony(Integer ssz, Integer jvssz, const std::function<void(JVtype &)> &valtozas = {})
    {
        JVtype jv;
        jv.ssz = ssz;
        jv.jvssz = jvssz;
        jv.belep = jv.JVkezd = "2017.05.01";
        if (valtozas)
            valtozas(jv);
        JVfile.munka().hozzafuz(jv);
    }
    void munkakor(Integer ssz, Integer jvssz, Integer JVMssz, const char *kezd = "2017.05.01",
                  const char *vege = Datum::URES)
    {
        JVMtype m;
        m.ssz = ssz;
        m.jvssz = jvssz;
        m.JVMssz = JVMssz;
        m.feor = "4110";
        m.munkakor = "Irodai adminisztrátor";
        m.ervkezd = kezd;
        m.ervvege = vege;
        JVMfile.munka().hozzafuz(m);
    }
    static QStringList sorok(const std::vector<JogviszonySor> &lista, bool csakJelolt = false)
    {
        QStringList kulcsok;
        for (const JogviszonySor &s : lista)
            if (s.jelolt || !csakJelolt)
                kulcsok += QString("%1/%2/%3").arg(s.jogviszony.ssz).arg(s.munkakor.jvssz).arg(s.munkakor.JVMssz);
        return kulcsok;
    }

    ProbaMappa mappa;
    Valaszok valaszok;
};
} // namespace

TEST_F(JogviszonyListaProba, LinesShowTheJobAsTheRelationshipLimitsIt)
{
    dolgozo(7, "Kovács [Anna]");
    dolgozo(8, "Nagy Béla");
    jogviszony(7, 2, [](JVtype &jv) { jv.kilep = "2018.02.10"; });
    jogviszony(8, 1, [](JVtype &jv) { jv.jelleg = 47; });
    munkakor(8, 1, 1);
    munkakor(7, 2, 3);

    auto lista = BerszamfejtesLista(2);
    ASSERT_EQ(lista.size(), 2u);
    EXPECT_EQ(lista[0].szoveg, "    7  2   3 Kovács [Anna]                  4110     Irodai adminisztráto 2017.05.01 "
                               "2018.02.10 Főfoglalkozású munkaviszony              {1} [0]");
    EXPECT_EQ(lista[1].szoveg, "    8  1   1 Nagy Béla                      4110     Irodai adminisztráto 2017.05.01 "
                               "    .  .   EFO adóaz.:8123456789                    {0} [1]");
    EXPECT_EQ(lista[0].frissen()->munkakor.ervvege, UresDatum) << "actions get the job as it is stored";
    EXPECT_EQ(sorok(BerszamfejtesLista(3)), QStringList("8/1/1"));

    JVMfile.munka().torolMind([](const JVMtype &m) { return m.ssz == 7; });
    EXPECT_FALSE(lista[0].frissen());
    EXPECT_EQ(lista[1].frissen()->dolgozo.ssz, 8);
}

TEST_F(JogviszonyListaProba, ListsWhatIsValidInTheMonth)
{
    dolgozo(1, "Minden Eset");
    int jvssz = 0;
    const auto ervenyes = [&](const char *kezd, const char *vege, bool aktiv = true) {
        jogviszony(1, ++jvssz, [&](JVtype &jv) {
            jv.JVkezd = kezd;
            jv.JVvege = vege;
            jv.aktiv = aktiv;
        });
        munkakor(1, jvssz, 1);
    };
    ervenyes("2018.02.28", "");           // 1
    ervenyes("    .  .  ", "2018.02.01"); // 2
    ervenyes("2018.03.01", "    .  .  "); // 3
    ervenyes("2017.01.01", "2018.01.31"); // 4
    ervenyes("2017.01.01", "", false);    // 5
    ervenyes("2017.01.01", "");           // 6: two of its four jobs
    munkakor(1, 6, 2, "2018.02.28");
    munkakor(1, 6, 3, "2017.05.01", "2018.01.31");
    munkakor(1, 6, 4, "2018.03.01");
    EXPECT_EQ(sorok(BerszamfejtesLista(2)), QStringList({"1/1/1", "1/2/1", "1/6/1", "1/6/2"}));

    // One whose number is 0 has every job of the employee.
    dolgozo(2, "Régi Adat");
    jogviszony(2, 0);
    munkakor(2, 1, 1);
    munkakor(2, 2, 1);
    EXPECT_EQ(sorok(BerszamfejtesLista(2)).mid(4), QStringList({"2/1/1", "2/2/1"}));
}

TEST_F(JogviszonyListaProba, TicksRelationshipsThatHaveAPayrollInTheMonth)
{
    dolgozo(1, "Egy");
    dolgozo(2, "Kettő");
    jogviszony(1, 1);
    munkakor(1, 1, 1);
    munkakor(1, 1, 2);
    jogviszony(2, 1);
    munkakor(2, 1, 1);
    jogviszony(2, 2, [](JVtype &jv) { jv.belep = "2018.04.01"; }); // valid before the entry
    munkakor(2, 2, 1);
    for (const auto &[honap, ssz] : {std::pair(3, 1), std::pair(2, 2)}) {
        BJtype fej;
        fej.ssz = ssz;
        fej.jvssz = fej.hanyadik = 1;
        fej.JVMssz = 2;
        BJfile.munka(honap).hozzafuz(fej);
    }
    EXPECT_EQ(BerszamfejtesLista(3).size(), 4u);
    EXPECT_EQ(sorok(SzamfejtettekListaja(3)), QStringList({"1/1/1", "1/1/2", "2/1/1"}));
    EXPECT_EQ(sorok(SzamfejtettekListaja(3), true), QStringList({"1/1/1", "1/1/2"}));
}

TEST_F(JogviszonyListaProba, AMissingEmployeeIsToldAndListedWithoutAName)
{
    jogviszony(9, 1);
    munkakor(9, 1, 1);
    valaszok.var("Súlyos hiba! Nem találom a dolgozó alap adatait(Kód: 9 jogv: 1)! Hívja az ügyfélszolgálatot!");
    const auto lista = BerszamfejtesLista(2);
    ASSERT_EQ(lista.size(), 1u);
    EXPECT_EQ(lista[0].szoveg.left(43).trimmed(), "9  1   1");

    valaszok.var("Súlyos hiba! Nem találom a dolgozó alap adatait! Hívja az ügyfélszolgálatot!");
    const auto hetenkent = JogviszonyLista(2, {.szoveg = [](auto &) { return QString("sor"); }});
    EXPECT_EQ(hetenkent[0].szoveg, "sor [0]");
}
