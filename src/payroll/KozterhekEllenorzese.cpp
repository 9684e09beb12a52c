#include "masterdata/Szabadsag.h"
#include "payroll/SzamfejtesEllenorzes.h"

namespace
{
// Taxes that follow from an income alone, beside those of the wage.
struct JovedelemAdoi {
    const char *jovedelem;
    std::initializer_list<const char *> adok;
};
const JovedelemAdoi JOVEDELMEK_ADOI[] = {
    {"1258", {"51193"}}, {"1281", {"51191"}}, {"1291", {"51192"}},        {"1571", {"2141"}},
    {"1951", {"6103"}},  {"1952", {"6104"}},  {"1953", {"6105", "5114"}}, {"1958", {"6108", "5115"}},
};

QStringList hianyzoAdok(const Szamolas &sz)
{
    // As it was ticked: a tax can come to nothing, such as above a yearly maximum.
    const auto szerepel = [&](const char *kod) {
        return std::ranges::any_of(sz.alap.tetelek, [&](const MunkaTetel &t) { return t.jelolt && Eppen(kod)(t.kod); });
    };
    QStringList hianyok;
    for (const auto &[jovedelem, adok] : JOVEDELMEK_ADOI) {
        if (!VanErteke(sz, Eppen(jovedelem)))
            continue;
        QStringList hianyzok;
        for (const char *kod : adok)
            if (!szerepel(kod) && !(std::string_view(kod).starts_with("5119") && szerepel("5119"))) // of the whole base
                hianyzok += kod;
        if (!hianyzok.isEmpty())
            hianyok += QString("A(z) %1 jogcím mellől hiányzik az adója: %2. Kérem, vegye fel a bértáblába!")
                           .arg(jovedelem, hianyzok.join(", "));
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
constexpr const char *EGESZ_ADOALAP = " Az 5119 a teljes adóalapot terheli.";
constexpr AdoPar KIZARO_ADOK[] = {
    {"2011", "2019"},
    {"2111", "2112"},
    {"3113", "31131"},
    {"2121", "5119", " Ingó bérbeadás (1258) mellé az 51193 való."},
    {"5119", "51191", EGESZ_ADOALAP},
    {"5119", "51192", EGESZ_ADOALAP},
    {"5119", "51193", EGESZ_ADOALAP},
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
