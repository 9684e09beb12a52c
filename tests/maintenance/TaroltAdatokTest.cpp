#include "AblakTeszt.h"
#include "CegProba.h"
#include "maintenance/ablak/TBJlistaForm.h"
#include "maintenance/ablak/THJRform.h"
#include "maintenance/ablak/THMItarForm.h"
#include "maintenance/ablak/TTKBAform.h"
#include "maintenance/ablak/TTKDBform.h"
#include "payroll/Tarolas.h"
#include "payroll/ablak/TBJreszlForm.h"
#include "platform/Beallitasok.h"
#include "shell/ablak/Fomenu.h"

namespace
{
struct TaroltAdatok : CegProba {
    TaroltAdatok()
    {
        MaiDatum = "2018.03.05";
        dolgozo(1, "Kovács", "Anna");
        dolgozo(2, "Őri", "Péter");
        for (Integer ssz : {1, 2}) {
            jogviszony(ssz);
            BJtype fej;
            fej.atlagker = 280'000;
            szamfejtes(2, ssz, 1, fej, {{"1101", 300'000}, {"2111", 30'000}});
            HMItype munkaido;
            munkaido.ssz = ssz;
            munkaido.jvssz = munkaido.JVMssz = munkaido.hanyadik = 1;
            munkaido.munkanap = 20;
            munkaido.naptarinap = 28;
            munkaido.pihenonap = 8;
            HMIfile.munka(2).hozzafuz(munkaido);
        }
    }
    ~TaroltAdatok() override { beallitasokCsere({}); }

    static void menubol(const char *nev) { std::ranges::find(Fomenu(), QString(nev), &Menupont::nev)->muvelet(); }
    static QStringList sorok(const ListaAblak &f)
    {
        QStringList mind;
        for (int i = 0; i < f.Lista->count(); ++i)
            mind += f.Lista->item(i)->text().simplified();
        return mind;
    }
    static void torles(Integer ssz, bool munkaidotIs, const QString &mikor)
    {
        JVtype jv;
        jv.ssz = ssz;
        jv.jvssz = 1;
        BJtype fej;
        fej.ssz = ssz;
        fej.jvssz = fej.hanyadik = 1;
        SzamfejtesTorlese(2, jv, fej, munkaidotIs);
        BJfile.toroltek(2).valtoztat(BJfile.toroltek(2).rekordok().size() - 1,
                                     [&](BJtype &torolt) { torolt.torlido = mikor; });
    }
};
} // namespace

TEST_F(TaroltAdatok, jogcimek_billentyuzetrol)
{
    megnyilaskor<THJRform>([&](THJRform &f) {
        EXPECT_EQ(fokusz(), f.Lista);
        EXPECT_EQ(f.CBHonap->currentText(), "Február (2018)");
        EXPECT_EQ(f.Lista->count(), 4);
        kep(f, "THJRform");
        megnyilaskor<TJVvalForm>([](TJVvalForm &) {
            gepel("Őri");
            gomb(Qt::Key_Escape);
            gomb(Qt::Key_Return);
        });
        gomb(Qt::Key_J, Qt::AltModifier);
        EXPECT_EQ(f.Ejogviszony->text(), "(2/1) Őri Péter");
        EXPECT_EQ(sorok(f), QStringList({"2 1 Őri Péter 1 1101 Jogcím 1101 0,00 300'000,00 Ft",
                                         "2 1 Őri Péter 1 2111 Jogcím 2111 0,00 30'000,00 Ft"}));
        gomb(Qt::Key_Down);
        megnyilaskor<TJRlapForm>([](TJRlapForm &lap) {
            EXPECT_EQ(lap.Ekod->text(), "2111");
            EXPECT_FALSE(lap.RogzitesGomb->isEnabled());
            EXPECT_FALSE(lap.Eerteke->isEnabled());
            gomb(Qt::Key_Return); // on "Mégse"
        });
        gomb(Qt::Key_Return);
        EXPECT_TRUE(ablak<TJRlapForm>().RogzitesGomb->isEnabled());
        EXPECT_TRUE(ablak<TJRlapForm>().Eerteke->isEnabled());

        gomb(Qt::Key_D, Qt::AltModifier);
        EXPECT_EQ(f.Lista->count(), 4);
        gomb(Qt::Key_Backtab);
        gomb(Qt::Key_Backtab);
        gomb(Qt::Key_Down);
        EXPECT_EQ(f.CBHonap->currentText(), "Március (2018)");
        EXPECT_EQ(f.Lista->count(), 0);
        valaszok.var("Először jelölje ki, melyiket!");
        f.ReszletekGomb->click();
    });
    menubol("Havirszletezk1");
}

