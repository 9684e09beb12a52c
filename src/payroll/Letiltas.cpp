#include "payroll/Letiltas.h"
#include "masterdata/Letiltasok.h"
#include "payroll/Szamolas.h"

namespace
{
auto reszei(const TKtype &l, std::span<const TKBtype> reszek)
{
    return reszek |
           std::views::filter([&l](const TKBtype &resz) { return resz.ssz == l.ssz && resz.hatsz == l.hatsz; });
}

double reszOsszege(const TKBtype &resz, double levonas)
{
    return resz.fixft != 0 ? std::min<double>(levonas, resz.fixft) : Kerekites(2, levonas * resz.szaz / 100);
}

// What pays off the debt: the rest of it, with the costs that do not lower it. A running obligation has no end.
double zaroOsszeg(const TKtype &l, std::span<const TKBtype> reszek, double jovedelem)
{
    if (l.hatra <= 0)
        return std::numeric_limits<double>::infinity();
    const double tartozas = std::ceil(Kerekites(2, l.hatra));
    double osszeg = tartozas;
    for (double elozo = 0; osszeg > elozo && osszeg <= jovedelem;) { // costs in per cent are part of what they add to
        elozo = std::exchange(osszeg, tartozas);
        for (const TKBtype &resz : reszei(l, reszek))
            if (resz.nemcs)
                osszeg += Kerekites(0, reszOsszege(resz, elozo));
    }
    return osszeg;
}

double ajanlat(const TKtype &l, double jovedelem, double maradt, double zaro)
{
    double osszeg = l.hszaz != 0 ? std::max<double>(EgeszreKerekites(jovedelem * l.hszaz / 100), l.hmin) : l.hmin;
    return std::max(std::min({osszeg, maradt, zaro}), 0.0);
}

double jovahagyas(const TKtype &l, double osszeg)
{
    const QString szoveg = VegSzokozTorles(l.kedvn) + " (" + VegSzokozTorles(l.hatsz) +
                           ")\nBeáll.: " + SzamFormazas(5, 2, l.hszaz) + "%, min. " + SzamFormazas(10, 0, l.hmin) +
                           " Ft,\nhátralévő tartozás: " + SzamFormazas(10, 0, l.hatra) + " Ft\nÖsszeg [Ft]:";
    return SzamBekeres("Letiltás jóváhagyása", szoveg, Kerekites(0, osszeg)).value_or(osszeg);
}

void bontas(const TKtype &l, double osszeg, std::span<const TKBtype> reszek, std::vector<TKBtype> &hova)
{
    for (TKBtype resz : reszei(l, reszek)) {
        resz.szamolt = reszOsszege(resz, osszeg);
        if (resz.szamolt != 0)
            hova.push_back(resz);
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
        const double zaro = zaroOsszeg(l, reszek, jovedelem);
        double osszeg = jovahagyas(l, ajanlat(l, jovedelem, maradt, zaro));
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
        bontas(l, osszeg, reszek, bontasok);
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
    if (sz.alap.letiltasok.empty())
        return;
    BJtype &f = sz.fej;
    Letiltas letiltas;
    letiltas.jovedelem = f.brutto + f.kifizj - AdoEsJarulek(f) - sz.torveny.EKHOlevont / 100 * f.EKHOalap;
    double vedett = sz.torveny.Minimalnyugdij;
    if (letiltas.jovedelem < vedett && kerdes("A nettó jövedelem alacsonyabb, mint a minimálnyugdíj. Szeretné a "
                                              "letiltást kézzel megadva rögzíteni?"))
        vedett = 0;
    letiltas.hatar = std::min(Kerekites(0, letiltas.jovedelem / 2), letiltas.jovedelem - vedett);
    letiltas.vonas(sz.alap.letiltasok, sz.alap.bontasok, f, sz.honap, sz.levonasok, sz.bontasok);
    for (const TKMtype &levonas : sz.levonasok)
        f.egyeble += levonas.osszeg;
}
