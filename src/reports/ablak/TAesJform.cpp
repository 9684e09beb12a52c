#include "reports/ablak/TAesJform.h"
#include "store/ablak/TNyomt.h"

TAesJform::TAesJform() : FeladatAblak("Adó és járulék alap és érték tábla", NyitvaMarad) {}

void TAesJform::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { AdoEsJarulekAlapok(ny, valasztas); }, Tajolas::Fekvo);
}
