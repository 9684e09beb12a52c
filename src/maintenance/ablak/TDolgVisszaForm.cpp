#include "maintenance/ablak/TDolgVisszaForm.h"
#include "masterdata/DolgozoSzuro.h"
#include "rules/Keresesek.h"

TDolgVisszaForm::TDolgVisszaForm() : VisszaallitoLista("Törölt dolgozó visszaállítása", DolgozoListaFej(false)) {}

QString TDolgVisszaForm::sor(const DOLGtype &torolt) const
{
    return DolgozoListaSor(torolt, false);
}

QString TDolgVisszaForm::kerdesSzoveg(const DOLGtype &torolt) const
{
    return QString("Visszaállíthatom: %1 (%2)?").arg(DolgozoNeve(torolt).simplified()).arg(torolt.ssz);
}
