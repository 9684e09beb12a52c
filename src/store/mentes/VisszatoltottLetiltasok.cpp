#include "store/mentes/VisszatoltottLetiltasok.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"

#include <set>

namespace
{
template <class T> std::vector<T> rekordok(const QString &ut)
{
    if (!QFile::exists(ut))
        return {};
    const auto vannak = RekordFile<T>(ut).rekordok();
    return {vannak.begin(), vannak.end()};
}

bool kesobbiEvNyitva()
{
    return QFileInfo(DOLGfile.ut({}, {.ev = QString::number(AktualisEv.toInt() + 1)})).size() > 0;
}

auto azonosito(const TKMtype &levonas)
{
    return std::tuple_cat(levonas.kulcs(), std::tie(levonas.osszeg));
}
} // namespace

bool LetiltasokMegtartasa(const QDir &kibontva)
{
    const auto csomagban = [&](const QString &ut) { return utvonal({kibontva.path(), QFileInfo(ut).fileName()}); };
    const QString letiltasokUt = csomagban(TKfile.ut()), levonasokUt = csomagban(TKMfile.ut());
    const auto mentettLetiltasok = rekordok<TKtype>(letiltasokUt);
    const auto mentettLevonasok = rekordok<TKMtype>(levonasokUt);
    auto letiltasok = rekordok<TKtype>(TKfile.ut());
    auto levonasok = rekordok<TKMtype>(TKMfile.ut());

    const auto visszaterE = [ev = AktualisEv.toInt()](const TKMtype &levonas) { return levonas.ev == ev; };
    std::set<decltype(azonosito(mentettLevonasok[0]))> ismertek;
    for (const TKMtype &levonas : mentettLevonasok)
        ismertek.insert(azonosito(levonas));
    const bool masEvHasznalta = std::ranges::any_of(levonasok, [&](const TKMtype &levonas) {
        return !visszaterE(levonas) && !ismertek.contains(azonosito(levonas));
    });
    if ((letiltasok.empty() && levonasok.empty()) || (!masEvHasznalta && !kesobbiEvNyitva()))
        return false;

    const auto tartozas = [&](const TKMtype &levonas, double valtozas) {
        for (TKtype &letiltas : letiltasok)
            if (letiltas.ssz == levonas.ssz && letiltas.hatsz == levonas.hatsz &&
                (levonas.tartozasbol || letiltas.ossz != 0))
                letiltas.hatra += valtozas;
    };
    for (const TKMtype &levonas : levonasok | std::views::filter(visszaterE))
        tartozas(levonas, levonas.osszeg);
    std::erase_if(levonasok, visszaterE);
    for (const TKMtype &levonas : mentettLevonasok | std::views::filter(visszaterE)) {
        tartozas(levonas, -levonas.osszeg);
        levonasok.push_back(levonas);
    }
    RekordFile<TKtype>(letiltasokUt).atir([&](auto &mind) { mind = letiltasok; });
    RekordFile<TKMtype>(levonasokUt).atir([&](auto &mind) { mind = levonasok; });
    for (const QString &marad : {TKfile.toroltUt(), TKBfile.ut(), TKBfile.toroltUt()})
        QFile::remove(csomagban(marad));
    return !std::ranges::equal(letiltasok, mentettLetiltasok, [](const TKtype &egyik, const TKtype &masik) {
        return std::memcmp(&egyik, &masik, sizeof egyik) == 0;
    });
}
