#include "platform/FajlZar.h"
#include "platform/CsereFajl.h"
#include "platform/Hiba.h"

#include <QDeadlineTimer>
#include <QDir>
#include <QFileInfo>
#include <QThread>
#ifdef _WIN32
#include <windows.h>
#else
#include <fcntl.h>
#include <unistd.h>
#endif

namespace
{
constexpr int VARAKOZAS_MS = 10000;

QString zarFajl(const QString &adatfajl)
{
    const QFileInfo adat(adatfajl);
    return adat.dir().filePath("." + adat.fileName().toUpper() + ".zar");
}
} // namespace

#ifdef _WIN32

FajlZar::FajlZar(const QString &adatfajl)
{
    const QString ut = zarFajl(adatfajl);
    m_fajl = CreateFileW(reinterpret_cast<LPCWSTR>(ut.utf16()), GENERIC_READ | GENERIC_WRITE,
                         FILE_SHARE_READ | FILE_SHARE_WRITE, nullptr, OPEN_ALWAYS, FILE_ATTRIBUTE_HIDDEN, nullptr);
    if (m_fajl == INVALID_HANDLE_VALUE)
        throw IOHiba(QFileInfo(ut).dir().exists() ? IOKod::NincsJog : IOKod::NincsUtvonal, adatfajl);
    QDeadlineTimer hatarido(VARAKOZAS_MS);
    OVERLAPPED hely{};
    while (!LockFileEx(m_fajl, LOCKFILE_EXCLUSIVE_LOCK | LOCKFILE_FAIL_IMMEDIATELY, 0, 1, 0, &hely)) {
        if (hatarido.hasExpired()) {
            CloseHandle(m_fajl);
            throw IOHiba(IOKod::Foglalt, adatfajl);
        }
        QThread::msleep(2);
    }
}

FajlZar::~FajlZar()
{
    CloseHandle(m_fajl);
}

#else

namespace
{
int zarNyitas(const QByteArray &ut)
{
    const int fajl = ::open(ut.constData(), O_RDWR | O_CLOEXEC);
    if (fajl >= 0 || errno != ENOENT)
        return fajl;
    const int uj = ::open(ut.constData(), O_RDWR | O_CREAT | O_CLOEXEC, 0666);
    if (uj >= 0)
        QFile::setPermissions(QFile::decodeName(ut), mappaJoga(QFile::decodeName(ut)));
    return uj;
}
} // namespace

FajlZar::FajlZar(const QString &adatfajl) : m_fajl(zarNyitas(QFile::encodeName(zarFajl(adatfajl))))
{
    if (m_fajl < 0)
        throw IOHiba(QFileInfo(adatfajl).dir().exists() ? IOKod::NincsJog : IOKod::NincsUtvonal, adatfajl);
    // The lock belongs to this open file, not to the process: closing another handle of the file does not lose it.
    struct flock zar {
    };
    zar.l_type = F_WRLCK;
    zar.l_whence = SEEK_SET;
    QDeadlineTimer hatarido(VARAKOZAS_MS);
    while (::fcntl(m_fajl, F_OFD_SETLK, &zar) != 0) {
        const bool foglalt = errno == EAGAIN || errno == EACCES || errno == EINTR;
        if (!foglalt || hatarido.hasExpired()) {
            ::close(m_fajl);
            throw IOHiba(foglalt ? IOKod::Foglalt : IOKod::Egyeb, adatfajl);
        }
        QThread::msleep(2);
    }
}

FajlZar::~FajlZar()
{
    ::close(m_fajl);
}

#endif

bool ujraprobal(const std::function<bool()> &probal)
{
    for (int maradt = 20; !probal(); QThread::msleep(50))
        if (--maradt == 0)
            return false;
    return true;
}
