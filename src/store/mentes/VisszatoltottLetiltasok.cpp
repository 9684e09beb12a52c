#include "store/mentes/VisszatoltottLetiltasok.h"
#include "platform/Utvonal.h"
#include "store/Katalogus.h"
#include "store/LevonasSzamfejtese.h"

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

// Orders and what was deducted for them; the debts follow the deductions.
struct Letiltasok {
    std::vector<TKtype> letiltasok;
    std::vector<TKMtype> levonasok;

    Letiltasok(const QString &letiltasokUt, const QString &levonasokUt)
        : letiltasok(rekordok<TKtype>(letiltasokUt)), levonasok(rekordok<TKMtype>(levonasokUt))
    {
    }
    bool uresek() const { return letiltasok.empty() && levonasok.empty(); }
    void hozzaad(const TKMtype &levonas)
    {
        tartozas(levonas, -levonas.osszeg);
        levonasok.push_back(levonas);
    }
    bool elhagy(const std::function<bool(const TKMtype &)> &melyeket)
    {
        return std::erase_if(levonasok, [&](const TKMtype &levonas) {
                   const bool elmarad = melyeket(levonas);
                   if (elmarad)
                       tartozas(levonas, levonas.osszeg);
                   return elmarad;
               }) > 0;
    }

private:
    void tartozas(const TKMtype &levonas, double valtozas)
    {
        for (TKtype &letiltas : letiltasok)
            if (letiltas.ssz == levonas.ssz && letiltas.hatsz == levonas.hatsz &&
                (levonas.tartozasbol || letiltas.ossz != 0))
                letiltas.hatra += valtozas;
    }
};

// The company's payrolls by year and month, read once.
class Szamfejtesek
{
public:
    // Whether the payroll that has deducted this was taken back. Where the data of its year are missing, nothing tells.
    bool visszavontak(const TKMtype &levonas)
    {
        const std::map<int, std::vector<BJtype>> &honapok = evben(levonas.ev);
        const auto honap = honapok.find(levonas.ho);
        return !honapok.empty() &&
               (honap == honapok.end() ||
                std::ranges::none_of(honap->second, [&](const BJtype &fej) { return LevontaE(fej, levonas); }));
    }

private:
    const std::map<int, std::vector<BJtype>> &evben(int ev)
    {
        const auto [hol, uj] = m_evek.try_emplace(ev);
        const CegEv melyik{.ev = QString::number(ev)};
        for (int honap = 1; uj && honap <= 12; ++honap) {
            auto fejek = rekordok<BJtype>(BJfile.ut(honap, melyik));
            // A month whose payrolls were all taken back is not missing.
            if (!fejek.empty() || QFileInfo(BJfile.toroltUt(honap, melyik)).size() > 0)
                hol->second[honap] = std::move(fejek);
        }
        return hol->second;
    }

    std::map<int, std::map<int, std::vector<BJtype>>> m_evek;
};
} // namespace

bool LetiltasokMegtartasa(const QDir &kibontva)
{
    const auto csomagban = [&](const QString &ut) { return utvonal({kibontva.path(), QFileInfo(ut).fileName()}); };
    const QString letiltasokUt = csomagban(TKfile.ut()), levonasokUt = csomagban(TKMfile.ut());
    const auto csomagba = [&](const Letiltasok &mik) {
        RekordFile<TKtype>(letiltasokUt).atir([&](auto &mind) { mind = mik.letiltasok; });
        RekordFile<TKMtype>(levonasokUt).atir([&](auto &mind) { mind = mik.levonasok; });
    };
    Letiltasok mentettek(letiltasokUt, levonasokUt), mostaniak(TKfile.ut(), TKMfile.ut());

    const auto visszaterE = [ev = AktualisEv.toInt()](const TKMtype &levonas) { return levonas.ev == ev; };
    std::set<decltype(azonosito(TKMtype()))> ismertek;
    for (const TKMtype &levonas : mentettek.levonasok)
        ismertek.insert(azonosito(levonas));
    const bool masEvHasznalja =
        kesobbiEvNyitva() || std::ranges::any_of(mostaniak.levonasok, [&](const TKMtype &levonas) {
            return !visszaterE(levonas) && !ismertek.contains(azonosito(levonas));
        });
    if (masEvHasznalja)
        QFile::remove(csomagban(DKfile.ut()));
    if (!masEvHasznalja || mostaniak.uresek()) {
        Szamfejtesek szamfejtesek;
        if (mentettek.elhagy([&](const TKMtype &l) { return !visszaterE(l) && szamfejtesek.visszavontak(l); }))
            csomagba(mentettek);
        return false;
    }

    mostaniak.elhagy(visszaterE);
    for (const TKMtype &levonas : mentettek.levonasok | std::views::filter(visszaterE))
        mostaniak.hozzaad(levonas);
    csomagba(mostaniak);
    for (const QString &marad : {TKfile.toroltUt(), TKBfile.ut(), TKBfile.toroltUt()})
        QFile::remove(csomagban(marad));
    return !std::ranges::equal(
        mostaniak.letiltasok, mentettek.letiltasok,
        [](const TKtype &egyik, const TKtype &masik) { return std::memcmp(&egyik, &masik, sizeof egyik) == 0; });
}
