#include "masterdata/Szabadsag.h"
#include "payroll/FedezetlenLevonasok.h"
#include "payroll/Szamolas.h"

// What the clerk is told of a finished payroll, in one message. Each function finds one kind of mistake and returns a
// sentence for each case; a new one is a row in the last function.

namespace
{
QString forint(double osszeg)
{
    return SzamFormazasElval(0, '\'', osszeg) + " Ft";
}

bool vanErteke(const Szamolas &sz, const std::function<bool(const ShortString<8> &)> &csoport)
{
    return std::ranges::any_of(sz.tetelek, [&](const JRtype &t) { return t.sz_ert != 0 && csoport(t.kod); });
}

auto eppen(const char *kod)
{
    return [kod](const ShortString<8> &masik) { return masik.bajtok().trimmed() == kod; };
}

QStringList fedezetlenLevonasok(const Szamolas &sz)
{
    const double tobbi = sz.tobbiHavi().jogviszonyban(sz.fej.jvssz).osszeg(Kifizetendo);
    const QString mik = FedezetlenLevonasok(sz.fej, {sz.tetelek.begin(), sz.tetelek.end()}, tobbi);
    if (mik.isEmpty())
        return {};
    return {"A bér nem fedezi ezeket a levonásokat: " + mik +
            ". Ha most nem vonja le őket, számfejtse újra, és vegye ki előlük a pipát!"};
}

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
        return std::ranges::any_of(sz.alap.tetelek, [&](const MunkaTetel &t) { return t.jelolt && eppen(kod)(t.kod); });
    };
    QStringList hianyok;
    for (const auto &[jovedelem, adok] : JOVEDELMEK_ADOI) {
        if (!vanErteke(sz, eppen(jovedelem)))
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
    if (sz.jogviszony.jvfajt == FoglMod::EKHO || !vanErteke(sz, EKHOjovedelemE) ||
        (vanErteke(sz, MunkaltatoiEKHOE) && vanErteke(sz, LevontEKHOE)))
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
        if (vanErteke(sz, eppen(egyik)) && vanErteke(sz, eppen(masik)))
            parok +=
                QString("A(z) %1 és a(z) %2 jogcím ugyanazt terheli kétszer: csak az egyik kell.").arg(egyik, masik) +
                tanacs;
    return parok;
}

QStringList tulajdonosBetegszabadsaga(const Szamolas &sz)
{
    if (sz.munkaido.betegszab == 0 || !VallalkozoE(sz.jogviszony))
        return {};
    return {
        "Vállalkozónak és tagnak nem jár betegszabadság, ezért nem számoltam. Ha táppénzen volt, a havi munkaidőben "
        "táppénzes napokat adjon meg!"};
}

// A month that is corrected after later ones were paid: the wage table may hold a raise that came after it.
QStringList azotaEmeltBer(const Szamolas &sz)
{
    if (sz.fej.modszer != Modszer::Normal)
        return {};
    const auto kesobbi = [&] {
        for (int honap = sz.honap + 1; honap <= 12; ++honap)
            if (!sz.elozmenyek.honap(honap).fejek(sz.jogviszony).empty())
                return true;
        return false;
    };
    QStringList berek;
    for (const MunkaTetel &t : sz.alap.tetelek) { // as the wage table has them: what is asked each month differs anyway
        if (!t.jelolt || t.erteke == 0 || !(AlapberJogcimE(t.kod) || EKHOalapberE(t.kod)))
            continue;
        double regi = t.erteke;
        for (const JRtype &torolt : sz.elozmenyek.toroltTetelek(sz.honap)(sz.munkakor))
            if (torolt.kod == t.kod && torolt.sz_ert != 0)
                regi = torolt.erteke;
        if (regi != t.erteke && kesobbi())
            berek +=
                QString("Az alapbér (%1) most %2, e hónap törölt számfejtésében %3 volt. Ha azóta emelték, a hónapra "
                        "a régi jár: állítsa be a bértáblában a számfejtés idejére!")
                    .arg(SzokozTorles(t.kod), forint(t.erteke), forint(regi));
    }
    return berek;
}

QStringList tobbGyermekKedvezmenye(const Szamolas &sz)
{
    if (sz.fej.CSKbeirt == 0 || !TobbGyermekKedvezmenye(sz.csalad, sz.honap))
        return {};
    return {
        "A családi kedvezmény összegei több eltartott utániak, mint ahány ebben a hónapban számít. Kérem, ellenőrizze "
        "a dolgozó családi adatait!"};
}
} // namespace

void SzamfejtesEllenorzes(const Szamolas &sz)
{
    QStringList eszrevetelek;
    for (const auto ellenoriz : {fedezetlenLevonasok, hianyzoAdok, ekhoBeallitasNelkul, ketszerFizetettAdok,
                                 tulajdonosBetegszabadsaga, azotaEmeltBer, tobbGyermekKedvezmenye})
        eszrevetelek += ellenoriz(sz);
    if (!eszrevetelek.isEmpty())
        uzenet(eszrevetelek.join("\n\n"));
}
