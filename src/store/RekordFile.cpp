#include "store/RekordFile.h"
#include "platform/CsereFajl.h"

#include <QFileInfo>

void RekordTar::letrehoz() const
{
    const auto kesz = [this] {
        const QFileInfo van(m_ut);
        return van.exists() && (m_alapRekord.isEmpty() || van.size() > 0);
    };
    if (kesz())
        return;
    FajlZar zar(m_ut);
    if (kesz())
        return;
    if (!m_alapRekord.isEmpty())
        return lecserel(zar, m_alapRekord.constData(), 1);
    QFile fajl(m_ut);
    if (!fajl.open(QIODevice::ReadWrite)) // never empties what someone else has made meanwhile
        throw IOHiba(fajl);
    fajl.setPermissions(mappaJoga(m_ut));
}

std::unique_ptr<QFile> RekordTar::megnyit(QIODevice::OpenMode mod) const
{
    auto fajl = std::make_unique<QFile>(m_ut);
    if (!ujraprobal([&] { return fajl->open(mod | QIODevice::Unbuffered); }))
        throw IOHiba(*fajl);
    return fajl;
}

void RekordTar::olvas(QFile &fajl, qsizetype n, void *hova) const
{
    if (n < 0 || n >= darab(fajl))
        throw IOHiba(IOKod::FajlVege, m_ut);
    if (!fajl.seek(n * m_meret) || fajl.read(static_cast<char *>(hova), m_meret) != m_meret)
        throw IOHiba(fajl);
}

void RekordTar::ir(FajlZar &zar, QFile &fajl, qsizetype n, const void *honnan, qsizetype db) const
{
    if (n < 0 || n > darab(fajl))
        throw IOHiba(IOKod::FajlVege, m_ut);
    zar.ir(fajl, n * m_meret, static_cast<const char *>(honnan), db * m_meret);
}

void RekordTar::lecserel(FajlZar &zar, const void *honnan, qsizetype db) const
{
    CsereFajl uj(m_ut);
    uj.write(static_cast<const char *>(honnan), db * m_meret);
    zar.csereElott();
    uj.helyere();
}

void RekordTar::lemezre() const
{
    if (!::lemezre(*megnyit(QIODevice::ReadWrite)))
        throw IOHiba(IOKod::Egyeb, m_ut);
}
