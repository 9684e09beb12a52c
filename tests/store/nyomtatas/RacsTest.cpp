#include "store/nyomtatas/Racs.h"

TEST(Racs, vonalai_talalkoznak)
{
    const Racs fej({9}), torzs({2, 3, 2}), lab({5, 3});
    const QStringList sorok = {Racs::vonal({}, fej),           fej.sor({"Összegek"}),     Racs::vonal(fej, torzs),
                               torzs.sor({"1", "túl hosszú"}), Racs::vonal(torzs, torzs), torzs.sor(),
                               Racs::vonal(torzs, lab),        lab.sor({"", "Adó"}),      Racs::vonal(lab, {})};
    EXPECT_EQ("\n" + sorok.join('\n'), R"(
┌─────────┐
│Összegek │
├──┬───┬──┤
│1 │túl hosszú│  │
├──┼───┼──┤
│  │   │  │
├──┴──┬┴──┤
│     │Adó│
└─────┴───┘)");
}
