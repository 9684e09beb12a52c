#include "store/RegiRekordok.h"

namespace
{
// `masolt` bytes of each record count; the rest of it is padding.
template <class T> std::vector<T> beolvas(const QString &ut, qsizetype meret, qsizetype masolt)
{
    QFile fajl(ut);
    if (!fajl.open(QIODevice::ReadOnly))
        throw IOHiba(fajl);
    std::vector<T> rekordok(std::size_t(fajl.size() / meret), T{});
    for (T &rekord : rekordok)
        if (fajl.read(reinterpret_cast<char *>(&rekord), masolt) != masolt || fajl.skip(meret - masolt) < 0)
            throw IOHiba(fajl);
    return rekordok;
}
} // namespace

void HosszEllenorzes(const QString &ut, int ev, qsizetype meret)
{
    if (QFileInfo(ut).size() % meret != 0)
        throw Elutasitas(QString("A %1. évi %2 fájl sérült, ezért nem olvasható. Kérem, töltse vissza a legutóbbi jó "
                                 "mentést!")
                             .arg(ev)
                             .arg(QFileInfo(ut).fileName()));
}

template <> std::vector<BJtype> RegiRekordok(const QString &ut)
{
    return beolvas<BJtype>(ut, ROVID_REKORD<BJtype>, ROVID_REKORD<BJtype>);
}

template <> std::vector<JRtype> RegiRekordok(const QString &ut)
{
    auto rekordok = beolvas<JRtype>(ut, ROVID_REKORD<JRtype>, ROVID_REKORD<JRtype>);
    for (JRtype &rekord : rekordok)
        rekord.kodkocka = 0;
    return rekordok;
}

template <> std::vector<JVMtype> RegiRekordok(const QString &ut)
{
    return beolvas<JVMtype>(ut, ROVID_REKORD<JVMtype>, offsetof(JVMtype, gyedkezd));
}

template <> std::vector<CONFIGtype> RegiRekordok(const QString &ut)
{
    return beolvas<CONFIGtype>(ut, ROVID_REKORD<CONFIGtype>, ROVID_REKORD<CONFIGtype>);
}

template <> std::vector<TKMtype> RegiRekordok(const QString &ut)
{
    auto rekordok = beolvas<TKMtype>(ut, 48, 48);
    for (TKMtype &rekord : rekordok)
        if (rekord.ho > 100)
            rekord.ho = (rekord.ho - 1) % 100 + 1;
    return rekordok;
}
