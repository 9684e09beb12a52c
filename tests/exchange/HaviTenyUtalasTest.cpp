#include "../payslips/UtalasProba.h"
#include "AblakTeszt.h"
#include "exchange/ablak/THTUlapForm.h"
#include "exchange/ablak/THaviTenyUtalasForm.h"

struct HaviTenyUtalas : UtalasProba {
    static UTALtype::Honap januar(int sor) { return UTALfile.munka().olvas(sor - 1).osszegek[1]; }
};

TEST_F(HaviTenyUtalas, feltoltes_es_utalt_osszegek_billentyuzetrol)
{
    megnyilaskor<THaviTenyUtalasForm>([&](THaviTenyUtalasForm &f) {
        EXPECT_EQ(f.CBHonap->currentText(), "Február (2018)");
        EXPECT_EQ(f.Lista->count(), 0); // nothing computed yet
        f.CBHonap->setCurrentIndex(0);
        valaszok.var("Válasszon hónapot!");
        gomb(Qt::Key_F, Qt::AltModifier);
        EXPECT_EQ(fokusz(), f.CBHonap);
        gomb(Qt::Key_Down); // January
        gomb(Qt::Key_F, Qt::AltModifier);
        ASSERT_EQ(f.Lista->count(), 20);

        // 58 500 are due in January and paid as 59 000; a revision adds 1000.
        f.Lista->setCurrentRow(2);
        megnyilaskor<THTUlapForm>([&](THTUlapForm &lap) {
            EXPECT_EQ(fokusz(), lap.Eutalt);
            EXPECT_EQ(lap.Eutalando->text(), "59'000");
            lap.Erevizio->setText("1");
            EXPECT_EQ(lap.Eutalando->text(), "60'000");
            lap.Eutalt->selectAll();
            gepel("45.000");
            kep(lap, "THTUlapForm");
            gomb(Qt::Key_R, Qt::AltModifier);
        });
        gomb(Qt::Key_Return);
        EXPECT_TRUE(
            f.Lista->currentItem()->text().contains("        59     0                1           45   75,00 [2]"))
            << f.Lista->currentItem()->text().toStdString();

        // Sole proprietors pay to the forint: 18 050.
        f.Lista->setCurrentRow(12);
        megnyilaskor<THTUlapForm>([&](THTUlapForm &lap) {
            EXPECT_EQ(lap.Eutalando->text(), "18'050");
            lap.Eutalt->setText("18050");
            // Meanwhile a colleague fills the table after another payroll.
            UTALfile.munka().valtoztat(12, [](UTALtype &sor) { sor.osszegek[1].havi = 36'100; });
            lap.RogzitesGomb->click();
        });
        f.ModositGomb->click();
        kep(f, "THaviTenyUtalasForm");
    });
    ablak<THaviTenyUtalasForm>().megnyit();
    EXPECT_EQ(januar(13).havi, 36'100);
    EXPECT_EQ(januar(13).arany, 50);
    EXPECT_EQ(januar(3).utalt, 45'000);

    // When the payrolls change, the next filling keeps what was typed, and its ratio follows what is due now.
    BJfile.munka(1).valtoztat(0, [](BJtype &fej) { fej.szocado = 89'000; });
    megnyilaskor<THaviTenyUtalasForm>([&](THaviTenyUtalasForm &f) {
        f.CBHonap->setCurrentIndex(1);
        f.FeltoltesGomb->click();
    });
    ablak<THaviTenyUtalasForm>().megnyit();
    EXPECT_EQ(januar(3).revizio, 1);
    EXPECT_EQ(januar(3).arany, 50);
}
