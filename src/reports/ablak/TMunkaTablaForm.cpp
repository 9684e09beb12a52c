#include "reports/ablak/TMunkaTablaForm.h"
#include "reports/MunkaTabla.h"
#include "store/ablak/TNyomt.h"

TMunkaTablaForm::TMunkaTablaForm() : FeladatLap("Munkaügyi tábla", NyitvaMarad) {}

void TMunkaTablaForm::feladat()
{
    nyomtatas(MunkaTabla, Tajolas::Fekvo);
}
