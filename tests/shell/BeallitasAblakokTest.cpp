#include "AblakTeszt.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "shell/ablak/TABEVtForm.h"
#include "shell/ablak/TAlapBeallForm.h"
#include "shell/ablak/TAutoFrisForm.h"
#include "shell/ablak/TEgyebForm.h"
#include "shell/ablak/TMasolasForm.h"
#include "shell/ablak/TSMTPbeallForm.h"
#include "store/Jogok.h"
#include "taxexport/Export.h"

namespace
{
class BeallitasAblakok : public testing::Test
{
protected:
    const ProbaMappa m_mappa;
    Valaszok valaszok;
};

void valaszt(ValasztoBox *lista, int tetel)
{
    lista->setCurrentIndex(tetel);
    emit lista->activated(tetel);
}
} // namespace

TEST_F(BeallitasAblakok, alapbeallitasok)
{
    CONFIGtype regi;
    regi.sugas = false;
    regi.kifizetohely = regi.lap0901 = true;
    regi.kifmod = 2;
    regi.pdfnyomt = "";
    regi.cegnev = "Régi Kft.";
    CONFIGfile.munka().felulir(0, regi);
    const QString nyomtato =
        "Nem volt beállítva az alapértelmezett PDF nyomtató. \"Rögzítés\" gombbal zárja majd be az ablakot!";

    TAlapBeallForm form;
    valaszok.var(nyomtato);
    megnyilaskor<TAlapBeallForm>([&](TAlapBeallForm &f) {
        EXPECT_FALSE(f.CBintFriss->isChecked());
        EXPECT_TRUE(f.ECegnev->text().isEmpty() && !f.ECegnev->isEnabled() && !f.EKIVAkezd->isEnabled());
        kep(f, "TAlapBeallForm");
        valaszt(f.CBkif_nev, 1);
        EXPECT_EQ(f.ECegnev->text(), "Régi Kft.");
        valaszt(f.CBadomod, 1);
        valaszt(f.CBbsz44, 2);
        f.EKIVAkezd->setFocus(Qt::TabFocusReason);
        gepel("20170301");
        valaszok.var("Nem volt helyes az időszak kijelölés, módosítottam. Ellenőrizze!");
        gomb(Qt::Key_Return);
        EXPECT_EQ(f.EKIVAkezd->teljes(), "2018.01.01");
        f.CBkifizetohely->click();
        f.CBvanszak->click();
        EXPECT_FALSE(f.CBszakkny->isChecked() || f.CBszakkny->isEnabled() || f.CBszakkmod->isEnabled());
        f.CBmegb_ido->click();
        f.CBtanulonal_szak->click();
        f.CBintFriss->click();
        valaszt(f.CBfizunmod, 1);

        f.EPDFvarakozik->setText("9");
        f.EMaxsor->setText("60,5");
        const QString bontas = "Biztosan meg akarja bontani a nyomtatásban a bruttó bért és szeretne feltüntetni "
                               "kifizetést \"fizetett ünnepre\"?";
        valaszok.var(bontas);
        f.RogzitesGomb->click();
        EXPECT_TRUE(f.isVisible());
        EXPECT_EQ(CONFIGfile.munka().olvas().bsz44, 0);
        valaszok.igen(bontas).var("\"60,5\" nem megfelelő egész szám.");
        f.RogzitesGomb->click();
        EXPECT_FALSE(QFileInfo::exists(ProgramKonyvtar + "/intbeall.dta"));
        EXPECT_EQ(CONFIGrek.bsz44, 0);
        f.EMaxsor->setText("60");
        f.EBalMargo->setText("101");
        valaszok.igen(bontas).var("0 és 100 közötti számot adjon meg!");
        f.RogzitesGomb->click();
        EXPECT_EQ(f.focusWidget(), f.EBalMargo);
        f.EBalMargo->setText("5");
        valaszok.igen(bontas);
        f.RogzitesGomb->click();
    });
    EXPECT_TRUE(form.megnyit());

    const CONFIGtype uj = CONFIGfile.munka().olvas();
    EXPECT_TRUE(uj.bsz44 == 2 && uj.fizunmod == 251 && uj.megb_ido == 1 && uj.tanulonal_szak == 100);
    EXPECT_TRUE(uj.pdfvarakozik == 5 && uj.rogzitett == 1 && !uj.sugas && uj.kivakezd == "2018.01.01");
    EXPECT_TRUE(!uj.kifizetohely && !uj.lap0901 && uj.kifmod == 0);
    EXPECT_EQ(uj.cegnev.szoveg(), "Régi Kft.");
    EXPECT_EQ(uj.pdfnyomt, "Microsoft Print to PDF");
    EXPECT_EQ(CONFIGrek.bsz44, 2);
    EXPECT_EQ(NYCONFfile.munka().olvas().maxsor, 60);
    EXPECT_EQ(RekordFile<Byte>(ProgramKonyvtar + "/intbeall.dta").olvas(), 1);
}

