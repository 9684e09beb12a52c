#include "masterdata/ablak/TTFlapForm.h"
#include "platform/ablak/TValasztoForm.h"
#include "store/Szovegek.h"

const Allomany<TFtype> &MasFoglalkoztatok(Integer dolgozo)
{
    return dolgozo ? TFDOLGfile : TFfile;
}

QString MasFoglalkoztatoSor(const TFtype &foglalkoztato)
{
    const QString adoazon = SzokozTorles(foglalkoztato.adoazon);
    const QString azonosito = adoazon.isEmpty() ? foglalkoztato.adoszam.szoveg() : adoazon;
    return BalraToltes(foglalkoztato.sorsz, 4) + " " + FixSzelesseg(foglalkoztato.nev, 30) + " " +
           FixSzelesseg(azonosito, 13) + " " + foglalkoztato.kezd + " " + foglalkoztato.vege + "         ";
}

TTFlapForm::TTFlapForm() : RekordLap("Többes foglalkoztató adatlapja")
{
    cim.irsz->setMaxLength(4);
    cim.varos->setMaxLength(25);
    for (SzovegEdit *mezo : {cim.irsz, cim.varos})
        betuSzelesseg(mezo, mezo->maxLength());
    kot([this] { (rek.lakohely ? RBlakohely : RBszekhely)->setChecked(true); },
        [this] { rek.lakohely = RBlakohely->isChecked(); });
    f1re(Enev, [this] { atvetel(); });
}

void TTFlapForm::betolt()
{
    sugo->setVisible(rek.dolgozo != 0);
    RekordLap::betolt();
}

// Fills the sheet with an employer that the company knows already.
void TTFlapForm::atvetel()
{
    if (rek.dolgozo == 0)
        return;
    const auto ismertek = TFfile.munka().rekordok();
    auto &valaszto = ablak<TFelbukkano>();
    valaszto.oszlopok("SSz. Foglalkoztató neve             Adószám         Érv.kezd.  Érv.vége   /");
    valaszto.Lista->clear();
    for (const TFtype &ismert : ismertek)
        valaszto.Lista->sor(MasFoglalkoztatoSor(ismert) + "[" + QString::number(valaszto.Lista->count()) + "]");
    if (!valaszto.megnyit())
        return;
    TFtype atvett = ismertek[std::size_t(valaszto.Lista->currentRow())];
    std::tie(atvett.dolgozo, atvett.jogviszony, atvett.sorsz) = rek.kulcs();
    rek = atvett;
    betolt();
}
