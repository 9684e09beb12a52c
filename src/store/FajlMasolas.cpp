#include "store/FajlMasolas.h"
#include "platform/CsereFajl.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"
#include "platform/Utvonal.h"
#include "platform/Zarolas.h"
#include "store/Allapot.h"
#include "store/Hozzaferes.h"
#include "store/Szovegek.h"

#include <QDir>
#include <QFileInfo>

namespace
{
constexpr qsizetype BLOKK = 4 << 20; // what is written in small blocks is slow to read later

// A copy that has the time of its source is current. A file may change twice within one tick of its time stamp, so the
// copy of a young one gets an earlier time.
QDateTime masolatIdeje(const QDateTime &forrase)
{
    constexpr qint64 FRISS_MS = 2000;
    return forrase.msecsTo(QDateTime::currentDateTime()) > FRISS_MS ? forrase : forrase.addDays(-1);
}

// Any other IOHiba of a copying means that the copy could not be written.
struct ForrasHiba : IOHiba {
    using IOHiba::IOHiba;
};

void megnyit(QFile &forras)
{
    const auto nyit = [&] {
        if (forras.open(QIODevice::ReadOnly | QIODevice::Unbuffered))
            return true;
        if (FejlesztoiMod())
            uzenet(QString("FileHelyire hiba: %1 %2").arg(int(IOHiba(forras).kod())).arg(forras.fileName()));
        return !QFileInfo(forras.fileName()).isFile(); // waiting does not help
    };
    if (!ujraprobal(nyit) || !forras.isOpen())
        throw ForrasHiba(forras);
}

// The whole source as it is at one moment, though others write into it. It is opened only now: before, a change that
// somebody has left half done may be undone, and that can put another file in its place.
void tartalomMasolasa(QFile &forras, QFile &cel)
{
    zavartalanul(forras.fileName(), [&] {
        forras.close();
        megnyit(forras);
        const qint64 hossz = forras.size();
        if (!cel.resize(0) || !cel.seek(0))
            throw IOHiba(cel);
        QByteArray blokk(std::min<qint64>(BLOKK, hossz), Qt::Uninitialized);
        haladas(forras.fileName(), 0);
        for (qint64 kesz = 0; kesz < hossz;) {
            const qint64 olvasott = forras.read(blokk.data(), std::min<qint64>(blokk.size(), hossz - kesz));
            if (olvasott <= 0)
                throw ForrasHiba(forras);
            if (cel.write(blokk.constData(), olvasott) != olvasott)
                throw IOHiba(IOKod::Megtelt, cel.fileName());
            kesz += olvasott;
            haladas(forras.fileName(), int((kesz * 100 + hossz / 2) / hossz));
        }
    });
}

// A copy that this program has made, and the state of its source then.
struct Ismert {
    Zarolas::Fej zar;
    QDateTime forrasIdeje, ideje;
    qint64 meret = 0;
};
thread_local QHash<QString, Ismert> ismertek; // by the path of the copy

void megjegyez(const QFile &forras, const QString &hova, const Zarolas::Fej &zar)
{
    const QFileInfo masolat(hova);
    ismertek[hova] = {zar, forras.fileTime(QFile::FileModificationTime), masolat.lastModified(), masolat.size()};
}

QByteArray utolsoBajtok(QFile &fajl, qint64 vege)
{
    const qint64 hossz = std::min<qint64>(vege, 4096);
    return fajl.seek(vege - hossz) ? fajl.read(hossz) : QByteArray();
}

// Month files mostly grow: where records have only been appended since the last copy, only those are copied.
bool vegenekMasolasa(QFile &forras, const QString &hova)
{
    const Ismert elozo = ismertek.value(hova);
    const QString zarFajl = Zarolas::fajl(forras.fileName());
    const Zarolas::Fej zar = Zarolas::fej(zarFajl);
    QFile cel(hova);
    if (elozo.zar.irasok == 0 || zar.irasok % 2 != 0 || zar.atirasok != elozo.zar.atirasok ||
        forras.size() < elozo.meret || !cel.open(QIODevice::ReadWrite | QIODevice::ExistingOnly) ||
        cel.size() != elozo.meret || cel.fileTime(QFile::FileModificationTime) != elozo.ideje)
        return false;
    if (zar.irasok == elozo.zar.irasok)
        return forras.size() == elozo.meret && forras.fileTime(QFile::FileModificationTime) == elozo.forrasIdeje;
    if (utolsoBajtok(forras, elozo.meret) != utolsoBajtok(cel, elozo.meret)) // not written by this program
        return false;
    const QByteArray vege = forras.read(forras.size() - elozo.meret);
    if (Zarolas::fej(zarFajl).irasok != zar.irasok || cel.write(vege) != vege.size() || !cel.flush() ||
        !cel.setFileTime(elozo.forrasIdeje.addDays(-1), QFile::FileModificationTime))
        return false;
    cel.close();
    megjegyez(forras, hova, zar);
    return true;
}

void frissit(const QString &honnan, const QString &hova)
{
    // The open file tells its true size and time; by its name a network drive may tell those of a while ago.
    QFile forras(honnan);
    megnyit(forras);
    const QFileInfo masolat(hova);
    if (masolat.exists() && masolat.size() == forras.size() &&
        masolat.lastModified() == forras.fileTime(QFileDevice::FileModificationTime))
        return;
    if (vegenekMasolasa(forras, hova))
        return;
    const QString zarFajl = Zarolas::fajl(honnan);
    const Zarolas::Fej elotte = Zarolas::fej(zarFajl);
    CsereFajl cel(hova);
    tartalomMasolasa(forras, cel);
    cel.helyere(masolatIdeje(forras.fileTime(QFileDevice::FileModificationTime)));
    if (const Zarolas::Fej zar = Zarolas::fej(zarFajl); zar.irasok == elotte.irasok && zar.atirasok == elotte.atirasok)
        megjegyez(forras, hova, zar);
}

bool szintenkentLetrehoz(const QString &mappa)
try {
    const QFileInfo ez(mappa);
    if (ez.isDir())
        return true;
    if (ez.path() == mappa || !szintenkentLetrehoz(ez.path()))
        return false;
    mappaLetrehozas(mappa);
    uzenet(ez.fileName() + " könyvtár létrehozva");
    return true;
} catch (const IOHiba &) {
    return false;
}
} // namespace

