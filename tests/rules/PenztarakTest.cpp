#include "rules/Penztarak.h"
#include <gtest/gtest.h>

TEST(Penztarak, nevuk_es_valasztekuk)
{
    EXPECT_EQ(NyugdijpenztarNev(0), "Állami nyugdíj rendszer");
    EXPECT_EQ(NyugdijpenztarNev(102), "Első Országos Iparszövetségi Nyugdíjpénztár");
    EXPECT_EQ(NyugdijpenztarNev(3) + NyugdijpenztarNev(-1) + EgeszsegpenztarNev(0), "");
    EXPECT_EQ(EgeszsegpenztarNev(13), "Budai Egészségpénztár ");

    EXPECT_EQ(NyugdijpenztarValasztek().mid(0, 2),
              QStringList({"Válasszon pénztárt!", "0001 AXA Önkéntes és Magánnyugdíjpénztár (266)"}));
    EXPECT_EQ(EgeszsegpenztarValasztek().size(), 30);
}
