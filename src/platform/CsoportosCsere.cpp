#include "platform/CsoportosCsere.h"
#include "platform/CsereFajl.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"
#include "platform/Utvonal.h"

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

void megnyit(QFile &fajl)
{
    if (!ujraprobal([&] { return fajl.open(QIODevice::ReadOnly); }))
        throw IOHiba(IOKod::Foglalt, fajl.fileName());
}

QByteArray olvas(QFile &fajl, qint64 hossz)
{
    const QByteArray blokk = fajl.read(hossz);
    if (fajl.error() != QFile::NoError)
        throw IOHiba(fajl);
    return blokk;
}

bool azonosTartalom(const QString &egyik, const QString &masik)
{
    QFile a(egyik), b(masik);
    megnyit(a);
    megnyit(b);
    if (a.size() != b.size())
        return false;
    while (!a.atEnd())
        if (const QByteArray blokk = olvas(a, 1 << 20); blokk.isEmpty() || blokk != olvas(b, blokk.size()))
            return false;
    return true;
}

struct Bejegyzes {
    QString uj, hova;
    bool volt = false; // there was a file to replace
};

std::vector<Bejegyzes> lista(const QString &munka)
{
    QFile fajl(listaUt(munka));
    megnyit(fajl);
    const QByteArray tartalom = olvas(fajl, fajl.size());
    QDataStream adat(tartalom);
    std::vector<Bejegyzes> cserek;
    while (!adat.atEnd()) {
        Bejegyzes &b = cserek.emplace_back();
        adat >> b.uj >> b.hova >> b.volt;
    }
    if (adat.status() != QDataStream::Ok)
        throw IOHiba(IOKod::FajlVege, fajl.fileName());
    return cserek;
}

// Going back may be broken off as well, and begins again then. Whatever fails leaves the list and the old files there
// for the next time.
void visszavonas(const QString &munka)
{
    if (!QFile::exists(munka))
        return;
    if (!QFile::exists(listaUt(munka))) { // it was not begun, or nothing but the clearing was left
        QDir(munka).removeRecursively();
        return;
    }
    if (!QFile::exists(lezartUt(munka))) {
        const std::vector<Bejegyzes> cserek = lista(munka);
        for (std::size_t i = 0; i < cserek.size(); ++i) {
            const auto &[uj, hova, volt] = cserek[i];
            FajlZar fajlZar(hova);
            if (QFile::exists(regiUt(munka, i)))
                fajlZar.csere([&] { helyereTesz(regiUt(munka, i), hova); });
            // From another disk the new file is copied, and removed there afterwards.
            else if (!volt && QFileInfo(hova).isFile() && (!QFile::exists(uj) || azonosTartalom(uj, hova)) &&
                     !ujraprobal([&] { return QFile::remove(hova); }))
                throw IOHiba(IOKod::Foglalt, hova);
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
    mappaLetrehozas(munka); // a colleague may have to undo it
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
