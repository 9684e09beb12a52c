#pragma once
#include "store/rekordok/VORTYtype.h"

#include <QDir>
#include <optional>

// Whose data an unpacked package holds, when they are not those of the open company. A company that the list does not
// know has the number 0 and the name that the package gives.
std::optional<VORTYtype> MasikCegAdatai(const QDir &kibontva, const QString &csomag);
