#pragma once
#include <QString>

// The text of the mails that carry the payslips, one for each company.
QString LevelSzovegFajl();
// Writes the text that a company starts with.
void AlapEmailSzoveg();
// The text as an employee gets it.
QString LevelSzoveg(const QString &dolgozoNeve);
