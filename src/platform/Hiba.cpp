/*
 * Turns failures into exceptions and exceptions into the text that the user reads. An IOHiba made
 * from a file works out its code from the error state of the device and from what is on the disk
 * now, so it has to be made before another call on that file changes either. hibaSzoveg then
 * decides whether the message is shown as it stands, replaced by advice, or wrapped in a request
 * to report it.
 */
#include "platform/Hiba.h"

#include <QDir>
#include <QFileInfo>
#include <QRegularExpression>
#include <cerrno>
#ifdef _WIN32
#include <windows.h>
#endif
#ifdef _MSC_VER
#include <intrin.h>
#define HIVO_CIME() _ReturnAddress()
#else
#define HIVO_CIME() __builtin_return_address(0)
#endif

// Only the low 32 bits of the return address are kept; hibaSzoveg prints them as eight hexadecimal
// digits.
Hiba::Hiba(const QString &uzenet)
    : std::runtime_error(uzenet.toStdString()), m_cim(std::uint32_t(reinterpret_cast<std::uintptr_t>(HIVO_CIME())))
{
}

// What is the matter, for the user; the code is for support.
static QString ioSzoveg(IOKod kod, const QString &ut)
{
    const auto mi = [&] {
        switch (kod) {
        case IOKod::NincsFajl:
            return "Nem található";
        case IOKod::NincsJog:
            // Reading is blamed only when the file exists and cannot be read; a readable or
            // missing file must have failed on writing.
            return QFileInfo::exists(ut) && !QFileInfo(ut).isReadable() ? "Nincs olvasási jog" : "Nincs írási jog";
        case IOKod::NincsUtvonal:
            return "Nincs ilyen mappa";
        case IOKod::Foglalt:
            return "Más program használja";
        case IOKod::FajlVege:
            return "Váratlanul véget ért";
        case IOKod::Megtelt:
            return "A lemez megtelt";
        default:
            return "Olvasási vagy írási hiba";
        }
    };
    return QString("%1: %2 (I/O error %3)").arg(mi(), QDir::toNativeSeparators(ut)).arg(int(kod));
}

IOHiba::IOHiba(IOKod kod, const QString &ut) : Hiba(ioSzoveg(kod, ut)), m_kod(kod) {}

// Qt tells a refused opening from a missing file by the system's text only.
static bool megtagadva(const QFileDevice &fajl)
{
#ifdef _WIN32
    // qt_error_string puts these codes into the system's own words, so the comparison holds in
    // whatever language the system speaks.
    const auto okok = {ERROR_ACCESS_DENIED, ERROR_WRITE_PROTECT};
#else
    const auto okok = {EACCES, EPERM, EROFS};
#endif
    return fajl.error() == QFileDevice::PermissionsError ||
           std::any_of(okok.begin(), okok.end(), [&](int ok) { return fajl.errorString() == qt_error_string(ok); });
}

static IOKod hibaKodja(const QFileDevice &fajl)
{
    // The order decides: in a missing folder every opening fails, so that is ruled out first, then
    // the rights, then the disk. What is left depends on whether the file is there.
    const QFileInfo hol(fajl.fileName());
    if (!hol.dir().exists())
        return IOKod::NincsUtvonal;
    if (megtagadva(fajl))
        return IOKod::NincsJog;
    if (fajl.error() == QFileDevice::ResourceError || fajl.error() == QFileDevice::WriteError)
        return IOKod::Megtelt;
    return hol.exists() ? IOKod::Egyeb : IOKod::NincsFajl;
}

// A file that could not be created is missing for want of rights in its folder, which has the name that users know.
static QString hibaHelye(const QFileDevice &fajl)
{
    const QFileInfo hol(fajl.fileName());
    return hibaKodja(fajl) == IOKod::NincsJog && !hol.exists() ? hol.path() : fajl.fileName();
}

IOHiba::IOHiba(const QFileDevice &fajl) : IOHiba(hibaKodja(fajl), hibaHelye(fajl)) {}

QString hibaSzoveg(const std::exception &hiba)
{
    const QString uzenet = QString::fromUtf8(hiba.what());
    const auto *io = dynamic_cast<const IOHiba *>(&hiba);
    // These two, like an Elutasitas, name something that users can mend, so their text goes out
    // unchanged.
    const bool magaSegithet = io && (io->kod() == IOKod::Megtelt || io->kod() == IOKod::NincsJog);
    if (magaSegithet || dynamic_cast<const Elutasitas *>(&hiba))
        return uzenet;
    // Without spaces and in capitals, "I/O error 32" and "i/o Error32" both become "I/OERROR32".
    const QString tomor = QString(uzenet).remove(' ').toUpper();
    // The code ends where the digits end: "I/O error 210" is another error.
    const auto ioKod = [&](const char *kod) {
        const qsizetype hely = tomor.indexOf(QLatin1String("I/OERROR") + QLatin1String(kod));
        // "I/OERROR" has 8 characters and the code two, so hely + 10 is the character behind the
        // code. A code of another length would need another offset.
        return hely >= 0 && !tomor.mid(hely + 10, 1).contains(QRegularExpression("[0-9]"));
    };
    if (ioKod("21"))
        return "I/O error 21: Nem létező meghajtó, vagy útvonal. Adjon meg másikat!";
    if (ioKod("32"))
        return "Hálózati hozzáférési hiba (I/O error 32). Valószínűleg újra kell indítani a számítógépet. Amennyiben "
               "ez "
               "nem segít, lehetséges, hogy a server gépet is.";
    if (tomor.contains("SOCKETERROR"))
        return "Hiba történt az internetes kommunikációban. Lehetséges, hogy a tűzfal vagy a vírusirtó program "
               "beállításai nem megfelelőek. Beszéljen a rendszergazdájával.";
    if (uzenet.isEmpty())
        return {};
    // An exception that is not a Hiba has no address and shows 00000000.
    const auto *sajat = dynamic_cast<const Hiba *>(&hiba);
    return QStringLiteral("Hiba történt. Kérem, írja fel pontosan, mit csinált éppen és az alábbi üzentetet, majd "
                          "jelezze e-mailben a forgalmazónak!\nCím: \"%1\" Üzenet: \"%2\"")
        .arg(sajat ? sajat->cim() : 0, 8, 16, QChar('0'))
        .arg(uzenet);
}
