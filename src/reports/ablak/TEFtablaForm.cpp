#include "reports/ablak/TEFtablaForm.h"
#include "store/ablak/TNyomt.h"

TEFtablaForm::TEFtablaForm() : FeladatAblak("Egyszerűsített foglalkoztatás lekérdezés", NyitvaMarad)
{
    connect(CBmelyik, &QComboBox::currentIndexChanged, this, [this] { tablaValasztas(); });
    kot([] {},
        [this] {
            if (CBmelyik->currentIndex() == 0)
                elutasit(CBmelyik, "Válasszon kimutatást!");
        });
}

void TEFtablaForm::betolt()
{
    FeladatAblak::betolt();
    tablaValasztas();
}

// Each table has a choice of its own.
void TEFtablaForm::tablaValasztas()
{
    const bool havi = CBmelyik->currentIndex() == EFtablaValasztas::Havi;
    const bool eves = CBmelyik->currentIndex() == EFtablaValasztas::Eves;
    CBHonap->setEnabled(havi);
    CBHonap->setCurrentIndex(havi ? MaiHonap() : -1);
    CBlapdobas->setEnabled(eves);
    if (!eves)
        CBlapdobas->setChecked(false);
}

void TEFtablaForm::feladat()
{
    if (valasztas.melyik == EFtablaValasztas::Eves)
        return nyomtatas([this](Nyomtatas &ny) { EFevesOssz(ny, valasztas); }, Tajolas::Fekvo);
    nyomtatas([this](Nyomtatas &ny) { EFhaviOssz(ny, valasztas); }, Tajolas::Fekvo);
}
