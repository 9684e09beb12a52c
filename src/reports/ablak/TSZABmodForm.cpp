#include "reports/ablak/TSZABmodForm.h"
#include "store/Jogok.h"
#include "store/ablak/TNyomt.h"

TSZABmodForm::TSZABmodForm() : FeladatAblak("Szabadságok módosítása", NyitvaMarad)
{
    connect(RBmodosit, &QRadioButton::toggled, this, [this](bool be) {
        CBathozat_torles->setChecked(false);
        CBathozat_torles->setEnabled(be);
    });
    CBathozat_torles->setEnabled(false);
    kot([this] { (valasztas.modosit ? RBmodosit : RBcsakNyomt)->setChecked(true); },
        [this] { valasztas.modosit = RBmodosit->isChecked(); });
}

void TSZABmodForm::feladat()
{
    if (valasztas.modosit)
        JogKell(DolgozokModositasa);
    if (!valasztas.modosit ||
        kockazatosKerdes("A művelet nem visszavonható. Először ellenőrizze kizárólag nyomtatással és csak ezután "
                         "módosítsa az adatokat! Egészen biztosan alapra állítsam az összes dolgozó éves szabadságát "
                         "és a gyermek kiegészítő szabadságokat?"))
        nyomtatas([this](Nyomtatas &ny) { SzabadsagAllitas(ny, valasztas); });
}
