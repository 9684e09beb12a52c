#pragma once
#include "platform/Level.h"

// The account through which letters go out.
struct SmtpFiok {
    QString kiszolgalo = {};
    int port = 587; // 465 is encrypted from the first byte; on any other port the server must offer STARTTLS
    QString felhasznalo = {}, jelszo = {};
    bool titkositatlanIs = false; // an office's own server may do without STARTTLS
};

// Both talk to a server only when the connection is encrypted and its certificate is right. What they return is empty
// on success; otherwise it tells what has failed, as the user reads it. When the sender is refused, in these words:
inline const QString FELADO_ELUTASITVA = "a kiszolgáló nem fogadja el a feladót";

// Sends one letter, to the first address that the recipient's text holds, as in "Kiss Éva <eva@ceg.hu>".
QString smtpKuldes(const SmtpFiok &fiok, const Level &level);
// Whether the server lets the account in and takes letters from this sender: before many letters.
QString smtpEllenorzes(const SmtpFiok &fiok, const LevelCim &felado);
