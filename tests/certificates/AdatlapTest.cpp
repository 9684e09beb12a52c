#include "certificates/Adatlap.h"
#include "certificates/AdatlapOsszegek.h"
#include "certificates/IgazolasProba.h"
#include "masterdata/Adattablak.h"
#include "store/KozpontiTablak.h"

namespace
{
class AdatlapTest : public IgazolasProba
{
protected:
    void SetUp() override
    {
        IgazolasProba::SetUp();
        TDEFfile.munka(BelepesiAdatlap()).hozzafuz(KozpontiTablak("2018").adatlap);
    }
    static void hozott(const char *kod, std::initializer_list<double> ertekek, Integer jvssz = 1)
    {
        ADATtype sor;
        sor.ssz = 12;
        sor.jvssz = jvssz;
        sor.kod = kod;
        std::ranges::copy(ertekek, sor.ertek);
        ADATfile.munka(BelepesiAdatlap()).hozzafuz(sor);
    }
    static JRtype tetel(const char *kod, double osszeg, double adoalap = 0, double koltseg = 0, double szazalek = 0,
                        Integer fajta = 0)
    {
        JRtype t;
        t.ssz = 12;
        t.jvssz = 1;
        t.kod = JobbraToltes(kod, 8);
        t.sz_ert = osszeg;
        t.SZJAalp = adoalap;
        t.ktsg_ft = koltseg;
        t.ktsg_sz = szazalek;
        t.ktsgtip = fajta;
        return t;
    }
    // The rows that such pay items fill, as in "1:d100"; no sums.
    QString sorok(const std::vector<JRtype> &tetelek) const
    {
        JRfile.munka(3).atir([&](std::vector<JRtype> &mind) { mind = tetelek; });
        return sorok(AdatlapGyujtes({d, jv}));
    }
    static QString sorok(const AdatlapOsszegek &adatlap)
    {
        QStringList sorok;
        for (const auto &[szam, osszegek] : adatlap.sorok) {
            QString sor;
            for (std::size_t i = 0; i < osszegek.size(); ++i)
                if (osszegek[i] != 0)
                    sor += QString(QChar('a' + int(i))) + QString::number(osszegek[i]);
            if (!sor.isEmpty() && szam != 18 && szam != 176 && szam != ADATLAP_HONAPOK_OSSZESEN)
                sorok += QString("%1:%2").arg(szam).arg(sor);
        }
        return sorok.join(' ');
    }
};
} // namespace

