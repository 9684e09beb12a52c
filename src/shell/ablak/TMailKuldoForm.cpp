#include "shell/ablak/TMailKuldoForm.h"
#include "platform/Level.h"
#include "shell/SajatAdat.h"

TMailKuldoForm::TMailKuldoForm() : Urlap("E-mail küldése")
{
    for (QLineEdit *mezo : {Eemailcim, Etargy, Ecimzett, ESajatMailCim, ESajatNev, EFeladoTel})
        betuSzelesseg(mezo, 40);
}

bool TMailKuldoForm::megnyit(const QString &melleklet)
{
    m_melleklet = melleklet;
    m_elkuldve = false;
    Urlap::megnyit();
    return m_elkuldve;
}

void TMailKuldoForm::betolt()
{
    Eemailcim->clear();
    Etargy->setText("Információ küldése (Palvena)");
    Ecimzett->clear();
    const SajatAdat sajat = SajatAdatBeolvasas();
    ESajatMailCim->setText(sajat.mailcim);
    ESajatNev->setText(sajat.nev);
    EFeladoTel->setText(sajat.tel);
}

void TMailKuldoForm::kuldes()
{
    m_elkuldve =
        mapiLevelKuldes(
            {{ESajatMailCim->text(), ESajatNev->text()}, {Eemailcim->text()}, Etargy->text(), {}, m_melleklet}) == 0;
    accept();
}

void TMailKuldoForm::done(int eredmeny)
{
    SajatAdatTarolas({ESajatMailCim->text(), ESajatNev->text(), EFeladoTel->text()});
    Urlap::done(eredmeny);
}
