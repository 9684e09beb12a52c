#include "rules/EvTabla.h"
#include "platform/Hiba.h"
#include "store/Allapot.h"

#include <QDir>

QStringList IsmertEvek()
{
    QStringList evek = QDir(EvTablakMappa).entryList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Name);
    evek.removeIf([](const QString &ev) { return !QFile::exists(QDir(EvTablakMappa).filePath(ev + "/torveny.tsv")); });
    return evek;
}

QString IndulasiEv()
{
    const QStringList evek = IsmertEvek();
    const QString idei = MaiDatum.left(4);
    return evek.contains(idei) ? idei : evek.constLast();
}

std::vector<EvTablaSor> EvTabla(const QString &ev, const QString &fajlnev)
{
    QFile fajl(QDir(EvTablakMappa).filePath(ev + "/" + fajlnev));
    if (!fajl.open(QIODevice::ReadOnly))
        throw IOHiba(fajl);
    QStringList sorok = QString::fromUtf8(fajl.readAll()).remove('\r').split('\n', Qt::SkipEmptyParts);
    const QStringList oszlopok = sorok.takeFirst().split('\t');
    std::vector<EvTablaSor> tabla;
    for (const QString &szoveg : sorok) {
        if (szoveg.trimmed().isEmpty()) // as spreadsheets leave them behind
            continue;
        const QStringList cellak = szoveg.split('\t');
        EvTablaSor sor;
        for (int i = 0; i < oszlopok.size(); ++i)
            sor[oszlopok[i]] = cellak.value(i);
        tabla.push_back(sor);
    }
    return tabla;
}
