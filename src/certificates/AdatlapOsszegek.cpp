#include "certificates/AdatlapOsszegek.h"

#include "masterdata/Adattablak.h"
#include "payroll/BerOsszegek.h"
#include "store/Datumok.h"
#include "store/Szabalyok.h"
#include "store/Szamok.h"

namespace
{
using Sorok = std::map<int, AdatlapSor>;

// Pay items whose value stands in a column as it is. Codes are stored with blanks behind them: one that is written with
// them is meant exactly.
struct Besorolas {
    int sor;
    AdatlapOsszegek::Oszlop oszlop;
    std::vector<const char *> kodok;
};
const Besorolas BESOROLASOK[] = {
    {1,
     AdatlapOsszegek::D,
     {"110", "1111    ", "1112    ", "1117    ", "11171   ", "1118", "1119", "1128", "1129", "1130    ", "115", "116",
      "117", "119", "126", "198", "9009"}},
    {4, AdatlapOsszegek::D, {"127"}},
    {5, AdatlapOsszegek::D, {"120", "1401", "1402", "190"}},
    {14, AdatlapOsszegek::D, {"1291"}},
    {45, AdatlapOsszegek::B, {"6204"}},
    {55, AdatlapOsszegek::B, {"9301    "}},
    {56, AdatlapOsszegek::A, {"6104"}},
    {56, AdatlapOsszegek::B, {"1952"}},
    {57, AdatlapOsszegek::B, {"1811"}},
    {165, AdatlapOsszegek::A, {"1958"}},
    {165, AdatlapOsszegek::B, {"1958"}},
    {165, AdatlapOsszegek::C, {"6108"}},
    {165, AdatlapOsszegek::D, {"6108"}},
    {167, AdatlapOsszegek::A, {"1951"}},
    {167, AdatlapOsszegek::B, {"1951"}},
    {167, AdatlapOsszegek::C, {"6103"}},
    {167, AdatlapOsszegek::D, {"6103"}},
    {173, AdatlapOsszegek::A, {"1953"}},
    {173, AdatlapOsszegek::B, {"1953"}},
    {173, AdatlapOsszegek::C, {"6105"}},
    {173, AdatlapOsszegek::D, {"6105"}},
};

void bevetel(AdatlapSor &sor, double osszeg, double koltseg)
{
    sor[AdatlapOsszegek::B] += osszeg;
    sor[AdatlapOsszegek::C] += koltseg;
}

// Income of which a part was spent, with the kind of declaration that the cost rests on
void koltsegesJogcim(Sorok &sorok, const JRtype &tetel, double osszeg)
{
    const ShortString<8> &kod = tetel.kod;
    const double tetelKoltseg = EgeszreKerekites(tetel.ktsg_ft);
    const double koltseg =
        tetel.ktsg_sz != 0 && tetel.ktsg_ft == 0 ? EgeszreKerekites(osszeg * tetel.ktsg_sz / 100) : tetelKoltseg;
    if (kod.kezdodik("125"))
        for (int sor : {7, 8})
            if (sor == 7 || kod.kezdodik("1259")) {
                sorok[sor][AdatlapOsszegek::A] = tetel.ktsgtip;
                bevetel(sorok[sor], osszeg, koltseg);
            }
    if (kod.kezdodik("128"))
        bevetel(sorok[14], osszeg, tetelKoltseg);
    if (kod.kezdodik("1701"))
        bevetel(sorok[2], osszeg, tetelKoltseg);
    if (kod.kezdodik("1801"))
        bevetel(sorok[3], EgeszreKerekites(osszeg * tetel.SZJAalp / 100), tetelKoltseg);
    if (kod.kezdodik("1802"))
        bevetel(sorok[2], osszeg, tetel.SZJAalp == 0 && koltseg == 0 ? osszeg : koltseg);
    if (kod.kezdodik("1803", "17031"))
        bevetel(sorok[3], osszeg, osszeg);
    else if (kod.kezdodik("1804"))
        bevetel(sorok[3], osszeg, 0);
    else if (kod.kezdodik("1702", "1703")) {
        bevetel(sorok[6], osszeg,
                tetel.ktsg_ft != 0 ? tetel.ktsg_ft : Kerekites(0, (1 - tetel.SZJAalp / 100) * osszeg));
        if (tetel.ktsg_ft != 0 || tetel.SZJAalp != 100)
            sorok[6][AdatlapOsszegek::A] = tetel.ktsgtip;
    }
}

void besorol(Sorok &sorok, const JRtype &tetel)
{
    const ShortString<8> &kod = tetel.kod;
    const double osszeg = Kerekites(0, tetel.sz_ert);
    for (const auto &[sor, oszlop, kodok] : BESOROLASOK)
        if (std::ranges::any_of(kodok, [&](const char *eleje) { return kod.kezdodik(eleje); }))
            sorok[sor][oszlop] += osszeg;
    if (kod.kezdodik("16012") && CONFIGrek.kifizetohely)
        sorok[1][AdatlapOsszegek::D] += osszeg;
    if (kod.kezdodik("9301    "))
        sorok[1][AdatlapOsszegek::D] -= osszeg;
    if (kod.kezdodik("1953"))
        sorok[173][AdatlapOsszegek::B] -= tetel.ktsg_ft;
    if (kod.kezdodik("1958"))
        sorok[165][AdatlapOsszegek::B] -= tetel.ktsg_ft;
    if (kod.kezdodik("6304"))
        sorok[611][AdatlapOsszegek::B] += EgeszreKerekites(tetel.sz_alap);
    koltsegesJogcim(sorok, tetel, osszeg);
}

void szamfejtesek(Sorok &sorok, const Igazolando &kie)
{
    for (const HonapAdatok &honap : kie.adatok->honapok) {
        AdatlapSor &havi = sorok[ADATLAP_HONAPOK + honap.honap];
        for (const BJtype &fej : kie.fejek(honap)) {
            sorok[65][AdatlapOsszegek::D] += fej.szjam - fej.szjakem;
            sorok[610][AdatlapOsszegek::B] += EgeszreKerekites(fej.csalkedv);
            sorok[1][AdatlapOsszegek::D] += EgeszreKerekites(fej.tappenz);
            havi[AdatlapOsszegek::A] += EgeszreKerekites(fej.aegbiztd);
            havi[AdatlapOsszegek::B] += EgeszreKerekites(fej.egbiztd + fej.nyugdd);
            havi[AdatlapOsszegek::C] += EgeszreKerekites(fej.csalkedvjar_t);
        }
        havi[AdatlapOsszegek::D] = havi[AdatlapOsszegek::B] - havi[AdatlapOsszegek::C];
        for (const JRtype &tetel : kie.tetelek(honap))
            besorol(sorok, tetel);
    }
    for (int sor : {2, 3, 6, 7, 8, 14})
        sorok[sor][AdatlapOsszegek::D] += sorok[sor][AdatlapOsszegek::B] - sorok[sor][AdatlapOsszegek::C];
}

// What the employee has brought along
void hozottak(AdatlapOsszegek &adatlap, const Igazolando &kie)
{
    const auto sorszam = [](const auto &sor) { return int(SzovegbolSzam(sor.kod)); };
    QSet<int> ismertek;
    for (const TDEFtype &definicio : TDEFfile.munka(BelepesiAdatlap()).rekordok())
        ismertek.insert(sorszam(definicio));
    for (const ADATtype &hozott : kie.sajatok(kie.adatok->hozottak)) {
        const int szam = sorszam(hozott);
        if (szam == 18 || szam == 176) // sums
            continue;
        if (!ismertek.contains(szam)) {
            adatlap.ismeretlenek += SzokozTorles(hozott.kod);
            continue;
        }
        AdatlapSor &sor = adatlap.sorok[szam];
        for (std::size_t i = 0; i < std::size(hozott.ertek); ++i) {
            const double ertek = hozott.ertek[i];
            if (ertek == 0 || (i == AdatlapOsszegek::A && (szam == 7 || szam == 8)))
                continue;
            adatlap.korabbiMunkaltato = true;
            const bool kod = i == AdatlapOsszegek::A && QSet{2, 3, 6, 610, 611}.contains(szam);
            if (i < sor.size())
                sor[i] = kod ? ertek : sor[i] + ertek;
        }
    }
}

void osszesites(Sorok &sorok)
{
    const auto hozzaad = [&](int hova, int mit) {
        for (std::size_t i = 0; i < sorok[hova].size(); ++i)
            sorok[hova][i] += sorok[mit][i];
    };
    for (int sor : {1, 2, 3, 4, 5, 6, 7, 14, 16, 17}) // row 8 is a part of row 7
        sorok[18][AdatlapOsszegek::D] += sorok[sor][AdatlapOsszegek::D];
    for (int sor : {165, 167, 168, 173, 175})
        hozzaad(176, sor);
    std::ranges::transform(sorok[176], sorok[176].begin(), EgeszreKerekites);
    for (int honap : HonapTartomany())
        hozzaad(ADATLAP_HONAPOK_OSSZESEN, ADATLAP_HONAPOK + honap);
}
} // namespace

AdatlapOsszegek AdatlapGyujtes(const Igazolando &kie)
{
    AdatlapOsszegek adatlap;
    if (EgyszerusitettE(kie.jogviszony))
        adatlap.sorok[1][AdatlapOsszegek::D] = Kerekites(0, KifizetoiJuttatas(kie.evesOsszeg()));
    else
        szamfejtesek(adatlap.sorok, kie);
    hozottak(adatlap, kie);
    osszesites(adatlap.sorok);
    return adatlap;
}
