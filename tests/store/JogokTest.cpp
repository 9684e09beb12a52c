#include "store/Jogok.h"

#include <gtest/gtest.h>

TEST(Jogok, a_jogsorok_es_a_kerdezett_jog)
{
    constexpr int BER = 19;
    struct Eset {
        const char *leiras;
        std::vector<JLSTtype> sorok; // company, operator, right, granted
        int ceg, jog;
        bool jogosult;
    };
    const Eset ESETEK[] = {
        {"no row", {}, 5, BER, true},
        {"no row, entering", {}, 5, CegHozzaferes, true},
        {"another operator's rows", {{5, 4, BER, false}, {0, 4, CegHozzaferes, false}}, 5, BER, true},
        {"refused in this company", {{5, 3, BER, false}}, 5, BER, false},
        {"refused in another company", {{6, 3, BER, false}}, 5, BER, true},
        {"refused everywhere", {{0, 3, CegHozzaferes, true}, {0, 3, BER, false}, {5, 3, BER, true}}, 5, BER, false},
        {"everywhere, though switched off since",
         {{0, 3, CegHozzaferes, false}, {0, 3, BER, false}, {5, 3, BER, true}},
         5,
         BER,
         false},
        {"granted everywhere, refused here", {{0, 3, CegHozzaferes, true}, {5, 3, BER, false}}, 5, BER, false},
        {"refused for all companies, but access never decided", {{0, 3, BER, false}}, 5, BER, true},
        {"one company only", {{0, 3, CegHozzaferes, false}, {5, 3, CegHozzaferes, true}}, 5, CegHozzaferes, true},
        {"one company only, this is another",
         {{0, 3, CegHozzaferes, false}, {5, 3, CegHozzaferes, true}},
         6,
         CegHozzaferes,
         false},
        {"the company is refused", {{5, 3, CegHozzaferes, false}}, 5, CegHozzaferes, false},
        {"all companies granted later", {{5, 3, CegHozzaferes, false}, {0, 3, CegHozzaferes, true}}, 5, 0, true},
    };
    for (const Eset &e : ESETEK) {
        EXPECT_EQ(KezeloJogosult(e.sorok, 3, e.ceg, e.jog), e.jogosult) << e.leiras;
        EXPECT_TRUE(KezeloJogosult(e.sorok, RENDSZER_OPERATOR, e.ceg, e.jog)) << e.leiras;
    }
}
