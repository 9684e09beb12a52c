#pragma once
#include "store/nyomtatas/Nyomtatas.h"
#include "taxexport/Export.h"

// The yearly income certificates (M30) of the ticked lines: a file for each employee, or two printed pages for each
// line.
void M30Export(const ExportValasztas &valasztas, ExportMenet &menet);
void M30Nyomtatas(Nyomtatas &ny, const ExportValasztas &valasztas, ExportMenet &menet);
