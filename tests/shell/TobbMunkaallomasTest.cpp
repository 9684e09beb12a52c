#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/Adattablak.h"
#include "masterdata/Dolgozok.h"
#include "masterdata/ablak/TAdatbeForm.h"
#include "masterdata/ablak/TAdatbeLapForm.h"
#include "masterdata/ablak/TDRlapForm.h"
#include "masterdata/ablak/TJRlapForm.h"
#include "masterdata/ablak/TJVlapForm.h"
#include "masterdata/ablak/TSZABform.h"
#include "masterdata/ablak/TSZABlapform.h"
#include "payroll/ablak/THBlapForm.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "shell/Kezelok.h"
#include "shell/ablak/TABEVtForm.h"
#include "shell/ablak/TAlapBeallForm.h"
#include "shell/ablak/TEgyebForm.h"
#include "shell/ablak/TKezeloValForm.h"
#include "shell/ablak/TVORTY.h"
#include "store/nyomtatas/Nyomtatas.h"

// Another workstation saves what is open on a sheet here.
class TobbMunkaallomas : public testing::Test
{
protected:
    static QString kozben(const QString &mezo, const QString &ott, const QString &itt)
    {
        return QString("Ezt a mezőt közben egy másik munkaállomáson is módosították:\n%1\n\nOtt rögzített érték: %2\n"
                       "Az Ön értéke: %3\n\nAz Ön értékét tároljam?")
            .arg(mezo, ott, itt);
    }

    const ProbaMappa mappa;
    Valaszok valaszok;
};

