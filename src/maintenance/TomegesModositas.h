#pragma once
#include "store/Katalogus.h"

#include <map>

// The key of a record by value, to look it up in sets and maps.
template <KulcsosRekord T> auto RekordKulcsa(const T &rekord)
{
    return std::apply([](const auto &...mezok) { return std::tuple(mezok...); }, rekord.kulcs());
}
template <KulcsosRekord T> using RekordKulcs = decltype(RekordKulcsa(std::declval<T>()));

// Any change of a file of the year. When `modosit` says that there is one, a safety copy of the file is kept.
template <class T, class F> auto MasolattalModosit(const Allomany<T> &allomany, const FajlResz &resz, F modosit)
{
    std::invoke_result_t<F, std::vector<T> &> valtozott{};
    allomany.munka(resz).atir([&](std::vector<T> &rekordok) {
        valtozott = modosit(rekordok);
        if (valtozott)
            AutoMentes(allomany, resz); // the file still has the old records
    });
    return valtozott;
}

// Changes the records that a list has shown, each as it stands now: all of them or none. `rekordja` is the member that
// holds the record of a line, `kulcsa` what tells one record from another. False: a colleague has deleted one since, or
// `modosit` no longer finds in it what was listed.
template <KulcsosRekord T, class Sor, class F, class K = decltype(&RekordKulcsa<T>)>
[[nodiscard]] bool TomegesModositas(const Allomany<T> &allomany, const std::vector<Sor> &sorok, T Sor::*rekordja,
                                    F modosit, K kulcsa = &RekordKulcsa<T>)
{
    std::multimap<std::invoke_result_t<K, const T &>, const Sor *> varok;
    for (const Sor &sor : sorok)
        varok.emplace(kulcsa(sor.*rekordja), &sor);
    return MasolattalModosit(allomany, {}, [&](std::vector<T> &rekordok) {
        const std::vector<T> elotte = rekordok;
        for (T &r : rekordok)
            if (const auto hol = varok.find(kulcsa(r)); hol != varok.end() && modosit(r, *hol->second))
                varok.erase(hol);
        if (!varok.empty())
            rekordok = elotte;
        return varok.empty();
    });
}
// What the clerk is told then.
inline const QString SENKINEL_SEM = "Közben egy másik munkaállomáson módosították vagy törölték egyikük adatait, ezért "
                                    "senkinél sem változtattam semmit. A listát újratöltöm.";
