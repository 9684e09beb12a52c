#include "payroll/LetiltasKonyveles.h"
#include "platform/Hiba.h"
#include "store/Katalogus.h"
#include "store/LevonasSzamfejtese.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
// Shares are given in hundredths of a per cent: three times 33.33 % mean the whole.
bool kerekites(double elteres, double levonas, std::span<const TKBtype> reszek)
{
    double lehet = 1;
    for (const TKBtype &resz : reszek)
        if (resz.fixft == 0)
            lehet += 0.5 + levonas * 0.00005;
    return std::abs(elteres) < lehet;
}

void elvesz(auto &&reszek, double mennyit) // from the last ones
{
    for (TKBtype &resz : reszek | std::views::reverse) {
        const double le = std::clamp<double>(mennyit, 0, resz.szamolt);
        resz.szamolt -= le;
        mennyit -= le;
    }
}

// The parts in whole forints, together as much as the deduction. What they leave goes to the order's own payee; what
// they exceed it by is taken from the last ones, but of what is beyond the debt the costs are paid first.
void kiegyenlites(std::vector<TKBtype> &reszek, const TKtype &letiltas, double levonas)
{
    if (reszek.empty())
        return;
    double koltseg = 0, torlesztes = 0;
    for (TKBtype &resz : reszek) {
        resz.szamolt = Kerekites(0, resz.szamolt);
        (resz.nemcs ? koltseg : torlesztes) += resz.szamolt;
    }
    if (const double legfeljebb = std::max(std::ceil(letiltas.hatra), levonas - koltseg);
        letiltas.hatra > 0 && torlesztes > legfeljebb) {
        elvesz(reszek | std::views::filter([](const TKBtype &resz) { return !resz.nemcs; }), torlesztes - legfeljebb);
        torlesztes = legfeljebb;
    }
    const double elteres = levonas - koltseg - torlesztes;
    if (elteres > 0 && !kerekites(elteres, levonas, reszek))
        reszek.push_back(SajatResz(letiltas, elteres));
    else if (elteres > 0)
        reszek.back().szamolt += elteres;
    else
        elvesz(reszek, -elteres);
    std::erase_if(reszek, [](const TKBtype &resz) { return resz.szamolt == 0; });
}

template <class T> auto ezABejegyzes(const T &tetel)
{
    return [&tetel](const TKtype &letiltas) { return letiltas.ssz == tetel.ssz && letiltas.hatsz == tetel.hatsz; };
}

// The order as it is stored now; the deduction was computed from what was owed then.
const TKtype &valtozatlan(std::span<const TKtype> letiltasok, const SzamfejtesAlap &alap, const TKMtype &levonas)
{
    const auto most = std::ranges::find_if(letiltasok, ezABejegyzes(levonas));
    const auto akkor = std::ranges::find_if(alap.letiltasok, ezABejegyzes(levonas));
    if (most == letiltasok.end() || akkor == alap.letiltasok.end() || most->hatra != akkor->hatra)
        throw Elutasitas("A számfejtés óta megváltozott a(z) \"" + SzokozTorles(levonas.hatsz) +
                         "\" határozatszámú letiltás. Kérem, számfejtse újra!");
    return *most;
}
} // namespace

void LetiltasokKonyvelese(const SzamfejtesAlap &alap, Szamfejtes &szamfejtes)
{
    if (szamfejtes.levonasok.empty())
        return;
    const BJtype &fej = szamfejtes.fej;
    const auto fajl = TKfile.munka();
    const auto letiltasok = fajl.rekordok();
    std::vector<TKMtype> mozgasok;
    std::vector<TKBtype> mindenResz;
    for (TKMtype &levonas : szamfejtes.levonasok) {
        const TKtype &letiltas = valtozatlan(letiltasok, alap, levonas);
        std::vector<TKBtype> reszek;
        std::ranges::copy_if(szamfejtes.bontasok, std::back_inserter(reszek),
                             [&](const TKBtype &resz) { return ezABejegyzes(resz)(letiltas); });
        kiegyenlites(reszek, letiltas, levonas.osszeg);
        double nemCsokkent = 0; // costs that are not part of the debt
        for (TKBtype &resz : reszek) {
            resz.jvssz = fej.jvssz;
            resz.hanyadik = fej.hanyadik;
            resz.ev = AktualisEv.toInt();
            resz.ho = alap.honap;
            if (resz.nemcs)
                nemCsokkent += resz.szamolt;
        }
        mindenResz.insert(mindenResz.end(), reszek.begin(), reszek.end());

        levonas.jvssz = fej.jvssz;
        levonas.hanyadik = fej.hanyadik;
        levonas.tartozasbol = letiltas.hatra > 0;
        mozgasok.push_back(levonas);
        if (nemCsokkent != 0) {
            mozgasok.push_back(levonas);
            mozgasok.back().osszeg = -nemCsokkent;
        }
        if (levonas.tartozasbol) {
            TKtype uj = letiltas;
            if (uj.ossz == 0) // without a total it would go on as a running obligation once it is paid off
                uj.ossz = uj.hatra;
            uj.hatra -= levonas.osszeg - nemCsokkent;
            fajl.felulir(&letiltas - letiltasok.data(), uj);
        }
    }
    szamfejtes.bontasok = mindenResz;
    TKBAfile.munka().hozzafuz(mindenResz);
    TKMfile.munka().hozzafuz(mozgasok);
}

void LetiltasokVisszavonasa(int honap, const BJtype &fej)
{
    const int ev = AktualisEv.toInt();
    TKBAfile.munka().torolMind([&](const TKBtype &r) {
        return r.ssz == fej.ssz && r.jvssz == fej.jvssz && r.hanyadik == fej.hanyadik && r.ev == ev && r.ho == honap;
    });
    const auto ove = [&](const TKMtype &m) { return m.ev == ev && m.ho == honap && LevontaE(fej, m); };
    const auto mozgasok = TKMfile.munka();
    for (const TKMtype &m : mozgasok.rekordok()) {
        if (!ove(m))
            continue;
        const auto visszaad = [&](TKtype &letiltas) {
            if (m.tartozasbol || letiltas.ossz != 0)
                letiltas.hatra += m.osszeg;
        };
        if (TKfile.munka().valtoztatElso(ezABejegyzes(m), visszaad))
            continue;
        if (const auto torolt = ToroltLetiltas(m.ssz, m.hatsz)) // which may be entered again
            TKfile.toroltek().valtoztat(*torolt, visszaad);
    }
    mozgasok.torolMind(ove);
}
