#pragma once
#include <QString>

// Passwords are stored as salted hashes of 30 plain letters, which fit in a record's field and in a settings line.
QString jelszoLenyomat(const QString &jelszo);
// An empty password or hash never matches.
bool jelszoEgyezik(const QString &jelszo, const QString &lenyomat);

// A whole number of eight digits that only those can tell for a day who know the secret. 0 without a secret.
int napiKod(const QString &titok, const QString &mire, const QString &datum);
