#include "reports/ablak/TSzakkForm.h"
#include "store/ablak/TNyomt.h"

void TSzakkForm::betolt()
{
    FeladatAblak::betolt();
    CBevas_szakk->setEnabled(EvasCeg());
}

void TSzakkForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { SzakkepzesiTabla(ny, valasztas); }, Tajolas::Fekvo);
}
