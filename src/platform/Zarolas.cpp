#include "platform/Zarolas.h"
#include "platform/CsereFajl.h"
#include "platform/EgyuttIras.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"

#include <QDataStream>
#include <QDeadlineTimer>
#include <QDir>
#include <QThread>
#include <filesystem>
#ifdef _WIN32
#include <fcntl.h>
#include <io.h>
#include <windows.h>
#else
#include <fcntl.h>
#include <unistd.h>
#endif

namespace
{
constexpr int VARAKOZAS_MS = 10000;
// The locked bytes lie far behind the content: Windows lets nobody else read a locked part.
constexpr qint64 ZAR = 0x40000000, SOR = ZAR + 1;

#ifdef _WIN32

int zarNyitas(const QString &ut)
{
    const HANDLE fajl =
        CreateFileW(reinterpret_cast<LPCWSTR>(ut.utf16()), GENERIC_READ | GENERIC_WRITE,
                    FILE_SHARE_READ | FILE_SHARE_WRITE, nullptr, OPEN_ALWAYS, FILE_ATTRIBUTE_HIDDEN, nullptr);
    return fajl == INVALID_HANDLE_VALUE ? -1 : _open_osfhandle(intptr_t(fajl), _O_BINARY);
}

bool zarol(const QFile &fajl, qint64 hely, bool be)
{
    const HANDLE mi = HANDLE(_get_osfhandle(fajl.handle()));
    OVERLAPPED hol{};
    hol.Offset = DWORD(hely);
    return be ? LockFileEx(mi, LOCKFILE_EXCLUSIVE_LOCK | LOCKFILE_FAIL_IMMEDIATELY, 0, 1, 0, &hol)
              : UnlockFileEx(mi, 0, 1, 0, &hol);
}

#else

int zarNyitas(const QString &ut)
{
    const QByteArray nev = QFile::encodeName(ut);
    const int fajl = ::open(nev.constData(), O_RDWR | O_CLOEXEC);
    if (fajl >= 0 || errno != ENOENT)
        return fajl;
    const int uj = ::open(nev.constData(), O_RDWR | O_CREAT | O_CLOEXEC, 0666);
    if (uj >= 0)
        mappaJogaival(ut);
    return uj;
}

// The lock belongs to this open file, not to the process: closing another handle of the file does not lose it.
bool zarol(const QFile &fajl, qint64 hely, bool be)
{
    struct flock zar {
    };
    zar.l_type = be ? F_WRLCK : F_UNLCK;
    zar.l_whence = SEEK_SET;
    zar.l_start = hely;
    zar.l_len = 1;
    return ::fcntl(fajl.handle(), F_OFD_SETLK, &zar) == 0;
}

#endif

QByteArray resz(QFile &fajl, qint64 hely, qint64 hossz)
{
    return fajl.seek(hely) ? fajl.read(hossz) : QByteArray();
}

bool beir(QFile &fajl, qint64 hely, const QByteArray &mit)
{
    return fajl.seek(hely) && fajl.write(mit) == mit.size();
}

} // namespace

// What stood where something is written; `regi` is shorter than `hossz` where the file grows.
struct Zarolas::Jegyzet {
    static constexpr qint64 EGESZ = -1; // the file is replaced, the old one has a second name
    qint64 hely = 0, hossz = 0;
    QByteArray regi, uj;
    QString lista;  // of the group to which the change belongs,
    QByteArray jel; // and how it began

    friend QDataStream &operator<<(QDataStream &hova, const Jegyzet &j)
    {
        return hova << j.hely << j.hossz << j.regi << j.uj << j.lista << j.jel;
    }
    friend QDataStream &operator>>(QDataStream &honnan, Jegyzet &j)
    {
        return honnan >> j.hely >> j.hossz >> j.regi >> j.uj >> j.lista >> j.jel;
    }

    // After a power cut, or when someone has put another file in place, the data may be neither of the two.
    bool illik(const QByteArray &most) const
    {
        if (most.size() < regi.size())
            return false;
        for (qsizetype i = 0; i < std::min(most.size(), uj.size()); ++i)
            if (most[i] != uj[i] && most[i] != (i < regi.size() ? regi[i] : '\0'))
                return false;
        return true;
    }
};

