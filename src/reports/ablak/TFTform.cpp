#include "reports/ablak/TFTform.h"
#include "store/ablak/TNyomt.h"

TFTform::TFTform() : FeladatAblak("Foglalkoztató tábla") {}

void TFTform::nyomtat(Tabla tabla)
{
    m_tabla = tabla;
    megnyit();
}

void TFTform::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { m_tabla(ny, valasztas); });
}
