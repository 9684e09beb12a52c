#pragma once
#include <QString>

// The text of the mails that carry the payslips, one for each company.
QString LevelSzovegFajl();
// Writes the text that a company starts with.
void AlapEmailSzoveg();
