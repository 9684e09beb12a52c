#include "platform/CsoportosCsere.h"
#include "platform/CsereFajl.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"

#include <QDir>

namespace
{
// The list stands as long as the exchange may have to be undone.
QString listaUt(const QString &munka)
{
    return munka + "/lista";
}

// Says that the list has no more meaning, when it cannot be removed.
QString lezartUt(const QString &munka)
{
    return munka + "/lezart";
}

QString regiUt(const QString &munka, std::size_t i)
{
    return munka + "/" + QString::number(i);
}

// From here on nothing is undone. The old files go last: without them nothing could be.
void lezaras(const QString &munka)
{
    if (!ujraprobal([&] { return QFile::remove(listaUt(munka)); }))
        fajlIras(lezartUt(munka), {});
    else
        QDir(munka).removeRecursively();
}

bool azonosTartalom(const QString &egyik, const QString &masik)
{
    QFile a(egyik), b(masik);
    if (!a.open(QIODevice::ReadOnly) || !b.open(QIODevice::ReadOnly) || a.size() != b.size())
        return false;
    while (!a.atEnd())
        if (const QByteArray blokk = a.read(1 << 20); blokk.isEmpty() || blokk != b.read(blokk.size()))
            return false;
    return true;
}

// Going back may be broken off as well, and begins again then.
void visszavonas(const QString &munka)
{
    if (!QFile::exists(munka))
        return;
    if (!QFile::exists(listaUt(munka))) { // it was not begun, or nothing but the clearing was left
        QDir(munka).removeRecursively();
        return;
    }
    if (!QFile::exists(lezartUt(munka))) {
        QFile fajl(listaUt(munka));
        if (!ujraprobal([&] { return fajl.open(QIODevice::ReadOnly); }))
            throw IOHiba(IOKod::Foglalt, fajl.fileName());
        QDataStream adat(&fajl);
        for (std::size_t i = 0; !adat.atEnd(); ++i) {
            FajlCsere csere;
            bool volt = false;
            adat >> csere.uj >> csere.hova >> volt;
            FajlZar fajlZar(csere.hova);
            if (QFile::exists(regiUt(munka, i)))
                fajlZar.csere([&] { helyereTesz(regiUt(munka, i), csere.hova); });
            // From another disk the new file is copied, and removed there afterwards.
            else if (!volt && (!QFile::exists(csere.uj) || azonosTartalom(csere.uj, csere.hova)))
                QFile::remove(csere.hova);
        }
    }
    lezaras(munka);
}
} // namespace

void csoportosCsere(const QString &munka, const std::vector<FajlCsere> &cserek)
{
    const FajlZar zar(munka);
    visszavonas(munka);
    if (QFile::exists(munka)) // what is left of an earlier exchange would be taken for this one's
        throw IOHiba(IOKod::Foglalt, munka);
    QDir().mkpath(munka);
    std::vector<bool> volt;
    {
        CsereFajl fajl(listaUt(munka));
        QDataStream adat(&fajl);
        for (const auto &[uj, hova] : cserek) {
            volt.push_back(QFile::exists(hova));
            adat << uj << hova << volt.back();
        }
        fajl.helyere();
    }
    try {
        for (std::size_t i = 0; i < cserek.size(); ++i) {
            const auto &[uj, hova] = cserek[i];
            FajlZar fajlZar(hova);
            if (QFile::exists(hova) != volt[i]) // someone else has just made or removed it
                throw IOHiba(IOKod::Foglalt, hova);
            if (volt[i])
                masodikNev(hova, regiUt(munka, i));
            fajlZar.csere([&] { helyereTesz(uj, hova); });
        }
        lezaras(munka);
    } catch (...) {
        visszavonas(munka);
        throw;
    }
}

void csereVisszavonasa(const QString &munka)
{
    if (!QFile::exists(munka))
        return;
    const FajlZar zar(munka);
    visszavonas(munka);
}
