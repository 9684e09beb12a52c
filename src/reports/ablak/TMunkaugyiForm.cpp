#include "reports/ablak/TMunkaugyiForm.h"
#include "store/ablak/TNyomt.h"

TMunkaugyiForm::TMunkaugyiForm() : FeladatAblak("Részletes munkaügyi lista")
{
    figyelem->setStyleSheet(FIGYELMEZTETO);
    connect(CBkezdHo, &QComboBox::currentIndexChanged, CBvegeHo, &QComboBox::setCurrentIndex);
}

void TMunkaugyiForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { MunkaugyiLista(ny, valasztas); }, Tajolas::Fekvo);
}
