#include "maintenance/Visszaallitas.h"
#include "maintenance/EllenorzoRutin.h"
#include "maintenance/TomegesModositas.h"
#include "masterdata/DolgozoFajljai.h"
#include "masterdata/Jogviszonyok.h"
#include "platform/EgyuttIras.h"
#include "rules/Keresesek.h"
#include "store/DolgozoIndex.h"
#include "store/HasznalatiNaplo.h"

#include <set>

namespace
{
template <class T> using Kulcsok = std::set<RekordKulcs<T>>;

template <class T> std::vector<T> utoljaraToroltek(const Allomany<T> &allomany)
{
    const auto toroltek = allomany.toroltek().rekordok();
    Kulcsok<T> megvannak;
    std::vector<T> utolsok;
    for (const T &r : toroltek | std::views::reverse)
        if (megvannak.insert(RekordKulcsa(r)).second)
            utolsok.push_back(r);
    std::ranges::reverse(utolsok);
    return utolsok;
}

// Within the caller's EgyuttIras. Returns the records that came back.
template <class T, class F> std::vector<T> visszatesz(const Allomany<T> &allomany, F kell, const FajlResz &resz = {})
{
    Kulcsok<T> megvannak;
    for (const T &r : allomany.munka(resz).rekordok())
        megvannak.insert(RekordKulcsa(r));
    std::vector<T> vissza;
    allomany.toroltek(resz).atir([&](std::vector<T> &toroltek) {
        for (auto r = toroltek.end(); r != toroltek.begin();)
            if (--r; kell(*r) && megvannak.insert(RekordKulcsa(*r)).second) {
                vissza.push_back(*r);
                r = toroltek.erase(r);
            }
    });
    if (vissza.empty())
        return vissza;
    allomany.munka(resz).atir([&](std::vector<T> &rekordok) {
        for (T &uj : vissza) {
            if constexpr (std::is_same_v<T, JVMtype>) // a job entered since may have got its identifier
                if (std::ranges::find(rekordok, uj.JVMazon, &JVMtype::JVMazon) != rekordok.end())
                    uj.JVMazon =
                        KovetkezoSorszam<JVMtype>(rekordok, &JVMtype::JVMazon, [](const JVMtype &) { return true; });
            // New records are appended with rising keys, so that this is where it had stood.
            rekordok.insert(std::ranges::find_if(rekordok, [&](const T &r) { return uj.kulcs() < r.kulcs(); }), uj);
        }
    });
    return vissza;
}

// His deletion left these in their files, but they may have been archived since: see ToroltDolgozokArchivalasa. They do
// not come back by themselves, as a clerk may have deleted them on purpose.
QString archivaltak(Integer ssz)
{
    QStringList mik;
    DolgozoFajljai([&](const auto &allomany, const FajlResz &, const FajlSorsa &sorsa) {
        const auto ove = [&](const auto &r) { return DolgozoSzama(r) == ssz; };
        if (*sorsa.neve && std::ranges::none_of(allomany.munka().rekordok(), ove) &&
            std::ranges::any_of(allomany.toroltek().rekordok(), ove))
            mik += sorsa.neve;
    });
    return mik.isEmpty() ? QString()
                         : "\nFIGYELEM! Ezeket az adatait korábban törölték vagy archiválták, ezért ha kellenek, vegye "
                           "fel újra: " +
                               mik.join(", ") + ".";
}

const QString KORABBAN_TOROLT = "\nHa olyan is visszakerült, amelyet korábban szándékosan törölt, kérem, törölje újra!";
} // namespace

std::vector<DOLGtype> ToroltDolgozok()
{
    return utoljaraToroltek(DOLGfile);
}

std::vector<JVtype> ToroltJogviszonyok()
{
    return utoljaraToroltek(JVfile);
}

QHash<Integer, DOLGtype> MindenDolgozo()
{
    QHash<Integer, DOLGtype> dolgozok;
    for (const DOLGtype &d : ToroltDolgozok())
        dolgozok[d.ssz] = d;
    for (const DOLGtype &d : DOLGfile.munka().rekordok())
        dolgozok[d.ssz] = d;
    return dolgozok;
}

