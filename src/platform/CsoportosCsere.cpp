#include "platform/CsoportosCsere.h"
#include "platform/CsereFajl.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"

#include <QDir>
#include <filesystem>

namespace
{
QString listaUt(const QString &munka)
{
    return munka + "/lista";
}

QString regiUt(const QString &munka, std::size_t i)
{
    return munka + "/" + QString::number(i);
}

// The old file under a second name; a copy where the disk knows no links.
void megorzes(const QString &fajl, const QString &hova)
{
    std::error_code hiba;
    std::filesystem::create_hard_link(QFileInfo(fajl).filesystemFilePath(), QFileInfo(hova).filesystemFilePath(), hiba);
    if (!hiba)
        return;
    QFile masolat(hova + ".felkesz");
    if (!QFile::copy(fajl, masolat.fileName()) || !masolat.open(QIODevice::ReadWrite) || !lemezre(masolat) ||
        !masolat.rename(hova))
        throw IOHiba(IOKod::Megtelt, fajl);
}

// Going back may be broken off as well, and begins again then.
void visszavonas(const QString &munka)
{
    QFile fajl(listaUt(munka));
    if (fajl.open(QIODevice::ReadOnly)) {
        QDataStream adat(&fajl);
        for (std::size_t i = 0; !adat.atEnd(); ++i) {
            FajlCsere csere;
            bool volt = false;
            adat >> csere.uj >> csere.hova >> volt;
            if (QFile::exists(regiUt(munka, i)))
                helyereTesz(regiUt(munka, i), csere.hova);
            else if (!volt && !QFile::exists(csere.uj))
                QFile::remove(csere.hova);
        }
        fajl.remove();
    }
    QDir(munka).removeRecursively();
}
} // namespace

void csoportosCsere(const QString &munka, const std::vector<FajlCsere> &cserek)
{
    csereVisszavonasa(munka);
    const FajlZar zar(munka);
    QDir().mkpath(munka);
    {
        CsereFajl fajl(listaUt(munka));
        QDataStream adat(&fajl);
        for (const auto &[uj, hova] : cserek)
            adat << uj << hova << QFile::exists(hova);
        fajl.helyere();
    }
    try {
        for (std::size_t i = 0; i < cserek.size(); ++i) {
            const auto &[uj, hova] = cserek[i];
            const FajlZar fajlZar(hova);
            if (QFile::exists(hova))
                megorzes(hova, regiUt(munka, i));
            helyereTesz(uj, hova);
        }
    } catch (...) {
        visszavonas(munka);
        throw;
    }
    QFile::remove(listaUt(munka));
    QDir(munka).removeRecursively();
}

void csereVisszavonasa(const QString &munka)
{
    if (!QFile::exists(munka))
        return;
    const FajlZar zar(munka);
    visszavonas(munka);
}
