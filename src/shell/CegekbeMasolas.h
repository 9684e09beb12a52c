#pragma once
#include "store/rekordok/VORTYtype.h"
#include <vector>

// Copies a setting of the open company into other companies. The open one is passed over. What cannot be copied is
// told, and ends the copying.

void KontirozasMasolas(const std::vector<VORTYtype> &cegek); // the posting rules of the year
void SMTPMasolas(const std::vector<VORTYtype> &cegek);
// The folder into which a company's tax forms are exported. Companies that this workstation has never opened are
// passed over.
void ExportMappaMasolas(const std::vector<VORTYtype> &cegek, const QString &mappa);
