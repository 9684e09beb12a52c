#include "masterdata/ablak/TBertablaForm.h"

#include "masterdata/Adatcsomag.h"
#include "masterdata/ablak/TJRform.h"
#include "store/Hozzaferes.h"

TBertablaForm::TBertablaForm() : Urlap("Bértáblák beállítáa")
{
    connect(CBfajta, &QComboBox::currentIndexChanged, this, [this] { setWindowTitle(BTfile.nev(sablon())); });
}

void TBertablaForm::betolt()
{
    CsomagolasGomb->setVisible(FejlesztoiMod());
    CBfajta->setCurrentIndex(0);
    setWindowTitle(BTfile.nev(sablon())); // the year may have changed
}

void TBertablaForm::sablonMegnyitas()
{
    ablak<TJRform>().megnyitSablon(sablon());
}

void TBertablaForm::csomagolas()
{
    AdatcsomagKeszites();
    uzenet("OK. Összepakolva.");
}
