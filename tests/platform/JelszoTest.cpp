#include "platform/Jelszo.h"
#include <gtest/gtest.h>

TEST(Jelszo, lenyomat)
{
    const QString tarolt = jelszoLenyomat("Őrszó");
    EXPECT_EQ(tarolt.size(), 30);
    EXPECT_NE(tarolt, jelszoLenyomat("Őrszó"));
    EXPECT_TRUE(jelszoEgyezik("Őrszó", tarolt));
    EXPECT_FALSE(jelszoEgyezik("őrszó", tarolt));
    EXPECT_FALSE(jelszoEgyezik("Őrszó", tarolt.left(20)));
    EXPECT_FALSE(jelszoEgyezik("", jelszoLenyomat("")));
    EXPECT_FALSE(jelszoEgyezik("Őrszó", ""));
}

// Both values come from the commands that the settings example gives to support.
TEST(Jelszo, amit_az_ugyfelszolgalat_szamol)
{
    EXPECT_TRUE(jelszoEgyezik("Őrszó", "P1Cz0ohlTTAIWTyruINrrq/wYNmDJA"));
    EXPECT_EQ(napiKod("titok", "engedelykod", "2018.02.15"), 98858764);
    EXPECT_NE(napiKod("titok", "helyreallito", "2018.02.15"), 98858764);
    EXPECT_EQ(napiKod("", "engedelykod", "2018.02.15"), 0);
}
