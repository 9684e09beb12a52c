#include "payroll/Letiltas.h"
#include "masterdata/Letiltasok.h"
#include "payroll/Szamolas.h"
#include "platform/BegepeltSzam.h"
#include "platform/Hiba.h"

namespace
{
double letilthato(const BJtype &f, const Torveny &torveny)
{
    return f.efjell != EFJelleg::Nincs ? Jarandosag(f)
                                       : f.brutto + f.kifizj - AdoEsJarulek(f) - torveny.EKHOlevont / 100 * f.EKHOalap;
}

struct Resz {
    const TKBtype &adatok;
    double maradt; // of an amount a month

    double osszege(double levonas) const
    {
        return adatok.fixft != 0 ? std::min(levonas, maradt) : Kerekites(2, levonas * adatok.szaz / 100);
    }
};

std::vector<Resz> reszei(const TKtype &l, std::span<const TKBtype> mindenResz, const HaviLetiltasok &tobbi)
{
    std::vector<Resz> reszek;
    for (const TKBtype &resz : mindenResz) {
        if (resz.ssz != l.ssz || !(resz.hatsz == l.hatsz))
            continue;
        double maradt = resz.fixft;
        for (const TKBtype &levont : tobbi.reszek)
            if (levont.hatsz == resz.hatsz && levont.sorszam == resz.sorszam)
                maradt -= levont.szamolt;
        reszek.push_back({resz, std::max(maradt, 0.0)});
    }
    return reszek;
}

// What pays off the debt: the rest of it, with the costs that do not lower it. A running obligation has no end.
double zaroOsszeg(const TKtype &l, std::span<const Resz> reszek, double jovedelem)
{
    if (l.hatra <= 0)
        return std::numeric_limits<double>::infinity();
    const double tartozas = std::ceil(Kerekites(2, l.hatra));
    double osszeg = tartozas;
    for (double elozo = 0; osszeg > elozo && osszeg <= jovedelem;) { // costs in per cent are part of what they add to
        elozo = std::exchange(osszeg, tartozas);
        for (const Resz &resz : reszek)
            if (resz.adatok.nemcs)
                osszeg += Kerekites(0, resz.osszege(elozo));
    }
    return osszeg;
}

// Of the month: what an order has taken, and the income from which it did
struct Levont {
    double osszeg = 0, jovedelem = 0;
};

Levont levont(const TKtype &l, const HaviLetiltasok &tobbi, int honap)
{
    Levont eddig;
    for (const TKMtype &levonas : tobbi.levonasok) {
        if (!(levonas.hatsz == l.hatsz) || LevontOsszeg(levonas) == 0)
            continue;
        eddig.osszeg += LevontOsszeg(levonas);
        for (const BJtype &fej : tobbi.fejek)
            if (Osszetartoznak(levonas, fej))
                eddig.jovedelem += letilthato(fej, TorvenyEkkor(honap));
    }
    return eddig;
}

// A percentage is taken from each payroll by itself, but the month as a whole gives no less than the month's amount,
// and not more because of it.
double haviOsszeg(const TKtype &l, double jovedelem, const Levont &eddig)
{
    const auto legalabb = [&](double mibol) {
        return std::max<double>(EgeszreKerekites(mibol * l.hszaz / 100), l.hmin);
    };
    const double osszeg = legalabb(jovedelem);
    return l.hmin == 0 ? osszeg : std::min(osszeg, legalabb(jovedelem + eddig.jovedelem) - eddig.osszeg);
}

double jovahagyas(const TKtype &l, double osszeg, double levonva)
{
    const QString eddig =
        levonva == 0 ? QString() : ",\nebben a hónapban már levonva: " + SzamFormazas(10, 0, levonva) + " Ft";
    const QString szoveg = VegSzokozTorles(l.kedvn) + " (" + VegSzokozTorles(l.hatsz) +
                           ")\nBeáll.: " + SzamFormazas(5, 2, l.hszaz) + "%, min. " + SzamFormazas(10, 0, l.hmin) +
                           " Ft,\nhátralévő tartozás: " + SzamFormazas(10, 0, l.hatra) + " Ft" + eddig +
                           "\nÖsszeg [Ft]:";
    const auto szam = [](const QString &begepelt) { return begepeltSzam(begepelt, Szamfajta::Osszeg); };
    const auto valasz =
        bekeres("Letiltás jóváhagyása", szoveg, SzamSzoveg(Kerekites(0, osszeg)), [&](const QString &b) {
            if (!szam(b))
                throw Elutasitas(nemSzam(b));
            if (*szam(b) < 0)
                throw Elutasitas("A levonás nem lehet negatív. Kérem, javítsa!");
        });
    return valasz ? szam(*valasz).value_or(osszeg) : osszeg;
}

void bontas(double osszeg, std::span<const Resz> reszek, std::vector<TKBtype> &hova)
{
    for (const Resz &resz : reszek)
        if (const double szamolt = resz.osszege(osszeg); szamolt != 0) {
            hova.push_back(resz.adatok);
            hova.back().szamolt = szamolt;
        }
}
} // namespace

