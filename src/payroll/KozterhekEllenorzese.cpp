#include "masterdata/Szabadsag.h"
#include "payroll/MunkaLista.h"
#include "payroll/SzamfejtesEllenorzes.h"
#include "rules/EvTabla.h"
#include "rules/KozpontiTablak.h"

namespace
{
using JovedelmekAdoi = std::map<ShortString<8>, std::vector<ShortString<8>>>;

// The delivered taxes that follow from an income alone, beside those of the wage.
const JovedelmekAdoi &jovedelmekAdoi()
{
    static std::map<QString, JovedelmekAdoi> evek; // by their folder
    const auto [hol, uj] = evek.try_emplace(EvTablakMappa + AktualisEv);
    if (uj)
        for (const JRtype &t : KozpontiJogcimek(AktualisEv))
            if (EgyJovedelemTerheE(t))
                hol->second[t.ajogc].push_back(t.kod);
    return hol->second;
}

QStringList hianyzoAdok(const Szamolas &sz)
{
    QStringList hianyok;
    for (const auto &[jovedelem, adok] : jovedelmekAdoi()) {
        if (!VanErteke(sz, [&](const ShortString<8> &kod) { return kod == jovedelem; }))
            continue;
        QStringList hianyzok;
        for (const ShortString<8> &kod : adok)
            if (!SzerepelE(sz.alap.tetelek, kod)) // as it was ticked: a tax can come to nothing
                hianyzok += SzokozTorles(kod);
        if (!hianyzok.isEmpty())
            hianyok += QString("A(z) %1 jogcím mellől hiányzik az adója: %2. Kérem, vegye fel a bértáblába!")
                           .arg(SzokozTorles(jovedelem), hianyzok.join(", "));
    }
    return hianyok;
}

QStringList ekhoBeallitasNelkul(const Szamolas &sz)
{
    if (sz.jogviszony.jvfajt == FoglMod::EKHO || !VanErteke(sz, EKHOjovedelemE) ||
        (VanErteke(sz, MunkaltatoiEKHOE) && VanErteke(sz, LevontEKHOE)))
        return {};
    return {
        "EKHO szerinti jövedelmet fizet, de a jogviszony foglalkoztatási módja nem EKHO, ezért hiányoznak a közterhei. "
        "Kérem, állítsa be a jogviszony lapon!"};
}

// Either of the two is owed, never both.
struct AdoPar {
    const char *egyik, *masik, *tanacs = "";
};
constexpr AdoPar KIZARO_ADOK[] = {
    {"2011", "2019"},
    {"2111", "2112"},
    {"3113", "31131"},
    {"2121", "5119", " Ingó bérbeadás (1258) mellé az 51193 való."},
};

QStringList ketszerFizetettAdok(const Szamolas &sz)
{
    QStringList parok;
    for (const auto &[egyik, masik, tanacs] : KIZARO_ADOK)
        if (VanErteke(sz, Eppen(egyik)) && VanErteke(sz, Eppen(masik)))
            parok +=
                QString("A(z) %1 és a(z) %2 jogcím ugyanazt terheli kétszer: csak az egyik kell.").arg(egyik, masik) +
                tanacs;
    return parok;
}

QStringList tulMagasCsaladiKedvezmeny(const Szamolas &sz)
{
    if (sz.fej.CSKbeirt == 0 || !TulMagasCsaladiKedvezmeny(sz.csalad, sz.honap))
        return {};
    return {
        "A családi kedvezmény összege több, mint ami ebben a hónapban az eltartottak száma és minősége szerint jár. "
        "Kérem, ellenőrizze a dolgozó családi adatait!"};
}
} // namespace

QStringList KozterhekEszrevetelei(const Szamolas &sz)
{
    return Eszrevetelek(sz, {hianyzoAdok, ekhoBeallitasNelkul, ketszerFizetettAdok, tulMagasCsaladiKedvezmeny});
}
