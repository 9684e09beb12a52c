#include "reports/StatLetszam.h"

#include <gtest/gtest.h>

TEST(StatLetszamTest, kategoriak)
{
    const struct {
        Integer jelleg, mido, fmod;
        Double hetiora;
        StatKategoria kategoria;
        StatOraCsoport orak;
    } esetek[] = {
        {0, 1, 0, 10, TeljesFizikai, TeljesFizikaiOrak},    {54, 1, 1, 40, TeljesSzellemi, TeljesSzellemiOrak},
        {0, 1, -1, 40, NincsKategoria, NincsOraCsoport},    {28, 2, 0, 40, Min60Fizikai, Min60Orak},
        {0, 0, 1, 15.5, Min60Szellemi, Min60Orak}, // no kind of working time chosen: the hours decide
        {0, 2, -1, 20, NincsKategoria, Min60Orak},          {54, 2, 1, 15, Alatt60, Alatt60Orak},
        {47, 3, 0, 15, AllomanyonKivul, Alatt60Orak},       {48, 3, 0, 15, AllomanyonKivul, Alatt60Orak},
        {28, 2, -1, 15, EgyebFoglalkoztatott, Alatt60Orak},
    };
    for (const auto &e : esetek) {
        JVtype jogviszony;
        JVMtype munkakor;
        jogviszony.jelleg = e.jelleg;
        munkakor.mido = e.mido;
        munkakor.fmod = e.fmod;
        munkakor.hetiora = e.hetiora;
        const auto eset = &e - esetek;
        EXPECT_EQ(StatKategoriaMeghatarozas(jogviszony, munkakor), e.kategoria) << eset;
        EXPECT_EQ(StatLedolgozottOraCsoport(munkakor), e.orak) << eset;
    }
}

TEST(StatLetszamTest, kulfoldiek_es_korosztalyok)
{
    EXPECT_FALSE(StatKulfoldiE("HU"));
    EXPECT_TRUE(StatKulfoldiE("hu") && StatKulfoldiE("") && StatKulfoldiE("RO", true));
    EXPECT_FALSE(StatKulfoldiE("hu", true));
    for (const char *benne : {"1993.12.31", "1963.01.01", Datum::URES, ""})
        EXPECT_TRUE(StatKor25Alatt55FelettE(benne)) << benne;
    EXPECT_FALSE(StatKor25Alatt55FelettE("1992.12.31") || StatKor25Alatt55FelettE("1964.01.01"));
}
