#include "reports/ablak/TIJTform.h"
#include "store/ablak/TNyomt.h"

TIJTform::TIJTform() : FeladatAblak("Időszaki jogcím tábla", NyitvaMarad) {}

QRadioButton *TIJTform::kik(const QString &felirat, JogcimTablaSzures::Kik kik)
{
    auto *uj = sajatSor(new QRadioButton(felirat));
    kot([=, this] { uj->setChecked(valasztas.kik == kik); },
        [=, this] {
            if (uj->isChecked())
                valasztas.kik = kik;
        });
    return uj;
}

void TIJTform::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { IdoszakiJogcimTabla(ny, valasztas); }, Tajolas::Fekvo);
}
