#include "platform/ablak/TDatumBeForm.h"

TDatumBeForm::TDatumBeForm() : Urlap("Dátum")
{
    setWindowFlags(Qt::Dialog | Qt::CustomizeWindowHint | Qt::WindowTitleHint);
    CBreszletes->setEnabled(false);
}

void TDatumBeForm::betolt()
{
    CBreszletes->setVisible(CBreszletes->isEnabledTo(this));
    EDatum->beallit(Kiindulas);
}
