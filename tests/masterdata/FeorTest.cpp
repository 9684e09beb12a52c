/*
 * Feeds tab-separated rows from FEORKONV.TXT into FEORfile and drives the TFEORform list over the
 * result. One test imports through the window's button, the other calls FeorTablaOlvasas directly,
 * then searches and chooses. Window callbacks and expected messages are registered before the call
 * that brings them up.
 */
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/FeorTabla.h"
#include "masterdata/ablak/TFEORform.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"

class Feor : public ::testing::Test
{
protected:
    // A setting left over from the first test could show the import button that the second expects
    // hidden.
    ~Feor() override { beallitasokCsere({}); }
    void szoveg(const QStringList &sorok) { szovegSorokIrasa(m_mappa.ut("FEORKONV.TXT"), sorok); }

    ProbaMappa m_mappa;
    Valaszok m_valaszok;
};

TEST_F(Feor, a_szovegfajlbol_csak_az_uj_kodok_kerulnek_be)
{
    EXPECT_THROW(FeorTablaOlvasas(), IOHiba);
    FEORtype regi;
    regi.regikod = JobbraToltes("2523", 8);
    regi.ujkod = JobbraToltes("2514", 8);
    FEORfile.munka().hozzafuz(regi);
    // Only the first 4121 and 9112 get in: 2514 is already stored, and the blank code, the short
    // row and the repeated 4121 are passed over. One old record plus two makes 3.
    szoveg({"x\ty\t2514\tKontroller", "x\ty\t4121\tKönyvelő", "x\ty\t \tnév kód nélkül", "rövid sor",
            "x\ty\t4121\tMásodszor", "x\ty\t9112\tIntézményi takarító"});
    beallitasokCsere({{"fejlesztoi_szo_munka", QFileInfo(MunkaKonyvtar).fileName()}});
    m_valaszok.var("2 tételt felvittem.").var("0 tételt felvittem.");
    megnyilaskor<TFEORform>([](TFEORform &form) {
        form.TablaOlvasasGomb->click();
        form.TablaOlvasasGomb->click();
        EXPECT_EQ(form.Lista->count(), 3);
        EXPECT_EQ(form.TetelLabel->text(), "0/3 tétel");
        kep(form, "feor");
    });
    ablak<TFEORform>().valaszt();
    const FEORtype uj = FEORfile.munka().olvas(1);
    EXPECT_EQ(uj.ujkod, "4121    ");
    EXPECT_EQ(uj.ujnev, QString("Könyvelő").leftJustified(60));
    EXPECT_EQ(uj.regikod, "        ");
}

TEST_F(Feor, kereses_es_valasztas)
{
    szoveg({"\t\t1110\tTörvényhozó", "\t\t4121\tKönyvelő (analitikus)", "\t\t9112\tTakarító"});
    FeorTablaOlvasas();
    m_valaszok.var("Először válasszon ki egy sort!");
    megnyilaskor<TFEORform>([](TFEORform &form) {
        EXPECT_FALSE(form.TablaOlvasasGomb->isVisible());
        form.KivalasztGomb->click();
        // Lower-case input finds Takarító, and its row stays current after the first Escape, so
        // Return picks 9112.
        gepel("takar");
        EXPECT_EQ(form.Lista->currentRow(), 2);
        gomb(Qt::Key_Escape); // ends the search only
        gomb(Qt::Key_Return);
    });
    const auto valasztott = ablak<TFEORform>().valaszt();
    ASSERT_TRUE(valasztott);
    EXPECT_EQ(valasztott->ujkod, "9112    ");

    megnyilaskor<TFEORform>([](TFEORform &form) {
        EXPECT_EQ(form.Lista->currentRow(), 1);
        gomb(Qt::Key_Escape);
    });
    EXPECT_FALSE(ablak<TFEORform>().valaszt("4121"));
}
