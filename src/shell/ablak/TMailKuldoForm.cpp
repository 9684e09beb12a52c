#include "shell/ablak/TMailKuldoForm.h"
#include "platform/Level.h"
#include "shell/SajatAdat.h"

TMailKuldoForm::TMailKuldoForm() : Urlap("E-mail küldése")
{
    for (QLineEdit *mezo : {Eemailcim, Etargy, Ecimzett, ESajatMailCim, ESajatNev, EFeladoTel})
        betuSzelesseg(mezo, 40);
}

void TMailKuldoForm::betolt()
{
    ok = false;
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
    ok = mapiLevelKuldes(
             {{ESajatMailCim->text(), ESajatNev->text()}, {Eemailcim->text()}, Etargy->text(), {}, melleklet}) == 0;
    accept();
}

void TMailKuldoForm::done(int eredmeny)
{
    SajatAdatTarolas({ESajatMailCim->text(), ESajatNev->text(), EFeladoTel->text()});
    Urlap::done(eredmeny);
}
