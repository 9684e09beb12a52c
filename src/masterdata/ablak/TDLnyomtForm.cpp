#include "masterdata/ablak/TDLnyomtForm.h"
#include "store/ablak/TNyomt.h"

TDLnyomtForm::TDLnyomtForm() : FeladatAblak("Dolgozó lista nyomtatás", NyitvaMarad)
{
    connect(RBegyedi, &QRadioButton::toggled, this, [this](bool be) {
        egyedi->setEnabled(be);
        CBjvFajt->setEnabled(!be);
        CButolsoErv->setChecked(false);
    });
    egyedi->setEnabled(false);
    connect(EKezd, &QLineEdit::textChanged, this, [this] { EVege->beallit(EKezd->teljes()); });
    connect(MindetGomb, &QPushButton::clicked, this, [this] { jelol(true); });
    connect(SemmitGomb, &QPushButton::clicked, this, [this] { jelol(false); });
}

QRadioButton *TDLnyomtForm::fajta(const QString &cim, DolgozoListaValasztas::Fajta melyik)
{
    auto *uj = sajatSor(new QRadioButton(cim));
    kot([=, this] { uj->setChecked(valasztas.fajta == melyik); },
        [=, this] {
            if (uj->isChecked())
                valasztas.fajta = melyik;
        });
    return uj;
}

QCheckBox *TDLnyomtForm::adat(const QString &cim, DolgozoAdat melyik)
{
    auto *uj = sajatSor(new QCheckBox(cim));
    kot([] {}, [=, this] { valasztas.adatok[std::size_t(melyik)] = uj->isChecked(); });
    return uj;
}

// A day, or the value offered, which leaves that side open; so does an empty field.
MaszkEdit *TDLnyomtForm::idoszakHatar(const QString &cim, Datum &hova)
{
    auto *uj = mezo(cim, new MaszkEdit("9999.99.99"));
    const QString nyitott = hova;
    kot([=, &hova] { uj->beallit(hova); },
        [=, this, &hova] {
            const QString nap = uj->ures() ? nyitott : uj->teljes();
            if (nap != nyitott && !DatumLetezik(nap))
                elutasit(uj, "Nincs ilyen nap: " + nap);
            hova = nap;
        });
    return uj;
}

void TDLnyomtForm::jelol(bool mindet)
{
    for (QCheckBox *adat : {CBnev, CBallLak, CBbank, CBonyp, CBmnyp, CBbrutto, CBszul, CBstatusz, CBepenzt, CBmunkahely,
                            CBgyermek, CBiskvegz, CBcskmkp})
        adat->setChecked(mindet);
}

void TDLnyomtForm::betolt()
{
    FeladatAblak::betolt();
    RendbenGomb->setText("&Nyomtat");
    MegseGomb->setText("Mégse"); // Alt+M ticks everything
}

void TDLnyomtForm::feladat()
{
    if (valasztas.fajta == DolgozoListaValasztas::Egyszeru)
        valasztas.allandoLakcim = kerdes("Állandó lakcímet nyomtassak?");
    nyomtatas([this](Nyomtatas &ny) { DolgozoLista(ny, valasztas); }, Tajolas::Allo, "Dolgozólista");
}
