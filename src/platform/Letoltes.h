#pragma once
#include "platform/Atvitel.h"

#include <QByteArray>
#include <optional>

// Fetches files from a web server.
class Letolto
{
public:
    explicit Letolto(bool titkositatlanIs = false); // unencrypted addresses must be allowed

    // The whole content of a file, or nothing: when the server cannot be reached or trusted, answers anything but
    // the file, or breaks off before its end.
    std::optional<QByteArray> letolt(const QString &cim, const AtvitelHaladas &haladas = {});
    // False once the server has not answered: every further file would only cost another wait.
    bool elerheto() const { return m_elerheto; }

private:
    Atvitel m_atvitel;
    bool m_elerheto = true;
};

// Whether there is a network that can lead to this address.
bool vanHalozat(const QString &cim);
