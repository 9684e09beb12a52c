#include "taxexport/M30.h"
#include "ExportProba.h"
#include "masterdata/Adattablak.h"
#include "taxexport/M30Osszegek.h"

namespace
{
struct Reszlet { // of a pay item
    Double SZJAalp = 0, ktsg_ft = 0, ktsg_sz = 0;
};

class M30Test : public ExportProba
{
protected:
    M30Test()
    {
        valasztas.honap = EGESZ_EV;
        valasztas.kelt = "2019.01.31";
        d.ssz = 12;
        d.vez_nev1 = "Szűcs";
        d.ker_nev1 = "Ágnes";
    }
    static JRtype tetel(const char *kod, Double ertek, const Reszlet &r = {})
    {
        JRtype t;
        t.ssz = 12;
        t.jvssz = 1;
        t.kod = JobbraToltes(kod, 8);
        t.sz_ert = ertek;
        t.SZJAalp = r.SZJAalp;
        t.ktsg_ft = r.ktsg_ft;
        t.ktsg_sz = r.ktsg_sz;
        return t;
    }
    static BJtype egyszerusitett(const char *kezd, const char *vege, Double kifizj, Double mentes)
    {
        BJtype fej;
        fej.efjell = 3;
        fej.efkezd = kezd;
        fej.efvege = vege;
        fej.kifizj = kifizj;
        fej.EFOment = mentes;
        return fej;
    }
    static void hozott(const char *kod, std::initializer_list<double> ertekek, Integer jvssz = 0)
    {
        ADATtype sor;
        sor.ssz = 12;
        sor.jvssz = jvssz;
        sor.kod = kod;
        std::ranges::copy(ertekek, sor.ertek);
        ADATfile.munka(BelepesiAdatlap()).hozzafuz(sor);
    }
    M30Osszegek gyujtes(Integer jvssz = 1) const { return M30EvesGyujtes(M30Adatok(), d, jvssz, valasztas); }
    // The rows with an amount, as in "1:d100 2:b10c1"
    static QString szoveg(const M30Osszegek &m30, bool osszesenek = false)
    {
        QStringList sorok;
        for (const auto &[szam, osszegek] : m30.sorok) {
            QString sor;
            for (std::size_t i = 0; i < osszegek.size(); ++i)
                if (osszegek[i] != 0)
                    sor += QChar('a' + int(i)) + QString::number(osszegek[i]);
            const bool osszesen = szam == 18 || szam == 67 || szam == 176 || szam == M30_OSSZESEN;
            if (!sor.isEmpty() && osszesen == osszesenek)
                sorok += QString("%1:%2").arg(szam).arg(sor);
        }
        return sorok.join(' ');
    }
    QString sorok(const std::vector<JRtype> &tetelek) const
    {
        JRfile.munka(3).atir([&](std::vector<JRtype> &mind) { mind = tetelek; });
        return szoveg(gyujtes());
    }

    DOLGtype d;
};
} // namespace

