#include "store/ablak/THelpForm.h"
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"

TEST(THelpForm, a_programkonyvtar_szoveget_mutatja_vagy_az_elerhetosegeket)
{
    ProbaMappa mappa;
    const QStringList sorok{"Céglista", "", "Új cég felvétele: űrlap" + QString("\nsor").repeated(100)};
    szovegSorokIrasa(utvonal({ProgramKonyvtar, "PVN_CHLP.TXT"}), sorok);
    megnyilaskor<THelpForm>([&](THelpForm &f) {
        EXPECT_EQ(f.Lista->toPlainText(), sorok.join('\n'));
        EXPECT_EQ(f.focusWidget(), f.BezarasGomb);
        const int eleje = f.Lista->verticalScrollBar()->value();
        gomb(Qt::Key_PageDown);
        EXPECT_GT(f.Lista->verticalScrollBar()->value(), eleje);
        EXPECT_FALSE(f.Label1->isVisible() || f.CBtorolheto->isVisible());
        gomb(Qt::Key_Escape);
        EXPECT_FALSE(f.isVisible());
    });
    Sugo("pvn_chlp.txt");

    const auto elozo = beallitasokCsere({{"elerhetosegek", "Telefon: 06 1 234 5678 | E-mail: segitseg@example.hu"}});
    megnyilaskor<THelpForm>([](THelpForm &f) {
        const QString szoveg = f.Lista->toPlainText();
        EXPECT_TRUE(szoveg.startsWith("Tisztelt Felhasználónk!\n\nSajnos nem érhető el"));
        EXPECT_TRUE(szoveg.endsWith("\n\nTelefon: 06 1 234 5678\nE-mail: segitseg@example.hu"));
        EXPECT_TRUE(f.Label1->isVisible());
        kep(f, "THelpForm");
    });
    EXPECT_FALSE(ablak<THelpForm>().uzenofal("nincs.txt"));
    beallitasokCsere(elozo);
}
