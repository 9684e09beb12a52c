#include "payroll/Szamolas.h"

// What the employer pays on the wage: social contribution tax with its allowances, health service contribution,
// vocational training contribution.

namespace
{
struct Utana {
    Szamolas &sz;
    BJtype &f = sz.fej;
    const double napiora = sz.munkakor.napiora, hetiora = sz.munkakor.hetiora;
    double kihagyott = 0;       // does not earn the allowances
    double elvalasztott = 0;    // 11562 items
    bool szakkCsokkent = false; // an allowance lowers the vocational contribution too,
    bool gyedUtan = false;      // one without regard to the daily hours,
    bool nagyHatar = false;     // or one with a high limit

    void kihagyottak();
    double hatar(const JRtype &t) const;
    void kedvezmeny(JRtype &t);
    void egeszsegugyi(JRtype &t) const;
    void tetel(JRtype &t);
    double mostErvenyesitendo(const JRtype &t) const;
    bool szakkFizeto() const;
    void szakkepzesi(bool evas);
};

void Utana::kihagyottak()
{
    for (const MunkaTetel &t : sz.tetelek) {
        if (t.noveli && t.TBalap != 0 && JogcimCsoport125E(t.kod))
            kihagyott += t.sz_ert;
        if (Jogcim11562E(t.kod))
            elvalasztott += t.sz_ert;
    }
    if (f.betegsz > 0 && CONFIGrek.bsz44 == 2)
        kihagyott = std::min<double>(kihagyott + f.betegsz, f.TBalap);
}

double Utana::hatar(const JRtype &t) const
{
    double osszeg = t.kod.kezdodik("4404")   ? Kerekites(0, 2 * Minimalber)
                    : t.kod.kezdodik("4410") ? 500000
                    : t.kod.kezdodik("4416") ? 200000
                                             : 100000;
    if (hetiora < 40 && !t.kod.kezdodik("4404", "4405", "4406", "4411", "4412", "4413"))
        osszeg = Kerekites(0, napiora / 8 * osszeg);
    return f.TBalap < osszeg ? std::max(f.TBalap - elvalasztott, 0.0) : osszeg;
}

void Utana::kedvezmeny(JRtype &t)
{
    if (napiora == 0) {
        uzenet("Nincs megadva napi óraszám. Rossz lesz a szocadó kedvezmény kiszámítása!");
        t.sz_alap = 0;
        return;
    }
    nagyHatar = nagyHatar || t.kod.kezdodik("4410", "4416");
    if (t.kod.kezdodik("4411", "4412", "4413")) // public employment: only the amount is limited
        return;
    const double felso = hatar(t);
    t.hmax = std::min<double>(t.hmax, Kerekites(0, felso * t.erteke / 100));
    t.sz_alap = std::min<double>(t.sz_alap, felso);
}

void Utana::egeszsegugyi(JRtype &t) const
{
    if (t.erteke != 7320)
        uzenet("EÜ szolgáltatási járulék alap értéke hibás! Rosszul van beállítva a bértábla! Kérjen segítséget a "
               "program forgalmazójától!");
    const bool naponta = sz.jogviszony.jelleg == 18;
    if (!naponta && sz.munkaido.kiesonap == 0)
        return;
    t.sz_alap = EuSzolgJarulekNapi;
    t.szorzo = naponta ? sz.munkaido.ledolgnap : sz.szamitoNapok();
    t.sz_ert = t.sz_alap * t.szorzo;
}

double Utana::mostErvenyesitendo(const JRtype &t) const
{
    double eddig = 0;
    for (const JRtype &tarolt : sz.elozmenyek.honap(sz.honap).tetelek(sz.jogviszony))
        if (tarolt.kod == t.kod)
            eddig += tarolt.sz_ert;
    if (eddig == 0)
        return t.sz_ert;
    return SzamBekeres(SzokozTorles(t.kod) + " kedvezményt már vettek igénybe ebben a hónapban",
                       "Most érvényesítendő kedv. összege:", t.sz_ert)
        .value_or(t.sz_ert);
}

void Utana::tetel(JRtype &t)
{
    const bool szochoKedv = t.kod.kezdodik("44");
    t.sz_alap = JogcimErtekSzamitas(sz, t);
    if (szochoKedv) {
        t.sz_alap = std::clamp<double>(t.sz_alap - kihagyott, std::min<double>(f.TBalap, 0), f.TBalap);
        kedvezmeny(t);
    }
    t.sz_ert = t.szamol == 8 ? t.szorzo * t.erteke : t.erteke * t.sz_alap;
    if (t.kod.kezdodik("3121"))
        egeszsegugyi(t);
    t.sz_ert = Szazalek(t, t.sz_ert);
    HatarokKozott(sz, t);
    if (szochoKedv)
        t.sz_ert = mostErvenyesitendo(t);
    if (t.kod.kezdodik("2121"))
        f.szocado += t.sz_ert;
    else if (t.kod.kezdodik("3121"))
        f.euszolg += t.sz_ert;
    else if (t.kod.kezdodik("5119"))
        f.UtanaEHO += EgeszreKerekites(t.sz_ert);
}

bool Utana::szakkFizeto() const
{
    return !sz.kivas() && CONFIGrek.vanszak && SzakkepzesiKoteles(sz.jogviszony);
}

void Utana::szakkepzesi(bool evas)
{
    if (evas) {
        f.SzakkAlapja = 2 * Minimalber;
        f.Szakk = Kerekites(3, 2 * Minimalber * 0.015);
        return;
    }
    f.SzakkAlapja = f.TBalap;
    if (szakkCsokkent) {
        const double felso = nagyHatar      ? 500000 * napiora / 8
                             : gyedUtan     ? 100000
                             : napiora <= 8 ? 100000 * napiora / 8
                                            : 100000 * hetiora / 40;
        const double kedvezmenyes = std::clamp(f.TBalap - kihagyott - elvalasztott, 0.0, felso);
        f.SzakkAlapja = std::max(f.TBalap - kedvezmenyes, 0.0);
    }
    f.Szakk = Kerekites(3, SzakkSzazalek * f.SzakkAlapja / 100);
}
} // namespace

