#include "platform/ablak/TDatumBeForm.h"

TDatumBeForm::TDatumBeForm() : Urlap("Dátum")
{
    setWindowFlags(Qt::Dialog | Qt::CustomizeWindowHint | Qt::WindowTitleHint);
}

bool TDatumBeForm::megnyit(const QString &kiindulas, const QString &cim)
{
    setWindowTitle(cim);
    EDatum->beallit(kiindulas);
    return Urlap::megnyit();
}
