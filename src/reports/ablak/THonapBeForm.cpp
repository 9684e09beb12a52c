#include "reports/ablak/THonapBeForm.h"
#include "store/ablak/TNyomt.h"

void THonapBeForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { SzabadsagOsszesito(ny, valasztas); });
}
