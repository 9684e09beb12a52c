#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TDRform.h"
#include "masterdata/ablak/TDRlapForm.h"
#include "masterdata/ablak/TJVMlapForm.h"
#include "masterdata/ablak/TJVform.h"
#include "masterdata/ablak/TJVlapForm.h"

// An employee from the first day to the last, as a clerk enters him at the keyboard.
TEST(DolgozoTortenet, felvetel_modositas_torles)
{
    const ProbaMappa mappa;
    Valaszok valaszok;
    MaiDatum = "2018.03.01";
    KezeloAzonosito = RENDSZER_OPERATOR;
    const auto vegig = [](const QStringList &valaszok) { // Enter leads from field to field
        for (const QString &valasz : valaszok) {
            gepel(valasz);
            gomb(Qt::Key_Return);
        }
    };

    megnyilaskor<TDRform>([&](TDRform &lista) {
        megnyilaskor<TDRlapForm>([&](TDRlapForm &lap) {
            vegig({"dr.", "Szűcs", "Ágnes", "", "", "Őri", "Éva", ""});
            vegig({"N", "19960923", "Győr", "8473820517", "123456788"});
            vegig({"", "", "", "", "", "", "123456AB", "E", "", "301234567", "agnes@pelda.hu"});
            vegig({"9023", "Győr", "Álmos", "u", "5", "", "", "2", "7"});
            EXPECT_TRUE(lap.Eth.irsz->hasFocus());
            kep(lap, "tortenet_dolgozo");
            gomb(Qt::Key_R, Qt::AltModifier);
        });
        gomb(Qt::Key_H, Qt::AltModifier);
        ASSERT_EQ(lista.Lista->count(), 1);
        EXPECT_EQ(lista.Lista->currentRow(), 0);

        megnyilaskor<TJVform>([&](TJVform &jogviszonyok) {
            megnyilaskor<TJVlapForm>([&](TJVlapForm &lap) {
                vegig({"", "", "", "20180301"});
                megnyilaskor<TJVMlapForm>([&](TJVMlapForm &munkakor) {
                    munkakor.CBmido->setCurrentIndex(1);
                    munkakor.RogzitesGomb->click();
                });
                lap.RogzitesGomb->click();
            });
            jogviszonyok.HozzaadGomb->click();
            gomb(Qt::Key_Escape);
        });
        gomb(Qt::Key_J, Qt::AltModifier);

        megnyilaskor<TDRlapForm>([&](TDRlapForm &lap) {
            EXPECT_EQ(lap.EEmailcim->text(), "agnes@pelda.hu");
            lap.Elev.varos->setFocus();
            lap.Elev.varos->selectAll();
            gepel("Sopron");
            gomb(Qt::Key_R, Qt::AltModifier);
        });
        lista.Lista->setFocus();
        gomb(Qt::Key_Return);

        // The same person once more: the sheet stays open with what was typed.
        megnyilaskor<TDRlapForm>([&](TDRlapForm &lap) {
            lap.Eszulido->beallit("1996.09.23");
            lap.Eadoazon->beallit("8473820517");
            lap.Evez_nev1->setFocus();
            gepel("Szűcs");
            valaszok.var("Már létezik ez az adóazonosító a listában!");
            gomb(Qt::Key_R, Qt::AltModifier);
            EXPECT_TRUE(lap.isVisible() && lap.Eadoazon->hasFocus());
            EXPECT_EQ(lap.Evez_nev1->text(), "Szűcs");
            gomb(Qt::Key_Escape);
        });
        gomb(Qt::Key_H, Qt::AltModifier);
        EXPECT_EQ(lista.Lista->count(), 1);
        kep(lista, "tortenet_lista");

        const DOLGtype d = DOLGfile.munka().olvas();
        EXPECT_EQ(d.ssz, 1);
        EXPECT_EQ(d.titulus1, "DR.    ");
        EXPECT_EQ(d.vez_nev3.szoveg(), QString("Szűcs").leftJustified(40));
        EXPECT_EQ(d.allamp, "HU");
        EXPECT_EQ(d.th_varos, "Győr");
        EXPECT_EQ(d.lev_varos, "Sopron");
        EXPECT_EQ(d.lev_hazsz, "5");

        valaszok.igen("Biztosan töröljem a dolgozót és összes jogviszonyát?");
        gomb(Qt::Key_T, Qt::AltModifier);
        EXPECT_EQ(lista.Lista->count(), 0);
    });
    ablak<TDRform>().megnyit();
    EXPECT_TRUE(JVfile.munka().rekordok().empty() && JVMfile.munka().rekordok().empty());
    EXPECT_EQ(DOLGfile.toroltek().olvas().lev_varos, "Sopron");
    EXPECT_EQ(JVfile.toroltek().olvas().belep, "2018.03.01");
    EXPECT_EQ(JVMfile.toroltek().rekordok().size(), 1u);
}
