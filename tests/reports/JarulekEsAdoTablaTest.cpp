#include "AblakTeszt.h"
#include "ProbaEv.h"
#include "payslips/HonapProba.h"
#include "reports/ablak/TAJTform.h"
#include "rules/Naptar.h"
#include "store/ablak/TNyomt.h"

namespace
{
class JarulekEsAdoTablaTest : public HonapProba
{
protected:
    static void munkakor(Integer ssz, const std::function<void(JVMtype &)> &valtozas)
    {
        JVMfile.munka().valtoztat(ssz - 1, valtozas);
    }
    static QString tabla(const JarulekEsAdoTablaValasztas &valasztas)
    {
        return lista([&](Nyomtatas &ny) { JarulekEsAdoTabla(ny, valasztas); }).section('\n', 3);
    }
};
} // namespace

TEST_F(JarulekEsAdoTablaTest, EveryRow)
{
    dolgozo(1);
    jogviszony(1);
    munkakor(1, [](JVMtype &m) { m.napiora = 8; });
    dolgozo(2, "Szabó", "Éva");
    jogviszony(2, 1, {}, {}, 55);
    munkakor(2, [](JVMtype &m) {
        m.tamnfa = true;
        m.tamkezd = "2017.03.15";
    });
    dolgozo(3);
    jogviszony(3, 1, {}, {}, 48);

    BJtype havi;
    havi.TBalap = havi.adoalap = 300'000;
    havi.szocado = 58'500;
    havi.szjam = 45'000;
    havi.szjakem = 5'000;
    havi.RehabKedvAlap = havi.CafAlap = 100'000;
    havi.CafKedvA = 50'000;
    havi.CafjSZJA = 22'500;
    havi.CafjEHO10 = 7'000;
    havi.CafjEHO27 = 19'500;
    havi.Szakk = 4'500;
    havi.EgyebSzochoKedv = 7'800;
    szamfejtes(3, 1, 1, havi,
               {{"4301", 17'009, 100'050},
                {"4302", 3'500, 50'000},
                {"4302", 1'950, 10'000},
                {"4405", 9'000, 40'000}, // counts as an allowance of both taxes; more than there was left to let off
                {"2141", 3'000, 20'000},
                {"4104", 39'000, 300'000},
                {"2111", 30'000, 300'000},
                {"6303", 1'000},
                {"2112", 1'000, 10'000},
                {"3111", 12'000, 300'000},
                {"6301", 200},
                {"3112", 9'000, 300'000},
                {"6302", 300},
                {"6103", 10'500, 70'000},
                {"6108", 300, 2'000},
                {"9202", 4'000},
                {"6299", 1'500},
                {"5111", 14'000, 90'000},
                {"5119", 5'850, 30'000},
                {"1141", 60'000},
                {"2011", 11'700, 60'000},
                {"2016", 5'700, 60'000},
                {"2017", 2'340, 60'000},
                {"2018", 960, 60'000},
                {"3113", 4'500, 300'000}});
    BJtype szovetkezeti;
    szovetkezeti.adoalap = 50'000;
    szovetkezeti.szjam = 7'500;
    szamfejtes(3, 2, 1, szovetkezeti, {{"3121", 6'200}}); // supported for 15 days, and by 75 % for 16
    BJtype alkalmi;
    alkalmi.efjell = 3;
    alkalmi.kozteher = 5'000;
    szamfejtes(3, 3, 1, alkalmi);

    EXPECT_EQ(tabla({.honapok = {3, 3}}),
              R"(␇␈            Járulék és adótábla␉

␆                        Időszak: 2018. Március - Március       Dátum: 2018.01.01
        ──────────────────────────────────────────────────────────────────────────────────────────
␁        Társadalombiztosítás                                                Alap [Ft] Járulék [Ft]␂
        Szociális hozzájárulási adó (19,5%)                                   300'000       58'500
        130%-os járuléktámogatottak kedvezménye                                     0            0 -
        Bérkompenzáció kedvezménye                                                               0 -
        START-kártyás kedv.(17%)                                              100'050       17'009 -
        START-kártyás kedv.( 7%)                                               50'000        3'500 -
        START-kártyás kedv.EGYÉB                                               10'000        1'950 -
        REHAB kártyás kedvezmény                                              100'000       19'500 -
        Egyéb szoc.ho. adó kedvezmények                                        40'000        7'800 -
        ␁Tényleges szociális hozzájárulási adó                                                8'741␂

        Szoc.ho.adó felszolgálói díj után (15%)                                20'000        3'000
        Korkedvezményes járulék (13%)                                         300'000       39'000
        Egészségügyi szolgáltatási járulék                                                   6'200
        - igénybe vett NFA támogatás                                                         5'400
        Egyéni nyugdíjbiztosítási járulék (10%)                               300'000       30'000
        Egyéni nyugdíjbiztosítási járulék MNYP tagoktól (10%)                       0            0
        - nyugdíjjárulék kedvezmény                                                          1'000 -
        Nyugdíjjárulék visszafizetés                                                0            0
        MNYP tagdíj                                                            10'000        1'000
        Egyéni természetbeni eg.bizt. járulék (4%)                            300'000       12'000
        - természetbeni eg.bizt. járulékkedvezmény                                             200 -
        Egyéni pénzbeli eg.bizt. járulék (3%)                                 300'000        9'000
        - pénzbeli eg.bizt. járulékkedvezmény                                                  300 -

␁        Személyi jövedelemadó                                               Alap [Ft]     Adó [Ft]␂
        Munkaviszonyból származó SZJA                                         300'000       40'000
        Egyéb jogviszonyból származó                                           50'000        7'500
        Kisösszegű kifizetés                                                        0            0
        Különadózó (osztalék, árfolyamnyereség stb.)                           72'000       10'800
        Cafeteria SZJA                                                        150'000       22'500
        Cégautó adó                                                                 0            0
        Előző évi adókülönbözet                                                              2'500
␁        Összesen                                                              572'000       80'800␂

␁        Egészségügyi hozzájárulás                                           Alap [Ft]     Adó [Ft]␂
        EHO 14%-os, levont (szám.alap:100'000)                                 90'000       14'000
        EHO (19,5%-os, utána fizetendő                                         30'000        5'850
        Cafeteria EHO 14%                                                      50'000        7'000
        Cafeteria EHO (19,5%                                                  100'000       19'500

␁        EKHO                                                                Alap [Ft]     Adó [Ft]␂
        EKHO munkáltató által fizetett                                         60'000       11'700
        EKHO levont adóelőleg (9,5%)                                           60'000        5'700
        EKHO TB nyugdíjjár (3,9%)                                              60'000        2'340
        EKHO MNYP tagdíj (3,8%)                                                     0            0
        EKHO nyugdíjjárulék MNYP tagoknak (0,1%)                                    0            0
        EKHO egészségbiztosítási járulék (1,6%)                                60'000          960

␁        Foglalkoztatási tv. járulékai                                       Alap [Ft]     Adó [Ft]␂
        Munkaerőpiaci járulék (munkavállalói 1,5%)                            300'000        4'500

        Szakképzési hozzájárulás                                              300'000        5'100
        Szakképzési hozzájárulás kedv.                                         40'000          600 -
        ␁Fizetendő szakképzési hozzájárulás                                                   4'500␂
        EFO mezőgazdasági idénymunka                                                             0
        EFO turisztikai idénymunka                                                               0
        EFO alkalmi munka                                                                    5'000
        EFO filmipari statiszta                                                                  0
        ──────────────────────────────────────────────────────────────────────────────────────────
␇␌)");
    pdf("JarulekEsAdoTabla");
}

TEST_F(JarulekEsAdoTablaTest, WhatIsCounted)
{
    BJtype fej;
    const auto alap = [&](double tb, Integer modszer = 0) {
        fej.TBalap = tb;
        fej.modszer = modszer;
        return fej;
    };
    for (Integer ssz : {1, 2})
        jogviszony(ssz, 1, ssz == 1 ? "1011" : "6720");
    munkakor(2, [](JVMtype &m) { m.fmod = 1; });
    szamfejtes(2, 1, 1, alap(1));
    szamfejtes(3, 1, 1, alap(10), {{"1141", 1'000}}); // without the EKHO that is due on it
    szamfejtes(3, 1, 1, alap(20, 4), {}, 2);
    szamfejtes(3, 2, 1, alap(100));
    for (const auto &[kod, szazalek] : {std::pair("A1", 30), {"A2", 20}, {"B1", 50}})
        munkaszam(3, 1, 1, kod, szazalek);

    using Valasztas = JarulekEsAdoTablaValasztas;
    const struct {
        Valasztas valasztas;
        int alap;
    } esetek[] = {
        {{.honapok = {2, 3}}, 131},
        {{.honapok = {3, 2}}, 0},
        {{.honapok = {0, 0}}, 0},
        {{.honapok = {3, 3}, .foglmod = Valasztas::Szellemi}, 100},
        {{.honapok = {3, 3}, .foglmod = Valasztas::Fizikai}, 30},
        {{.honapok = {3, 3}, .irsz = "10"}, 30},
        {{.honapok = {3, 3}, .egyediis = false}, 110},
        {{.honapok = {2, 3}, .munkaszam = "A"}, 15},
    };
    for (const auto &eset : esetek) {
        const QString lap = tabla(eset.valasztas);
        const QString sor = "Szociális hozzájárulási adó (19,5%) " + BalraToltes(eset.alap, 41) + " ";
        EXPECT_TRUE(lap.contains(sor)) << eset.alap << qPrintable(lap);
    }
    EXPECT_TRUE(tabla({.honapok = {3, 3}, .munkaszam = "B"}).contains(" 500            0 HIBA!\n"));
    EXPECT_FALSE(tabla({.honapok = {2, 2}}).contains("HIBA!"));
}

TEST_F(JarulekEsAdoTablaTest, RatesThatChangeWithinThePeriod)
{
    ProbaEv(mappa, "2019", [](QString &torveny) {
        torveny.replace("Szocho\t1\t19.5", "Szocho\t7\t17.5\nSzocho\t1\t19.5");
        torveny.replace("\nEHO\t1\t14", "\nEHO\t7\t13\nEHO\t1\t14");
    });
    jogviszony(1);
    for (int honap : {1, 7})
        szamfejtes(honap, 1, 1, {}, {{"5111", honap == 1 ? 14'000.0 : 13'000.0, 100'000}});
    EXPECT_TRUE(tabla({.honapok = {1, 6}}).contains("Szociális hozzájárulási adó (19,5%) "));
    EXPECT_TRUE(tabla({.honapok = {7, 12}}).contains("Szociális hozzájárulási adó (17,5%) "));
    const QString ev = tabla({.honapok = {1, 12}});
    EXPECT_TRUE(ev.contains("Szociális hozzájárulási adó   "));
    EXPECT_TRUE(ev.contains("EHO levont   "));
    EXPECT_TRUE(ev.contains("nyugdíjbiztosítási járulék (10%) "));
}

TEST_F(JarulekEsAdoTablaTest, MissingRecordsLeaveTheOthersIn)
{
    BJtype fej;
    fej.TBalap = 100;
    jogviszony(1, 1, {}, {}, 55);
    munkakor(1, [](JVMtype &m) { m.tamnfa = true; });
    JVtype munkakorNelkul;
    munkakorNelkul.ssz = 8;
    munkakorNelkul.jvssz = 2;
    JVfile.munka().hozzafuz(munkakorNelkul);
    dolgozo(1, "Kis", "Anna");
    szamfejtes(1, 7, 1, fej); // also outside of the period
    szamfejtes(3, 8, 2, fej);
    szamfejtes(3, 1, 1, fej, {{"3121", 6'200}});

    valaszok.var("Súlyos hiba! Nem találom \"7\" kódú dolgozó, \"1\" jogviszonyát!");
    valaszok.var("HIBA! Nem találom8 számú dolgozó 2 számú jogviszonyához a munkaidő adatot!");
    valaszok.var("Hibás a támogatás kezdetének beállítása Kis Anna dolgozó esetében");
    EXPECT_TRUE(tabla({.honapok = {3, 3}}).contains(" 100            0\n"));
}

TEST_F(JarulekEsAdoTablaTest, Window)
{
    MaiDatum = "2018.04.10";
    jogviszony(1, 1, "1011");
    BJtype fej;
    fej.TBalap = 1'234'567'890;
    fej.szocado = 240'740'738;
    szamfejtes(3, 1, 1, fej);
    megnyilaskor<TAJTform>([](TAJTform &f) {
        EXPECT_EQ(f.CBkezd->currentText() + f.CBvege->currentText(), "Március (2018)Március (2018)");
        EXPECT_TRUE(f.CBkezd->hasFocus() && f.CBegyediis->isChecked());
        kep(f, "TAJTform");
        megnyilaskor<TNyomt>([](TNyomt &e) {
            kep(e, "JarulekEsAdoTabla");
            EXPECT_TRUE(nyomtatottBetuk().contains("1234567890  240'740'738\n"));
        });
        f.RendbenGomb->click();
        EXPECT_TRUE(f.isVisible()); // ready for other choices
    });
    ablak<TAJTform>().megnyit();
}
