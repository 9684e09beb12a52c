#include "reports/ablak/TJovJarForm.h"
#include "store/ablak/TNyomt.h"

void TJovJarForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { JovedelemEsJarulek(ny, valasztas); }, Tajolas::Fekvo);
}