TEST_F(TobbMunkaallomas, a_bertabla_sora_mindket_modositast_megorzi)
{
    const JogcimHely hely{.allomany = &BERTABLAfile, .ssz = 7, .jvssz = 1, .JVMssz = 1};
    JRtype ber;
    hely.kulcsok(ber);
    ber.kod = "1111    ";
    ber.nev = JobbraToltes("Havi bér", 50);
    ber.erteke = 350'000;
    hely.fajl().hozzafuz(JRtype()); // deleted there meanwhile
    hely.fajl().hozzafuz(ber);
    const auto szerkeszt = [&](double kollegae, const std::function<void(TJRlapForm &)> &lepesek) {
        megnyilaskor<TJRlapForm>([&](TJRlapForm &lap) {
            (void)hely.fajl().torol(0, JRtype());
            hely.fajl().valtoztat(0, [&](JRtype &r) {
                r.erteke = kollegae;
                r.idegennev = "Wage"; // the sheet of a wage table does not show it
            });
            lepesek(lap);
            lap.RogzitesGomb->click();
            EXPECT_FALSE(lap.isVisible());
        });
        const auto sorok = hely.fajl().rekordok();
        EXPECT_TRUE(ablak<TJRlapForm>().itt(hely).szerkeszt(sorok.back(), qsizetype(sorok.size()) - 1));
        return hely.fajl().olvas();
    };

    JRtype tarolt = szerkeszt(360'000, [](TJRlapForm &lap) { lap.ENev->setText("Alapbér"); });
    EXPECT_EQ(tarolt.erteke, 360'000);
    EXPECT_EQ(tarolt.nev.szoveg().trimmed(), "Alapbér");
    EXPECT_EQ(tarolt.idegennev, "Wage");

    for (const bool sajat : {false, true}) {
        valaszok.var(kozben("Érték", sajat ? "380000" : "370000", "400000"),
                     sajat ? std::optional(QString()) : std::nullopt);
        tarolt = szerkeszt(sajat ? 380'000 : 370'000, [](TJRlapForm &lap) {
            lap.Eerteke->setText("400000");
            lap.CBtappbol->setChecked(false);
        });
        EXPECT_EQ(tarolt.erteke, sajat ? 400'000 : 370'000);
    }
    tarolt = szerkeszt(390'000, [](TJRlapForm &lap) { lap.Eerteke->setText("390000"); }); // both the same
    EXPECT_EQ(tarolt.erteke, 390'000);
}

// What was checked before the colleague's change came onto the sheet is checked again.
TEST_F(TobbMunkaallomas, az_egyutt_hibas_adatot_nem_tarolja)
{
    const JogcimHely hely{.allomany = &JOGCfile};
    JRtype koltseges;
    koltseges.kod = "12501   ";
    hely.fajl().hozzafuz(koltseges);
    megnyilaskor<TJRlapForm>([&](TJRlapForm &lap) {
        hely.fajl().valtoztat(0, [](JRtype &r) { r.ktsg_sz = 10; });
        lap.CBktsgtip->setCurrentIndex(3);
        valaszok.var("Hibás a beállítás. Vagy költséghányad, vagy fix összeg lehet beállítva.");
        lap.RogzitesGomb->click();
        EXPECT_TRUE(lap.isVisible());
        EXPECT_EQ(lap.Ektsg_sz->text(), "10");
    });
    EXPECT_FALSE(ablak<TJRlapForm>().itt(hely).szerkeszt(koltseges, 0));
    EXPECT_EQ(hely.fajl().olvas().ktsgtip, 0);
}

TEST_F(TobbMunkaallomas, a_dolgozo_lapja)
{
    DOLGtype dolgozo;
    dolgozo.adozasmod = 0;
    DolgozoFelvetel(dolgozo, "regi@ceg.hu");
    megnyilaskor<TDRlapForm>([&](TDRlapForm &lap) {
        DOLGtype ott = DOLGfile.munka().olvas();
        ott.telefon = "1234";
        ott.all_varos = "Győr";
        ott.szulido = "1980.01.02";
        ott.ny_fajta = 1;
        DolgozoModositas(dolgozo, ott, "ott@ceg.hu");
        lap.Emobil->setText("5678");
        lap.Eall.varos->setText("Pécs");
        lap.Eszulido->beallit("1980.01.03");
        lap.EEmailcim->setText("itt@ceg.hu");
        valaszok.igen(kozben("E-mail", "ott@ceg.hu", "itt@ceg.hu"))
            .var(kozben("Születési idő", "1980.01.02", "1980.01.03"))
            .igen(kozben("Állandó lakóhely / Város", "Győr", "Pécs"));
        lap.RogzitesGomb->click();
    });
    EXPECT_TRUE(ablak<TDRlapForm>().szerkeszt(dolgozo, 0));
    const DOLGtype uj = DOLGfile.munka().olvas();
    EXPECT_EQ(uj.telefon, "1234");
    EXPECT_EQ(uj.mobil, "5678");
    EXPECT_EQ(uj.all_varos.szoveg().trimmed(), "Pécs");
    EXPECT_EQ(uj.szulido, "1980.01.02");
    EXPECT_EQ(uj.ny_fajta, 1);
    EXPECT_EQ(DolgozoEmailCime(uj.ssz), "itt@ceg.hu");
}

TEST_F(TobbMunkaallomas, a_csalad_es_a_tagok_egyeb_adatai)
{
    DOLGtype dolgozo;
    dolgozo.ssz = 7;
    CSALSZABtype csalad;
    csalad.ssz = 7;
    csalad.alapszab = 20;
    csalad.nev[1] = "Anna";
    csalad.nev[2] = "Béla";
    CSALSZABfile.munka().hozzafuz(csalad);
    megnyilaskor<TSZABform>([&](TSZABform &lap) {
        const auto egyeb = [&](int tag, const std::function<void(TSZABlapform &)> &beir) {
            megnyilaskor<TSZABlapform>([&](TSZABlapform &egyebLap) {
                beir(egyebLap);
                egyebLap.RogzitesGomb->click();
            });
            lap.Tagok[tag].egyeb->click();
        };
        egyeb(1, [](TSZABlapform &l) { l.ESzHely->setText("Pécs"); });
        egyeb(2, [](TSZABlapform &l) { l.EVaros->setText("Pécs"); });
        CSALSZABfile.munka().valtoztat(0, [](CSALSZABtype &r) {
            r.anyjaneve[1] = "Kis Éva";
            r.varos[2] = "Győr";
            r.kieg = 3;
            r.emailcim = "a@b.hu";
        });
        lap.Enyito->setText("2");
        valaszok.var(kozben("Béla: Város", "Győr", "Pécs"));
        lap.RogzitesGomb->click();
    });
    EXPECT_TRUE(ablak<TSZABform>().megnyit(dolgozo));
    const CSALSZABtype uj = CSALSZABfile.munka().olvas();
    EXPECT_EQ(uj.szhely[1], "Pécs");
    EXPECT_EQ(uj.anyjaneve[1], "Kis Éva");
    EXPECT_EQ(uj.varos[2], "Győr");
    EXPECT_TRUE(uj.nyito == 2 && uj.kieg == 3 && uj.emailcim == "a@b.hu");
}

TEST_F(TobbMunkaallomas, a_hozott_adatok)
{
    const QString tabla = BelepesiAdatlap();
    for (const char *kod : {"A1", "A2", "A3"}) {
        TDEFtype d;
        d.kod = JobbraToltes(kod, 8);
        d.nev = QString("Jövedelem ") + kod;
        d.engedelyezve[0] = d.engedelyezve[1] = true;
        TDEFfile.munka(tabla).hozzafuz(d);
    }
    megnyilaskor<TAdatbeForm>([&](TAdatbeForm &lista) {
        for (const int sor : {0, 1}) {
            megnyilaskor<TAdatbeLapForm>([](TAdatbeLapForm &lap) {
                lap.ertekek[0]->setText("100");
                lap.RogzitesGomb->click();
            });
            lista.Lista->setCurrentRow(sor);
            gomb(Qt::Key_Return);
        }
        std::vector<ADATtype> ott = AdattablaErtekek(tabla, 7, 1);
        ott[0].ertek[0] = 200;
        ott[1].ertek[1] = 300;
        ott[2].ertek[0] = 0.5;
        EXPECT_TRUE(AdattablaTarolas(tabla, 7, 1, ott));
        valaszok.var(kozben("Jövedelem A1: \"A\" oszlop", "200", "100"));
        lista.RogzitesGomb->click();
    });
    ablak<TAdatbeForm>().megnyit(tabla, "Nyitó adatok", 7, 1);
    const auto uj = AdattablaErtekek(tabla, 7, 1);
    EXPECT_EQ(uj[0].ertek[0], 200);
    EXPECT_EQ(uj[1].ertek[0], 100);
    EXPECT_EQ(uj[1].ertek[1], 300);
    EXPECT_EQ(uj[2].ertek[0], 0.5) << "nobody has opened it here";
}

// The work of the button begins anew then; what is worth knowing is told at its end.
TEST_F(TobbMunkaallomas, a_jogviszony_lapja_egyszer_szol)
{
    DOLGtype dolgozo;
    dolgozo.ssz = 7;
    dolgozo.ny_fajta = 8;
    DOLGfile.munka().hozzafuz(dolgozo);
    JVtype jogviszony;
    jogviszony.ssz = 7;
    jogviszony.jvssz = 1;
    jogviszony.azon = "0-20-170101-001";
    jogviszony.belep = jogviszony.JVkezd = "2017.01.01";
    JVfile.munka().hozzafuz(jogviszony);
    const QString kod =
        "A dolgozó alapadatainak nem felel meg a jogviszonykód nyugdíjas státusza (első két karakter)! ";
    valaszok.var(kod + "Kérem ellenőrizze!");
    megnyilaskor<TJVlapForm>([&](TJVlapForm &lap) {
        JVfile.munka().valtoztat(0, [](JVtype &jv) { jv.mszmod = "ott"; });
        lap.EEvesEHO->setText("1000");
        valaszok.var(kod + "Biztosan jó lesz így?")
            .var("Az EHO beállításához kérjük, olvassa el a kézikönyv vonatkozó leírását (Jogviszonyok kezelése "
                 "pontban)!");
        lap.RogzitesGomb->click();
    });
    EXPECT_TRUE(ablak<TJVlapForm>().szerkeszt(jogviszony, 0));
    EXPECT_EQ(JVfile.munka().olvas().mszmod.szoveg().trimmed(), "ott");
    EXPECT_EQ(JVfile.munka().olvas().EvesEHO, 1000);
}

TEST_F(TobbMunkaallomas, a_heti_eloleg)
{
    JVtype jogviszony;
    jogviszony.ssz = 7;
    jogviszony.jvssz = 1;
    JVfile.munka().hozzafuz(jogviszony);
    HBtype ber;
    ber.ssz = 7;
    ber.jvssz = 1;
    ber.datum = "2018.05.11";
    ber.elszam = 20'000;
    HetiBerTarolas(ber);
    megnyilaskor<THBlapForm>([&](THBlapForm &lap) {
        HBfile.munka().valtoztat(0, [](HBtype &b) { b.elszam = 30'000; });
        lap.EMegjegyz->setText("kérte");
        lap.RogzitesGomb->click();
    });
    EXPECT_TRUE(ablak<THBlapForm>().szerkeszt(5, {}, ber));
    EXPECT_EQ(HBfile.munka().olvas().elszam, 30'000);
    EXPECT_EQ(HBfile.munka().olvas().megjegyz.szoveg().trimmed(), "kérte");
}

TEST_F(TobbMunkaallomas, a_beallitasok_ablakai)
{
    megnyilaskor<TAlapBeallForm>([&](TAlapBeallForm &f) {
        CONFIGfile.munka().valtoztat(0, [](CONFIGtype &c) {
            c.adomod = 1;
            c.kivakezd = "2018.03.01";
        });
        NYCONFfile.munka().valtoztat(0, [](NYCONFtype &c) { c.maxsor = 61; });
        f.CBeves->setChecked(true);
        f.EBalMargo->setText("4");
        f.RogzitesGomb->click();
    });
    EXPECT_TRUE(ablak<TAlapBeallForm>().megnyit());
    const CONFIGtype c = CONFIGfile.munka().olvas();
    EXPECT_TRUE(c.adomod == 1 && c.kivakezd == "2018.03.01" && c.eves);
    EXPECT_EQ(CONFIGrek.adomod, 1);
    const NYCONFtype ny = NYCONFfile.munka().olvas();
    EXPECT_TRUE(ny.maxsor == 61 && ny.balmargo == 4);

    const QString tevekenyseg = utvonal({HelyMappa(Hely::Ceg), "tevdatum.txt"});
    megnyilaskor<TABEVtForm>([&](TABEVtForm &f) {
        ABEVCONFfile.munka().valtoztat(0, [](ABEVCONFtype &r) { r.vez_nev1 = "Kiss"; });
        szovegSorokIrasa(tevekenyseg, {"2010.01.01", UresDatum});
        f.Evez_nev1->setText("Nagy");
        f.ETevVege->beallit("2018.12.31");
        valaszok.igen(kozben("Adózó családi név / Vezetéknév", "Kiss", "Nagy"));
        f.RogzitesGomb->click();
    });
    EXPECT_TRUE(ablak<TABEVtForm>().megnyit());
    EXPECT_EQ(ABEVCONFfile.munka().olvas().vez_nev1, "Nagy");
    EXPECT_EQ(szovegSorok(tevekenyseg), QStringList({"2010.01.01", "2018.12.31"}));

    TEgyebForm zaradek;
    const QString ut = utvonal({HelyMappa(Hely::Ceg), "zaradek.txt"});
    megnyilaskor<TEgyebForm>([&](TEgyebForm &f) {
        szovegSorokIrasa(ut, {"ott"});
        f.ListBox1->setPlainText("itt");
        valaszok.var(kozben(f.windowTitle(), "ott", "itt"));
        f.RogzitesGomb->click();
    });
    zaradek.megnyit("Záradék", "zaradek.txt");
    EXPECT_EQ(szovegSorok(ut), QStringList("ott"));
}

TEST_F(TobbMunkaallomas, a_ceg_adatai)
{
    VORTYtype ceg;
    ceg.cegkod = 1;
    ceg.konyvt = "11111111";
    ceg.nev = "Régi Kft.";
    ceg.adosz = "11111111-2-10";
    CEGfile.munka().hozzafuz(ceg);
    megnyilaskor<TVORTY>([&](TVORTY &lista) {
        CEGfile.munka().valtoztat(0, [](VORTYtype &r) { r.nev = "Új Kft."; });
        lista.EVaros->setText("Pécs");
        valaszok.igen("Biztosan módosítunk?").igen("Biztosan módosítunk?");
        lista.ModositGomb->click();
        EXPECT_EQ(lista.ECegnev->text(), "Új Kft.");
    });
    ablak<TVORTY>().belepes();
    EXPECT_EQ(CEGfile.munka().olvas().nev.szoveg().trimmed(), "Új Kft.");
    EXPECT_EQ(CEGfile.munka().olvas().varos.szoveg().trimmed(), "Pécs");
}

TEST_F(TobbMunkaallomas, a_nyomtatas_a_mostani_beallitasokkal_indul)
{
    CEGrek.cegkod = 1;
    CEGrek.konyvt = "PROBA";
    CEGrek.nev = "Régi Kft.";
    VORTYtype ceg = CEGrek;
    ceg.nev = "Új Kft.";
    CEGfile.munka().hozzafuz(std::vector{VORTYtype(), ceg});
    CONFIGfile.munka().valtoztat(0, [](CONFIGtype &c) { c.teaor = "6920"; });
    ABEVCONFfile.munka().valtoztat(0, [](ABEVCONFtype &c) { c.cegnev = "Új Kft."; });
    const Nyomtatas ny;
    EXPECT_EQ(CEGrek.nev, "Új Kft.");
    EXPECT_EQ(CONFIGrek.teaor, "6920");
    EXPECT_EQ(ABEVCONFrek.cegnev, "Új Kft.");
}

TEST_F(TobbMunkaallomas, a_kezelo_neve)
{
    ASSERT_TRUE(UjKezelo("Régi Éva", "titok"));
    const ULSTtype kezelo = ULSTfile.munka().olvas();
    KezeloModositas(1, [](ULSTtype &k) { KezeloNevIras(k, "Új Éva"); });
    megnyilaskor<TKezeloValForm>([&](TKezeloValForm &f) {
        f.Edit2->setText("masik");
        valaszok.var("Módosítás tárolva.");
        f.RendbenGomb->click();
    });
    ablak<TKezeloValForm>().megnyit(TKezeloValForm::Modositas, kezelo);
    EXPECT_TRUE(KezeloKereses("Új Éva", "masik"));
}
