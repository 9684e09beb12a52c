#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TTFform.h"
#include "masterdata/ablak/TTFlapForm.h"
#include "platform/ablak/TValasztoForm.h"

TEST(TobbesFoglalkoztato, a_cegestol_a_dolgozoeig)
{
    ProbaMappa mappa;
    Valaszok valaszok;
    auto &foglalkoztatok = ablak<TTFform>();

    megnyilaskor<TTFform>([&](TTFform &lista) {
        megnyilaskor<TTFlapForm>([&](TTFlapForm &lap) {
            gomb(Qt::Key_F1); // the company's own list takes over nothing
            gepel("Fűrész Kft.");
            lap.Eadoszam->beallit("12345678-2-07");
            lap.cim.irsz->setText("8000");
            lap.cim.varos->setText("Székesfehérvár");
            lap.cim.jell->setCurrentText("utca");
            lap.RBlakohely->setChecked(true);
            lap.EKezd->beallit("2018.02.30");
            valaszok.var("Nincs ilyen nap: 2018.02.30");
            lap.RogzitesGomb->click();
            lap.EKezd->beallit("2018.02.01");
            lap.RogzitesGomb->click();
        });
        lista.HozzaadGomb->click();
        megnyilaskor<TTFlapForm>([](TTFlapForm &lap) {
            EXPECT_TRUE(lap.RBszekhely->isChecked()); // not the choice of the record before
            lap.Eadoazon->beallit("8123456789");
            lap.RogzitesGomb->click();
        });
        lista.HozzaadGomb->click();
        EXPECT_EQ(lista.Lista->item(0)->text(),
                  "   1 Fűrész Kft.                    12345678-2-07 2018.02.01     .  .           [0]");
        EXPECT_EQ(lista.Lista->item(1)->text().mid(36, 10), "8123456789");
    });
    foglalkoztatok.megnyit();

    DOLGtype dolgozo;
    dolgozo.ssz = 12;
    dolgozo.vez_nev1 = "Szűcs";
    JVtype jogviszony;
    jogviszony.jvssz = 2;
    TFtype meglevo; // has the number that the employer in the company's list has too
    meglevo.dolgozo = 12;
    meglevo.jogviszony = 2;
    meglevo.sorsz = 5;
    TFDOLGfile.munka().hozzafuz(meglevo);

    megnyilaskor<TTFform>([&](TTFform &lista) {
        EXPECT_EQ(lista.windowTitle(), "Többes foglalkoztatók (12) Szűcs 2. jv.");
        const auto atvesz = [&](TTFlapForm &lap) {
            megnyilaskor<TFelbukkano>([](TFelbukkano &valaszto) {
                kep(valaszto, "foglalkoztato_valasztas");
                gepel("fűrész");
                gomb(Qt::Key_Escape);
                gomb(Qt::Key_Return);
            });
            gomb(Qt::Key_F1);
            EXPECT_EQ(lap.Enev->text(), "Fűrész Kft.");
            kep(lap, "foglalkoztato");
            lap.RogzitesGomb->click();
        };
        lista.Lista->setCurrentRow(0);
        megnyilaskor<TTFlapForm>(atvesz);
        lista.ModositGomb->click();
        megnyilaskor<TTFlapForm>(atvesz);
        lista.HozzaadGomb->click();
        kep(lista, "foglalkoztatok");
        lista.Lista->setCurrentRow(0);
        valaszok.igen("Biztosan törölhetem a foglalkoztatót a listából?");
        lista.TorlesGomb->click();
    });
    foglalkoztatok.megnyit(dolgozo, jogviszony);

    EXPECT_EQ(TFDOLGfile.toroltek().olvas().sorsz, 5);
    ASSERT_EQ(TFDOLGfile.munka().rekordok().size(), 1u);
    const TFtype uj = TFDOLGfile.munka().olvas();
    EXPECT_EQ(uj.kulcs(), std::make_tuple(12, 2, 6));
    EXPECT_EQ(uj.adoszam, "12345678-2-07");
    EXPECT_EQ(uj.jell, 4);
    EXPECT_TRUE(uj.lakohely);
    EXPECT_EQ(TFfile.munka().rekordok().size(), 2u);
}
