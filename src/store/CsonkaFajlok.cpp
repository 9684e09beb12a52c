#include "store/CsonkaFajlok.h"

#include "platform/Kerdes.h"
#include "store/Katalogus.h"

#include <QDir>
#include <QSet>

namespace
{
bool csonka(const RekordokFajlja &fajl)
{
    const auto maradek = [&fajl] { return QFileInfo(fajl.ut).size() % fajl.rekordMeret; };
    if (maradek() == 0)
        return false;
    qint64 most = 0; // somebody may just be writing it, or have been killed while doing so
    zavartalanul(fajl.ut, [&] { most = maradek(); });
    return most != 0;
}
} // namespace

void CsonkakJelzese(const std::vector<RekordokFajlja> &fajlok, bool visszatolthetok)
{
    static QSet<QString> jelezve;
    QStringList ujak;
    for (const RekordokFajlja &fajl : fajlok)
        if (csonka(fajl) && !jelezve.contains(fajl.ut)) {
            jelezve += fajl.ut;
            ujak += QDir::toNativeSeparators(fajl.ut);
        }
    if (!ujak.isEmpty())
        uzenet(QString("Sérült adatfájl: a vége hiányzik, ezért az összesítésekből is hiányozhatnak adatok. Kérem, ") +
               (visszatolthetok ? "töltse vissza a legutóbbi jó mentést!\n"
                                : "ellenőrizze, amit a program ennek az évnek az adataiból számol!\n") +
               ujak.join('\n'));
}

std::vector<RekordokFajlja> CegEvFajljai()
{
    QHash<QString, qsizetype> meretek; // by the name in capitals
    for (const AllomanyLeiras *allomany : AllomanyLeiras::osszes())
        if (allomany->hely == Hely::Ceg || allomany->hely == Hely::CegEv)
            for (const FajlResz &resz : CegEvReszei(*allomany))
                meretek[allomany->nev(resz).toUpper()] = allomany->meret;
    std::vector<RekordokFajlja> fajlok; // those that exist: listing the folders is quicker than looking for each
    for (const Hely hely : {Hely::Ceg, Hely::CegEv})
        for (const QFileInfo &fajl : QDir(HelyMappa(hely)).entryInfoList(QDir::Files))
            if (const qsizetype meret = meretek.value(fajl.fileName().toUpper()))
                fajlok.push_back({fajl.filePath(), meret});
    return fajlok;
}
