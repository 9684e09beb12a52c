#include "shell/ablak/TUgyfelMailForm.h"
#include "platform/Beallitasok.h"
#include "platform/Smtp.h"
#include "shell/SajatAdat.h"
#include "store/Allapot.h"

TUgyfelMailForm::TUgyfelMailForm() : Urlap("Mail küldés ügyfélszolgálatnak")
{
    for (QLineEdit *mezo : {EFeladoMail, EFeladoNev, ETargy})
        betuSzelesseg(mezo, 40);
    ESzoveg->setFixedWidth(ETargy->minimumWidth());
    ESzoveg->setMinimumHeight(120);
    cimke(ESzoveg)->setAlignment(Qt::AlignTop);
    EFeladoTel->setToolTip("írja be a zárójelbe a körzetszámot, mögé a többit");
    CBmentes->setEnabled(false);
    Einfo->setWordWrap(true); // the answer of a server can be long
    Einfo->setMinimumWidth(ETargy->minimumWidth() * 2 / 3);
    const auto valtozott = [this] { kitoltottseg(); };
    for (QLineEdit *mezo : {EFeladoMail, EFeladoNev, static_cast<QLineEdit *>(EFeladoTel)})
        kapcsol(mezo, &QLineEdit::textChanged, this, valtozott);
    kapcsol(ESzoveg, &QPlainTextEdit::textChanged, this, valtozott);
}

bool TUgyfelMailForm::megnyit(const QString &melleklet)
{
    m_melleklet = melleklet;
    return Urlap::megnyit();
}

void TUgyfelMailForm::betolt()
{
    CBmentes->setText(AktualisEv + ". év mentés csatolva");
    CBmentes->setChecked(true);
    const SajatAdat sajat = SajatAdatBeolvasas();
    EFeladoMail->setText(sajat.mailcim);
    EFeladoNev->setText(sajat.nev);
    EFeladoTel->beallit(sajat.tel);
    ETargy->setText("Segítségkérés " + ProgramCim());
    ESzoveg->clear();
    kitoltottseg();
    Einfo->hide();
}

void TUgyfelMailForm::kitoltottseg()
{
    const auto vanSzamjegy = [tel = EFeladoTel->teljes()](int tol, int db) {
        const QString resz = tel.mid(tol, db);
        return std::any_of(resz.begin(), resz.end(), [](QChar c) { return c.isDigit(); });
    };
    const QString cim = EFeladoMail->text();
    const bool kesz = cim.contains('@') && cim.contains('.') && !EFeladoNev->text().trimmed().isEmpty() &&
                      vanSzamjegy(1, 2) && vanSzamjegy(4, 6) && !ESzoveg->toPlainText().isEmpty();
    KuldesGomb->setEnabled(kesz);
    info(kesz ? "" : "Töltsön ki minden mezőt!", "color: white; background: #c81e1e");
}

void TUgyfelMailForm::info(const QString &szoveg, const char *szinek)
{
    Einfo->setText(szoveg);
    Einfo->setStyleSheet(QString("font-weight: bold; padding: 4px 10px; %1").arg(szinek));
    Einfo->setVisible(!szoveg.isEmpty());
}

QString TUgyfelMailForm::EgyMailKuldese()
{
    const QString szoveg = "Reg. felhasználó: (" + beallitas("ugyfelszam") + ") " + beallitas("konyvelo_ceg_nev") +
                           "\nTelefonszám     : " + EFeladoTel->teljes() + "\n\n" + ESzoveg->toPlainText();
    const SmtpFiok fiok{beallitas("ugyfelszolgalat_smtp"), beallitas("ugyfelszolgalat_smtp_port", "587").toInt(),
                        beallitas("ugyfelszolgalat_smtp_felhasznalo"), beallitas("ugyfelszolgalat_smtp_jelszo")};
    return smtpKuldes(fiok, {{EFeladoMail->text(), EFeladoNev->text()},
                             {beallitas("ugyfelszolgalat_email"), beallitas("ugyfelszolgalat_nev")},
                             ETargy->text(),
                             szoveg,
                             m_melleklet});
}

void TUgyfelMailForm::kuldes()
{
    info("Küldés folyamatban...", "color: black; background: #66ff66");
    KuldesGomb->setEnabled(false);
    m_kuld = true;
    const auto vege = qScopeGuard([this] {
        m_kuld = false;
        kitoltottseg();
    });
    const QString hiba = EgyMailKuldese();
    info(hiba, "color: white; background: #c81e1e");
    if (!hiba.isEmpty()) { // what was typed stays for another try
        uzenet(hiba);
        return;
    }
    uzenet("A mail küldése megtörtént. Amennyiben nem kap rá olvasási visszaigazolást a következő munkanapon 10 "
           "óráig, érdeklődjön az Ügyfélszolgálaton!");
    accept();
}

void TUgyfelMailForm::done(int eredmeny)
{
    SajatAdatTarolas({EFeladoMail->text(), EFeladoNev->text(), EFeladoTel->teljes()});
    Urlap::done(eredmeny);
}
