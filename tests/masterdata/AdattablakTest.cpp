#include "masterdata/Adattablak.h"
#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "masterdata/ablak/TAdatbeForm.h"
#include "masterdata/ablak/TAdatbeLapForm.h"
#include "masterdata/ablak/TTablaDefForm.h"
#include "masterdata/ablak/TTablaDefLapForm.h"
#include "masterdata/ablak/TTablaValForm.h"

class Adattablak : public ::testing::Test
{
protected:
    // Only these columns are on, as in "AC".
    TDEFtype definicio(const char *kod, const char *nev, const QString &oszlopok)
    {
        TDEFtype d;
        d.kod = JobbraToltes(kod, 8);
        d.nev = nev;
        for (const QChar oszlop : oszlopok)
            d.engedelyezve[oszlop.unicode() - 'A'] = true;
        return d;
    }
    void tarol(Integer ssz, Integer jvssz, const char *kod, Double elso)
    {
        ADATtype r;
        r.ssz = ssz;
        r.jvssz = jvssz;
        r.kod = JobbraToltes(kod, 8);
        r.ertek[0] = elso;
        ADATfile.munka(m_nev).hozzafuz(r);
    }
    QStringList tarolt() const
    {
        QStringList sorok;
        for (const ADATtype &r : ADATfile.munka(m_nev).rekordok())
            sorok += QString("%1/%2 %3 %4").arg(r.ssz).arg(r.jvssz).arg(r.kod.szoveg().trimmed()).arg(r.ertek[0]);
        return sorok;
    }
    QStringList kodok() const
    {
        QStringList kodok;
        for (const TDEFtype &d : TDEFfile.munka(m_nev).rekordok())
            kodok += d.kod;
        return kodok;
    }

    const ProbaMappa m_mappa;
    const QString m_nev = BelepesiAdatlap();
    Valaszok m_valaszok;
};

TEST_F(Adattablak, a_jogviszony_ertekei_a_definiciobol_indulnak)
{
    const auto definiciok = TDEFfile.munka(m_nev);
    definiciok.hozzafuz(definicio("A1", "Hozott jövedelem", "AC"));
    definiciok.hozzafuz(definicio("A2", "Hozott adóelőleg", "A"));
    tarol(7, 1, "A1", 100);
    tarol(7, 2, "A1", 200);
    tarol(7, 2, "REGI", 300); // its definition is gone
    tarol(8, 2, "A1", 400);

    const auto uj = AdattablaErtekek(m_nev, 7, 3);
    ASSERT_EQ(uj.size(), 2u);
    EXPECT_EQ(AdattablaSor(uj[1]),
              "A2       " + QString("Hozott adóelőleg").leftJustified(30) + "          0" + QString(5 * 11 + 6, ' '));

    auto ertekek = AdattablaErtekek(m_nev, 7, 2);
    ASSERT_EQ(ertekek.size(), 2u);
    EXPECT_TRUE(ertekek[0].engedelyezve[2]);
    ertekek[0].ertek[0] = 250;
    for (int i = 0; i < 2; ++i)
        EXPECT_TRUE(AdattablaTarolas(m_nev, 7, 2, ertekek));
    EXPECT_EQ(tarolt(), QStringList({"7/1 A1 100", "8/2 A1 400", "7/2 A1 250", "7/2 REGI 300"}));
}

TEST_F(Adattablak, ertekek_bevitele)
{
    TDEFfile.munka(m_nev).hozzafuz(definicio("A0", "\\Előző munkáltatótól hozott adatok", ""));
    TDEFfile.munka(m_nev).hozzafuz(definicio("A1", "Adóköteles jövedelem", "BC"));
    const auto bevisz = [&](const std::function<void(TAdatbeForm &)> &utana) {
        megnyilaskor<TAdatbeForm>([&](TAdatbeForm &lista) {
            lista.Lista->setCurrentRow(1);
            megnyilaskor<TAdatbeLapForm>([&](TAdatbeLapForm &lap) {
                EXPECT_EQ(QApplication::focusWidget(), lap.ertekek[1]); // the first column that is on
                gepel("1234567");
                gomb(Qt::Key_Return);
                EXPECT_EQ(QApplication::focusWidget(), lap.ertekek[2]);
                kep(lap, "adatbekeres");
                lap.RogzitesGomb->click();
            });
            gomb(Qt::Key_Return);
            EXPECT_TRUE(lista.Lista->item(0)->text().startsWith("A0       Előző munkáltatótól hozott adatok "));
            EXPECT_TRUE(lista.Lista->currentItem()->text().contains("  1'234'567"));
            kep(lista, "adattabla");
            utana(lista);
            EXPECT_FALSE(lista.isVisible());
        });
        ablak<TAdatbeForm>().megnyit(m_nev, "Dolgozó jogviszonyhoz tartozó nyitó adatai", 7, 1);
    };
    bevisz([&](TAdatbeForm &lista) {
        m_valaszok.var("Egészen biztosan kilépünk rögzítés nélkül?");
        gomb(Qt::Key_Escape);
        EXPECT_TRUE(lista.isVisible());
        m_valaszok.igen("Egészen biztosan kilépünk rögzítés nélkül?");
        lista.BezarasGomb->click();
    });
    EXPECT_EQ(tarolt(), QStringList());
    bevisz([&](TAdatbeForm &lista) { lista.RogzitesGomb->click(); });
    EXPECT_EQ(tarolt(), QStringList({"7/1 A0 0", "7/1 A1 0"}));
    EXPECT_EQ(ADATfile.munka(m_nev).olvas(1).ertek[1], 1234567);
}