TEST_F(BeallitasAblakok, a_kesobb_kapott_kiva_megnevezi_a_mar_szamfejtett_honapokat)
{
    const BJtype rendes{.TBalap = 200'000, .szocado = 39'000}, kivas{.TBalap = 200'000};
    for (const auto &[honap, fej] : {std::pair(6, rendes), {7, rendes}, {8, BJtype{.efjell = EFJelleg::Alkalmi}}})
        BJfile.munka(honap).hozzafuz(fej);
    const auto beallit = [](int adozas, const char *kezd) {
        TAlapBeallForm form;
        megnyilaskor<TAlapBeallForm>([&](TAlapBeallForm &f) {
            valaszt(f.CBadomod, adozas);
            f.EKIVAkezd->beallit(kezd);
            f.RogzitesGomb->click();
        });
        EXPECT_TRUE(form.megnyit());
    };
    const QString uzenet = "Ezeknek a hónapoknak a számfejtései még a korábbi adózási mód szerint készültek: %1. "
                           "Kérem, törölje és készítse el őket újra!";
    const QString ketHonap =
        uzenet.arg("június, július")
            .replace("Kérem", "Ha a cég csak az év egy részében KIVA-s, előbb adja meg a KIVA időszakot! Kérem");
    valaszok.var(ketHonap);
    beallit(Adozas::Kiva, "");
    valaszok.var(uzenet.arg("július"));
    beallit(Adozas::Kiva, "2018.07.01"); // June fits again
    beallit(Adozas::Kiva, "2018.07.01"); // told once
    BJfile.munka(7).felulir(0, kivas);
    valaszok.var(uzenet.arg("július"));
    beallit(Adozas::Altalanos, "2018.07.01");
    BJfile.munka(6).felulir(0, kivas);
    beallit(Adozas::Kiva, "");
    valaszok.var(ketHonap);
    beallit(Adozas::Altalanos, ""); // it left in the year, and the period needs an end
}

TEST_F(BeallitasAblakok, az_adozo_adatai)
{
    TABEVtForm form;
    megnyilaskor<TABEVtForm>([&](TABEVtForm &f) {
        EXPECT_EQ(QApplication::focusWidget(), f.Etitulus1);
        f.Etelefon->setText("06-1-234-5678, 06-30-123-4567");
        f.Evez_nev1->setText(" Őry ");
        valaszt(f.szekhely.jell, 4);
        valaszt(f.lakohely.jell, 7);
        f.Eallamp->setCurrentText("AUT Ausztria");
        f.ETevKezd->beallit("2010.05.01");
        kep(f, "TABEVtForm");
        f.RogzitesGomb->click();
    });
    EXPECT_TRUE(form.megnyit());
    const ABEVCONFtype adatok = ABEVCONFfile.munka().olvas();
    EXPECT_EQ(adatok.telefon.meret(), 22);
    EXPECT_EQ(adatok.vez_nev1.szoveg(), "Őry");
    EXPECT_EQ(adatok.adoszam, "        - -  ");
    EXPECT_TRUE(adatok.all_jell == 4 && adatok.th_jell == 7 && adatok.lev_jell == 4);
    EXPECT_EQ(adatok.allamp, "AUT");
    EXPECT_EQ(szovegSorok(HelyMappa(Hely::Ceg) + "/tevdatum.txt"), QStringList({"2010.05.01", UresDatum}));

    for (const auto &[tarolt, latszik] :
         {std::pair{"AUT", "AUT Ausztria"}, {"AU", "AUS Ausztrália"}, {"xy", "xy"}, {"", ""}}) {
        ABEVCONFfile.munka().valtoztat(0, [&, t = tarolt](ABEVCONFtype &r) { r.allamp = t; });
        megnyilaskor<TABEVtForm>([&, l = latszik](TABEVtForm &f) {
            EXPECT_EQ(f.Eallamp->currentText(), l);
            EXPECT_EQ(f.ETevKezd->teljes(), "2010.05.01");
            valaszt(f.szekhely.jell, 5);
            EXPECT_TRUE(f.lakohely.jell->currentIndex() == 7 && f.levelezesi.jell->currentIndex() == 5);
        });
        EXPECT_FALSE(form.megnyit());
    }
}

TEST_F(BeallitasAblakok, allando_szoveg)
{
    TEgyebForm form;
    const QString ut = HelyMappa(Hely::Ceg) + "/zaradek.txt";
    const auto megnyitas = [&](const QString &volt, const QString &uj) {
        megnyilaskor<TEgyebForm>([&](TEgyebForm &f) {
            EXPECT_EQ(f.ListBox1->toPlainText(), volt);
            f.ListBox1->selectAll();
            f.ListBox1->insertPlainText(uj);
            kep(f, uj.isEmpty() ? "TEgyebForm_ures" : "TEgyebForm");
            f.RogzitesGomb->click();
        });
        form.megnyit("Záradék", "zaradek.txt");
    };
    megnyitas("", "  Tisztelt Dolgozónk!☃ \n\nŐszi szünet: október 29.\n");
    EXPECT_EQ(szovegSorok(ut), QStringList({"  Tisztelt Dolgozónk! ", "", "Őszi szünet: október 29.", ""}));
    megnyitas("  Tisztelt Dolgozónk! \n\nŐszi szünet: október 29.\n", "");
    EXPECT_FALSE(QFileInfo::exists(ut));
}

TEST_F(BeallitasAblakok, adatok_frissitese)
{
    TAutoFrisForm form;
    megnyilaskor<TAutoFrisForm>([&](TAutoFrisForm &f) {
        EXPECT_EQ(QApplication::focusWidget(), f.RendbenGomb);
        valaszok.var("Ezzel az opcióval törölheti és újraépítheti a céges alap jogcímlistát. Ezt szeretné?")
            .igen("Valóban szeretné a bértáblák frissítését?");
        f.CBujlista->click();
        f.CBjogcimFriss->click();
        EXPECT_FALSE(f.CBujlista->isChecked());
        f.RendbenGomb->click();
        EXPECT_EQ(f.EfileNev->text(), "A frissítés befejeződött");
        EXPECT_EQ(QApplication::focusWidget(), f.MegseGomb);
        kep(f, "TAutoFrisForm");
        f.MegseGomb->click();
    });
    EXPECT_TRUE(form.megnyit("Frissítés 8.19.0612 verzióról 8.19.0701 verzióra."));
    megnyilaskor<TAutoFrisForm>([&](TAutoFrisForm &f) {
        valaszok.igen("Ezzel az opcióval törölheti és újraépítheti a céges alap jogcímlistát. Ezt szeretné?")
            .var("A központi jogcímlista üres, ezért a céges alaplistát nem építem újra.");
        f.CBujlista->click();
        f.RendbenGomb->click();
        f.MegseGomb->click();
    });
    EXPECT_FALSE(form.megnyit("Frissítés 8.19.0612 verzióról 8.19.0701 verzióra.")) << "it was broken off";

    form.telepitesUtaniMasolas("Telepítés utáni hálózatra másolás");
    EXPECT_TRUE(form.isVisible() && form.RBmindet->isChecked());
    EXPECT_EQ(form.EfileNev->text(), "A frissítés befejeződött");
    megnyilaskor<TAutoFrisForm>([](TAutoFrisForm &f) { EXPECT_TRUE(f.RendbenGomb->isEnabled()); });
    form.megnyit("Kézi indítás"); // comes to the front although it was left open
}

TEST_F(BeallitasAblakok, masolas_masik_cegbe)
{
    std::vector<VORTYtype> cegek(4);
    const QStringList konyvtarak{"PROBA", "11111111", "22222222", "33333333"};
    for (int i = 0; i < 4; ++i) {
        cegek[std::size_t(i)].konyvt = konyvtarak[i];
        cegek[std::size_t(i)].nev = "Őszi Termék Kft. " + QString::number(i);
        if (i != 2)
            mappaLetrehozas(utvonal({MunkaKonyvtar, konyvtarak[i], "2018"}));
    }
    CEGfile.munka().hozzafuz(cegek);
    CEGrek = cegek[0];
    EMCfile.munka().valtoztat(0, [](EMCtype &r) { r.smtphostport = 25; });
    KONTfile.munka().hozzafuz(KONTtype());
    const auto masik = [&](int i, const char *nev) { return utvonal({MunkaKonyvtar, konyvtarak[i], nev}); };
    RekordFile<KONTtype>(masik(1, "2018/KONT2018.DTA")).hozzafuz(std::vector<KONTtype>(3));

    TMasolasForm form;
    const auto masolas = [&](const TMasolasForm::Masolas &mit, const QList<int> &sorok, const QStringList &uzenetek) {
        valaszok.igen("Egészen biztosan másolhatom?");
        for (const QString &szoveg : uzenetek)
            valaszok.var(szoveg);
        megnyilaskor<TMasolasForm>([&](TMasolasForm &f) {
            f.MindGomb->click();
            f.EgysemGomb->click();
            f.Lista->setFocus();
            for (int sor : sorok) {
                f.Lista->setCurrentRow(sor);
                gomb(Qt::Key_Space);
            }
            kep(f, "TMasolasForm");
            f.MasolasGomb->click();
        });
        form.megnyit(mit);
    };
    JogIras(KezeloAzonosito, 9, CegHozzaferes, false);
    VORTYtype idegen;
    idegen.cegkod = 9;
    CEGfile.munka().hozzafuz(idegen); // is not offered
    megnyilaskor<TMasolasForm>([](TMasolasForm &f) { EXPECT_EQ(f.Lista->count(), 4); });
    form.megnyit(KontirozasMasolas);
    masolas(KontirozasMasolas, {0, 1}, {"A másolás megtörtént."});
    masolas([](const auto &ezekbe) { ExportMappaMasolas(ezekbe, "C:\\EXPORT"); }, {0, 1, 2, 3},
            {"A másolás 2 cégbe megtörtént."});
    const QString kozos = m_mappa.ut("EXPORT/");
    masolas([&](const auto &ezekbe) { ExportMappaMasolas(ezekbe, CegExportMappaja(kozos)); }, {1},
            {"A másolás 1 cégbe megtörtént."}); // its own folder
    const QString hianyzo = utvonal({MunkaKonyvtar, konyvtarak[2]});
    masolas(SMTPMasolas, {0, 1, 2, 3},
            {hianyzo + " könyvtár nem létezik! Létrehozzam?", "A másolás \"" + hianyzo + "\" könyvtárba meghiúsult!"});
    CEGrek = {};

    EXPECT_EQ(RekordFile<KONTtype>(masik(1, "2018/KONT2018.DTA")).rekordok().size(), 1u);
    EXPECT_FALSE(QFileInfo::exists(masik(3, "2018/KONT2018.DTA")));
    EXPECT_EQ(szovegSorok(masik(3, "ABEVUTV.TXT")), QStringList("C:\\EXPORT\\"));
    EXPECT_EQ(szovegSorok(masik(1, "ABEVUTV.TXT")), QStringList(kozos + konyvtarak[1] + '/'));
    EXPECT_EQ(RekordFile<EMCtype>(masik(1, "EMC.DTA")).olvas().smtphostport, 25);
    EXPECT_FALSE(QFileInfo::exists(masik(3, "EMC.DTA")));
}

TEST_F(BeallitasAblakok, level_fiok)
{
    TSMTPbeallForm form;
    const QString kilepes = "Egészen biztosan kilép a módosítások tárolása nélkül?";
    megnyilaskor<TSMTPbeallForm>([&](TSMTPbeallForm &f) {
        EXPECT_EQ(f.ESMTPhostport->text(), "587");
        valaszok.var("Egészen biztosan beállíthatom?").igen("Egészen biztosan beállíthatom?");
        f.GmailGomb->click();
        EXPECT_EQ(f.ESMTPhostNev->text(), "");
        f.ESMTPhostport->setText("25");
        f.GmailGomb->click();
        EXPECT_EQ(f.ESMTPhostNev->text(), "smtp.gmail.com");
        EXPECT_EQ(f.ESMTPhostport->text(), "587");
        f.ESMTPhostNev->setText(" level.ceg.hu ");
        f.ESMTPpwd->setText("Titkos jelszó");
        kep(f, "TSMTPbeallForm");

        valaszok.var("Először rögzítse a beállításokat!");
        f.MasolasGomb->click();
        for (const char *port : {"65561", "0", "", "46,5"}) {
            valaszok.var("A port 1 és 65535 közötti szám legyen!");
            f.ESMTPhostport->setText(port);
            f.RogzitesGomb->click();
        }
        valaszok.var(kilepes);
        gomb(Qt::Key_Escape);
        EXPECT_TRUE(f.isVisible());
        f.ESMTPhostport->setText("465");
        f.RogzitesGomb->click();
        EXPECT_FALSE(f.isVisible());
    });
    form.megnyit();
    const EMCtype tarolt = EMCfile.munka().olvas();
    EXPECT_EQ(tarolt.smtphostport, 465);
    EXPECT_NE(tarolt.smtppwd, "Titkos jelszó");

    VORTYtype masik;
    masik.konyvt = "MASIK";
    CEGfile.munka().hozzafuz(masik);
    mappaLetrehozas(utvonal({MunkaKonyvtar, "MASIK"}));
    megnyilaskor<TSMTPbeallForm>([&](TSMTPbeallForm &f) {
        EXPECT_EQ(f.ESMTPhostNev->text(), "level.ceg.hu");
        EXPECT_EQ(f.ESMTPpwd->text(), "Titkos jelszó");
        megnyilaskor<TMasolasForm>([&](TMasolasForm &m) {
            valaszok.igen("Egészen biztosan másolhatom?").var("A másolás megtörtént.");
            m.MindGomb->click();
            m.MasolasGomb->click();
        });
        f.MasolasGomb->click();
        valaszok.igen(kilepes);
        f.MegseGomb->click();
    });
    form.megnyit();
    EXPECT_EQ(RekordFile<EMCtype>(EMCfile.ut({}, {.ceg = "MASIK"})).olvas().smtphostport, 465);
}