TEST_F(TaroltAdatok, ures_honapok)
{
    const auto fajlok = [] { return QDir(HelyMappa(Hely::CegEv)).entryList(QDir::Files); };
    DOLGfile.letrehoz();
    const QStringList elotte = fajlok();
    const auto honaprolHonapra = [](auto &f) {
        for (int honap = 0; honap <= 12; ++honap) {
            f.CBHonap->setCurrentIndex(honap);
            emit f.CBHonap->activated(honap);
            EXPECT_EQ(f.Lista->count() > 0, honap == 2 && f.windowTitle() != "Tárolt összesítők") << honap;
        }
        kep(f, f.windowTitle());
    };
    megnyilaskor<TBJlistaForm>(honaprolHonapra);
    menubol("rlthavitroltsszestk1");
    megnyilaskor<THJRform>(honaprolHonapra);
    menubol("Havirszletezk1");
    megnyilaskor<THMItarForm>(honaprolHonapra);
    menubol("Havitroltmunkaidk1");
    EXPECT_EQ(fajlok(), elotte);
}

TEST_F(TaroltAdatok, osszesitok_a_sajat_munkaidejukkel)
{
    // The average earnings of the month, 280,000 Ft, are those of 28 days.
    const auto napiAtlagkeresetek = [](const char *menupont) {
        QStringList mind;
        megnyilaskor<TBJlistaForm>([&](TBJlistaForm &f) {
            for (const QString &sor : sorok(f)) {
                megnyilaskor<TBJreszlForm>([&](TBJreszlForm &o) {
                    for (const auto &[osszeg, mezo] : o.ertekek)
                        if (osszeg == &BJtype::atlagker)
                            mind += sor.section(" 0", 0, 0) + ": " + mezo->text();
                });
                gomb(Qt::Key_Return);
                gomb(Qt::Key_Down);
            }
            kep(f, menupont);
        });
        menubol(menupont);
        return mind;
    };
    EXPECT_EQ(napiAtlagkeresetek("Havitroltsszestk1"),
              QStringList({"1 1 Kovács Anna 1: 10000", "2 1 Őri Péter 1: 10000"}));
    torles(1, true, "2018.12.05 14:25:36");
    torles(2, false, "2018.12.06 18:10:00");
    EXPECT_EQ(napiAtlagkeresetek("Havitroltsszestk1"), QStringList());
    EXPECT_EQ(napiAtlagkeresetek("rlthavitroltsszestk1"),
              QStringList({"1 1 Kovács Anna 12.05 14:25 1: 10000", "2 1 Őri Péter 12.06 18:10 1: 10000"}));
}

TEST_F(TaroltAdatok, munkaidok)
{
    megnyilaskor<THMItarForm>([](THMItarForm &f) {
        EXPECT_EQ(sorok(f).value(0), "1 1 Kovács Anna 1 20 28 0 0 0 0 0 0 0 0 8 0 0 0");
        const QString fej = f.Fejsor->text(), sor = f.Lista->item(0)->text();
        EXPECT_EQ(sor.lastIndexOf("28"), fej.indexOf("Naptári") + 5); // right below the end of their heads
        EXPECT_EQ(sor.size(), fej.size());
    });
    menubol("Havitroltmunkaidk1");
}

TEST_F(TaroltAdatok, letiltasok)
{
    TKtype letiltas;
    letiltas.ssz = 2;
    letiltas.hatsz = JobbraToltes("33/2018", 20);
    letiltas.kelte = "2018.01.10";
    letiltas.ossz = 100'000;
    letiltas.hatra = 80'000;
    TKfile.munka().hozzafuz(letiltas);
    TKMtype levonas;
    levonas.ssz = 2;
    levonas.ev = 2018;
    levonas.ho = 2;
    levonas.hatsz = letiltas.hatsz;
    levonas.osszeg = 20'000;
    levonas.jvssz = levonas.hanyadik = 1;
    TKMfile.munka().hozzafuz(levonas);
    megnyilaskor<TTKDBform>([](TTKDBform &f) {
        EXPECT_EQ(sorok(f), QStringList("2 Őri Péter 2018.01.10 33/2018 100'000 80'000 0,0 0"));
        megnyilaskor<TTKMlistaForm>([](TTKMlistaForm &t) { EXPECT_EQ(sorok(t).last(), "2018.02 20'000,00 1 1"); });
        gomb(Qt::Key_Return);
        kep(f, "TTKDBform");
    });
    menubol("artsiktelezettsgekadatbzis1");

    TKBtype resz;
    resz.ssz = 2;
    resz.jvssz = resz.hanyadik = 1;
    resz.hatsz = letiltas.hatsz;
    resz.kedvn = "Végrehajtói Iroda";
    resz.ev = 2018;
    resz.ho = 2;
    resz.szamolt = 5'000;
    TKBAfile.munka().hozzafuz(resz);
    valaszok.var("A feladat nem hajtható végre. Kérem, vegye fel a kapcsolatot a forgalmazóval.");
    menubol("artsiktelezettsgbontottadatbzis1");
    beallitasokCsere({{"fejlesztoi_szo_munka", ProgramKonyvtar.right(6)}});
    megnyilaskor<TTKBAform>([](TTKBAform &f) {
        EXPECT_EQ(sorok(f), QStringList("2 1 Őri Péter 2018.02 1 33/2018 Végrehajtói Iroda 5'000"));
    });
    menubol("artsiktelezettsgbontottadatbzis1");
}
