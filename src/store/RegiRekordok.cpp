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

template <> std::vector<BJtype> RegiRekordok(const QString &ut)
{
    return beolvas<BJtype>(ut, 816, 816);
}

template <> std::vector<JRtype> RegiRekordok(const QString &ut)
{
    auto rekordok = beolvas<JRtype>(ut, 512, 512);
    for (JRtype &rekord : rekordok)
        rekord.kodkocka = 0;
    return rekordok;
}

template <> std::vector<JVMtype> RegiRekordok(const QString &ut)
{
    return beolvas<JVMtype>(ut, 280, offsetof(JVMtype, gyedkezd));
}

template <> std::vector<CONFIGtype> RegiRekordok(const QString &ut)
{
    return beolvas<CONFIGtype>(ut, 284, 284);
}

template <> std::vector<TKMtype> RegiRekordok(const QString &ut)
{
    auto rekordok = beolvas<TKMtype>(ut, 48, 48);
    for (TKMtype &rekord : rekordok)
        if (rekord.ho > 100)
            rekord.ho = (rekord.ho - 1) % 100 + 1;
    return rekordok;
}
