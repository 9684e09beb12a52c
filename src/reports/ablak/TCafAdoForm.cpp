#include "reports/ablak/TCafAdoForm.h"
#include "store/ablak/TNyomt.h"

void TCafAdoForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { CafeteriaAdo(ny, valasztas); });
}