TEST_F(M30Test, jogcimek_sorai)
{
    const std::pair<std::vector<JRtype>, const char *> ESETEK[] = {
        {{tetel("1101", 100.5), tetel("1111", 1), tetel("11111", 1'000), tetel("11172", 10), tetel("1156", 5)},
         "1:d116"},
        {{tetel("1201", 1), tetel("1402", 10), tetel("1901", 100), tetel("1271", 1'000)}, "5:d111"},
        {{tetel("9301", 40), tetel("93013", 15)}, "1:d-25 55:b25"},
        {{tetel("1701", 100), tetel("17031", 50, {100, 0, 10})}, "2:b150c105d45"},
        {{tetel("1702", 1'001, {0, 0, 10}), tetel("1703", 100, {100}), tetel("1802", 200, {50})}, "6:b1301c100d1201"},
        {{tetel("1259", 1'000, {0, 300, 10}), tetel("1251", 500, {0, 0, 10})}, "7:b1500c350d1150 8:b1000c300d700"},
        {{tetel("1281", 300, {0, 100}), tetel("1291", 7)}, "14:b300d300"},
        {{tetel("1804", 7.5), tetel("1801", 100), tetel("1803", 10.5)}, "3:b18c10.5d107.5"},
        {{tetel("1811", 1'000, {60})}, "16:b1000c400d600 57:b1000"},
        {{tetel("1958", 100), tetel("6108", 9), tetel("1958", 101), tetel("1951", 10), tetel("6103", 1),
          tetel("1953", 30), tetel("6105", 4), tetel("1952", 8), tetel("6104", 2), tetel("6204", 6'900)},
         "45:b6900 56:a2b8 165:b201c201d30e9 167:b10c10d2e1 173:b30c30d4e4"},
    };
    for (const auto &[tetelek, vart] : ESETEK)
        EXPECT_EQ(sorok(tetelek), vart);
    EXPECT_EQ(szoveg(gyujtes(), true), "67:e14 176:b241c241d36e14");

    const std::vector<JRtype> tappenz = {tetel("16012", 5)};
    EXPECT_EQ(sorok(tappenz), "");
    CONFIGrek.kifizetohely = true;
    EXPECT_EQ(sorok(tappenz), "1:d5");
}

TEST_F(M30Test, koltseg_nelkuli_jogcimek)
{
    const QString kerdes =
        "Szűcs Ágnes dolgozó, 03. hónap 1802 jogcím beállítása alapján az adóalaphoz 0% adódik, de nincs tárolt "
        "költség. Ezzel a beállítással a teljes összeg költségnek számít. A teljes kifizetést költségként szeretné "
        "kezelni (adómentes kifizetés volt)?";
    valaszok.igen(kerdes).var(kerdes);
    EXPECT_EQ(sorok({tetel("1802", 1'000), tetel("1802", 100)}), "6:b1100c1000d100");
    valaszok.var("Szűcs Ágnes\nNem volt beállítva a ktsg a 1703 jogcímhez. Az adóalaphoz adandó % alapján "
                 "kiszámoltam a költséget, de feltétlen ellenőrizze az adatokat!");
    EXPECT_EQ(sorok({tetel("1703", 1'000, {60}), tetel("1703", 100, {50})}), "6:b1100c450d650");
}

TEST_F(M30Test, hozott_adatok)
{
    EXPECT_FALSE(gyujtes().korabbiMunkaltato);
    hozott("999", {0, 0, 0, 1});
    EXPECT_TRUE(gyujtes().korabbiMunkaltato);
    hozott("1.", {9, 9, 9, 100'000});
    hozott("3", {9, 50, 5, 45}, 1);
    hozott("7", {9, 50, 5, 45}, 2); // of another relationship
    hozott("18", {0, 0, 0, 7});
    hozott("56", {1, 2, 3, 4});
    hozott("57", {9, 30});
    hozott("165", {100, 90, 14, 13});
    hozott("175", {10, 9, 2, 1});
    hozott("912", {10, 9, 8, 1});
    const QString kozos = "56:a1b2 57:b30 165:b100c90d14e13 175:b10c9d2e1 912:a10b9c8d1";
    EXPECT_EQ(szoveg(gyujtes()), "1:d100000 3:b50c5d45 " + kozos);
    EXPECT_EQ(szoveg(gyujtes(), true), "18:d100045 67:e14 176:b110c99d16e14 913:a10b9c8d1");
    EXPECT_EQ(szoveg(gyujtes(0)), "1:d100000 " + kozos);
    // The tax on capital gains is reckoned anew, other income is added.
    EXPECT_EQ(sorok({tetel("1801", 5), tetel("1958", 100), tetel("1811", 7, {100})}),
              "1:d100000 3:b50c5d50 16:b7d7 56:a1b2 57:b7 165:b200c200d30e13 175:b10c9d2e1 912:a10b9c8d1");
}

TEST_F(M30Test, szamfejtesek)
{
    BJtype fej;
    fej.szjam = 40'000;
    fej.szjakem = 5'000;
    fej.csalkedv = 66'670;
    fej.EHkedv = 33'335;
    fej.aegbiztd = 300'000.5;
    fej.egbiztd = 21'000.5;
    fej.nyugdd = 30'000;
    fej.csalkedvjar_t = 10'000;
    szamfejtes(1, fej, 12, 1, {{"1101    ", 300'000}});
    szamfejtes(2, fej, 12, 2, {{"1101    ", 200'000}});
    szamfejtes(2, fej, 13, 1, {{"1101    ", 7}}); // somebody else's
    EXPECT_EQ(szoveg(gyujtes()), "1:d300000 65:d35000 610:b66670 611:b33335 901:a300000b51000c10000d41000");
    EXPECT_EQ(szoveg(gyujtes(0)), "1:d500000 65:d70000 610:b133340 611:b66670 901:a300000b51000c10000d41000 "
                                  "902:a300000b51000c10000d41000");
    EXPECT_EQ(szoveg(gyujtes(0), true), "18:d500000 913:a600000b102000c20000d82000");
}

TEST_F(M30Test, egyszerusitett_foglalkoztatas_mentesitese)
{
    const QString hiba =
        "Szűcs Ágnes dolgozó EFO tárolt adataiban hiba lehetséges! A tárolt mentesített keretösszeg nem felel meg a "
        "beállított végzettség igénynek vagy nem is volt beállítva végzettség igény a jogviszony munkaidő adat táblán "
        "(szakképzettéget igényel/nem igényel)!\nEllenőrizze a tárolt adatokat a Lekérdezések -> Munkaügy -> EFO éves "
        "igazolások táblában!!!";
    struct {
        const char *kezd, *vege;
        Double kifizj, mentes;
        Integer vegzigeny, isk_vegz;
        bool jo;
        const char *sorok;
    } const esetek[] = {
        {"05", "05", 7'900, 8'000, 1, 8, true, ""}, // with the supplement of 100 all of it is free
        {"05", "05", 7'900, 8'300, 1, 8, false, ""},         {"05", "06", 20'000, 16'510, 1, 8, true, "1:d3590"},
        {"05", "06", 20'000, 16'510, 0, 2, true, "1:d3590"}, {"05", "06", 20'000, 16'510, 0, 3, false, "1:d3590"},
        {"05", "05", 20'000, 10'790, 0, 3, true, "1:d9310"}, {"05", "05", 20'000, 10'790, 2, 0, true, "1:d9310"},
        {"05", "05", 20'000, 20'100, 2, 0, false, ""}, // all of it, but above the limit
    };
    for (const auto &[kezd, vege, kifizj, mentes, vegzigeny, isk_vegz, jo, vart] : esetek) {
        BJfile.munka(4).atir([](std::vector<BJtype> &fejek) { fejek = {}; });
        JVMfile.munka().atir([](std::vector<JVMtype> &munkakorok) { munkakorok = {}; });
        JVMtype m;
        m.vegzigeny = vegzigeny;
        munkakor(12, 5, "", 8, m);
        BJtype fej = egyszerusitett(kezd, vege, kifizj, mentes);
        fej.EFOdu = 100;
        szamfejtes(4, fej, 12, 5); // counts with any relationship
        d.isk_vegz = isk_vegz;
        if (!jo)
            valaszok.var(hiba);
        EXPECT_EQ(szoveg(gyujtes()), vart) << kifizj << ' ' << mentes;
    }
    valasztas.egyszerusitettEllenorzes = false;
    EXPECT_EQ(szoveg(gyujtes()), "");
    valasztas.egyszerusitettEllenorzes = valasztas.egyszerusitettNelkul = true;
    szamfejtes(4, {}, 12, 1, {{"1101    ", 5}});
    EXPECT_EQ(szoveg(gyujtes()), "1:d5");
}
