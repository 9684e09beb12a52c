#include "payroll/ablak/THetiElszForm.h"
#include "store/ablak/TNyomt.h"

void THetiElszForm::feladat()
{
    if (valasztas.honap > 0)
        nyomtatas([this](Nyomtatas &ny) { HetiElszamolas(ny, valasztas); });
}
