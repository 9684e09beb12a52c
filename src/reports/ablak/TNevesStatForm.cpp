#include "reports/ablak/TNevesStatForm.h"
#include "store/ablak/TNyomt.h"

TNevesStatForm::TNevesStatForm() : FeladatAblak("Negyedéves záró létszám")
{
    connect(CBnev, &QComboBox::currentIndexChanged, this, [this](int negyedev) {
        if (RendbenGomb)
            RendbenGomb->setEnabled(negyedev > 0);
    });
}

void TNevesStatForm::betolt()
{
    FeladatAblak::betolt();
    RendbenGomb->setEnabled(false);
}

void TNevesStatForm::feladat()
{
    nyomtatas([this](Nyomtatas &ny) { NevesZaroLetszam(ny, valasztas); });
}
