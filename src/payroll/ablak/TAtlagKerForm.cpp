#include "payroll/ablak/TAtlagKerForm.h"
#include "store/Szamok.h"

namespace
{
void kiir(KijelzoEdit *mezo, int tizedes, double x)
{
    mezo->setText(SzamFormazasElval(tizedes, ' ', x));
}
} // namespace

double TAtlagKerForm::meghatarozas(const AtlagKereset &szamitott, double ajanlat)
{
    m_szamitott = szamitott;
    EJogNap->beallit(szamitott.jogosultsag);
    const auto idoszak = [](const AtlagKereset::Idoszak &mibol, KijelzoEdit *kezd, KijelzoEdit *napok,
                            KijelzoEdit *alap, KijelzoEdit *napi) {
        kezd->setText(mibol.kezd);
        kiir(napok, 0, mibol.napok);
        kiir(alap, 0, mibol.alap);
        kiir(napi, 2, mibol.napi());
    };
    idoszak(szamitott.elozoEv, EElozoEv, EBNelozoEv, EgbAlapElozoEv, ENapiElozoEv);
    idoszak(szamitott.szazNyolcvanNap, E180nap, EBN180nap, EgbAlap180nap, Enapi180nap);
    kiir(EgbAlapNincs, 0, szamitott.nincsElozmeny);
    kiir(EnapiNincs, 2, szamitott.napi(AtlagKereset::NincsElozmeny));
    kiir(EvoltmarTappenz, 2, szamitott.voltTappenz);
    for (std::size_t i = 0; i < idoszakok.size(); ++i) {
        idoszakok[i]->setText(szamitott.honapok[i].honap);
        kiir(alapok[i], 0, szamitott.honapok[i].alap);
        kiir(napok[i], 0, szamitott.honapok[i].napok);
    }
    const std::array gombok{RadioButton1, RadioButton2, RadioButton3, RadioButton4}; // in the order of the rules
    AtlagKereset::Szabaly szabaly = szamitott.valasztott();
    for (const auto masik : {AtlagKereset::ElozoEv, AtlagKereset::SzazNyolcvanNap, AtlagKereset::NincsElozmeny})
        if (ajanlat != szamitott.napi() && ajanlat == Kerekites(2, szamitott.napi(masik)))
            szabaly = masik;
    gombok[szabaly]->setChecked(true);
    ENapiAtlag->setText(SzamFormazasElval(2, ' ', ajanlat));
    m_napi = 0;
    megnyit();
    return m_napi;
}

QRadioButton *TAtlagKerForm::szabaly(const QString &felirat, AtlagKereset::Szabaly melyik)
{
    auto *uj = mezo(" ", new QRadioButton(felirat)); // its own text is the caption of the row
    kapcsol(uj, &QRadioButton::clicked, this, [=, this] { valasztas(melyik); });
    return uj;
}

KijelzoEdit *TAtlagKerForm::ertek(int kihagyott)
{
    while (kihagyott-- > 0)
        mezo({}, new QWidget);
    return mezo({}, new SzamKijelzo(10));
}

std::array<KijelzoEdit *, 6> TAtlagKerForm::honapSor(const QString &felirat)
{
    std::array<KijelzoEdit *, 6> uj;
    for (KijelzoEdit *&mezo : uj)
        mezo = this->mezo(&mezo == &uj.front() ? felirat : QString(), new SzamKijelzo(10));
    return uj;
}

void TAtlagKerForm::valasztas(AtlagKereset::Szabaly szabaly)
{
    ENapiAtlag->setText(SzamFormazasElval(2, ' ', m_szamitott->napi(szabaly)));
}

bool TAtlagKerForm::bezarhato()
{
    return m_szamitott->napi() == 0 ||
           kockazatosKerdes("Így az átlagkereset 0 Ft, táppénz nem jár. Biztosan ezt szeretné?");
}

void TAtlagKerForm::elfogadas()
{
    m_napi = szamma<double>(ENapiAtlag);
    accept();
}
