#pragma once
#include "platform/Level.h"

// The account through which letters go out.
struct SmtpFiok {
    QString kiszolgalo = {};
    int port = 587; // 465 is encrypted from the first byte; on any other port the server must offer STARTTLS
    QString felhasznalo = {}, jelszo = {};
};

// Sends one letter. Never without encryption, and only to a server whose certificate is right.
// Empty when it went out; otherwise what has failed, as the user reads it.
QString smtpKuldes(const SmtpFiok &fiok, const Level &level);
