#include "AblakTeszt.h"
#include "payroll/SzamfejtesProba.h"
#include "payroll/ablak/TEgyszForm.h"
#include "payroll/ablak/THMIDtorlesForm.h"
#include "payslips/ablak/TBSZform.h"
#include "payslips/ablak/TNormSZform.h"

// A clerk's February, worked from the run screen: five monthly wages of 300'000 Ft and a casual worker. The third
// employee has got an advance of 50'000 Ft.
class HaviMenet : public SzamfejtesProba
{
public:
    HaviMenet()
    {
        MaiDatum = "2018.03.02";
        CONFIGfile.munka().felulir(0, CONFIGrek);
        for (Integer ssz = 1; ssz <= 6; ++ssz) {
            dolgozo.vez_nev1 = QString("Dolgozó %1.").arg(ssz);
            jogviszony.jelleg = ssz == 6 ? 47 : 0;
            felvesz(ssz);
            ber("1101", 300'000);
            HMIfile.munka(2).hozzafuz(munkaido(2));
        }
        HBtype eloleg;
        eloleg.ssz = 3;
        eloleg.jvssz = eloleg.sorszam = 1;
        eloleg.datum = "2018.02.09";
        eloleg.elszam = 50'000;
        HBfile.munka().hozzafuz(eloleg);
        valaszok.igenek = {"Rögzíthetem?", "Biztosan töröljem?"};
    }
    static void szamfejt()
    {
        megnyilaskor<TNormSZform>([](TNormSZform &f) {
            f.SzamfejtesGomb->click();
            f.RogzitesGomb->click();
            f.BezarasGomb->click();
        });
        gomb(Qt::Key_Plus);
    }
    static QString kifizetendo(const TBSZform &bsz)
    {
        return bsz.BJlista->count() == 1 ? bsz.BJlista->item(0)->text().simplified().section(' ', 7, 7) : QString();
    }
};

TEST_F(HaviMenet, szamfejtes_javitas_es_egyszerusitett)
{
    megnyilaskor<TBSZform>([&](TBSZform &bsz) {
        bsz.JVbetoltGomb->click();
        for (int i = 0; i < 5; ++i) {
            bsz.JVlista->setCurrentRow(i);
            szamfejt();
            EXPECT_EQ(kifizetendo(bsz), i == 2 ? "149'500" : "199'500") << i;
            EXPECT_EQ(fokusz(), bsz.JVlista);
        }
        EXPECT_EQ(HBfile.munka().olvas().rendezve, 50'000);

        bsz.JVlista->setCurrentRow(5);
        megnyilaskor<TEgyszForm>([](TEgyszForm &f) {
            f.CBefjell->setCurrentIndex(3);
            f.EefKezd->setText("05");
            f.EefVege->setText("09");
            f.Ekifizj->setText("60000");
            f.RogzitesGomb->click();
        });
        gomb(Qt::Key_Plus);
        EXPECT_EQ(bsz.BJlista->count(), 1);

        // The third one was wrong: it goes, and is calculated again from the same working time.
        bsz.SzamfEllGomb->click();
        bsz.JVlista->setCurrentRow(2);
        gomb(Qt::Key_Return);
        megnyilaskor<TNormSZform>([](TNormSZform &f) { EXPECT_EQ(f.Ekifizetendo->text(), "149'500"); });
        gomb(Qt::Key_Return);
        megnyilaskor<THMIDtorlesForm>([](THMIDtorlesForm &f) { f.MegseGomb->click(); });
        bsz.TorlesGomb->click();
        EXPECT_TRUE(valaszok.uzenetek.last().startsWith("A számfejtést töröltem.\nKifizetendő volt: 149'500 Ft."));
        EXPECT_EQ(HBfile.munka().olvas().rendezve, 0);
        EXPECT_EQ(fokusz(), bsz.JVlista);
        szamfejt();
        EXPECT_EQ(kifizetendo(bsz), "149'500");
        kep(bsz, "havi_menet");
    });
    ablak<TBSZform>().megnyit();
    EXPECT_EQ(BJfile.munka(2).rekordok().size(), 6u);
    EXPECT_EQ(HBfile.munka().olvas().rendezve, 50'000);
}