TEST_F(AdatlapTest, jogcimek_sorai)
{
    const std::pair<std::vector<JRtype>, const char *> ESETEK[] = {
        {{tetel("1101", 100.5), tetel("1117", 10), tetel("11172", 1), tetel("8501", 1)}, "1:d111"},
        {{tetel("1201", 1), tetel("1901", 10), tetel("1271", 100)}, "4:d100 5:d11"},
        {{tetel("1259", 1'000, 0, 0, 10, 1), tetel("1251", 500, 0, 200, 10, 3)},
         "7:a3b1500c300d1200 8:a1b1000c100d900"},
        {{tetel("1701", 100, 0, 30), tetel("1802", 1'000), tetel("1802", 100, 50)}, "2:b1200c1030d170"},
        {{tetel("1801", 100, 60), tetel("1803", 10), tetel("1804", 7), tetel("17031", 5)}, "3:b82c15d67"},
        {{tetel("1702", 1'001, 60, 0, 0, 2), tetel("1703", 100, 100)}, "6:a2b1101c400d701"},
        {{tetel("1291", 50), tetel("1281", 300, 0, 100)}, "14:b300c100d250"},
        {{tetel("9301", 40), tetel("93011", 1), tetel("6204", 6'900)}, "1:d-40 45:b6900 55:b40"},
        {{tetel("1951", 100), tetel("6103", 15), tetel("1953", 100, 0, 20), tetel("6108", 3), tetel("1952", 8),
          tetel("6104", 1)},
         "56:a1b8 165:c3d3 167:a100b100c15d15 173:a100b80"},
    };
    for (const auto &[tetelek, vart] : ESETEK)
        EXPECT_EQ(sorok(tetelek), vart);

    const std::vector<JRtype> tappenz = {tetel("16012", 5)};
    EXPECT_EQ(sorok(tappenz), "");
    CONFIGrek.kifizetohely = true;
    EXPECT_EQ(sorok(tappenz), "1:d5");
}

TEST_F(AdatlapTest, hozott_adatok)
{
    // The clerk has put the rows into another order.
    TDEFfile.munka(BelepesiAdatlap()).atir([](std::vector<TDEFtype> &sorok) { std::ranges::reverse(sorok); });
    hozott("1", {0, 0, 0, 100'000});
    hozott("6.", {2, 100, 10, 90});
    hozott("6.", {2, 100, 10, 90});
    hozott("7", {3, 50, 5, 45});
    hozott("18", {0, 0, 0, 7});
    hozott("901", {10, 9, 8, 1});
    hozott("999", {1});
    hozott("1", {0, 0, 0, 5}, 2); // of another relationship
    const AdatlapOsszegek adatlap = AdatlapGyujtes({d, jv});
    EXPECT_EQ(sorok(adatlap), "1:d100000 6:a2b200c20d180 7:b50c5d45 901:a10b9c8d1");
    EXPECT_EQ(adatlap.sor(18)[3], 100'225);
    EXPECT_EQ(adatlap.sor(ADATLAP_HONAPOK_OSSZESEN), (AdatlapSor{10, 9, 8, 1}));
    EXPECT_TRUE(adatlap.korabbiMunkaltato);
    valaszok.var(
        "Hiba az adatlap nyitó adatainak betöltésekor(ADATLAP sor: \"999\"/TÁBLA: (50)\"-1\"! Kérem, értesítse "
        "a Forgalmazót!");
    AdatlapEllenorzes({d, jv});
}

TEST_F(AdatlapTest, egyszerusitett_foglalkoztatas)
{
    jv.jelleg = 48;
    BJtype fej;
    fej.kifizj = 1'000.4;
    fej.EFOejsz = fej.EFOdu = fej.EFOtulm = fej.EFOvas = fej.EFOfizun = 10;
    szamfejtes(1, 12, 1, fej, {{"1101", 7}});
    szamfejtes(2, 12, 1, fej);
    Igazolando kie(d, jv);
    EXPECT_EQ(sorok(AdatlapGyujtes(kie)), "1:d2101");
    kie.szamfejtes = fej;
    EXPECT_EQ(sorok(AdatlapGyujtes(kie)), "1:d1050");
}

TEST_F(AdatlapTest, lapjai)
{
    BJtype fej;
    fej.szjam = 40'000;
    fej.szjakem = 5'000;
    fej.csalkedv = 66'670;
    fej.tappenz = 1'000;
    fej.aegbiztd = 300'000;
    fej.egbiztd = 21'000;
    fej.nyugdd = 30'000;
    fej.csalkedvjar_t = 10'000;
    szamfejtes(5, 12, 1, fej, {{"1101", 300'000}});
    szamfejtes(6, 12, 1, fej, {{"1101", 150'000}, {"6204", 6'900}});
    JRfile.munka(6).hozzafuz(tetel("1702", 10'000, 60, 0, 0, 3));
    CSALSZABtype csalad;
    csalad.ssz = 12;
    csalad.megoszt = 2;
    CSALSZABfile.munka().hozzafuz(csalad);
    NYPtype tagsag;
    tagsag.ssz = 12;
    tagsag.nysz = "77";
    tagsag.kezd = "2010.01.01";
    NYPfile.munka().hozzafuz(tagsag);
    d.okt_azon = "70000000001";

    const QString lap = kinyomtatva([&](Nyomtatas &ny) { Adatlap(ny, {d, jv, "2018.06.20"}); });
    pdf("Adatlap");
    EXPECT_EQ(lap.count(u'␌'), 2);
    QStringList kitoltott;
    for (const QString &sor : lap.split('\n'))
        if (sor.contains(QRegularExpression("^│.*\\d│|^│.*\\d │$|\\*")))
            kitoltott += sor;
    EXPECT_EQ("\n" + kitoltott.join('\n'), R"(
│  1.│Munkaviszonyból származó bérjövedelem érdekképv. tagdíj nélkül│         │         │         │   452000│
│  2.│Munkaviszonnyal kapcsolatos költségtérítés                    │        *│         │         │         │
│  3.│Külszolgálatért kapott jövedelem                              │        *│         │         │         │
│  6.│Nem önálló tevékenységgel kapcsolatos költségtérítés          │3        │    10000│     4000│     6000│
│  7.│Önálló tevékenységből származó jövedelem                      │        *│         │         │         │
│ 18.│Az összevont adóalapba tartozó jövedelmek összege                       │         │         │   458000│
│ 65.│Levont adóelőleg összege                                                │         │         │    70000│
│610.│Az adóelőleg megállapításánál figyelembe vett családi kedv. összege                 │     2 **│   133340│
│611.│Az adóelőleg megállapításánál figyelembe vett első házasok kedv. összege            │      ***│         │
│ 45.│Az adóelőleg megállapításánál figyelembe vett súlyos fogyatékosság                  │         │     6900│
│ 5. Május            │               300000 │                51000 │                10000 │                41000 │
│ 6. Június           │               300000 │                51000 │                10000 │                41000 │
│13. Összesen         │               600000 │               102000 │                20000 │                82000 │
   **  1 - Egyedül érvényesített
  ***  1 - Egyedül érvényesített)");
    EXPECT_TRUE(lap.contains("Oktatási azonosító:70000000001\n"));
    EXPECT_TRUE(lap.contains("szerepel az adatlapon: NEM\n"));
    EXPECT_EQ(lap.section("Feljegyzések:\n", 1).section("\n\n\n", 0, 0),
              "    A kilépés hónapjában igénybe vett személyi kedvezmény:        6'900 Ft\n\n"
              "    Magánnyugdíjpénztári nyilvántartási szám: 77 Belépés: 2010.01.01");
}
