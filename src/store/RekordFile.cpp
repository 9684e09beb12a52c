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
    const FajlZar zar(m_ut);
    if (kesz())
        return;
    QFile fajl(m_ut);
    const bool uj = !fajl.exists();
    if (!fajl.open(QIODevice::ReadWrite | QIODevice::Unbuffered)) // never empties what someone else has made meanwhile
        throw IOHiba(fajl);
    if (uj)
        fajl.setPermissions(mappaJoga(m_ut));
    if (!m_alapRekord.isEmpty() && fajl.size() == 0)
        ir(fajl, 0, m_alapRekord.constData());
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

void RekordTar::ir(QFile &fajl, qsizetype n, const void *honnan, qsizetype db) const
{
    const qsizetype eddig = darab(fajl), bajt = db * m_meret;
    if (n < 0 || n > eddig)
        throw IOHiba(IOKod::FajlVege, m_ut);
    if (!fajl.seek(n * m_meret))
        throw IOHiba(fajl);
    const qint64 kiirt = fajl.write(static_cast<const char *>(honnan), bajt);
    if (kiirt == bajt)
        return;
    const IOHiba hiba = kiirt < 0 ? IOHiba(fajl) : IOHiba(IOKod::Megtelt, m_ut);
    if (n == eddig)
        fajl.resize(eddig * m_meret); // a full disk leaves no half record behind
    throw hiba;
}

void RekordTar::lecserel(const void *honnan, qsizetype db) const
{
    CsereFajl uj(m_ut);
    uj.write(static_cast<const char *>(honnan), db * m_meret);
    uj.helyere();
}

void RekordTar::lemezre() const
{
    if (!::lemezre(*megnyit(QIODevice::ReadWrite)))
        throw IOHiba(IOKod::Egyeb, m_ut);
}
