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

// Who changes a value must not have to know what the law derives from it.
TEST(Torveny, ami_masbol_kovetkezik_vele_valtozik)
{
    const ProbaMappa mappa;
    ProbaEv(mappa, "2019", [](QString &torveny) {
        for (const auto &[regi, uj] : {std::pair("MinimalberNap\t1\t6350", "MinimalberNap\t1\t6860"),
                                       {"GarantaltBerminimumNap\t1\t8300", "GarantaltBerminimumNap\t1\t8970"},
                                       {"EKHOszja\t1\t9.5", "EKHOszja\t1\t9,1"},
                                       {"EHO\t1\t14", "EHO\t1\t0"}}) {
            ASSERT_TRUE(torveny.contains(regi)) << regi;
            torveny.replace(QString('\n') + regi, QString('\n') + uj);
        }
        torveny += "Szocho\t7\t17.5\n";
    });
    const Torveny &junius = TorvenyEkkor(6, "2019"), &julius = TorvenyEkkor(7, "2019");
    EXPECT_EQ(junius.EFOmentes, 8'918);
    EXPECT_EQ(junius.EFOmentesSzakkepzett, 11'661);
    EXPECT_EQ(junius.EKHOlevont, 14.6);
    EXPECT_EQ(junius.EKHOnyugdijas, 10.7);
    EXPECT_TRUE(junius.EHO == 0 && junius.JuttatasEHO == 14);
    for (const auto ertek : {&Torveny::EKHOmunkaltato, &Torveny::StartExtra1, &Torveny::StartBonusz1})
        EXPECT_TRUE(junius.*ertek == 19.5 && julius.*ertek == 17.5);
    EXPECT_EQ(TorvenyiErtek("100-KulfoldiNapidijSzazalek", "2019"), 70);
    EXPECT_EQ(TorvenyiErtek("-1", "2019"), -1);
}

TEST(Torveny, hianyos_vagy_hibas_ev_nem_nyilik_meg)
{
    for (const auto &[mit, mire] : {std::pair("Szja\t1\t15", "Szja\t2\t15"),
                                    {"Szja\t1\t15", "Szja\t1\t15 %"},
                                    {"Szja\t1\t15", "Szja\t1\t15%"},
                                    {"Szja\t1\t15", "Szja\t1\t"},
                                    {"Szja\t1\t15", "Szja\t1\tSzocho"}, // stands below
                                    {"Szja\t1", "SZJA\t1"},
                                    {"Szja\t1", "Szja\t13"}}) {
        const ProbaMappa mappa;
        ProbaEv(mappa, "2019", [&](QString &torveny) { torveny.replace(mit, mire); });
        EXPECT_THROW(TorvenyEkkor(1, "2019"), Hiba) << mire;
    }
}
