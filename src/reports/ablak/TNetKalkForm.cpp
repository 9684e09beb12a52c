#include "reports/ablak/TNetKalkForm.h"
#include "store/Szamok.h"

namespace
{
void kiiras(std::initializer_list<std::pair<QLineEdit *, double>> osszegek)
{
    for (const auto &[hova, osszeg] : osszegek)
        hova->setText(SzamFormazasElval(0, '\'', osszeg));
}
} // namespace

TNetKalkForm::TNetKalkForm() : Urlap("Nettó bér kalkulátor")
{
    Enullcsalalap->hide();
    cimke(Enullcsalalap)->hide();
    for (SzamEdit *bevitel : {ENetto, ECsalAlap})
        enterre(bevitel, [this] { szamol(); });
    kapcsol(CBjarkedvis, &QCheckBox::clicked, this, [this] { szamol(); });
    ECsalAlap->setText("0");
    kedvezmenyKiiras({});
}

SzamKijelzo *TNetKalkForm::eredmeny(const QString &cim, const QString &elojel)
{
    auto *uj = mezo(cim, new SzamKijelzo(12));
    if (!elojel.isEmpty())
        felirat(elojel);
    return uj;
}

void TNetKalkForm::betolt()
{
    ENetto->setText("0");
    kiir({});
}

void TNetKalkForm::szamol()
{
    const double netto = szamma<double>(ENetto), alap = szamma<double>(ECsalAlap);
    const NettoKalkulacio k = BruttoKereses(netto, alap, CBjarkedvis->isChecked(), MaiTorveny());
    kiiras({{ENetto, netto}});
    ECsalAlap->setText(SzamSzoveg(alap));
    kiir(k);
    kedvezmenyKiiras(k);
    ENetto->setFocus();
    ENetto->selectAll();
}

void TNetKalkForm::kiir(const NettoKalkulacio &k)
{
    kiiras({{EBrutto, k.brutto},
            {ESZJA, k.szja},
            {ECsalSZJAft, k.szjaKedvezmeny},
            {ETenySZJA, k.tenylegesSzja()},
            {EEgbizt, k.egbizt},
            {ENyBizt, k.nyugdij},
            {EMEPJ, k.munkaeropiaci},
            {ECsalJarFt, k.jarKedvezmeny},
            {ETenyJar, k.tenylegesJarulek()},
            {EOsszLev, k.tenylegesSzja() + k.tenylegesJarulek()},
            {ESzamNetto, k.netto},
            {ESzocho, k.szocho},
            {ESzakk, k.szakkepzesi},
            {EMibeKerul, k.szocho + k.szakkepzesi},
            {EKTSG, k.brutto + k.szocho + k.szakkepzesi}});
}

void TNetKalkForm::kedvezmenyKiiras(const NettoKalkulacio &k)
{
    kiiras({{EOsszCsalFt, k.kedvezmeny},
            {Eelvcsalft, k.elveszo},
            {Eelvcsalalap, k.elveszoAlap},
            {Eoptcsalalap, k.optimalisAlap},
            {Enullcsalalap, k.nullazoAlap}});
}
