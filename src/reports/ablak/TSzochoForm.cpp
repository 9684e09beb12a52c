#include "reports/ablak/TSzochoForm.h"
#include "store/ablak/TNyomt.h"

TSzochoForm::TSzochoForm() : FeladatAblak("Éves szoc.adó")
{
    EIrsz->setToolTip("Hagyja üresen, ha mindenkit szeretne látni");
    EMSZ->setEnabled(false);
}

void TSzochoForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { SzochoTabla(ny, valasztas); }, Tajolas::Fekvo);
}
