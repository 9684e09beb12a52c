#include "reports/ablak/TAJTform.h"
#include "store/ablak/TNyomt.h"

TAJTform::TAJTform() : FeladatAblak("Járulék- és adótábla", NyitvaMarad) {}

void TAJTform::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { JarulekEsAdoTabla(ny, valasztas); });
}
