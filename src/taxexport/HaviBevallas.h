#pragma once
#include "taxexport/SzemelyLapok.h"

// The monthly return of taxes and contributions (1808): a file with the employer's sheets, and one for each employee.
void HaviBevallas(const ExportValasztas &valasztas, ExportMenet &menet,
                  std::span<const SzemelyLap> lapok = SzemelyLapok());