QString DolgozoVisszaallitas(const DOLGtype &torolt)
{
    const auto ove = [&](const auto &r) { return DolgozoSzama(r) == torolt.ssz; };
    const QString visszakerult = egyuttIr(HelyMappa(Hely::Ceg), [&] {
        const auto vissza = visszatesz(DOLGfile, ove);
        if (vissza.empty())
            throw Elutasitas(QString("Nem állítható vissza, mert a %1 sorszámmal már van dolgozó!").arg(torolt.ssz));
        const QString adoazon = vissza.front().adoazon.szoveg().trimmed();
        for (const DOLGtype &d : DOLGfile.munka().rekordok())
            if (!adoazon.isEmpty() && !ove(d) && d.adoazon.szoveg().trimmed() == adoazon)
                throw Elutasitas(QString("Nem állítható vissza, mert az adóazonosítójával már van dolgozó: %1 (%2)!")
                                     .arg(DolgozoNeve(d).trimmed())
                                     .arg(d.ssz));
        QHash<const AllomanyLeiras *, std::size_t> visszakerultek;
        DolgozoFajljai([&](const auto &allomany, const FajlResz &resz, const FajlSorsa &sorsa) {
            if (sorsa.torlodik)
                visszakerultek[&allomany] += visszatesz(allomany, ove, resz).size();
        });
        HNiras(QString("Törölt dolgozó visszaállítása: (%1)").arg(torolt.ssz));
        return QString("A dolgozót visszaállítottam, vele %1 jogviszonyt és %2 jogviszony kiegészítő adatot.")
            .arg(visszakerultek[&JVfile])
            .arg(visszakerultek[&JVMfile]);
    });
    return visszakerult + KORABBAN_TOROLT + archivaltak(torolt.ssz);
}

QString JogviszonyVisszaallitas(const JVtype &torolt)
{
    const auto munkakorok = egyuttIr(HelyMappa(Hely::Ceg), [&] {
        if (std::ranges::none_of(DOLGfile.munka().rekordok(), [&](const DOLGtype &d) { return d.ssz == torolt.ssz; }))
            throw Elutasitas("Ennek a jogviszonynak nincs meg a dolgozója. Először a dolgozót állítsa vissza!");
        const auto vissza = visszatesz(JVfile, [&](const JVtype &jv) { return jv.kulcs() == torolt.kulcs(); });
        if (vissza.empty())
            throw Elutasitas("Nem állítható vissza, mert a dolgozónak már van ilyen sorszámú jogviszonya!");
        for (const JVtype &jv : JVfile.munka().rekordok())
            if (jv.jvssz != torolt.jvssz && AktivAzonosKoddal(jv, vissza.front()))
                throw Elutasitas("Nem állítható vissza, mert a dolgozónak már van ilyen kódú aktív jogviszonya!");
        HNiras(QString("Törölt jogviszony visszaállítása: (%1) ").arg(torolt.ssz) + torolt.azon);
        return visszatesz(JVMfile, [&](const JVMtype &m) { return Osszetartoznak(m, torolt); }).size();
    });
    return QString("A jogviszonyt visszaállítottam, vele %1 jogviszony kiegészítő adatot.").arg(munkakorok) +
           KORABBAN_TOROLT;
}

QString HianyzoMunkakorokVisszaallitasa()
{
    return EgyuttModosit("Törölt jv. kiegészítő adat helyreállítása", "visszaállítottam", [] {
        std::set<JVkulcs> hianyosak;
        for (const JVtype &jv : JVfile.munka().rekordok())
            hianyosak.insert(jv);
        for (const JVMtype &m : JVMfile.munka().rekordok())
            hianyosak.erase(m);
        return qsizetype(visszatesz(JVMfile, [&](const JVMtype &m) { return hianyosak.contains(m); }).size());
    });
}
