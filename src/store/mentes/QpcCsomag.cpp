#include "store/mentes/QpcCsomag.h"
#include "platform/FajlZar.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"
#include "platform/Kodlap.h"
#include "platform/Utvonal.h"

#include <QDir>
#include <numeric>

namespace
{
constexpr qsizetype BLOKK = 64000; // no run goes on into the next block
constexpr uchar JEL = 0xFB;
constexpr qsizetype LEGHOSSZABB = 0xFFFFFF;

uchar ellenorzo(QByteArrayView adat)
{
    return std::accumulate(adat.begin(), adat.end(), uchar(0), [](uchar x, char c) { return uchar(x ^ uchar(c)); });
}

QByteArray haromBajt(qsizetype szam)
{
    const char bajtok[] = {char(szam >> 16), char(szam >> 8), char(szam)};
    return {bajtok, sizeof bajtok};
}

qsizetype haromBajtbol(QByteArrayView b)
{
    return uchar(b[0]) << 16 | uchar(b[1]) << 8 | uchar(b[2]);
}

// The file's own name behind the folders of whatever system has packed it.
QString csupaszNev(const QString &tarolt)
{
    return tarolt.mid(std::max(tarolt.lastIndexOf('\\'), tarolt.lastIndexOf('/')) + 1);
}

struct Tag {
    QString ut;  // of the packed file, ending in "QPC"
    QString nev; // the same without folders
    qsizetype hossz = 0;
    uchar ellenorzo = 0;
    QByteArray kodolt;
};

// No value when the package ends inside the member.
std::optional<Tag> kovetkezoTag(QFile &fajl)
{
    Tag tag;
    char nevHossz = 0;
    fajl.getChar(&nevHossz);
    const QByteArray nev = fajl.read(uchar(nevHossz)), fej = fajl.read(7);
    if (nev.size() != uchar(nevHossz) || fej.size() != 7)
        return {};
    tag.ut = kodlaprol(nev);
    tag.nev = csupaszNev(tag.ut);
    tag.hossz = haromBajtbol(fej.first(3));
    tag.ellenorzo = uchar(fej[6]);
    const qsizetype kodoltHossz = haromBajtbol(fej.mid(3, 3));
    tag.kodolt = fajl.read(kodoltHossz);
    if (tag.kodolt.size() != kodoltHossz)
        return {};
    return tag;
}
} // namespace

QByteArray QpcKodolas(QByteArrayView adat)
{
    QByteArray kodolt;
    for (qsizetype blokk = 0; blokk < adat.size(); blokk += BLOKK) {
        const auto vege = adat.begin() + std::min(blokk + BLOKK, adat.size());
        for (auto i = adat.begin() + blokk; i != vege;) {
            const auto futamVege = std::find_if(i, vege, [&](char c) { return c != *i; });
            const qsizetype futam = futamVege - i;
            if (futam >= 5 || uchar(*i) == JEL) {
                const char jelek[] = {char(JEL), *i, char(futam), char(futam >> 8)};
                kodolt.append(jelek, sizeof jelek);
            } else
                kodolt.append(futam, *i);
            i = futamVege;
        }
    }
    return kodolt;
}

std::optional<QByteArray> QpcDekodolas(QByteArrayView kodolt, qsizetype hossz)
{
    QByteArray adat;
    for (qsizetype i = 0; i < kodolt.size(); ++i) {
        qsizetype futam = 1;
        char ertek = kodolt[i];
        if (uchar(ertek) == JEL) {
            if (i + 3 >= kodolt.size())
                return {};
            ertek = kodolt[i + 1];
            futam = uchar(kodolt[i + 2]) | uchar(kodolt[i + 3]) << 8;
            i += 3;
        }
        if (adat.size() + futam > hossz) // damaged data must not fill the memory
            return {};
        adat.append(futam, ertek);
    }
    return adat.size() == hossz ? std::optional(adat) : std::nullopt;
}

void QpcIro::hozzaad(const QString &forras, const QString &ut)
{
    const QString eredeti = ut.isEmpty() ? forras : ut;
    QFile fajl(forras);
    if (!ujraprobal([&] { return fajl.open(QIODevice::ReadOnly); }))
        throw IOHiba(fajl);
    const QByteArray adat = fajl.read(LEGHOSSZABB + 1);
    const QByteArray kodolt = QpcKodolas(adat);
    if (fajl.error() != QFile::NoError)
        throw IOHiba(fajl);
    if (adat.size() > LEGHOSSZABB || kodolt.size() > LEGHOSSZABB)
        throw Hiba(eredeti + ": túl nagy a régi csomagoláshoz");
    QByteArray nev = kodlapra(QString(eredeti).replace('/', '\\')).chopped(3) + "QPC";
    nev = nev.right(255);
    m_csomag.write(char(nev.size()) + nev + haromBajt(adat.size()) + haromBajt(kodolt.size()) + char(ellenorzo(adat)));
    m_csomag.write(kodolt);
}

bool QpcCsomagE(const QString &csomag)
{
    QFile fajl(csomag);
    if (!fajl.open(QIODevice::ReadOnly))
        return false;
    const QByteArray eleje = fajl.read(256);
    const qsizetype nevHossz = eleje.isEmpty() ? 0 : uchar(eleje[0]);
    return nevHossz >= 3 && eleje.mid(nevHossz - 2, 3).toUpper() == "QPC";
}

QStringList qpcTagok(const QString &csomag)
{
    QFile fajl(csomag);
    QStringList utak;
    if (!fajl.open(QIODevice::ReadOnly))
        return {};
    while (!fajl.atEnd()) {
        const auto tag = kovetkezoTag(fajl);
        if (!tag)
            return {};
        utak += tag->ut;
    }
    return utak;
}

bool SzetPakolQPC(const QString &csomag, const QString &mappa, const Naplo &naplo)
{
    for (const char *sor : {"", "Megkezdem a kicsomagolást...", ""})
        naplo(sor);
    QFile fajl(csomag);
    if (!fajl.exists()) {
        for (const char *sor : {"", "Nincs lemez azonosító!", "*** A művelet megszakítva! ***", ""})
            naplo(sor);
        return false;
    }
    if (!ujraprobal([&] { return fajl.open(QIODevice::ReadOnly); }))
        throw IOHiba(fajl);
    bool hibas = false;
    const QString hova = QDir::toNativeSeparators(mappa + "/");
    while (!fajl.atEnd()) {
        const auto tag = kovetkezoTag(fajl);
        if (!tag) { // cut off
            hibas = true;
            break;
        }
        naplo(hova + tag->nev + " " + QString::number(tag->hossz) + " byte");
        haladas(tag->nev, int(100 * fajl.pos() / fajl.size()));
        const auto adat = QpcDekodolas(tag->kodolt, tag->hossz);
        if (!adat || ellenorzo(*adat) != tag->ellenorzo) {
            uzenet("Ellenőrző összeg hiba");
            hibas = true;
            continue;
        }
        try {
            const QString nev = tag->nev.chopped(std::min<qsizetype>(3, tag->nev.size())) + "DTA";
            if (tag->nev.size() <= 3 || !jofajlnev(nev))
                throw IOHiba(IOKod::NincsJog, tag->nev);
            fajlIras(utvonal({mappa, nev}), *adat);
        } catch (const IOHiba &) {
            uzenet(hova + tag->nev + " nem bontható ki.");
            throw;
        }
    }
    naplo("");
    naplo("Befejeztem a kicsomagolást.");
    if (hibas)
        naplo("*** A visszatöltés közben hiba történt. ***");
    naplo("");
    return !hibas;
}
