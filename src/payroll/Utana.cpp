#include "payroll/Szamolas.h"
#include "rules/SzochoKedvezmenyek.h"

// What the employer pays on the wage: social contribution tax with its allowances, health service contribution,
// vocational training contribution.

namespace
{
struct Utana {
    Szamolas &sz;
    BJtype &f = sz.fej;
    double kihagyott = 0;       // does not earn the allowances
    double elvalasztott = 0;    // 11562 items
    bool szakkCsokkent = false; // an allowance lowers the vocational contribution too,
    bool gyedUtan = false;      // one without regard to the daily hours,
    bool nagyHatar = false;     // or one with a high limit
    double felhasznalt = 0;     // the part of an allowance that the month's other payrolls have used

    void kihagyottak();
    void kedvezmeny(JRtype &t);
    void egeszsegugyi(JRtype &t) const;
    void tetel(MunkaTetel &t);
    void mostErvenyesitendo(JRtype &t, double legfeljebb);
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
    if (f.betegsz > 0 && CONFIGrek.bsz44 == Betegszabadsag44::Kimarad)
        kihagyott = std::min<double>(kihagyott + f.betegsz, f.TBalap);
}

void Utana::kedvezmeny(JRtype &t)
{
    if (sz.munkakor.napiora == 0) {
        uzenet("Nincs megadva napi óraszám. Rossz lesz a szocadó kedvezmény kiszámítása!");
        t.sz_alap = 0;
        return;
    }
    const SzochoKedvezmeny &k = SzochoKedvezmenySora(t.kod);
    nagyHatar = nagyHatar || Egyike(k.szakkepzesi, {SzochoKedvezmeny::Kutato, SzochoKedvezmeny::Doktori});
    if (k.mertek == SzochoKedvezmeny::Kozfoglalkoztatott)
        return;
    double felso = SzochoKedvezmenyAlapHatar(k, sz.munkakor, sz.torveny);
    if (f.TBalap < felso)
        felso = std::max(f.TBalap - elvalasztott, 0.0);
    t.hmax = std::min<double>(t.hmax, Kerekites(0, felso * t.erteke / 100));
    t.sz_alap = std::min<double>(t.sz_alap, felso);
}

void Utana::egeszsegugyi(JRtype &t) const
{
    if (t.erteke != sz.torveny.EuSzolgJarulek)
        uzenet("EÜ szolgáltatási járulék alap értéke hibás! Rosszul van beállítva a bértábla! Kérjen segítséget a "
               "program forgalmazójától!");
    const double napi = sz.torveny.EuSzolgJarulekNapi;
    double napok = sz.munkaido.ledolgnap;
    if (sz.jogviszony.jelleg != Jelleg::SzovetkezetiVallalkozo) { // the others owe it for the month, not for their work
        const SzemelySzamfejtesei tobbi = sz.hasonloHavi();
        napok = sz.haviNapok(tobbi) - tobbi.osszeg(&BJtype::euszolg) / napi;
        // A payroll before the wage has taken the month for a whole one: only the wage knows the days that were lost.
        if (sz.munkaido.naptarinap == 0)
            napok = std::max(napok, 0.0);
        if (sz.munkaido.kiesonap == 0 && napok == 30) // the month's amount as it stands
            return;
    }
    t.sz_alap = napi;
    t.szorzo = napok;
    t.sz_ert = t.sz_alap * t.szorzo;
}

// An allowance of the month that other payrolls have taken is offered as far as it is left: by the hours of the job, or
// of a longer one that came before or after it, and of all relationships together by full ones.
void Utana::mostErvenyesitendo(JRtype &t, double legfeljebb)
{
    const auto ez = [&](const ShortString<8> &kod) { return kod == t.kod; };
    const SzemelySzamfejtesei tobbi = sz.tobbiHavi();
    const double osszesen = tobbi.tetelek(ez);
    if (osszesen == 0)
        return;
    const SzochoKedvezmeny &k = SzochoKedvezmenySora(t.kod);
    const auto keret = [&](double alap) {
        return k.mertek == SzochoKedvezmeny::Kozfoglalkoztatott
                   ? legfeljebb
                   : std::min(legfeljebb, Kerekites(0, alap * t.erteke / 100));
    };
    // Relationships that followed each other share the limit, as the jobs of one do.
    const SzemelySzamfejtesei kozos =
        tobbi.jogviszonyokban([&](Integer jvssz) { return jvssz == f.jvssz || !sz.egyidejuE(jvssz); });
    double hatar = keret(SzochoKedvezmenyAlapHatar(k, sz.munkakor, sz.torveny));
    for (const JVMtype &munkakor : sz.alap.munkakorok)
        if (kozos.osszeg([&](const BJtype &masik) { return Osszetartoznak(masik, munkakor); }) != 0)
            hatar = std::max(hatar, keret(SzochoKedvezmenyAlapHatar(k, munkakor, sz.torveny)));
    const double szamitott = t.sz_ert, eddig = kozos.tetelek(ez);
    const double tobbiErtek =
        kozos.osszeg([&](const BJtype &masik) { return Kerekites(0, masik.TBalap * t.erteke / 100); });
    const double maradt = std::min(hatar - eddig, keret(sz.torveny.*k.hatar) - osszesen);
    double ajanlat = KeretResze(std::max(maradt, 0.0), szamitott, tobbiErtek, eddig);
    if (szamitott < 0)
        ajanlat = std::min(ajanlat, 0.0);
    t.sz_ert = SzamBekeres(SzokozTorles(t.kod) + " kedvezményt már vettek igénybe ebben a hónapban",
                           "Most érvényesítendő kedv. összege:", ajanlat)
                   .value_or(ajanlat);
    if (std::abs(t.sz_ert) >= std::abs(szamitott))
        return;
    felhasznalt = 1 - Hanyados(t.sz_ert, szamitott);
    if (t.egyseg == Egyseg::Szazalek) // returns declare the base beside the amount
        t.sz_alap = Kerekites(0, Hanyados(t.sz_ert * 100, t.erteke));
}

void Utana::tetel(MunkaTetel &t)
{
    const bool szochoKedv = SzochoKedvezmenyE(t.kod);
    const double legfeljebb = t.hmax > 0 ? double(t.hmax) : std::numeric_limits<double>::infinity();
    t.sz_alap = JogcimErtekSzamitas(sz, t);
    if (szochoKedv) {
        t.sz_alap = std::clamp(t.sz_alap - kihagyott, std::min<double>(f.TBalap, 0), std::max<double>(f.TBalap, 0));
        kedvezmeny(t);
    }
    OsszegSzamitas(sz, t);
    if (EuSzolgJarulekE(t.kod))
        egeszsegugyi(t);
    HatarokKozott(sz, t);
    if (szochoKedv)
        mostErvenyesitendo(t, legfeljebb);
    if (SzochoE(t.kod))
        f.szocado += t.sz_ert;
    else if (EuSzolgJarulekE(t.kod))
        f.euszolg += t.sz_ert;
    else if (t.kod.kezdodik("5119"))
        f.UtanaEHO += EgeszreKerekites(t.sz_ert);
}

bool Utana::szakkFizeto() const
{
    return !KivasCeg(sz.honap) && CONFIGrek.vanszak && SzakkepzesiKoteles(sz.jogviszony);
}

void Utana::szakkepzesi(bool evas)
{
    const Torveny &torveny = sz.torveny;
    if (evas) { // a month
        f.SzakkAlapja = std::max(2 * torveny.Minimalber - sz.hasonloHavi().osszeg(&BJtype::SzakkAlapja), 0.0);
        f.Szakk = Kerekites(3, f.SzakkAlapja * torveny.SzakkSzazalek / 100);
        return;
    }
    f.SzakkAlapja = f.TBalap;
    if (szakkCsokkent) {
        // The limit of 4410 counts for 4416 here, too, whose own one is lower.
        const double teljes = nagyHatar ? torveny.KutatoHatar : torveny.SzochoKedvezmenyHatar;
        const auto hosszu = nagyHatar ? HosszuMunkaido::Aranyosan : HosszuMunkaido::HetiOrabol;
        const double felso = gyedUtan && !nagyHatar ? teljes : OrakSzerint(teljes, sz.munkakor, hosszu);
        const bool visszavett = f.TBalap < 0; // then the allowance knows its limit
        const double alap = f.TBalap - kihagyott - elvalasztott;
        const double kedvezmenyes = visszavett ? alap : std::clamp(alap, 0.0, felso);
        const double marad = f.TBalap - kedvezmenyes + Kerekites(0, felhasznalt * kedvezmenyes);
        f.SzakkAlapja = visszavett ? marad : std::max(marad, 0.0);
    }
    f.Szakk = Kerekites(3, torveny.SzakkSzazalek * f.SzakkAlapja / 100);
}
} // namespace

