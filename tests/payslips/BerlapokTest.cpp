#include "payslips/Berlapok.h"
#include "ProbaMappa.h"
#include "Valaszok.h"

namespace
{
// Two jobs of one relationship; the first has a normal and a special payroll, the second simplified employment.
class BerlapokProba : public ::testing::Test
{
public:
    BerlapokProba()
    {
        const DOLGtype dolgozo = kulcsolt<DOLGtype>();
        const JVtype jogviszony = kulcsolt<JVtype>();
        DOLGfile.munka().hozzafuz(dolgozo);
        JVfile.munka().hozzafuz(jogviszony);
        for (int i : {1, 2}) {
            auto munkakor = kulcsolt<JVMtype>(i);
            munkakor.mhirsz = i == 1 ? "1011" : "6720";
            JVMfile.munka().hozzafuz(munkakor);
            sorok.push_back({dolgozo, jogviszony, munkakor, {}});
        }
        szamfejtes(2, 1, [](BJtype &f) { f.efjell = 3; });
        szamfejtes(1, 2);
        szamfejtes(1, 3, [](BJtype &f) { f.modszer = 4; });
        for (const auto &[honap, hanyadik] : {std::pair(2, 2), {2, 3}, {2, 0}, {1, 2}}) {
            auto levonas = kulcsolt<TKMtype>(1, hanyadik);
            levonas.ev = 2018;
            levonas.ho = honap;
            TKMfile.munka().hozzafuz(levonas);
        }
        auto munkaido = kulcsolt<HMItype>(1, 2);
        munkaido.munkanap = 20;
        HMIfile.munka(2).hozzafuz(munkaido);
    }
    template <class T> static T kulcsolt(Integer JVMssz = 1, Integer hanyadik = 0)
    {
        T r;
        r.ssz = 7;
        if constexpr (requires { r.jvssz; })
            r.jvssz = 1;
        if constexpr (requires { r.JVMssz; })
            r.JVMssz = JVMssz;
        if constexpr (requires { r.hanyadik; })
            r.hanyadik = hanyadik;
        return r;
    }
    void szamfejtes(
        Integer JVMssz, Integer hanyadik, const std::function<void(BJtype &)> &valtozas = [](auto &) {})
    {
        auto fej = kulcsolt<BJtype>(JVMssz, hanyadik);
        valtozas(fej);
        BJfile.munka(2).hozzafuz(fej);
        auto tetel = kulcsolt<JRtype>(JVMssz, hanyadik);
        tetel.sz_ert = hanyadik;
        JRfile.munka(2).hozzafuz(tetel);
    }
    // Which payrolls were printed, in their order.
    QString nyomtatva(const BerlapValogatas &valogatas = {})
    {
        QStringList szamok;
        lapok.clear();
        Berlapok(2, std::array{&std::as_const(sorok[0]), &std::as_const(sorok[1])}, valogatas, [&](const Berlap &lap) {
            szamok += QString::number(lap.fej.hanyadik);
            lapok.push_back(lap);
        });
        return szamok.join(' ');
    }

    ProbaMappa mappa;
    Valaszok valaszok;
    std::vector<JogviszonySor> sorok;
    std::vector<Berlap> lapok;
};
} // namespace

TEST_F(BerlapokProba, ArePrintedJobByJobAsChosen)
{
    using V = BerlapValogatas;
    EXPECT_EQ(nyomtatva(), "2 3 1");
    EXPECT_EQ(nyomtatva({"10", 1, V::Mind}), "2 3");
    EXPECT_EQ(nyomtatva({"", 2, V::CsakNormal}), "2 2 1 1");
    EXPECT_EQ(nyomtatva({"", 1, V::CsakEgyedi}), "3");
    EXPECT_EQ(nyomtatva({"", 0, V::Mind}), "");
}

TEST_F(BerlapokProba, HoldWhatBelongsToTheirPayroll)
{
    nyomtatva();
    ASSERT_EQ(lapok.size(), 3u);
    const Berlap &normal = lapok[0], &egyedi = lapok[1], &egyszerusitett = lapok[2];
    ASSERT_EQ(normal.tetelek.size(), 1u);
    EXPECT_EQ(normal.tetelek[0].sz_ert, 2);
    EXPECT_EQ(normal.munkaido.munkanap, 20);
    EXPECT_EQ(normal.levonasok.size(), 2u) << "its own, and the one of no certain payroll";
    EXPECT_EQ(egyedi.munkaido.munkanap, 0);
    EXPECT_TRUE(egyszerusitett.tetelek.empty());
    EXPECT_TRUE(egyszerusitett.levonasok.empty());
    EXPECT_TRUE(normal.torzs && normal.torzs == egyedi.torzs) << "what they share is read once";
    EXPECT_EQ(TaroltBerlap(HonapAdatok(2), normal.fej, sorok[0]).levonasok.size(), 1u);
}

TEST_F(BerlapokProba, TellWhatIsMissingAndPrintWithoutIt)
{
    HMIfile.munka(2).torolMind([](auto &) { return true; });
    valaszok.var("Nem találom a munkaidő adatfájlt! Futtassa le a hibaellenőrzést!");
    EXPECT_EQ(nyomtatva(), "2 3 1");

    DOLGfile.munka().torolMind([](auto &) { return true; });
    valaszok.var(NINCS_DOLGOZO);
    EXPECT_EQ(nyomtatva({"", 1, BerlapValogatas::CsakEgyedi}), "3");
    EXPECT_EQ(lapok[0].dolgozo.ssz, 0);
}
