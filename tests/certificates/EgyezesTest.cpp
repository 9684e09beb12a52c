#include "Nyomtatott.h"
#include "certificates/Adatlap.h"
#include "certificates/JarulekIgazolas.h"
#include "payroll/SzamfejtesProba.h"
#include "reports/Berkarton.h"

// What an employee is given must agree: the certificates with the payroll and with the wage card.
TEST_F(SzamfejtesProba, az_igazolasok_a_szamfejtessel_egyeznek)
{
    ber("1101", 300'000);
    const Szamfejtes sz = szamfejt(5, munkaido(5));
    BJfile.munka(5).hozzafuz(sz.fej);
    for (const MunkaTetel &t : sz.tetelek)
        JRfile.munka(5).hozzafuz(t);
    DOLGfile.munka().hozzafuz(dolgozo);
    JVfile.munka().hozzafuz(jogviszony);

    const auto lap = [](const auto &jelentes) {
        Nyomtatas ny;
        jelentes(ny);
        ny.NyomtatasVege();
        return nyomtatottBetuk();
    };
    const auto sora = [](const QString &lap, const QString &eleje) {
        return lap.section(eleje, 1).section('\n', 0, 0).simplified();
    };
    // 10 % pension contribution, 7 % and 1.5 % health and labour market contribution, 15 % income tax
    const std::vector<JogviszonySor> kik{{dolgozo, jogviszony, munkakor, {}}};
    EXPECT_EQ(sora(lap([&](Nyomtatas &ny) { Berkartonok(ny, kik, {}); }), "│Ö:"),
              "300'000 0 0 300'000 0 0 0 0 │ 58'500 4'500 │ 300'000 30'000 300'000 21'000 4'500 0 │ 300'000 45'000│");
    const QString adatlap = lap([&](Nyomtatas &ny) { Adatlap(ny, {dolgozo, jogviszony}); });
    EXPECT_TRUE(sora(adatlap, "│  1.│").endsWith("│ 300000│"));
    EXPECT_TRUE(sora(adatlap, "│ 65.│").endsWith("│ 45000│"));
    EXPECT_EQ(sora(adatlap, "│ 5. Május"), "│ 300000 │ 51000 │ │ 51000 │");
    const QString jarulek = lap([&](Nyomtatas &ny) { JarulekIgazolas(ny, {dolgozo, jogviszony}, true); });
    EXPECT_EQ(sora(jarulek, "járulék 4+3% (dolgozói)"), "21'000 Ft");
    EXPECT_EQ(sora(jarulek, "nem MNYP tag"), "30'000 Ft");
    EXPECT_EQ(sora(jarulek, "Munkaerőpiaci járulék (dolgozói)"), "4'500 Ft");
    EXPECT_EQ(sora(jarulek, "fizetendő szociális hozzájárulási adó"), "58'500 Ft");
}
