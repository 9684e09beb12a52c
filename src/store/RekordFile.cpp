#include "store/RekordFile.h"
#include "platform/CsereFajl.h"

#include <QFileInfo>
#ifdef __linux__
#include <sys/mman.h>
#endif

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
    mappaJogaival(m_ut);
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
    lecserel(zar, [&](QFile &uj) { uj.write(static_cast<const char *>(honnan), db * m_meret); });
}

void RekordTar::lecserel(FajlZar &zar, const std::function<void(QFile &)> &kiir) const
{
    CsereFajl uj(m_ut);
    kiir(uj);
    zar.csere([&] { uj.helyere(); });
}

void RekordTar::lemezre() const
{
    if (!::lemezre(*megnyit(QIODevice::ReadWrite)))
        throw IOHiba(IOKod::Egyeb, m_ut);
}

OlvasoTar olvasoTar(qint64 hossz)
{
    const auto kell = std::size_t(std::max<qint64>(hossz, 1));
#ifdef __linux__
    if (constexpr std::size_t NAGY_LAP = 2 << 20; kell >= NAGY_LAP) {
        const std::size_t egesz = (kell + NAGY_LAP - 1) / NAGY_LAP * NAGY_LAP;
        if (void *hely = std::aligned_alloc(NAGY_LAP, egesz)) {
            ::madvise(hely, egesz, MADV_HUGEPAGE);
            return OlvasoTar(static_cast<std::byte *>(hely));
        }
    }
#endif
    void *hely = std::malloc(kell);
    if (!hely)
        throw std::bad_alloc();
    return OlvasoTar(static_cast<std::byte *>(hely));
}
