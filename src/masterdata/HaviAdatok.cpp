#include "masterdata/HaviAdatok.h"

#include "platform/Kerdes.h"
#include "rules/Kieso.h"
#include "store/Datumok.h"
#include "store/DolgozoIndex.h"
#include "store/Hozzaferes.h"
#include "store/Szamok.h"

namespace
{
// The job that has a record in the month's file.
template <class T, class K> std::optional<Integer> adata(const Allomany<T> &allomany, int honap, const K &kie)
{
    const auto rekordok = allomany.munka(honap).rekordok();
    const auto hol = std::ranges::find_if(rekordok, [&](const T &r) { return Osszetartoznak(r, kie); });
    return hol == rekordok.end() ? std::nullopt : std::optional(hol->JVMssz);
}

template <class K>
HaviAdat rendezetlenEloleg(
    const K &kie, const std::function<bool(int)> &kell = [](int) { return true; })
{
    HaviAdat elso;
    for (const HBtype &e : HBfile.munka().rekordok()) {
        const int honap = std::max(e.honap(), 1);
        if (Osszetartoznak(e, kie) && kell(honap) && Kerekites(0, e.rendezve) != Kerekites(0, e.kifizetve()) &&
            (!elso || honap < elso.honap))
            elso = {.honap = honap, .eloleg = true};
    }
    return elso;
}

auto kimaradE(const Hatarnapok &uj, const Hatarnapok &eddig)
{
    return [=](int honap) {
        const Idoszak ho(honap);
        return !ho.erinti(uj.tol, uj.ig) && ho.erinti(eddig.tol, eddig.ig);
    };
}

template <class K> HaviAdat honapAdata(const K &kie, const std::function<bool(int)> &kell)
{
    for (int honap = 1; honap <= 12; ++honap) {
        if (!kell(honap))
            continue;
        auto munkakor = adata(BJfile, honap, kie);
        if (!munkakor)
            munkakor = adata(JRfile, honap, kie);
        const bool szamfejtes = munkakor.has_value();
        if (!munkakor)
            munkakor = adata(HMIfile, honap, kie);
        if (!munkakor)
            continue;
        if (FejlesztoiMod())
            uzenet(QString("%1/%2/%3 kódon %4 hónapban van %5.")
                       .arg(kie.ssz)
                       .arg(kie.jvssz)
                       .arg(*munkakor)
                       .arg(honap)
                       .arg(szamfejtes ? "számfejtés" : "munkaidő"));
        return {.honap = honap, .szamfejtes = szamfejtes, .munkaido = !szamfejtes};
    }
    return {};
}

template <class K> HaviAdat torlestGatlo(const K &kie, bool munkaidoIs)
{
    for (int honap = 1; honap <= 12; ++honap) {
        if (adata(BJfile, honap, kie))
            return {.honap = honap, .szamfejtes = true};
        if (munkaidoIs && adata(HMIfile, honap, kie))
            return {.honap = honap, .munkaido = true};
    }
    return {};
}
} // namespace

HaviAdat TorlestGatloAdat(const DOLGtype &dolgozo)
{
    const HaviAdat adat = torlestGatlo(dolgozo, false);
    return adat ? adat : rendezetlenEloleg(dolgozo);
}

HaviAdat TorlestGatloAdat(const JVtype &jogviszony)
{
    const HaviAdat adat = torlestGatlo(jogviszony, true);
    return adat ? adat : rendezetlenEloleg(jogviszony);
}

HaviAdat TorlestGatloAdat(const JVMtype &munkakor)
{
    return torlestGatlo(munkakor, true);
}

HaviAdat IdoszakonKivuliAdat(const Hatarnapok &uj, const JVtype &jogviszony, const Hatarnapok &eddig)
{
    const HaviAdat adat = honapAdata(jogviszony, kimaradE(uj, eddig));
    return adat ? adat : rendezetlenEloleg(jogviszony, kimaradE(uj, eddig));
}

HaviAdat IdoszakonKivuliAdat(const Hatarnapok &uj, const JVMtype &munkakor, const Hatarnapok &eddig)
{
    return honapAdata(munkakor, kimaradE(uj, eddig));
}

void ElteroSzamfejtesekJelzese(const JVtype &jogviszony, std::span<const JVMtype> munkakorok)
{
    QStringList honapok;
    for (const HonapAdatok &honap : EvHonapjai()) {
        const auto elter = [&](HMItype munkaido) {
            return munkaido.hanyadik != 0 && std::ranges::any_of(munkakorok, [&](const JVMtype &m) {
                       return Osszetartoznak(munkaido, m) && AlkalmazashozIgazit(munkaido, honap.honap, jogviszony, m);
                   });
        };
        if (std::ranges::any_of(honap.munkaidok(jogviszony), elter))
            honapok += HonapNev(honap.honap);
    }
    if (!honapok.isEmpty())
        uzenet("Ezek a hónapok még a korábbi dátumokkal vannak számfejtve: " + honapok.join(", ") +
               ". Kérem, számfejtse újra őket! Lezárt hónapnál egyedi számfejtéssel rendezze a különbözetet!");
}

QString IdoszakUzenet(const QString &mi, const HaviAdat &adat)
{
    return QString("FIGYELEM! %1 így nem menthető, mivel van rögzítve kívül eső időszakra adat (%2 %3. hónapban))! "
                   "Kérjen segítséget a Forgalmazótól, ha nem tudja javítani!")
        .arg(mi, adat.szamfejtes ? "bérszámfejtés és tárolt munkaidő"
                 : adat.eloleg   ? "még le nem vont heti előleg"
                                 : "tárolt munkaidő")
        .arg(adat.honap);
}