void Letiltas::vonas(std::span<const TKtype> letiltasok, std::span<const TKBtype> reszek, const BJtype &fej, int honap,
                     std::vector<TKMtype> &levonasok, std::vector<TKBtype> &bontasok) const
{
    double maradt = jovedelem, levonva = 0;
    for (const TKtype &l : letiltasok) {
        if (!VanMitLevonni(l))
            continue;
        if (!l.aktiv) {
            uzenet("Nem fogom vonni a(z) \"" + SzokozTorles(l.hatsz) +
                   "\" határozatszámú letiltást, mivel azt deaktiválta! Amikor újra szeretné vonatni, ne felejtse majd "
                   "aktívra állítani!");
            continue;
        }
        const std::vector<Resz> sajatReszek = reszei(l, reszek, tobbi);
        const double zaro = zaroOsszeg(l, sajatReszek, jovedelem);
        const Levont eddig = levont(l, tobbi, honap);
        const double ajanlat = std::max(std::min({haviOsszeg(l, jovedelem, eddig), maradt, zaro}), 0.0);
        double osszeg = jovahagyas(l, ajanlat, eddig.osszeg);
        const auto megnevezes = [&] {
            return "Letiltás: " + VegSzokozTorles(l.kedvn) + " (" + VegSzokozTorles(l.hatsz) +
                   ") Érték: " + SzamSzoveg(osszeg) + " Ft,\n";
        };
        if (osszeg > zaro && kerdes(megnevezes() + "Ez több, mint a hátralévő tartozás (" + SzamSzoveg(l.hatra) +
                                    " Ft). Módosíthatom " + SzamSzoveg(zaro) + " Ft-ra?"))
            osszeg = zaro;
        const double vonhato = std::max(hatar - levonva, 0.0);
        if (osszeg > vonhato && kerdes(jovedelemNev + SzamFormazas(12, 0, jovedelem) + " Ft\n" + megnevezes() +
                                       "Ezzel a levonással túlfutnánk a maximálisan levonható összegen. Módosíthatom " +
                                       SzamSzoveg(vonhato) + " Ft-ra?"))
            osszeg = vonhato;
        if (osszeg == 0)
            continue;
        maradt -= osszeg;
        levonva += osszeg;
        bontas(osszeg, sajatReszek, bontasok);
        TKMtype levonas;
        levonas.ssz = l.ssz;
        levonas.ev = AktualisEv.toInt();
        levonas.ho = honap;
        levonas.hatsz = l.hatsz;
        levonas.osszeg = osszeg;
        levonas.jvssz = fej.jvssz;
        levonasok.push_back(levonas);
    }
}

void TartasiKotelezettseg(Szamolas &sz)
{
    BJtype &f = sz.fej;
    Letiltas letiltas;
    letiltas.jovedelem = letilthato(f, sz.torveny);
    if (sz.alap.letiltasok.empty() || letiltas.jovedelem <= 0)
        return;
    letiltas.tobbi = sz.alap.haviLetiltasok;
    // The smallest pension is left of the month's income, not of each payroll's.
    double megkapta = 0;
    for (const BJtype &fej : letiltas.tobbi.fejek)
        megkapta += letilthato(fej, sz.torveny);
    for (const TKMtype &levonas : letiltas.tobbi.levonasok)
        megkapta -= LevontOsszeg(levonas);
    double vedett = std::clamp(sz.torveny.Minimalnyugdij - megkapta, 0.0, sz.torveny.Minimalnyugdij);
    const bool vanMit =
        std::ranges::any_of(sz.alap.letiltasok, [](const TKtype &l) { return l.aktiv && VanMitLevonni(l); });
    if (letiltas.jovedelem < vedett && vanMit &&
        kockazatosKerdes("A nettó jövedelem alacsonyabb, mint a minimálnyugdíj. Szeretné a letiltást kézzel megadva "
                         "rögzíteni?"))
        vedett = 0;
    letiltas.hatar = std::min(Kerekites(0, letiltas.jovedelem / 2), letiltas.jovedelem - vedett);
    letiltas.vonas(sz.alap.letiltasok, sz.alap.bontasok, f, sz.honap, sz.levonasok, sz.bontasok);
    for (const TKMtype &levonas : sz.levonasok)
        f.egyeble += levonas.osszeg;
}
