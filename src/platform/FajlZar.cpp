#include "platform/FajlZar.h"
#include "platform/CsereFajl.h"
#include "platform/Hiba.h"

#include <QDeadlineTimer>
#include <QDir>
#include <QFileInfo>
#include <QThread>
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

// The beginning of the lock file. Behind it stand the old and the new content of a part that is written over.
struct Naplo {
    quint64 irasok = 0;
    qint64 hely = 0, hossz = 0, felulirt = 0;
};

QString zarFajl(const QString &adatfajl)
{
    const QString valodi = QFileInfo(adatfajl).canonicalFilePath();
    const QFileInfo adat(valodi.isEmpty() ? adatfajl : valodi);
    return adat.dir().filePath("." + adat.fileName().toUpper() + ".zar");
}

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
        QFile::setPermissions(ut, mappaJoga(ut));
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

template <class T> QByteArray bajtok(const T &ertek)
{
    return QByteArray(reinterpret_cast<const char *>(&ertek), sizeof ertek);
}
} // namespace

FajlZar::FajlZar(const QString &adatfajl) : m_adatfajl(adatfajl)
{
    const int leiro = zarNyitas(zarFajl(adatfajl));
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

void FajlZar::ir(QFile &adat, qint64 hely, const char *honnan, qint64 hossz)
{
    const Naplo naplo{m_irasok + 1, hely, hossz, hely + hossz <= adat.size()};
    const QByteArray regiEsUj = naplo.felulirt ? resz(adat, hely, hossz).append(honnan, hossz) : QByteArray();
    if (!beir(m_fajl, sizeof naplo, regiEsUj) || !beir(m_fajl, 0, bajtok(naplo)))
        throw IOHiba(IOKod::Megtelt, m_adatfajl);
    m_irasok = naplo.irasok;
    const qint64 kiirt = adat.seek(hely) ? adat.write(honnan, hossz) : -1;
    if (kiirt != hossz) {
        const IOHiba hiba = kiirt < 0 ? IOHiba(adat) : IOHiba(IOKod::Megtelt, m_adatfajl);
        felbehagyottVisszavonasa();
        throw hiba;
    }
    kesz();
}

void FajlZar::felbehagyottVisszavonasa()
{
    Naplo naplo;
    m_fajl.seek(0);
    m_fajl.read(reinterpret_cast<char *>(&naplo), sizeof naplo);
    m_irasok = naplo.irasok;
    if (m_irasok % 2 == 0)
        return;
    QFile adat(m_adatfajl);
    if (adat.exists()) {
        if (!adat.open(QIODevice::ReadWrite | QIODevice::Unbuffered))
            throw IOHiba(adat);
        bool sikerult = true;
        if (naplo.felulirt) {
            const QByteArray regi = resz(m_fajl, sizeof naplo, naplo.hossz), most = resz(adat, naplo.hely, naplo.hossz);
            const QByteArray uj = resz(m_fajl, qint64(sizeof naplo) + naplo.hossz, naplo.hossz);
            // After a power cut the note may be older than the data: then they are no mix of its two contents.
            const auto vegyes = [&] {
                for (qsizetype i = 0; i < naplo.hossz; ++i)
                    if (most[i] != regi[i] && most[i] != uj[i])
                        return false;
                return most != uj;
            };
            if (most.size() == naplo.hossz && uj.size() == naplo.hossz && vegyes())
                sikerult = beir(adat, naplo.hely, regi);
        } else if (adat.size() < naplo.hely + naplo.hossz && adat.size() > naplo.hely) {
            sikerult = ujraprobal([&] { return adat.resize(naplo.hely); }); // no reader has mapped what is cut off
        }
        if (!sikerult)
            throw IOHiba(adat);
    }
    kesz();
}

// When this cannot be written, the next holder finds the change whole and keeps it.
void FajlZar::kesz()
{
    ++m_irasok;
    beir(m_fajl, 0, bajtok(m_irasok));
}

void zavartalanul(const QString &adatfajl, const std::function<void()> &olvas)
{
    const auto irasok = [ut = zarFajl(adatfajl)] {
        quint64 szam = 0;
        QFile zar(ut);
        if (zar.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
            zar.read(reinterpret_cast<char *>(&szam), sizeof szam);
        return szam;
    };
    for (int probak = 0; probak < 3; ++probak) {
        const quint64 elotte = irasok();
        if (elotte % 2 != 0)
            continue;
        try {
            olvas();
            if (irasok() == elotte)
                return;
        } catch (const IOHiba &) {
            if (irasok() == elotte)
                throw;
        }
    }
    const FajlZar zar(adatfajl); // someone writes without a pause, or was killed in the middle
    olvas();
}

bool ujraprobal(const std::function<bool()> &probal)
{
    for (int maradt = 20; !probal(); QThread::msleep(50))
        if (--maradt == 0)
            return false;
    return true;
}
