#include "masterdata/ablak/TMunkaSZform.h"
#include "masterdata/ablak/TMUSZlapForm.h"
#include "store/HasznalatiNaplo.h"

TMunkaSZform::TMunkaSZform()
    : RekordLista("Munkaszámok kezelése",
                  "Munkaszám Megnevezés                               Bankszámlaszám              ")
{
    kapcsol(CBrendezett, &QCheckBox::clicked, this, [this] { betolt(); });
}

QString TMunkaSZform::sor(const MSZtype &munkaszam) const
{
    return JobbraToltes(munkaszam.kod, 8) + " " + munkaszam.nev + " " + munkaszam.bankszamla + "         ";
}

void TMunkaSZform::betolt()
{
    if (!isVisible()) // it is being opened
        CBrendezett->setChecked(true);
    KivalasztGomb->setVisible(valasztando());
    szovegRendben = CBrendezett->isChecked();
    RekordLista::betolt();
}

void TMunkaSZform::hozzaadas()
{
    hozzaad({}, ablak<TMUSZlapForm>());
}

void TMunkaSZform::modositas()
{
    modosit(ablak<TMUSZlapForm>(), {});
}

void TMunkaSZform::torles()
{
    if (torol("Először jelölje ki a listában, melyiket töröljük!",
              [](const MSZtype &) { return QString("Biztosan törölhetem a munkaszámot alistából?"); }))
        HNiras("Munkaszám törlése: " + rek.kod.szoveg().trimmed());
}