void UtanaFizetendok(Szamolas &sz, bool evas_szakk)
{
    Utana utana{sz};
    utana.kihagyottak();
    for (MunkaTetel &t : sz.tetelek) {
        if (!SzamolandoE(t))
            continue;
        if (!sz.kivas() && t.kod.kezdodik("4405", "4407", "4408", "4410", "4414")) {
            uzenet("A szocho kedvezményre való tekintettel csökkentem a szakképzési hozzájárulást is.");
            utana.szakkCsokkent = true;
            utana.gyedUtan = utana.gyedUtan || t.kod.kezdodik("4405");
        }
        if (t.jelolt && !t.noveli && t.foglalk && t.sz_ert == 0 && !t.kod.kezdodik("4301", "4302") &&
            !(sz.kivas() && t.kod.kezdodik("44")))
            utana.tetel(t);
    }
    if (utana.szakkFizeto())
        utana.szakkepzesi(evas_szakk);
    if (sz.kivas())
        sz.fej.szocado = sz.fej.EgyebSzochoKedv = sz.fej.SzakkAlapja = sz.fej.Szakk = 0;
}

void SzochobolVonandokOsszegyujtese(Szamolas &sz)
{
    BJtype &f = sz.fej;
    int db = 0;
    for (const MunkaTetel &t : sz.tetelek)
        if (t.mibol == 8 && SzamolandoE(t)) {
            f.EgyebSzochoKedv += t.sz_ert;
            ++db;
        }
    if (db > 1)
        uzenet("A szociális hozzájárulási adó kedvezmények együttesen nem vehetők igénybe! Javítsa a beállítást!");
    if (std::abs(f.EgyebSzochoKedv) > std::abs(f.szocado)) {
        uzenet("Súlyos hiba! Több adókedvezmény van elszámolva, mint a szocadó összege! Keresse meg a hiba forrását!");
        f.EgyebSzochoKedv = f.szocado;
    }
}
