#include "masterdata/ablak/TMunkaSZform.h"
#include "masterdata/Munkaszamok.h"
#include "platform/EgyuttIras.h"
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
    (valasztando() ? KivalasztGomb : HozzaadGomb)->setDefault(true);
    szovegRendben = CBrendezett->isChecked();
    RekordLista::betolt();
}

bool TMunkaSZform::eltavolit(qsizetype n, const MSZtype &munkaszam)
{
    return egyuttIr(HelyMappa(Hely::Ceg), [&] {
        if (!munkaszam.kod.ures() && std::ranges::count(fajl().rekordok(), munkaszam.kod, &MSZtype::kod) == 1)
            MunkaszamTorlesEllenorzes(munkaszam.kod);
        if (!RekordLista::eltavolit(n, munkaszam))
            return false;
        HNiras("Munkaszám törlése: " + munkaszam.kod.szoveg().trimmed());
        return true;
    });
}
