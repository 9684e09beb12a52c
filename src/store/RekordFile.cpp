#include "store/RekordFile.h"

#include <QFileInfo>
#include <QThread>

namespace
{
constexpr int NYITASI_KISERLETEK = 20;
constexpr int KISERLETEK_KOZT_MS = 50;
} // namespace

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
    if (!fajl.open(QIODevice::ReadWrite)) // never truncates what another program has made meanwhile
        throw IOHiba(fajl);
    if (!m_alapRekord.isEmpty() && fajl.size() == 0 &&
        (fajl.write(m_alapRekord) != m_alapRekord.size() || !fajl.flush()))
        throw IOHiba(fajl);
}

std::unique_ptr<QFile> RekordTar::megnyit(QIODevice::OpenMode mod) const
{
    auto fajl = std::make_unique<QFile>(m_ut);
    for (int i = 1; !fajl->open(mod | QIODevice::Unbuffered); ++i) {
        if (i == NYITASI_KISERLETEK || !fajl->exists())
            throw IOHiba(*fajl);
        QThread::msleep(KISERLETEK_KOZT_MS);
    }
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
    if (fajl.seek(n * m_meret) && fajl.write(static_cast<const char *>(honnan), bajt) == bajt)
        return;
    const IOHiba hiba(fajl);
    if (n == eddig)
        fajl.resize(eddig * m_meret); // a full disk leaves no half record behind
    throw hiba;
}

void RekordTar::lecserel(const void *honnan, qsizetype db) const
{
    QSaveFile fajl(m_ut);
    if (!fajl.open(QIODevice::WriteOnly) ||
        fajl.write(static_cast<const char *>(honnan), db * m_meret) != db * m_meret || !fajl.commit())
        throw IOHiba(fajl);
}
