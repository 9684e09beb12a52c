#include "reports/ablak/TKIVAform.h"
#include "store/ablak/TNyomt.h"

TKIVAform::TKIVAform() : FeladatAblak("KIVA legyűjtés", NyitvaMarad)
{
    connect(CBhonap, &QComboBox::currentIndexChanged, this, [this] { idoszakValasztas(); });
}

void TKIVAform::betolt()
{
    FeladatAblak::betolt();
    MegseGomb->setText("&Bezárás");
    idoszakValasztas();
}

void TKIVAform::idoszakValasztas()
{
    const int idoszak = CBhonap->currentIndex();
    const bool tobbHonap = idoszak >= KIVA_NEGYEDEV;
    CBreszletes->setEnabled(tobbHonap);
    if (!tobbHonap)
        CBreszletes->setChecked(false);
    if (RendbenGomb)
        RendbenGomb->setEnabled(idoszak > 0);
}

void TKIVAform::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { KIVAnyomtatas(ny, valasztas); }, Tajolas::Fekvo);
}
