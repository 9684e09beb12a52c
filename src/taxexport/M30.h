#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "taxexport/Export.h"

// The yearly income certificates (M30): a file or two printed pages for each employee, who may have several of the
// ticked lines.
void M30Export(const ExportValasztas &valasztas, ExportMenet &menet);
void M30Nyomtatas(Nyomtatas &ny, const ExportValasztas &valasztas, ExportMenet &menet);
