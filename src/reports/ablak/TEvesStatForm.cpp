#include "reports/ablak/TEvesStatForm.h"
#include "store/ablak/TNyomt.h"

TEvesStatForm::TEvesStatForm() : FeladatAblak("EvesStatForm")
{
    EMSZ->setEnabled(false);
}

void TEvesStatForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { EvesStat(ny, valasztas); });
}