QString HelyiUt(const QString &forras)
{
    return utvonal({ProgramKonyvtar, QDir(utvonal(MunkaKonyvtar)).relativeFilePath(utvonal(forras))});
}

bool FileHelyire(const QString &forras)
{
    if (ugyanazAFajl(ProgramKonyvtar, MunkaKonyvtar) || !KonyvtarEllenorzes(forras, false))
        return false;
    const QString honnan = utvonal(forras), hova = HelyiUt(forras);
    if (!KonyvtarEllenorzes(hova, true) || ugyanazAFajl(honnan, hova))
        return false;
    try {
        if (QFileInfo::exists(honnan))
            frissit(honnan, hova);
        else if (!QFileInfo::exists(hova) || QFileInfo(hova).size() > 0)
            CsereFajl(hova).helyere();
        return true;
    } catch (const IOHiba &) {
        return false;
    }
}

bool FileMasolas(const QString &forras, const QString &cel, bool jelez)
{
    const QString honnan = utvonal(forras), hova = utvonal(cel);
    if (ugyanazAFajl(honnan, hova))
        return false;
    try {
        QFile eredeti(honnan);
        CsereFajl masolat(hova);
        tartalomMasolasa(eredeti, masolat);
        masolat.helyere();
        return true;
    } catch (const ForrasHiba &) {
        if (jelez)
            uzenet("Hiba olvasáskor \"" + forras + "\"");
    } catch (const IOHiba &) {
        uzenet("Hiba íráskor");
    }
    return false;
}

void PillanatMasolat(const QString &forras, const QString &cel)
{
    QFile eredeti(forras), masolat(cel);
    if (!masolat.open(QIODevice::WriteOnly | QIODevice::Unbuffered))
        throw IOHiba(masolat);
    tartalomMasolasa(eredeti, masolat);
}

bool KonyvtarEllenorzes(const QString &fajl, bool letrehozhato)
{
    const QString tiszta = QString(fajl).replace('\\', '/');
    const QString mappa = tiszta.left(std::max<qsizetype>(tiszta.lastIndexOf('/'), 0));
    if (!mappa.isEmpty() && QDir(utvonal(mappa)).exists())
        return true;
    if (!letrehozhato) {
        uzenet(mappa + " könyvtár nem létezik!");
        return false;
    }
    if (!kerdes(mappa + " könyvtár nem létezik! Létrehozzam?"))
        return false;
    return szintenkentLetrehoz(utvonal(mappa));
}

QString AutoMentesUt(const QString &nev, int sorszam)
{
    return utvonal({MunkaKonyvtar, CegKonyvtar, AktualisEv, "AUTOMENT", nev + "." + NullaToltes(sorszam, 3)});
}

void AutoMentes(const QString &nev, const QString &kiterjesztes)
{
    int n = 1;
    while (n <= 998 && QFileInfo::exists(AutoMentesUt(nev, n)))
        ++n;
    const QString hova = AutoMentesUt(nev, n <= 998 ? n : 1);
    mappaLetrehozas(QFileInfo(hova).path());
    if (!FileMasolas(utvonal({MunkaKonyvtar, CegKonyvtar, AktualisEv, nev + "." + kiterjesztes}), hova))
        throw Elutasitas("Nem készült biztonsági másolat, ezért a módosítás elmarad.");
}
