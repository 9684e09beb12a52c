#include "AblakTeszt.h"
#include "ProbaKiszolgalo.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "shell/ablak/TMailKuldoForm.h"
#include "shell/ablak/TUgyfelMailForm.h"

class LevelAblakok : public ::testing::Test
{
protected:
    LevelAblakok()
    {
        QFile fajl(csomag);
        fajl.open(QIODevice::WriteOnly);
        fajl.write("csomag");
    }
    const ProbaMappa mappa;
    const QString csomag = mappa.ut("CSOMAG2018_12345678.QPK");
    Valaszok valaszok;
};

TEST_F(LevelAblakok, a_kuldo_adatai_megmaradnak_es_a_hiba_nem_siker)
{
    TMailKuldoForm form;
    const QByteArray ut = qgetenv("PATH");
    qputenv("PATH", "/nincs");
    valaszok.var("Hiba a levél küldésekor (-1).");
    megnyilaskor<TMailKuldoForm>([](TMailKuldoForm &f) {
        EXPECT_EQ(f.Etargy->text(), "Információ küldése (Palvena)");
        EXPECT_EQ(f.focusWidget(), f.Eemailcim);
        gepel("iroda@ceg.hu");
        f.ESajatMailCim->setFocus();
        gepel("ber@ceg.hu");
        gomb(Qt::Key_Return);
        gepel("Őri Éva");
        kep(f, "TMailKuldoForm");
        f.KuldesGomb->click();
    });
    EXPECT_FALSE(form.megnyit(csomag));
    qputenv("PATH", ut);
    EXPECT_EQ(szovegSorok(mappa.ut("sajattxt.txt")), (QStringList{"ber@ceg.hu", "Őri Éva", ""}));
}

TEST_F(LevelAblakok, az_ugyfelszolgalat_megkapja_a_kerest_es_a_csomagot)
{
    const ProbaTanusitvany tanusitvany;
    const ProbaKiszolgalo::Megbizhato megbizhato(tanusitvany);
    ProbaPosta posta(tanusitvany);
    const auto elozo = beallitasokCsere({{"ugyfelszolgalat_smtp", "localhost"},
                                         {"ugyfelszolgalat_smtp_port", QString::number(posta.port())},
                                         {"ugyfelszolgalat_email", "segitseg@example.hu"},
                                         {"ugyfelszam", "0042"},
                                         {"konyvelo_ceg_nev", "Próba Kft."}});
    szovegSorokIrasa(mappa.ut("sajattxt.txt"), {"ber@ceg", "Őri Éva", "(1 )234-5678"});
    QFile::rename(csomag, mappa.ut("elvitt"));
    valaszok.var("Küldési hiba: nem olvasható a melléklet: " + csomag);
    valaszok.var("A mail küldése megtörtént. Amennyiben nem kap rá olvasási visszaigazolást a következő munkanapon 10 "
                 "óráig, érdeklődjön az Ügyfélszolgálaton!");
    TUgyfelMailForm form;
    megnyilaskor<TUgyfelMailForm>([this](TUgyfelMailForm &f) {
        EXPECT_FALSE(f.KuldesGomb->isEnabled());
        gomb(Qt::Key_End);
        gepel(".hu");
        f.ESzoveg->setFocus();
        kep(f, "TUgyfelMailForm_hianyos");
        EXPECT_EQ(f.Einfo->text(), "Töltsön ki minden mezőt!");
        gepel("Nem jó a számfejtés.");
        gomb(Qt::Key_Return);
        gepel("Segítsenek!");
        EXPECT_TRUE(f.KuldesGomb->isEnabled());
        kep(f, "TUgyfelMailForm");
        f.EFeladoTel->beallit("(  )234-5678");
        EXPECT_FALSE(f.KuldesGomb->isEnabled());
        f.EFeladoTel->beallit("(1 )234-5678");
        f.KuldesGomb->click();
        EXPECT_TRUE(f.isVisible() && f.KuldesGomb->isEnabled()); // the message can be sent again
        QFile::rename(mappa.ut("elvitt"), csomag);
        f.KuldesGomb->click();
        EXPECT_FALSE(f.isVisible());
    });
    form.megnyit(csomag);
    beallitasokCsere(elozo);
    EXPECT_EQ(posta.parancsok.filter("RCPT"), QStringList{"* RCPT TO:<segitseg@example.hu>"});
    EXPECT_TRUE(posta.levelek.value(0).contains("Reg. felhaszn=C3=A1l=C3=B3: (0042) Pr=C3=B3ba Kft.\r\n"
                                                "Telefonsz=C3=A1m     : (1 )234-5678\r\n\r\n"
                                                "Nem j=C3=B3 a sz=C3=A1mfejt=C3=A9s.\r\nSeg=C3=ADtsenek!\r\n"));
    EXPECT_TRUE(posta.levelek.value(0).contains("filename=\"CSOMAG2018_12345678.QPK\"\r\n\r\n" +
                                                QByteArray("csomag").toBase64()));
}
