#pragma once
#include <QByteArray>

// Whether a detached SHA-256 signature belongs to this content and to the owner of the public key (PEM).
bool alairasJo(const QByteArray &tartalom, const QByteArray &alairas, const QByteArray &nyilvanosKulcs);
