#include "payroll/ablak/TTolIgDatumForm.h"
#include "store/ablak/TNyomt.h"

void TTolIgDatumForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { HetiNyilvantarto(ny, valasztas); }, Tajolas::Fekvo);
}
