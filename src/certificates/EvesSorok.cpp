#include "certificates/EvesSorok.h"

#include "rules/BerOsszegek.h"
#include "rules/Jogcimcsoportok.h"
#include "rules/Torveny.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

namespace
{
constexpr int ELKULONULTEK[] = {165, 167, 168, 173, 175}; // taxed apart; their columns begin with b)

bool egyike(int szam, std::span<const int> szamok)
{
    return std::ranges::find(szamok, szam) != szamok.end();
}

// Pay items that make no income of the consolidated tax base.
void tobbiTetel(std::map<int, EvesSorok::Sor> &sorok, const JRtype &tetel, const Torveny &torveny)
{
    using enum EvesSorok::Oszlop;
    const ShortString<8> &kod = tetel.kod;
    const double osszeg = Kerekites(0, tetel.sz_ert);
    const auto hozzaad = [&](const char *eleje, int sor, EvesSorok::Oszlop oszlop) {
        if (kod.kezdodik(eleje))
            sorok[sor][oszlop] += osszeg;
    };
    for (const auto &[jovedelem, ado, sor] :
         {std::tuple("1958", "6108", 165), {"1951", "6103", 167}, {"1953", "6105", 173}}) {
        if (kod.kezdodik(jovedelem)) {
            const double alap = osszeg - EgeszreKerekites(tetel.ktsg_ft);
            sorok[sor][B] += osszeg;
            sorok[sor][C] += alap;
            sorok[sor][D] += Kerekites(0, alap * torveny.Szja / 100);
        }
        hozzaad(ado, sor, E);
    }
    hozzaad("6204", 45, B);
    hozzaad("6104", 56, A);
    hozzaad("1952", 56, B);
    if (AdoalapotCsokkentoTagdijE(kod)) { // is negative income
        sorok[55][B] -= osszeg;
    } else if (kod.kezdodik("9301")) {
        sorok[55][B] += osszeg;
        sorok[1][D] -= osszeg;
    }
}

void jovedelem(std::map<int, EvesSorok::Sor> &sorok, const Jovedelem &j, int sora)
{
    using enum EvesSorok::Oszlop;
    const auto hozzaad = [&](int szam) {
        EvesSorok::Sor &sor = sorok[szam];
        sor[D] += j.osszeg();
        if (egyike(szam, std::array{1, 4, 5})) // state no cost
            return;
        sor[B] += j.bevetel;
        sor[C] += j.koltseg;
        if (szam == 7 || szam == 8 || (szam == 6 && j.koltseg != 0))
            sor[A] = j.ktsgtip;
    };
    hozzaad(sora);
    if (IngatlanBerbeadasE(j.kod))
        hozzaad(8);
    if (sora == 16)
        sorok[57][B] += j.bevetel;
}
} // namespace

void EvesSorok::szamfejtes(const HonapAdatok &honap, const BJtype &fej, int Jovedelem::*sora)
{
    const Torveny &torveny = TorvenyEkkor(honap.honap);
    for (const Jovedelem &j : Jovedelmek(fej, honap.tetelek(fej)))
        jovedelem(sorok, j, j.*sora);
    for (const JRtype &tetel : honap.tetelek(fej))
        tobbiTetel(sorok, tetel, torveny);
    sorok[65][D] += OsszevontSZJA(fej);
    sorok[610][B] += EgeszreKerekites(fej.csalkedv);
    sorok[611][B] += EgeszreKerekites(fej.EHkedv);
    Sor &havi = sorok[HONAPOK + honap.honap];
    havi[A] += EgeszreKerekites(fej.aegbiztd);
    havi[B] += EgeszreKerekites(fej.egbiztd + fej.nyugdd);
    havi[C] += EgeszreKerekites(fej.csalkedvjar_t);
    havi[D] = havi[B] - havi[C];
}

void EvesSorok::hozott(const ADATtype &adat, const DolgozoIndex<JVtype> &jogviszonyok)
{
    const std::span ertekek(adat.ertek, D + 1);
    const bool ittKezdteAzEvet = std::ranges::any_of(jogviszonyok[adat.ssz], [&](const JVtype *jv) {
        return Egyike(adat.jvssz, {0, jv->jvssz}) && !UresDatumE(jv->belep) && jv->belep.szoveg() < EvElsoNapja();
    });
    if (!ittKezdteAzEvet && std::ranges::any_of(ertekek, [](double ertek) { return ertek != 0; }))
        korabbiMunkaltato = true;
    const int szam = CsakSzamjegyek(adat.kod).toInt();
    if (egyike(szam, std::array{18, 67, 176, HONAPOK_OSSZESEN})) // sums
        return;
    const int elso = egyike(szam, ELKULONULTEK) ? B : A;
    const bool kodos = egyike(szam, std::array{2, 3, 6, 610, 611}); // in column a), which is none of a sum
    for (int i = A; i <= D; ++i) {
        const double ertek = ertekek[i];
        if (ertek == 0 || (i == A && (szam == 7 || szam == 8)))
            continue;
        double &cella = sorok[szam][elso + i];
        cella = kodos && i == A ? ertek : cella + ertek;
    }
}

void EvesSorok::osszesites()
{
    for (const int sor : {1, 2, 3, 4, 5, 6, 7, 14, 16, 17}) // row 8 is a part of row 7
        sorok[18][D] += sorok[sor][D];
    const auto hozzaad = [&](int hova, int mit) {
        std::ranges::transform(sorok[hova], sorok[mit], sorok[hova].begin(), std::plus());
    };
    for (const int sor : ELKULONULTEK)
        hozzaad(176, sor);
    sorok[67][E] = sorok[176][E];
    for (const int honap : HonapTartomany())
        hozzaad(HONAPOK_OSSZESEN, HONAPOK + honap);
}
