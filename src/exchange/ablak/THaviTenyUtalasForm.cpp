#include "exchange/ablak/THaviTenyUtalasForm.h"
#include "payslips/UtalasTabla.h"

THaviTenyUtalasForm::THaviTenyUtalasForm()
    : RekordLista("Havi tényleges utalások rögzítése",
                  "Kód Név                                           Bankszámla                   Havi eFt Kerek "
                  "Revízó/Önrevízió Utalt összeg  Arány%")
{
    Lista->setMinimumHeight((Lista->fontMetrics().height() + 4) * 21); // the whole table
    kapcsol(CBHonap, &QComboBox::activated, this, [this] { betolt(); });
}

bool THaviTenyUtalasForm::megnyit()
{
    CBHonap->setCurrentIndex(ElozoHonap());
    return RekordLista::megnyit();
}

QString THaviTenyUtalasForm::sor(const UTALtype &sor) const
{
    const UTALtype::Honap &o = sor.osszegek[CBHonap->currentIndex()];
    return FixSzelesseg(sor.kod, 3) + ' ' + FixSzelesseg(sor.nev, 45) + ' ' + JobbraToltes(sor.bankszamla, 26) +
           SzamFormazas(11, 0, o.kerekitett) + SzamFormazas(6, 0, o.kerekitesKorr) + SzamFormazas(17, 0, o.revizio) +
           BalraToltes(SzamSzoveg(o.utalt / 1000), 13) + SzamFormazas(8, 2, o.arany) + ' ';
}

void THaviTenyUtalasForm::betolt()
{
    RekordLista::betolt();
    (Lista->count() > 0 ? ModositGomb : FeltoltesGomb)->setDefault(true);
}

int THaviTenyUtalasForm::honap()
{
    if (CBHonap->currentIndex() == 0)
        elutasit(CBHonap, "Válasszon hónapot!");
    return CBHonap->currentIndex();
}

void THaviTenyUtalasForm::feltoltes()
{
    TablaFeltoltes(fajl(), HonapAdatok(honap()), TorzsAdatok(), {});
    ujratolt();
}
