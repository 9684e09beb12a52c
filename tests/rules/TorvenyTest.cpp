#include "rules/Torveny.h"
#include "ProbaEv.h"
#include "platform/Hiba.h"
#include <gtest/gtest.h>

TEST(Torveny, ertekek_a_honapjuktol)
{
    const ProbaMappa mappa;
    ProbaEv(mappa, "2019", [](QString &torveny) {
        torveny.replace("Minimalber\t1\t138000", "Minimalber\t7\t150000\nMinimalber\t1\t149000");
    });
    EXPECT_EQ(IsmertEvek(), QStringList("2019"));
    EXPECT_EQ(TorvenyEkkor(6, "2019").Minimalber, 149'000);
    EXPECT_EQ(TorvenyEkkor(6, "2019").SzemelyiKedvezmeny, 7'450);
    EXPECT_EQ(TorvenyEkkor(7, "2019").Minimalber, 150'000);
    EXPECT_EQ(TorvenyiErtek("2*Minimalber*Szocho%", "2019"), 58'110);
    EXPECT_EQ(TorvenyiErtek("Minimalberek", "2019"), std::nullopt);
    EXPECT_EQ(TorvenyiErtekekkel("{Szja}% a {ev}. évben", "2019"), "15% a {ev}. évben");
    EXPECT_THROW(TorvenyEkkor(1, "2020"), Elutasitas);
}

TEST(Torveny, hianyos_vagy_hibas_ev_nem_nyilik_meg)
{
    for (const auto &[mit, mire] : {std::pair("Szja\t1\t15", "Szja\t2\t15"),
                                    {"Szja\t1\t15", "Szja\t1\t15 %"},
                                    {"Szja\t1", "SZJA\t1"},
                                    {"Szja\t1", "Szja\t13"}}) {
        const ProbaMappa mappa;
        ProbaEv(mappa, "2019", [&](QString &torveny) { torveny.replace(mit, mire); });
        EXPECT_THROW(TorvenyEkkor(1, "2019"), Hiba) << mire;
    }
}
