#include "store/FajlMasolas.h"
#include "platform/Kerdes.h"
#include "platform/Utvonal.h"
#include "store/Allapot.h"

#include <QDateTime>
#include <QDir>
#include <QFileInfo>
#include <QSaveFile>
#include <QThread>

namespace
{
constexpr qint64 BLOKK = 64000;
constexpr int NYITASI_KISERLETEK = 20;
constexpr int KISERLETEK_KOZT_MS = 50;
// A file may change twice within one tick of its time stamp: a copy this young is not trusted to be current.
constexpr qint64 FRISS_MS = 2000;

enum class Masolas { Sikerult, ForrasHiba, CelHiba };

Masolas masol(const QString &honnan, const QString &hova, int kiserletek = 1)
{
    QFile forras(honnan);
    while (!forras.open(QIODevice::ReadOnly)) {
        if (--kiserletek <= 0)
            return Masolas::ForrasHiba;
        QThread::msleep(KISERLETEK_KOZT_MS);
    }
    const QDateTime valtozott = QFileInfo(honnan).lastModified();
    QSaveFile cel(hova);
    if (!cel.open(QIODevice::WriteOnly))
        return Masolas::CelHiba;
    const qint64 hossz = forras.size();
    haladas(honnan, 0);
    for (qint64 kesz = 0; kesz < hossz;) {
        const QByteArray blokk = forras.read(std::min(BLOKK, hossz - kesz));
        if (blokk.isEmpty())
            return Masolas::ForrasHiba;
        if (cel.write(blokk) != blokk.size())
            return Masolas::CelHiba;
        kesz += blokk.size();
        haladas(honnan, int((kesz * 100 + hossz / 2) / hossz));
    }
    if (!cel.commit())
        return Masolas::CelHiba;
    if (valtozott.msecsTo(QDateTime::currentDateTime()) > FRISS_MS && QFileInfo(honnan).lastModified() == valtozott) {
        QFile kesz(hova);
        if (kesz.open(QIODevice::ReadWrite))
            kesz.setFileTime(valtozott, QFileDevice::FileModificationTime);
    }
    return Masolas::Sikerult;
}

bool valtozatlan(const QString &forras, const QString &cel)
{
    const QFileInfo egyik(forras), masik(cel);
    return masik.exists() && egyik.size() == masik.size() && egyik.lastModified() == masik.lastModified();
}
} // namespace

QString helyiUt(const QString &forras)
{
    return utvonal(ProgramKonyvtar + forras.mid(MunkaKonyvtar.size()));
}

bool FileHelyire(const QString &forras, bool jelez)
{
    if (ugyanazAFajl(ProgramKonyvtar, MunkaKonyvtar) || !KonyvtarEllenorzes(forras, false))
        return false;
    const QString honnan = utvonal(forras), hova = helyiUt(forras);
    if (!KonyvtarEllenorzes(hova, true) || ugyanazAFajl(honnan, hova))
        return false;
    const bool van = QFileInfo::exists(honnan);
    if (van && valtozatlan(honnan, hova))
        return true;
    const Masolas eredmeny = van ? masol(honnan, hova, NYITASI_KISERLETEK) : Masolas::ForrasHiba;
    if (QSaveFile ures(hova); !van && ures.open(QIODevice::WriteOnly))
        ures.commit();
    if (eredmeny == Masolas::ForrasHiba && (van || jelez))
        uzenet("Nem tudom megnyitni a forrás fájlt \"" + forras + "\"");
    if (eredmeny == Masolas::CelHiba)
        uzenet("Hiba íráskor");
    return eredmeny == Masolas::Sikerult;
}

bool FileMasolas(const QString &forras, const QString &cel, bool jelez)
{
    const QString honnan = utvonal(forras), hova = utvonal(cel);
    if (ugyanazAFajl(honnan, hova))
        return false;
    const Masolas eredmeny = masol(honnan, hova);
    if (eredmeny == Masolas::ForrasHiba && jelez)
        uzenet("Hiba olvasáskor \"" + forras + "\"");
    if (eredmeny == Masolas::CelHiba)
        uzenet("Hiba íráskor");
    return eredmeny == Masolas::Sikerult;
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
    QString eddig = mappa.startsWith('/') ? "/" : "";
    for (const QString &szint : mappa.split('/', Qt::SkipEmptyParts)) {
        eddig = utvonal(eddig.isEmpty() || eddig.endsWith('/') ? eddig + szint : eddig + "/" + szint);
        if (QDir(eddig).exists())
            continue;
        if (!QDir().mkdir(eddig))
            return false;
        uzenet(szint + " könyvtár létrehozva");
    }
    return true;
}

void AutoMentes(const QString &nev, const QString &kiterjesztes)
{
    const QString evMappa = utvonal({MunkaKonyvtar, CegKonyvtar, AktualisEv});
    const QString hova = utvonal({evMappa, "AUTOMENT"});
    QDir().mkpath(hova);
    const auto masolat = [&](int n) { return utvonal({hova, QString("%1.%2").arg(nev).arg(n, 3, 10, QChar('0'))}); };
    int n = 1;
    while (n <= 998 && QFileInfo::exists(masolat(n)))
        ++n;
    FileMasolas(utvonal({evMappa, nev + "." + kiterjesztes}), masolat(n <= 998 ? n : 1));
}
