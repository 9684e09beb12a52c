#include "platform/Rendszer.h"

#include <QDir>
#include <QSysInfo>
#ifdef _WIN32
#include <QSettings>
#include <windows.h>
#endif

namespace
{
#ifdef _WIN32
const QString GEP = "HKEY_LOCAL_MACHINE\\";

// Of each subkey the first of these values that it has.
QStringList alkulcsErtekek(const QString &kulcs, const QString &alatta, std::initializer_list<const char *> nevek)
{
    QStringList ertekek;
    for (const QString &al : QSettings(GEP + kulcs, QSettings::NativeFormat).childGroups()) {
        const QSettings alkulcs(GEP + kulcs + "\\" + al + alatta, QSettings::NativeFormat);
        QString ertek;
        for (const char *nev : nevek)
            if (ertek.isEmpty())
                ertek = alkulcs.value(nev).toString().trimmed();
        ertekek << ertek;
    }
    return ertekek;
}

void hardver(RendszerAdatok &adatok)
{
    adatok.processzorok =
        alkulcsErtekek("HARDWARE\\DESCRIPTION\\System\\CentralProcessor", {}, {"ProcessorNameString", "Identifier"});
    adatok.videokartyak =
        alkulcsErtekek("SYSTEM\\CurrentControlSet\\Control\\Video", "\\0000", {"Device Description", "DriverDesc"});
    adatok.halokartyak =
        alkulcsErtekek("SOFTWARE\\Microsoft\\Windows NT\\CurrentVersion\\NetworkCards", {}, {"Description"});
    MEMORYSTATUSEX memoria{};
    memoria.dwLength = sizeof memoria;
    if (GlobalMemoryStatusEx(&memoria))
        adatok.memoriaMB = parosMB(qint64(memoria.ullTotalPhys));
}
#else
QString tartalom(const QString &ut)
{
    QFile fajl(ut);
    return fajl.open(QIODevice::ReadOnly) ? QString::fromUtf8(fajl.readAll()) : QString();
}

// The values of lines such as "model name : ..." or "DRIVER=..."
QStringList ertekek(const QString &ut, const QString &nev, QChar jel)
{
    QStringList talaltak;
    for (const QString &sor : tartalom(ut).split('\n'))
        if (sor.section(jel, 0, 0).trimmed() == nev)
            talaltak << sor.section(jel, 1).trimmed();
    return talaltak;
}

// The devices of a class with the driver that serves them; virtual ones have none.
QStringList eszkozok(const QString &osztaly, const QString &minta)
{
    QStringList talaltak;
    for (const QString &nev : QDir("/sys/class/" + osztaly).entryList({minta}, QDir::Dirs | QDir::NoDotAndDotDot)) {
        const QString leiras = "/sys/class/" + osztaly + "/" + nev + "/device/uevent";
        const QString vezerlo = ertekek(leiras, "DRIVER", '=').value(0),
                      tipus = ertekek(leiras, "PCI_ID", '=').value(0);
        if (!vezerlo.isEmpty())
            talaltak << nev + " " + vezerlo + (tipus.isEmpty() ? "" : " (" + tipus + ")");
    }
    return talaltak;
}

void hardver(RendszerAdatok &adatok)
{
    adatok.processzorok = ertekek("/proc/cpuinfo", "model name", ':');
    adatok.memoriaMB =
        parosMB(ertekek("/proc/meminfo", "MemTotal", ':').value(0).section(' ', 0, 0).toLongLong() * 1024);
    adatok.videokartyak = eszkozok("drm", "card?");
    adatok.halokartyak = eszkozok("net", "*");
}
#endif
} // namespace

qint64 parosMB(qint64 bajt)
{
    const qint64 mb = qRound64(double(bajt) / 1024 / 1024);
    return mb + mb % 2;
}

RendszerAdatok rendszerAdatok()
{
    RendszerAdatok adatok;
    adatok.opRendszer << QSysInfo::prettyProductName();
    adatok.felhasznalo << qEnvironmentVariable("USER", qEnvironmentVariable("USERNAME"));
    hardver(adatok);
    for (QStringList *lista : {&adatok.felhasznalo, &adatok.processzorok, &adatok.videokartyak, &adatok.halokartyak})
        lista->removeAll(QString());
    return adatok;
}