void UtanaFizetendok(Szamolas &sz, bool evas_szakk)
{
    Utana utana{sz};
    utana.kihagyottak();
    for (MunkaTetel &t : sz.tetelek) {
        if (!SzamolandoE(t))
            continue;
        const SzochoKedvezmeny &k = SzochoKedvezmenySora(t.kod);
        if (t.jelolt && !KivasCeg(sz.honap) &&
            Egyike(k.szakkepzesi, {SzochoKedvezmeny::Van, SzochoKedvezmeny::Kutato})) {
            uzenet("A szocho kedvezményre való tekintettel csökkentem a szakképzési hozzájárulást is.");
            utana.szakkCsokkent = true;
            utana.gyedUtan = utana.gyedUtan || !k.aranyos;
        }
        if (HatravanE(t) && !t.noveli && t.foglalk && !StartKedvezmenyE(t.kod) &&
            !(KivasCeg(sz.honap) && SzochoKedvezmenyE(t.kod)))
            utana.tetel(t);
    }
    if (utana.szakkFizeto())
        utana.szakkepzesi(evas_szakk);
    if (KivasCeg(sz.honap))
        sz.fej.szocado = sz.fej.EgyebSzochoKedv = sz.fej.SzakkAlapja = sz.fej.Szakk = 0;
}

void SzochobolVonandokOsszegyujtese(Szamolas &sz)
{
    BJtype &f = sz.fej;
    int db = 0;
    bool kartyara = f.RehabKedvAlap != 0;
    for (const MunkaTetel &t : sz.tetelek)
        if (t.mibol == Mibol::Szocho && SzamolandoE(t)) {
            f.EgyebSzochoKedv += t.sz_ert;
            db += t.sz_ert != 0;
        } else if (StartKedvezmenyE(t.kod) && t.sz_ert != 0)
            kartyara = true;
    if (db > 1 || (kartyara && f.EgyebSzochoKedv != 0))
        uzenet("A szociális hozzájárulási adó kedvezmények együttesen nem vehetők igénybe! Javítsa a beállítást!");
    if (std::abs(f.EgyebSzochoKedv) > std::abs(f.szocado)) {
        uzenet("Súlyos hiba! Több adókedvezmény van elszámolva, mint a szocadó összege! Keresse meg a hiba forrását!");
        f.EgyebSzochoKedv = f.szocado;
    }
}
