#include "payslips/ablak/TIRSZbekForm.h"

TIRSZbekForm::TIRSZbekForm() : FeladatAblak("Irányítószám szűrés")
{
    RBnemRendez->setChecked(true);
    sorrend->setEnabled(false);
}

bool TIRSZbekForm::megnyit(std::function<void(const BerlapValogatas &)> nyomtatas)
{
    m_nyomtatas = std::move(nyomtatas);
    return FeladatAblak::megnyit();
}
