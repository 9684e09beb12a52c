#include "rules/Torveny.h"
#include "ProbaMappa.h"
#include "platform/Hiba.h"
#include "platform/SzovegFajl.h"
#include "rules/EvTabla.h"

namespace
{
// The tables of 2018 as another year's, changed as somebody who prepares that year would.
void ujEv(const ProbaMappa &mappa, const QString &ev, const std::function<void(QString &torveny)> &valtozas)
{
    const QDir regi(":/data/2018"), uj(mappa.ut("data/" + ev));
    uj.mkpath(".");
    for (const QString &nev : regi.entryList(QDir::Files)) {
        QFile fajl(regi.filePath(nev)), masolat(uj.filePath(nev));
        ASSERT_TRUE(fajl.open(QIODevice::ReadOnly) && masolat.open(QIODevice::WriteOnly));
        QString szoveg = QString::fromUtf8(fajl.readAll());
        if (nev == "torveny.tsv")
            valtozas(szoveg);
        masolat.write(szoveg.toUtf8());
    }
    EvTablakMappa = mappa.ut("data");
}
} // namespace

TEST(Torveny, ertekek_a_honapjuktol)
{
    const ProbaMappa mappa;
    ujEv(mappa, "2019", [](QString &torveny) {
        torveny.replace("Minimalber\t1\t138000", "Minimalber\t7\t150000\nMinimalber\t1\t149000");
    });
    EXPECT_EQ(IsmertEvek(), QStringList("2019"));
    EXPECT_EQ(TorvenyEkkor(6, "2019").Minimalber, 149'000);
    EXPECT_EQ(TorvenyEkkor(6, "2019").SzemelyiKedvezmeny, 7'450);
    EXPECT_EQ(TorvenyEkkor(7, "2019").Minimalber, 150'000);
    EXPECT_EQ(TorvenyiErtek("2*Minimalber*Szocho%", "2019"), 58'110);
    EXPECT_EQ(TorvenyiErtek("Minimalberek", "2019"), std::nullopt);
    EXPECT_THROW(TorvenyEkkor(1, "2020"), Elutasitas);
}

TEST(Torveny, hianyos_vagy_hibas_ev_nem_nyilik_meg)
{
    for (const auto &[mit, mire] : {std::pair("Szja\t1\t15", "Szja\t2\t15"),
                                    {"Szja\t1\t15", "Szja\t1\t15 %"},
                                    {"Szja\t1", "SZJA\t1"},
                                    {"Szja\t1", "Szja\t13"}}) {
        const ProbaMappa mappa;
        ujEv(mappa, "2019", [&](QString &torveny) { torveny.replace(mit, mire); });
        EXPECT_THROW(TorvenyEkkor(1, "2019"), Hiba) << mire;
    }
}
