#pragma once
#include "platform/CsereFajl.h"
#include "store/mentes/Naplo.h"

#include <QStringList>
#include <optional>

// The older package format: the members one after the other, each with the path of its file, its lengths and
// a check byte, coded by runs of equal bytes. It comes back as "name.DTA" whatever the file was called.

QByteArray QpcKodolas(QByteArrayView adat);
// No value when the coded data do not give exactly so many bytes.
std::optional<QByteArray> QpcDekodolas(QByteArrayView kodolt, qsizetype hossz);

class QpcIro
{
public:
    explicit QpcIro(const QString &csomag) : m_csomag(csomag) {}
    // Throws, and leaves the package as it is, when the file cannot be read or is too long for the format (16 MB). The
    // package names it by `ut`, without that by its own path.
    void hozzaad(const QString &forras, const QString &ut = {});
    void kesz() { m_csomag.helyere(); }

private:
    CsereFajl m_csomag;
};

// Whether a package is of this format: it begins with a member.
bool QpcCsomagE(const QString &csomag);

// The paths that the members' files had when they were packed; none when the package is cut off.
QStringList qpcTagok(const QString &csomag);

// Unpacks all members into a folder. True when none was damaged; a damaged one is reported and left out.
bool SzetPakolQPC(const QString &csomag, const QString &mappa, const Naplo &naplo);
