#include "PdfNyomtato.h"
#include "Valaszok.h"
#include "reports/MunkaidoProba.h"
#include "reports/ablak/TFoglNaptForm.h"

TEST(FoglNaptFormTest, jeloles_es_nyomtatas)
{
    Valaszok valaszok;
    MunkaidoProba ceg;
    ceg.tarol();
    const auto jogviszony = [&](Integer ssz, Integer jvssz, Integer jelleg) {
        JVtype jv = ceg.jv;
        jv.ssz = ssz;
        jv.jvssz = jvssz;
        jv.jelleg = jelleg;
        JVfile.munka().hozzafuz(jv);
    };
    jogviszony(ceg.SSZ, 2, 48);
    jogviszony(12345, 1, 0); // has lost his employee
    valaszok.var("Súlyos hiba! Nem találom a dolgozó alap adatait! Hívja az ügyfélszolgálatot!");

    megnyilaskor<TFoglNaptForm>([&](TFoglNaptForm &f) {
        ASSERT_EQ(f.JVlista->count(), 2);
        EXPECT_EQ(f.JVlista->item(0)->text(), "  12  1 Szűcs Ágnes               2017.05.01     .  .   "
                                              "Irodai adminisztrátor          [0]");
        EXPECT_TRUE(f.JVlista->item(1)->text().startsWith("12345  1                           2017.05.01"));
        EXPECT_EQ(f.JVlabel->text(), "0/2 tétel");
        EXPECT_TRUE(f.JVlista->hasFocus());
        gepel("szűcs");
        kep(f, "TFoglNaptForm");
        EXPECT_EQ(f.JVlabel->text(), "1/2 tétel");
        gomb(Qt::Key_Escape);
        pdfre("naptar.pdf");
        gomb(Qt::Key_Return); // prints for the selected one
        EXPECT_EQ(f.JVlista->item(0)->checkState(), Qt::Checked);
        EXPECT_EQ(pdfOldalak("naptar.pdf"), 1);

        JVfile.munka().hozzafuz(ceg.jv); // stored twice by mistake: both are printed
        f.MindenGomb->click();
        EXPECT_EQ(f.JVlista->item(1)->checkState(), Qt::Checked);
        pdfre("naptar.pdf");
        f.NyomtatGomb->click();
        EXPECT_EQ(pdfOldalak("naptar.pdf"), 2);
        pdfre("naptar.pdf", 2, 2);
        f.NyomtatGomb->click();
        EXPECT_EQ(pdfOldalak("naptar.pdf"), 1);
        f.SenkitGomb->click();
        EXPECT_EQ(f.JVlista->item(0)->checkState(), Qt::Unchecked);
    });
    ablak<TFoglNaptForm>().megnyit();
}
