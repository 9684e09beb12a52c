#pragma once
#include "platform/Atvitel.h"

#include <QByteArray>
#include <optional>

// The whole content of a file on a web server, or nothing: when the server cannot be reached or trusted, answers
// anything but the file, or breaks off before its end. An unencrypted address must be allowed.
std::optional<QByteArray> letoltes(const QString &cim, bool titkositatlanIs = false,
                                   const AtvitelHaladas &haladas = {});

// Whether a network is there at all.
bool vanHalozat();
