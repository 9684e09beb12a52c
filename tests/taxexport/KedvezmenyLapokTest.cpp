#include "ProbaEv.h"
#include "SzemelyProba.h"

namespace
{
// Most sheets of a relationship name its period and identifier in six fields in a row.
QString jogviszony(int elsoMezo, int lap, const char *kezd, const char *vege)
{
    const char *ertekek[] = {kezd, vege, "0 ", "20", "123456", "001"};
    QString sorok;
    for (const char *ertek : ertekek)
        sorok += QString("%1[%2]=%3\n").arg(elsoMezo++).arg(lap).arg(ertek);
    return sorok;
}
} // namespace

class KedvezmenyLapokTest : public SzemelyProba
{
};

TEST_F(KedvezmenyLapokTest, ekho_lap)
{
    lap = 2;
    jogviszony.jvfajt = 9;
    jogviszony.EKHOhatar = 1;
    const QString fej = ::jogviszony(22465, 2, "20180301", "20180331");
    EXPECT_EQ(mezok(M10), "");

    tetel("1141    ", 0);
    tetel("2011    ", 99, 0, 2); // of another relationship
    EXPECT_EQ(mezok(M10), "16601=0\n");
    szemely.nullasEKHO = true;
    EXPECT_EQ(mezok(M10), "15936=0\n16601=0\n15924=0\n15926=0\n15925=0\n16603=0\n" + fej + "23590[2]=1\n");

    szemely.nullasEKHO = false;
    szemely.tetelek = {};
    tetel("1142    ", 100'000.5);
    tetel("2016    ", 9'500);
    tetel("2018    ", 1'600);
    EXPECT_EQ(mezok(M10), "16601=100001\n15923=11100\n16602=100001\n" + fej + "23590[2]=1\n");
    szemely.nullasEKHO = true;
    EXPECT_EQ(mezok(M10), "15936=0\n16601=100001\n15923=11100\n16602=100001\n"
                          "15924=9500\n15926=0\n15925=1600\n16603=100001\n" +
                              fej + "23590[2]=1\n");

    szemely.nullasEKHO = false;
    tetel("2017    ", 4'000);
    tetel("2011    ", 19'500);
    jogviszony.Hivsportolo = 1;
    jogviszony.EKHOhatar = 0;
    valaszok.var("Nem állította be az EKHO határt Szűcs Ágnes dolgozónál! Kérem, pótolja a jogviszony lapon! Az "
                 "átadást elvégeztem, az M10 lap fejlécében majd be kell állítania kézzel az értékhatárt!");
    EXPECT_EQ(mezok(M10),
              "15936=19500\n16601=100001\n15924=9500\n15926=4000\n15925=1600\n16603=100001\n" + fej + "24583[2]=X\n");
}

TEST_F(KedvezmenyLapokTest, start_lap)
{
    jogviszony.spkezd = "2018.03.10";
    jogviszony.kilep = "2018.03.20"; // ends the allowance, too
    BJtype &f = fej();
    f.TBalap = 200'000;
    f.szocado = 29'000;
    EXPECT_EQ(mezok(M11), ""); // no base of START
    f.ST1alap = 60'000;
    fej().ST2alap = 40'000;
    fej(2).TBalap = 7; // of another relationship

    const QString start = "21200[1]=20180310\n21201[1]=20180320\n",
                  vege = ::jogviszony(22479, 1, "20180301", "20180320");
    const struct {
        Integer jvfajt;
        double elso, masodik; // allowances of 100 000 and 20 000
        const char *osszegek, *fajta;
    } esetek[] = {
        {1, 17'000, 1'400,
         "23597[1]=100000\n23598[1]=17000\n23601[1]=20000\n23602[1]=1400\n23723[1]=2500\n23725[1]=2500\n"
         "23751[1]=15600\n",
         "22485[1]=1\n"}, // (200000 - 120000) * 19.5 %
        {3, 17'000, 1'400,
         "23597[1]=100000\n23598[1]=17000\n23601[1]=20000\n23602[1]=1400\n23723[1]=2500\n23725[1]=2500\n"
         "23751[1]=15600\n",
         "22485[1]=2\n"},
        {4, 19'500, 3'400,
         "23594[1]=100000\n23596[1]=19500\n23597[1]=20000\n23598[1]=3400\n23723[1]=500\n23751[1]=15600\n",
         "22485[1]=3\n"},
        {5, 19'500, 0, "23594[1]=100000\n23596[1]=19500\n23751[1]=19500\n", "22485[1]=5\n"},
        // The card was taken off the relationship after the payroll.
        {0, 17'000, 0, "23597[1]=100000\n23598[1]=17000\n23723[1]=2500\n23751[1]=19500\n", ""},
    };
    for (const auto &[jvfajt, elso, masodik, osszegek, fajta] : esetek) {
        jogviszony.jvfajt = jvfajt;
        szemely.tetelek = {};
        tetel("4301    ", elso, 100'000);
        tetel("4302    ", masodik, 20'000);
        if (jvfajt == 0)
            valaszok.var("Szűcs Ágnes dolgozónál a jogviszony lapon már nincs beállítva a START kártya fajtája! Az "
                         "átadást elvégeztem, az M11 lapon majd be kell állítania kézzel!");
        EXPECT_EQ(mezok(M11), QString("23638[1]=200000\n23639[1]=29000\n") + osszegek + start + fajta + vege) << jvfajt;
    }
    szemely.fejek[0].jvfajt = 3; // as the payroll knew it
    EXPECT_TRUE(mezok(M11).contains("22485[1]=2\n"));
}

TEST_F(KedvezmenyLapokTest, a_honap_torvenye_szerint)
{
    ProbaEv(mappa, "2018", [](QString &torveny) {
        torveny.replace("Szocho\t1\t19.5", "Szocho\t3\t17.5\nSzocho\t1\t19.5");
        torveny.replace("Nyugdijjarulek\t1\t10", "Nyugdijjarulek\t3\t9\nNyugdijjarulek\t1\t10");
    });
    BJtype &f = fej();
    f.TBalap = 200'000;
    f.anyugdd = 250'000;
    f.nyugdd = 1;
    tetel("4401    ", 77, 100'000);
    szemely.munkakorok = {munkakor};
    // Half of the tax on 100 000, and all of it; contribution of 250 000
    for (const auto &[honap, fele, egesz, nyugdij] :
         {std::tuple(2, "24026[1]=9750\n", "24032[1]=19500\n", "24185[1]=25000\n"),
          {3, "24026[1]=8750\n", "24032[1]=17500\n", "24185[1]=22500\n"}}) {
        szemely.honap = honap;
        EXPECT_TRUE(mezok(M12).contains(fele) && mezok(M12).contains(egesz)) << mezok(M12).toStdString();
        EXPECT_TRUE(mezok(M09).contains(nyugdij)) << mezok(M09).toStdString();
    }
}

TEST_F(KedvezmenyLapokTest, szocho_kedvezmenyek)
{
    const struct {
        const char *kod;
        double sz_alap;
        const char *osszegek; // from 24014 on
    } esetek[] = {
        // Of a payroll of 200 000
        {"4401", 150'000, "24014=05 24017=100000 24018=77 24026=9750 24032=19500"},
        {"4401", 50'000, "24014=05 24017=50000 24018=77 24026=4875 24032=29250"},
        {"4401", -5, "24014=05 24018=77 24032=39000"},
        {"4404", 300'000, "24014=04 24015=200000 24016=77 24032=0"}, // up to 2 * 138000
        {"4405", 300'000, "24014=10 24015=100000 24016=77 24032=19500"},
        {"4407", 90'000, "24014=06 24015=90000 24016=77 24032=21450"},
        {"4410", 200'000, "24014=12 24015=200000 24016=77 24032=0"}, // up to 500'000
        {"4410", 125'000, "24014=12 24015=125000 24016=77 24032=14625"},
        {"4416", 150'000, "24014=13 24017=150000 24018=77 24026=14625 24032=9750"}, // up to 200'000
        {"4411", 120'000, "24014=02 24017=105989 24018=77 24026=10334 24032=18332"},
        {"4412", 150'000, "24014=02 24017=138522 24018=77 24026=13506 24032=11988"}, // limit 138521.5
        {"4413", 100'000, "24014=02 24017=100000 24018=77 24026=9750 24032=19500"},
        {"4499", 100'000, "24014= 24032=0"}, // not known
    };
    BJtype &f = fej();
    f.TBalap = 200'000;
    f.szocado = 21'500;
    f.RehabKedvAlap = 1;
    f.betegsz = 100'000;
    lap = 3;
    for (const auto &[kod, sz_alap, osszegek] : esetek) {
        szemely.tetelek = {};
        tetel("4401    ", 0);
        tetel(JobbraToltes(kod, 8).toUtf8(), 77, sz_alap);
        // Sick leave and the limit of a part-time job were settled when the item was stored.
        for (const auto &[bsz44, napiora] :
             {std::pair(Betegszabadsag44::Beleszamit, 8), {Betegszabadsag44::Kimarad, 4}}) {
            CONFIGrek.bsz44 = bsz44;
            munkakor.napiora = napiora;
            munkakor.hetiora = 5 * napiora;
            szemely.munkakorok = {munkakor};
            const QString sorok = mezok(M12);
            EXPECT_EQ(sorok.mid(sorok.indexOf("24014")).remove("[1]").replace('\n', ' ').trimmed(), osszegek) << kod;
            EXPECT_TRUE(
                sorok.startsWith(::jogviszony(22494, 1, "20180301", "20180331") +
                                 "23698[1]=20180301\n23699[1]=20180331\n23771[1]=200000\n23772[1]=21500\n24014"))
                << qPrintable(sorok);
        }
    }
}

// The payrolls of a month stand on one sheet with their sum, also where pay was taken back.
TEST_F(KedvezmenyLapokTest, tobb_szamfejtes_egy_lapon)
{
    szemely.munkakorok = {munkakor};
    const auto szamfejtes = [&](double alap, double kedvezmenyes, Double BJtype::*hova) {
        BJtype &f = fej();
        f.TBalap = alap;
        f.szocado = 0.195 * alap;
        if (hova)
            f.*hova = kedvezmenyes;
        else
            tetel("4408    ", 0.195 * kedvezmenyes, kedvezmenyes).hanyadik = f.hanyadik;
    };
    const auto osszegek = [&] { return mezok(M12).section("\n23771", 1).remove("[1]").replace('\n', ' ').trimmed(); };
    // The card's limit of 276 000 leaves 41 000 for the bonus, and nothing for a second one.
    szamfejtes(235'000, 235'000, &BJtype::RehabKedvAlap);
    szamfejtes(327'000, 41'000, &BJtype::RehabKedvAlap);
    szamfejtes(10'000, 0, &BJtype::RehabKedvAlap);
    EXPECT_EQ(osszegek(), "=572000 23772=111540 24015=276000 24016=53820 24032=57720");
    szamfejtes(-337'000, -41'000, &BJtype::RehabKedvAlap);
    EXPECT_EQ(osszegek(), "=235000 23772=45825 24015=235000 24016=45825 24032=0");
    EXPECT_EQ(mezok(M06), "");

    // The second base follows from whole forints of its allowance: the sum may pass the limit of 100 000.
    szemely.fejek = {};
    szamfejtes(80'000, 80'000, nullptr);
    szamfejtes(60'000, 20'002, nullptr);
    EXPECT_EQ(osszegek(), "=140000 23772=27300 24014=09 24015=100000 24016=19500 24032=7800");
    szamfejtes(-100'000, -60'000, nullptr);
    EXPECT_EQ(osszegek(), "=40000 23772=7800 24014=09 24015=40000 24016=7800 24032=0");
}

TEST_F(KedvezmenyLapokTest, szocho_kedvezmenyek_munkakorei)
{
    munkakor.ervkezd = "2018.03.05";
    munkakor.ervvege = "2018.03.25";
    szemely.munkakorok = {munkakor};
    munkakor.JVMssz = 2;
    munkakor.ervkezd = "2018.03.26";
    munkakor.ervvege = "2018.12.31"; // after the relationship
    jogviszony.kilep = "2018.03.28";
    fej();
    fej().JVMssz = 2;
    tetel("4407    ", 77);
    tetel("4407    ", 77).hanyadik = 3; // without a payroll
    JRtype &masik = tetel("4407    ", 77);
    masik.JVMssz = masik.hanyadik = 2;
    valaszok.var("12 dolgozónál JVMrek hiba! Hibás lesz a feladás!");
    const auto blokk = [](int lap, const char *kezd, const char *vege) {
        return ::jogviszony(22494, lap, kezd, vege) + QString("23698[%1]=%2\n23699[%1]=%3\n23771[%1]=0\n23772[%1]=0\n"
                                                              "24014[%1]=06\n24016[%1]=77\n24032[%1]=0\n")
                                                          .arg(lap)
                                                          .arg(kezd, vege);
    };
    EXPECT_EQ(mezok(M12), blokk(1, "20180305", "20180325") + blokk(2, "20180326", "20180328"));
}

TEST_F(KedvezmenyLapokTest, rehab_kartya)
{
    lap = 2;
    fej();
    BJtype &f = fej();
    f.RehabKedvAlap = 100'000;
    f.TBalap = 150'000;
    f.szocado = 25'000;
    const QString fejlec = ::jogviszony(22494, 2, "20180301", "20180331") +
                           "23698[2]=20180301\n23699[2]=20180331\n24014[2]=03\n23771[2]=150000\n";
    EXPECT_EQ(mezok(M12), fejlec + "23772[2]=25000\n24015[2]=100000\n24016[2]=19500\n24032[2]=5500\n");
    f.szocado = 19'000;
    EXPECT_EQ(mezok(M12), fejlec + "23772[2]=19000\n24015[2]=100000\n24016[2]=19500\n24032[2]=0\n");
}

// The sheets of a person are numbered on, so that no allowance writes over another one.
TEST_F(KedvezmenyLapokTest, ket_jogviszony_kedvezmenyei)
{
    szemely.munkakorok = {munkakor};
    fej();
    tetel("4407    ", 77);
    tetel("4401    ", 77);
    fej(2).RehabKedvAlap = 1;
    fej(2).RehabKedvAlap = 2;
    SzemelyBevallas bevallas;
    for (lap = 1; lap <= 2; ++lap) {
        jogviszony.jvssz = lap;
        M12(bevallas, honap());
    }
    QStringList fajtak;
    for (const QString &sor : kodlaprol(bevallas.mezok.szoveg()).split("\r\n"))
        if (sor.startsWith("24014"))
            fajtak += sor;
    EXPECT_EQ(fajtak, QStringList({"24014[1]=06", "24014[2]=05", "24014[3]=03"}));
}

// Fields without the number of a sheet hold the person's sum, whatever each relationship pays: here a pensioner's and
// an insured one.
TEST_F(KedvezmenyLapokTest, ket_ekhos_jogviszony)
{
    jogviszony.jvfajt = 9;
    jogviszony.EKHOhatar = 1;
    tetel("2011    ", 19'500);
    tetel("1141    ", 100'000);
    tetel("2016    ", 9'500);
    tetel("2018    ", 1'600);
    tetel("2011    ", 39'000, 0, 2);
    tetel("1141    ", 200'000, 0, 2);
    tetel("2016    ", 19'000, 0, 2);
    tetel("2017    ", 7'800, 0, 2);
    tetel("2018    ", 3'200, 0, 2);
    SzemelyBevallas bevallas;
    for (lap = 1; lap <= 2; ++lap) {
        jogviszony.jvssz = lap;
        M10(bevallas, honap());
    }
    EXPECT_EQ(kodlaprol(bevallas.mezok.szoveg()).remove('\r'),
              "15936=58500\n16601=300000\n15923=11100\n16602=100000\n15924=19000\n15926=7800\n15925=3200\n"
              "16603=200000\n" +
                  ::jogviszony(22465, 1, "20180301", "20180331") + "23590[1]=1\n" +
                  ::jogviszony(22465, 2, "20180301", "20180331") + "23590[2]=1\n");
}

TEST_F(KedvezmenyLapokTest, egyszerusitett_napok)
{
    jogviszony.jelleg = 48;
    jogviszony.kulf_biz = 1;
    szemely.munkakorok = {munkakor};
    fej().kifizj = 1; // an ordinary payroll
    const auto nap = [&](Integer efjell, const char *kezd, const char *vege, double kifizj) -> BJtype & {
        BJtype &f = fej();
        f.efjell = efjell;
        f.efkezd = kezd;
        f.efvege = vege;
        f.kifizj = kifizj;
        return f;
    };
    BJtype &elso = nap(3, "05", "07", 30'000.5);
    elso.EFOejsz = elso.EFOdu = elso.EFOtulm = elso.EFOvas = elso.EFOfizun = 100;
    elso.kozteher = 3'000;
    nap(4, "31", "31", 0.5);
    const QString azon = "22520[%1]=0 \n22521[%1]=20\n22522[%1]=123456\n22523[%1]=001\n";
    const QString statiszta = "22615[1]=07\n22616[1]=0331\n22617[1]=0331\n22618[1]=1\n22619[1]=1\n22620[1]=0\n";
    const QString munka = "22031[1]=06\n21948[1]=0305\n21949[1]=0307\n22237[1]=3\n21979[1]=30501\n21980[1]=3000\n";
    const QString osszesen =
        azon.arg(1) + "22025[1]=30500\n22023[1]=3000\n22524[1]=X\n"; // halves go to the even number
    EXPECT_EQ(mezok(M13), munka + "24216[1]=N\n" + statiszta + osszesen);
    szemely.dolgozo.isk_vegz = 3;
    EXPECT_EQ(mezok(M13), munka + "24216[1]=I\n" + statiszta + osszesen);
    szemely.munkakorok[0].vegzigeny = 1;
    EXPECT_EQ(mezok(M13), munka + "24216[1]=N\n" + statiszta + osszesen);

    jogviszony.kulf_biz = 0;
    szemely.fejek = {};
    for (int i = 0; i < 16; ++i)
        nap(4, "01", "01", 1'000);
    EXPECT_TRUE(mezok(M13).endsWith("22703[1]=0\n" + azon.arg(2) + "22025[2]=16000\n22023[2]=0\n"));
    nap(4, "01", "01", 1'000);
    EXPECT_TRUE(mezok(M13).endsWith("22703[1]=0\n22031[2]=07\n21948[2]=0301\n21949[2]=0301\n22237[2]=1\n"
                                    "21979[2]=1000\n21980[2]=0\n" +
                                    azon.arg(2) + "22025[2]=17000\n22023[2]=0\n"));
}
