#include "platform/Hiba.h"

#include <QDir>
#include <QFileInfo>
#include <QRegularExpression>
#ifdef _MSC_VER
#include <intrin.h>
#define HIVO_CIME() _ReturnAddress()
#else
#define HIVO_CIME() __builtin_return_address(0)
#endif

Hiba::Hiba(const QString &uzenet)
    : std::runtime_error(uzenet.toStdString()), m_cim(std::uint32_t(reinterpret_cast<std::uintptr_t>(HIVO_CIME())))
{
}

IOHiba::IOHiba(IOKod kod, const QString &ut)
    : Hiba(QStringLiteral("I/O error %1 (%2)").arg(int(kod)).arg(ut)), m_kod(kod)
{
}

static IOKod hibaKodja(const QFileDevice &fajl)
{
    const QFileInfo hol(fajl.fileName());
    if (!hol.dir().exists())
        return IOKod::NincsUtvonal;
    switch (fajl.error()) {
    case QFileDevice::PermissionsError:
        return IOKod::NincsJog;
    case QFileDevice::ResourceError:
        return IOKod::Megtelt;
    default:
        return hol.exists() ? IOKod::Egyeb : IOKod::NincsFajl;
    }
}

IOHiba::IOHiba(const QFileDevice &fajl) : IOHiba(hibaKodja(fajl), fajl.fileName()) {}

QString hibaSzoveg(const std::exception &hiba)
{
    const QString uzenet = QString::fromUtf8(hiba.what());
    if (dynamic_cast<const Elutasitas *>(&hiba))
        return uzenet;
    const QString tomor = QString(uzenet).remove(' ').toUpper();
    // The code ends where the digits end: "I/O error 210" is another error.
    const auto ioKod = [&](const char *kod) {
        const qsizetype hely = tomor.indexOf(QLatin1String("I/OERROR") + QLatin1String(kod));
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
    const auto *sajat = dynamic_cast<const Hiba *>(&hiba);
    return QStringLiteral("Hiba történt. Kérem, írja fel pontosan, mit csinált éppen és az alábbi üzentetet, majd "
                          "jelezze e-mailben a forgalmazónak!\nCím: \"%1\" Üzenet: \"%2\"")
        .arg(sajat ? sajat->cim() : 0, 8, 16, QChar('0'))
        .arg(uzenet);
}
