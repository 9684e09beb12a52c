#include "reports/ablak/TBeKilepForm.h"
#include "store/ablak/TNyomt.h"

TBeKilepForm::TBeKilepForm() : FeladatAblak("Adott időszakban be-/kilépés", NyitvaMarad) {}

void TBeKilepForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { BeKilepesLista(ny, valasztas); });
}