TEST_F(Adattablak, egesz_szamok_latszanak_es_tarolodnak)
{
    TDEFfile.munka(m_nev).hozzafuz(definicio("A1", "Adóköteles jövedelem", "A"));
    for (const auto &[regi, uj] : {std::pair(100.5, 100.), {101.5, 102.}, {99.75, 100.}}) {
        ADATfile.munka(m_nev).atir([](auto &mind) { mind.clear(); });
        tarol(7, 1, "A1", regi);
        megnyilaskor<TAdatbeForm>([&](TAdatbeForm &lista) {
            lista.Lista->setCurrentRow(0);
            megnyilaskor<TAdatbeLapForm>([&](TAdatbeLapForm &lap) {
                EXPECT_EQ(lap.ertekek[0]->text(), QString::number(uj));
                lap.RogzitesGomb->click();
            });
            gomb(Qt::Key_Return);
            lista.RogzitesGomb->click();
        });
        ablak<TAdatbeForm>().megnyit(m_nev, "Nyitó adatok", 7, 1);
        EXPECT_EQ(ADATfile.munka(m_nev).olvas().ertek[0], uj);
    }
}

TEST_F(Adattablak, definiciok_szerkesztese)
{
    TDEFtype cim = definicio("B", "\\Jövedelmek", "");
    TDEFtype kepletes = definicio("A10", "Összesen", "AB");
    kepletes.keplet[1] = "A1+A2+A3+A4";
    TDEFfile.munka(m_nev).hozzafuz(cim);
    TDEFfile.munka(m_nev).hozzafuz(kepletes);

    const auto szerkesztes = [&](TTablaDefForm &lista) {
        EXPECT_TRUE(lista.Lista->Marked(0));
        EXPECT_EQ(lista.Lista->item(0)->text(), "B        " + QString("Jövedelmek").leftJustified(95) + "      [0]");
        EXPECT_FALSE(lista.Lista->Marked(1));
        EXPECT_EQ(lista.Lista->item(1)->text(),
                  "A10      " + QString("Összesen").leftJustified(30) +
                      " |  ADAT  | A1+A2+A3+A ---------- ---------- ---------- ----------      [1]");
        EXPECT_EQ(lista.TetelLabel->text(), "0/2 tétel");
        m_valaszok.var("Először válasszon tételsort!");
        lista.ModositGomb->click();

        megnyilaskor<TTablaDefLapForm>([&](TTablaDefLapForm &lap) {
            EXPECT_EQ(lap.oszlopok[5].xlslap->text(), "1");
            gepel("a10");
            m_valaszok.var("Van már ilyen kód!");
            lap.RogzitesGomb->click();
            EXPECT_TRUE(lap.isVisible());
            lap.Ekod->setText("A2");
            lap.Enev->setText("Táppénz");
            lap.oszlopok[2].engedelyezve->setChecked(true);
            lap.oszlopok[2].xlslap->setText("1,5");
            m_valaszok.var("\"1,5\" nem megfelelő egész szám.");
            lap.RogzitesGomb->click();
            EXPECT_EQ(QApplication::focusWidget(), lap.oszlopok[2].xlslap);
            lap.oszlopok[2].xlslap->setText("2");
            kep(lap, "tabladefinicio");
            lap.RogzitesGomb->click();
        });
        lista.HozzaadGomb->click();
        EXPECT_EQ(kodok(), QStringList({"B       ", "A10     ", "A2      "}));

        m_valaszok.igen("Rendezés?");
        lista.RendezesGomb->click();
        EXPECT_EQ(kodok(), QStringList({"A10     ", "A2      ", "B       "}));
        lista.Lista->setCurrentRow(2);
        EXPECT_EQ(lista.TetelLabel->text(), "3/3 tétel");
        lista.FelGomb->click();
        EXPECT_EQ(lista.Lista->currentRow(), 1);
        kep(lista, "tabladefiniciok");
        m_valaszok.igen("Biztosan törölhetem ezt a sort: B \\Jövedelmek?");
        lista.TorlesGomb->click();
    };
    megnyilaskor<TTablaValForm>([&](TTablaValForm &valaszto) {
        EXPECT_FALSE(valaszto.KonvertGomb->isEnabled());
        kep(valaszto, "tablavalasztas");
        megnyilaskor<TTablaDefForm>(szerkesztes);
        valaszto.MegnyitasGomb->click();
    });
    ablak<TTablaValForm>().megnyit();
    EXPECT_EQ(kodok(), QStringList({"A10     ", "A2      "}));
    EXPECT_EQ(TDEFfile.munka(m_nev).olvas(1).xlslap[2], 2);
}
