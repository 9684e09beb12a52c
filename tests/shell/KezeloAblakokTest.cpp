#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "shell/Ceglista.h"
#include "shell/Kezelok.h"
#include "shell/ablak/TKezeloForm.h"
#include "shell/ablak/TKezeloValForm.h"
#include "store/Jogok.h"

namespace
{
void pipal(TExtListBox *lista, int sor)
{
    QListWidgetItem *tetel = lista->item(sor);
    tetel->setCheckState(tetel->checkState() == Qt::Checked ? Qt::Unchecked : Qt::Checked);
    QCoreApplication::processEvents();
}
} // namespace

TEST(TKezeloForm, a_pipak_a_jogok)
{
    const ProbaMappa mappa;
    for (const char *nev : {"Alfa", "Béta"}) {
        VORTYtype ceg;
        ceg.nev = nev;
        ceg.konyvt = nev;
        CegFelvetel(ceg);
    }
    ASSERT_TRUE(UjKezelo("Béla", ""));
    ASSERT_TRUE(UjKezelo("Cili", ""));
    TKezeloForm form;
    megnyilaskor<TKezeloForm>([](TKezeloForm &f) {
        megnyilaskor<TKezeloValForm>([](TKezeloValForm &v) {
            gepel("Ági");
            v.RendbenGomb->click();
        });
        f.UjGomb->click();
        EXPECT_EQ(f.KLista->currentRow(), 2); // whose rights are given next
        f.KLista->setCurrentRow(0);
        ASSERT_EQ(f.CLista->count(), 3);
        EXPECT_FALSE(f.CLista->item(1)->flags() & Qt::ItemIsEnabled); // decided for all companies
        pipal(f.FLista, 18);
        EXPECT_FALSE(KezeloJogosult(1, 1, 18)); // in every one of them

        pipal(f.CLista, 0);
        EXPECT_EQ(f.FLista->item(0)->text(), "Nincs hozzáférési jog");
        pipal(f.CLista, 2);
        pipal(f.FLista, 19);
        kep(f, "TKezeloForm");
        f.KLista->setCurrentRow(1);
        EXPECT_EQ(f.CLista->currentRow(), 0); // for this one the company's own line cannot be chosen
        pipal(f.KLista, 0);
    });
    form.megnyit();
    EXPECT_FALSE(KezeloJogosult(1, 1, CegHozzaferes));
    EXPECT_TRUE(KezeloJogosult(1, 2, CegHozzaferes));
    EXPECT_FALSE(KezeloJogosult(1, 2, 19));
    EXPECT_TRUE(KezeloJogosult(1, 2, 20));
    EXPECT_EQ(AktivKezelok(), 2);
}

TEST(TKezeloValForm, sajat_jelszo_es_modositas)
{
    const ProbaMappa mappa;
    ASSERT_TRUE(UjKezelo("Béla", "masik") && UjKezelo("Ági", "regi"));
    Bejelentkezes("Ági", "regi");
    Valaszok valaszok;
    TKezeloValForm form;
    const auto beir = [&](const QStringList &jelszavak) {
        megnyilaskor<TKezeloValForm>([=](TKezeloValForm &) {
            for (const QString &jelszo : jelszavak) {
                gepel(jelszo);
                gomb(Qt::Key_Return);
            }
        });
        form.megnyit(TKezeloValForm::SajatJelszo);
    };
    const QString HELYES = "Aktuális jelszó helyes!", ISMETLES = "Kérem, ismételje meg az új jelszót!";
    valaszok.var("Hibás saját jelszó!");
    beir({"masik"});
    valaszok.var(HELYES).var(ISMETLES).var("Hibás a jelszó megismétlése. Nem mentettem a változást!");
    beir({"regi", "uj", "ujj"});
    EXPECT_TRUE(KezeloKereses("Ági", "regi"));
    valaszok.var(HELYES).var(ISMETLES).var("Az új jelszót mentettem!");
    beir({"regi", "uj", "uj"});
    EXPECT_TRUE(KezeloKereses("Ági", "uj"));

    megnyilaskor<TKezeloValForm>([](TKezeloValForm &f) {
        EXPECT_EQ(f.Edit1->text(), "Ági");
        f.Edit1->setText("Ágnes");
        f.CBlathato->click();
        f.RendbenGomb->click();
    });
    valaszok.var("Módosítás tárolva.");
    form.megnyit(TKezeloValForm::Modositas, *KezeloKereses("Ági", "uj"));
    megnyilaskor<TKezeloValForm>([](TKezeloValForm &f) { EXPECT_EQ(f.Edit2->echoMode(), QLineEdit::Password); });
    form.megnyit(TKezeloValForm::Belepes);
    EXPECT_TRUE(KezeloKereses("Ágnes", "uj")); // an empty password leaves the old one
    EXPECT_TRUE(KezeloKereses("Béla", "masik"));
}
