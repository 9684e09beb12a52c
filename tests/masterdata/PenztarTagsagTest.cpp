#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TEGPform.h"
#include "masterdata/ablak/TNYPform.h"

class PenztarTagsag : public ::testing::Test
{
protected:
    void SetUp() override
    {
        m_dolgozo.ssz = 7;
        m_dolgozo.vez_nev1 = "Szűcs";
        m_dolgozo.ker_nev1 = "Ödön";
    }
    static NYPtype tagsag(int jelleg, const char *kod, const char *kezd, const char *vege)
    {
        NYPtype r;
        r.ssz = 7;
        r.jelleg = jelleg;
        r.kod = kod;
        r.kezd = kezd;
        r.vege = vege;
        return r;
    }
    ProbaMappa m_mappa;
    DOLGtype m_dolgozo;
    Valaszok m_valaszok;
};

TEST_F(PenztarTagsag, nyugdijpenztarak_felvetele)
{
    megnyilaskor<TNYPform>([&](TNYPform &lista) {
        EXPECT_EQ(lista.windowTitle(), "Dolgozó nyugdíj pénztárak (7) Szűcs Ödön");
        megnyilaskor<TNYPlapForm>([&](TNYPlapForm &lap) {
            EXPECT_EQ(lap.CBjelleg->currentText(), "Kötelező"); // the first one
            EXPECT_FALSE(lap.EDjarSz->isEnabled());
            m_valaszok.var("A pénztárt mindenképpen ki kell választani!");
            lap.RendbenGomb->click();
            lap.CBkod->setCurrentIndex(1);
            lap.EKezd->beallit("2018.01.01");
            lap.RendbenGomb->click();
        });
        lista.HozzaadGomb->click();
        megnyilaskor<TNYPlapForm>([&](TNYPlapForm &lap) {
            EXPECT_EQ(lap.CBjelleg->currentText(), "Önkéntes");
            lap.CBkod->setCurrentIndex(lap.CBkod->count() - 1);
            lap.ENysz->setText("A-12");
            lap.EDjarSz->setText("2,5");
            lap.EMjarFt->setText("3000");
            kep(lap, "nyugdijpenztar");
            m_valaszok.var("Csak egyféle értéket adhat meg, a másikat külön, új tételként kell rögzíteni!");
            lap.RendbenGomb->click();
            lap.EMjarFt->setText("");
            lap.RendbenGomb->click();
        });
        lista.HozzaadGomb->click();
        kep(lista, "nyugdijpenztarak");
        ASSERT_EQ(lista.Lista->count(), 2);
        EXPECT_EQ(lista.Lista->item(1)->text(), "NK02 Első Országos Iparszö     .  .       .  .       0,00    2,50%   "
                                                "   0 Ft    0,00%      0 Ft    [1]");
        m_valaszok.igen("\"0001\" nyp. törlése. Mehet?");
        lista.Lista->setCurrentRow(0); // the new one is selected
        lista.TorlesGomb->click();
    });
    ablak<TNYPform>().megnyit(m_dolgozo);
    const NYPtype r = NYPfile.munka().olvas();
    EXPECT_EQ(r.kod, "NK02");
    EXPECT_EQ(r.pnev.szoveg(), QString("Első Országos Iparszövetségi Nyugdíjpénztár").leftJustified(60));
    EXPECT_EQ(r.nysz.szoveg(), QString("A-12").leftJustified(30));
    EXPECT_EQ(r.djarszaz, 2.5);
    EXPECT_EQ(NYPfile.toroltek().olvas().kod, "0001");
}

TEST_F(PenztarTagsag, kotelezo_tagsagok_nem_fedhetik_at_egymast)
{
    struct Eset {
        const char *elozoVege;
        bool felveheto;
    };
    for (const Eset &eset : {Eset{"2018.06.30", true}, Eset{"2018.07.01", false}, Eset{"    .  .  ", false}}) {
        NYPfile.munka().atir({tagsag(0, "0001", "2018.01.01", eset.elozoVege)});
        megnyilaskor<TNYPlapForm>([&](TNYPlapForm &lap) {
            lap.CBkod->setCurrentIndex(2);
            if (!eset.felveheto)
                m_valaszok.var("Van már rögzítve MNYP kód a dolgozóhoz. Több nem vihető fel átfedő időszakra!");
            lap.RendbenGomb->click();
            EXPECT_EQ(lap.isVisible(), !eset.felveheto);
        });
        EXPECT_EQ(ablak<TNYPlapForm>().szerkeszt(tagsag(0, "", "2018.07.01", "    .  .  ")), eset.felveheto);
        EXPECT_EQ(NYPfile.munka().rekordok().size(), eset.felveheto ? 2u : 1u);
    }
}

TEST_F(PenztarTagsag, egeszsegpenztarak)
{
    EGPfile.munka().hozzafuz(tagsag(0, "E099", "2017.01.01", "    .  .  ")); // a fund that is no longer offered
    megnyilaskor<TEGPform>([&](TEGPform &lista) {
        EXPECT_EQ(lista.Lista->item(0)->text(),
                  "E099                       2017.01.01     .  .      0,00%      0 Ft     0,00%      0 Ft    [0]");
        megnyilaskor<TEGPlapForm>([&](TEGPlapForm &lap) {
            EXPECT_EQ(lap.CBkod->currentText(), "Válasszon pénztárt!");
            lap.EDjarFt->setText("500");
            lap.EMjarSz->setText("1");
            m_valaszok.var("Csak egyféle értéket adhat meg, a másikat külön, új tételként kell rögzíteni!");
            lap.RendbenGomb->click();
            lap.EMjarSz->setText("0");
            lap.RendbenGomb->click();
        });
        gomb(Qt::Key_Return);
        megnyilaskor<TEGPlapForm>([&](TEGPlapForm &lap) {
            lap.CBkod->setCurrentIndex(3);
            lap.EMjarSz->setText("1.5");
            kep(lap, "egeszsegpenztar");
            lap.RendbenGomb->click();
        });
        lista.HozzaadGomb->click(); // a further membership may be beside the first one
        megnyilaskor<TEGPlapForm>([&](TEGPlapForm &lap) {
            lap.CBkod->setCurrentIndex(0);
            m_valaszok.var("A pénztárt mindenképpen ki kell választani!");
            lap.RendbenGomb->click();
            EXPECT_TRUE(lap.isVisible());
        });
        gomb(Qt::Key_Return);
        kep(lista, "egeszsegpenztarak");
    });
    ablak<TEGPform>().megnyit(m_dolgozo);
    ASSERT_EQ(EGPfile.munka().rekordok().size(), 2u);
    EXPECT_EQ(EGPfile.munka().olvas(0).kod, "E099");
    const EGPtype r = EGPfile.munka().olvas(1);
    EXPECT_EQ(r.jelleg, 1);
    EXPECT_EQ(r.kod, "E003");
    EXPECT_EQ(r.mjarszaz, 1.5);
}
