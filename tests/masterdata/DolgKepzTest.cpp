#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TDKlapForm.h"
#include "masterdata/ablak/TDolgKepzForm.h"

TEST(DolgKepz, felvetel_valasztas_torles)
{
    ProbaMappa mappa;
    Valaszok valaszok;
    DOLGtype dolgozo;
    dolgozo.ssz = 7;
    dolgozo.vez_nev1 = "Szűcs";
    DKtype masik;
    masik.ssz = 3;
    DKfile.munka().hozzafuz(masik);
    auto &kepzettsegek = ablak<TDolgKepzForm>();

    megnyilaskor<TDolgKepzForm>([&](TDolgKepzForm &lista) {
        EXPECT_EQ(lista.windowTitle(), "(7) Szűcs dolgozó képzettsége(i)");
        EXPECT_FALSE(lista.KivalasztGomb->isEnabled());
        valaszok.var("Először válassza k ia módosítandó tételt a listában!");
        lista.ModositGomb->click();
        megnyilaskor<TDKlapForm>([](TDKlapForm &lap) {
            gepel("Okleveles villamosmérnök, erősáramú szakirány");
            gomb(Qt::Key_Return);
            gepel("Műegyetem");
            gomb(Qt::Key_Return);
            gepel("pt-123/é");
            kep(lap, "vegzettseg");
            lap.RogzitesGomb->click();
        });
        lista.HozzaadGomb->click();
        kep(lista, "vegzettsegek");
        EXPECT_EQ(lista.Lista->item(0)->text(),
                  "Okleveles villamosmérnök, erős Műegyetem            PT-123/É                 [1]");
    });
    kepzettsegek.megnyit(dolgozo);

    megnyilaskor<TDolgKepzForm>([](TDolgKepzForm &lista) {
        EXPECT_TRUE(lista.KivalasztGomb->isEnabled());
        gomb(Qt::Key_Return);
    });
    const auto valasztott = kepzettsegek.valaszt(dolgozo);
    ASSERT_TRUE(valasztott);
    EXPECT_EQ(valasztott->vegz, "Okleveles villamosmérnök, erősáramú szakirány");

    valaszok.igen("Biztosan töröljük?");
    megnyilaskor<TDolgKepzForm>([](TDolgKepzForm &lista) { lista.TorlesGomb->click(); });
    kepzettsegek.megnyit(dolgozo);
    ASSERT_EQ(DKfile.munka().rekordok().size(), 1u);
    EXPECT_EQ(DKfile.munka().olvas().ssz, 3);
}