QString Zarolas::fajl(const QString &adatfajl)
{
    QFileInfo adat(adatfajl);
    if (const QString valodi = adat.canonicalFilePath(); !valodi.isEmpty())
        adat.setFile(valodi);
    else if (const QString mappa = adat.dir().canonicalPath(); !mappa.isEmpty())
        adat.setFile(QDir(mappa), adat.fileName()); // the name that the file will have once it exists
    return adat.dir().filePath("." + adat.fileName().toUpper() + ".zar");
}

Zarolas::Fej Zarolas::fej(const QString &zarFajl)
{
    Fej fej;
    QFile zar(zarFajl);
    if (zar.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
        zar.read(reinterpret_cast<char *>(&fej), sizeof fej);
    return fej;
}

Zarolas::Zarolas(const QString &adatfajl, EgyuttIras *csoport)
    : m_adatfajl(adatfajl), m_regi(fajl(adatfajl) + ".regi"), m_csoport(csoport)
{
    const int leiro = zarNyitas(fajl(adatfajl));
    if (leiro < 0)
        throw IOHiba(QFileInfo(adatfajl).dir().exists() ? IOKod::NincsJog : IOKod::NincsUtvonal, adatfajl);
    m_fajl.open(leiro, QIODevice::ReadWrite | QIODevice::Unbuffered, QFile::AutoCloseHandle);
    // One waits for the lock and the others for their turn to do so: whoever lets the lock go and wants it again
    // at once does not get ahead of those who wait.
    const QDeadlineTimer hatarido(VARAKOZAS_MS);
    for (const qint64 mire : {SOR, ZAR})
        while (!zarol(m_fajl, mire, true)) {
            if (hatarido.hasExpired())
                throw IOHiba(IOKod::Foglalt, adatfajl);
            QThread::msleep(1);
        }
    zarol(m_fajl, SOR, false);
    felbehagyottVisszavonasa();
}

void Zarolas::ir(QFile &adat, qint64 hely, const char *honnan, qint64 hossz)
{
    Jegyzet jegyzet{hely, hossz, resz(adat, hely, std::clamp<qint64>(adat.size() - hely, 0, hossz)), {}, {}, {}};
    if (m_csoport || !jegyzet.regi.isEmpty())
        jegyzet.uj = QByteArray(honnan, hossz);
    m_fej.atirasok += !jegyzet.regi.isEmpty();
    jegyez(jegyzet);
    const qint64 kiirt = adat.seek(hely) ? adat.write(honnan, hossz) : -1;
    if (kiirt != hossz) {
        const IOHiba hiba = kiirt < 0 ? IOHiba(adat) : IOHiba(IOKod::Megtelt, m_adatfajl);
        visszair(jegyzet, true);
        if (!m_csoport)
            kesz();
        throw hiba;
    }
    if (!m_csoport)
        kesz();
}

void Zarolas::csere(const std::function<void()> &helyere)
{
    if (m_csoport && !m_megorizve)
        megoriz();
    // Who copies the file between these two sees that it has changed afterwards.
    ++m_fej.atirasok;
    fejIras(m_fej);
    helyere();
    ++m_fej.atirasok;
    fejIras(m_fej);
}

void Zarolas::megoriz()
{
    const QString adat = QFileInfo(m_adatfajl).canonicalFilePath();
    if (adat.isEmpty())
        return;
    if (!ujraprobal([&] { return !QFile::exists(m_regi) || QFile::remove(m_regi); }))
        throw IOHiba(IOKod::Foglalt, m_regi);
    jegyez({Jegyzet::EGESZ, 0, {}, {}, {}, {}});
    masodikNev(adat, m_regi);
    m_megorizve = true;
}

void Zarolas::jegyez(Jegyzet jegyzet)
{
    if (m_csoport) {
        if (m_fej.jegyzetek == 0)
            m_csoport->felvesz(*this, m_adatfajl);
        jegyzet.lista = QFileInfo(m_adatfajl).dir().relativeFilePath(m_csoport->lista());
        jegyzet.jel = m_csoport->jel();
    }
    QByteArray adat;
    QDataStream folyam(&adat, QIODevice::WriteOnly);
    folyam << jegyzet;
    const Fej fej{m_fej.irasok | 1, m_fej.jegyzetek + adat.size(), m_fej.atirasok};
    if (!beir(m_fajl, qint64(sizeof fej) + m_fej.jegyzetek, adat) || !fejIras(fej))
        throw IOHiba(IOKod::Megtelt, m_adatfajl);
    m_fej = fej;
    if (m_csoport && !::lemezre(m_fajl))
        throw IOHiba(m_fajl);
}

std::vector<Zarolas::Jegyzet> Zarolas::jegyzetek()
{
    std::vector<Jegyzet> mind;
    QDataStream adat(resz(m_fajl, sizeof m_fej, m_fej.jegyzetek));
    for (Jegyzet j; !adat.atEnd() && (adat >> j).status() == QDataStream::Ok;)
        mind.push_back(j);
    return mind;
}

void Zarolas::felbehagyottVisszavonasa()
{
    if (!m_fajl.seek(0) || m_fajl.read(reinterpret_cast<char *>(&m_fej), sizeof m_fej) < qint64(sizeof m_fej.irasok) ||
        m_fej.irasok % 2 == 0) {
        m_fej.jegyzetek = 0;
        return;
    }
    const std::vector<Jegyzet> mind = jegyzetek();
    m_megorizve = !mind.empty() && !mind[0].jel.isEmpty(); // it may have been
    if (!m_megorizve)
        for (const Jegyzet &j : mind)
            visszair(j, false);
    else if (EgyuttIras::felbemaradt(QFileInfo(m_adatfajl).dir().filePath(mind[0].lista), mind[0].jel))
        return visszavonas();
    kesz();
}

void Zarolas::visszavonas()
{
    std::vector<Jegyzet> mind = jegyzetek();
    // What was written after the file had been replaced goes away with the new one.
    if (const auto egesz = std::ranges::find(mind, Jegyzet::EGESZ, &Jegyzet::hely); egesz != mind.end())
        mind.erase(egesz + 1, mind.end());
    for (const Jegyzet &j : mind | std::views::reverse)
        visszair(j, true);
    kesz();
}

// `egeszetIs`: also a change that had been written whole.
void Zarolas::visszair(const Jegyzet &j, bool egeszetIs)
{
    if (j.hely == Jegyzet::EGESZ) {
        if (QFile::exists(m_regi))
            helyereTesz(m_regi, QFileInfo(m_adatfajl).canonicalFilePath());
        return;
    }
    QFile adat(m_adatfajl);
    if (!adat.exists())
        return;
    if (!adat.open(QIODevice::ReadWrite | QIODevice::Unbuffered))
        throw IOHiba(adat);
    const QByteArray most = resz(adat, j.hely, j.uj.size());
    const bool egesz = j.uj.isEmpty() ? adat.size() >= j.hely + j.hossz : most == j.uj;
    if ((egesz && !egeszetIs) || !j.illik(most))
        return;
    const qint64 vege = j.hely + j.regi.size();
    bool sikerult = beir(adat, j.hely, j.regi);
    if (sikerult && j.regi.size() < j.hossz && adat.size() > vege)
        sikerult = ujraprobal([&] { return adat.resize(vege); }); // no reader has mapped what is cut off
    if (!sikerult || (!j.jel.isEmpty() && !::lemezre(adat)))
        throw IOHiba(adat);
}

void Zarolas::lemezre()
{
    QFile adat(m_adatfajl);
    if (!adat.open(QIODevice::ReadWrite | QIODevice::Unbuffered) || !::lemezre(adat))
        throw IOHiba(adat);
}

// When this cannot be written, the next holder finds the changes whole and keeps them.
void Zarolas::kesz()
{
    if (m_megorizve)
        QFile::remove(m_regi);
    m_megorizve = false;
    m_fej.irasok += m_fej.irasok % 2;
    m_fej.jegyzetek = 0;
    fejIras(m_fej);
}

bool Zarolas::fejIras(const Fej &fej)
{
    return beir(m_fajl, 0, QByteArray(reinterpret_cast<const char *>(&fej), sizeof fej));
}
