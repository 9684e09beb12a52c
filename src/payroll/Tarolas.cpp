#include "payroll/Tarolas.h"
#include "masterdata/HaviAdatok.h"
#include "payroll/HetiEloleg.h"
#include "payroll/LetiltasKonyveles.h"
#include "payroll/Munkaido.h"
#include "platform/EgyuttIras.h"
#include "platform/Hiba.h"
#include "rules/Kieso.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"
#include "store/HasznalatiNaplo.h"
#include "store/Szamok.h"

namespace
{
// No amount is stored that is none; -0 becomes 0.
void osszegek(auto &rekord, const auto &mezok)
{
    for (const auto mezo : mezok) {
        if (!std::isfinite(rekord.*mezo))
            throw Hiba("Hibás összeg a számfejtésben, ezért nem tároltam.");
        rekord.*mezo += 0.0;
    }
}

void osszegek(Szamfejtes &sz)
{
    osszegek(sz.fej, BJ_OSSZEGEK);
    osszegek(sz.fej, BJ_RESZLETEK);
    for (MunkaTetel &t : sz.tetelek)
        osszegek(t, JR_OSSZEGEK);
}

// Some companies want the year in the place of the program's version.
QString verzioBelyeg()
{
    return CegreBeallitva("verzio_evbol") ? AktualisEv.right(1) + ".01.0000" : VerzioSzoveg();
}

void rogzitoBelyege(BJtype &fej)
{
    fej.rogzido = MaiDatum + " " + IdoSzoveg();
    fej.rogzito = KezeloAzonosito;
    fej.rogznev = KezeloNev;
    fej.PRver = verzioBelyeg();
}

// What the month or the year gives once was divided by what the person's other payrolls had used then.
void tobbiekEllenorzese(const SzamfejtesAlap &alap, const Szamfejtes &sz, Elozmenyek &elozmenyek)
{
    elozmenyek.frissit();
    const auto valtozott = [&](int honap, const QByteArray &lenyomat) {
        return TobbiSzamfejtes({&elozmenyek.honap(honap)}, alap).lenyomat() != lenyomat;
    };
    bool kozben = !alap.haviLenyomat.isEmpty() && valtozott(alap.honap, alap.haviLenyomat);
    for (std::size_t i = 0; i < sz.evesLenyomatok.size(); ++i)
        kozben = kozben || valtozott(int(i) + 1, sz.evesLenyomatok[i]);
    if (kozben)
        throw Elutasitas("A számfejtés óta megváltoztak a dolgozó további számfejtései. Kérem, számfejtse újra!");
}

void fejTarolasa(const SzamfejtesAlap &alap, BJtype &fej)
{
    rogzitoBelyege(fej);
    const auto fajl = BJfile.munka(alap.honap);
    const auto normalja = [&](const BJtype &masik) { return NormalSzamfejteseE(masik, alap.munkakor); };
    if (NormalE(fej) && std::ranges::any_of(fajl.rekordok(), normalja))
        throw Elutasitas("Ennek a munkakörnek közben elkészült a havi normál számfejtése.");
    fajl.hozzafuzSorszammal(fej);
}

void tetelekTarolasa(const SzamfejtesAlap &alap, Szamfejtes &sz)
{
    std::vector<JRtype> tetelek;
    for (MunkaTetel &t : sz.tetelek) {
        t.ssz = sz.fej.ssz;
        t.jvssz = sz.fej.jvssz;
        t.JVMssz = sz.fej.JVMssz;
        t.hanyadik = sz.fej.hanyadik;
        t.PRver = sz.fej.PRver;
        tetelek.push_back(t);
    }
    JRfile.munka(alap.honap).hozzafuz(tetelek);
}

double visszavontEloleg(auto &&tetelek)
{
    double osszeg = 0;
    for (const JRtype &t : tetelek)
        if (t.kod.kezdodik(HETI_ELOLEG_JOGCIM))
            osszeg += t.sz_ert;
    return osszeg;
}

// Lets the change go over the relationship's advances of the month and writes those that differ afterwards.
void hetiElolegek(int honap, const JVtype &jogviszony, const std::function<void(std::vector<HBtype> &)> &valtozas)
{
    const auto fajl = HBfile.munka();
    const auto mind = fajl.rekordok();
    std::vector<qsizetype> helyek;
    std::vector<HBtype> elolegek;
    for (const HBtype &b : mind)
        if (Osszetartoznak(b, jogviszony) && b.honap() == honap) {
            helyek.push_back(&b - mind.data());
            elolegek.push_back(b);
        }
    valtozas(elolegek);
    for (std::size_t i = 0; i < helyek.size(); ++i)
        if (elolegek[i].rendezve != mind[std::size_t(helyek[i])].rendezve)
            fajl.felulir(helyek[i], elolegek[i]);
}

void elolegekElszamolasa(const SzamfejtesAlap &alap, const Szamfejtes &sz)
{
    if (sz.fej.efjell != EFJelleg::Nincs) // withdraws none
        return;
    const double visszavont = visszavontEloleg(sz.tetelek);
    hetiElolegek(alap.honap, alap.jogviszony, [&](std::vector<HBtype> &elolegek) {
        if (HetiEloleg(elolegek, alap.honap) != alap.hetiEloleg)
            throw Elutasitas("A számfejtés óta megváltoztak a heti bérelőlegek. Kérem, számfejtse újra!");
        HetiElolegElszamolas(elolegek, visszavont);
    });
}

bool azonosNapok(const HMItype &egyik, const HMItype &masik)
{
    return std::memcmp(&egyik.napok, &masik.napok, sizeof egyik.napok) == 0 &&
           std::memcmp(&egyik.orak, &masik.orak, sizeof egyik.orak) == 0;
}

// It carries the day percentages that the calculation has asked for.
void munkaidoTarolasa(const SzamfejtesAlap &alap, Szamfejtes &sz)
{
    const auto fajl = HMIfile.munka(alap.honap);
    const auto mind = fajl.rekordok();
    const auto hol = std::ranges::find_if(
        mind, [&](const HMItype &m) { return m.hanyadik == 0 && Osszetartoznak(m, alap.munkakor); });
    HMItype tarolt = hol == mind.end() ? HMItype() : *hol;
    AlkalmazashozIgazit(tarolt, alap.honap, alap.jogviszony, alap.munkakor); // as it was calculated with
    if (hol == mind.end() || !azonosNapok(tarolt, alap.munkaido))
        throw Elutasitas("A számfejtés óta megváltozott a havi munkaidő. Kérem, számfejtse újra!");
    if (sz.munkaido.kulcs() != tarolt.kulcs())
        sz.munkaido = tarolt;
    sz.munkaido.hanyadik = sz.fej.hanyadik;
    fajl.felulir(hol - mind.begin(), sz.munkaido);
}

void munkaidoTorlese(int honap, const auto &ove, bool veglegesen)
{
    if (veglegesen)
        RekordFile<HMItype>(HMIfile.ut(honap), HMTRfile.ut(honap)).torolMind(ove);
    else
        while (HMIfile.munka(honap).valtoztatElso(ove, [](HMItype &m) { m.hanyadik = 0; }))
            ;
}
} // namespace

bool NormalSzamfejteseE(const BJtype &fej, const JVMtype &munkakor)
{
    return NormalE(fej) && Osszetartoznak(fej, munkakor);
}

const BJtype *NormalSzamfejtes(const HonapAdatok &honap, const JVMtype &munkakor)
{
    for (const BJtype &fej : honap.fejek(munkakor))
        if (NormalE(fej))
            return &fej;
    return nullptr;
}

bool HianyzikNormalSzamfejtes(const HonapAdatok &honap, HMItype naptar, const JVtype &jogviszony,
                              const JVMtype &munkakor)
{
    const Idoszak ho(honap.honap);
    if (!ho.erinti(jogviszony.belep, jogviszony.kilep) || !ho.erinti(munkakor.ervkezd, munkakor.ervvege) ||
        NormalSzamfejtes(honap, munkakor))
        return false;
    AlkalmazashozIgazit(naptar, honap.honap, jogviszony, munkakor);
    return std::ranges::count(naptar.napok, Integer(NapKod::Ledolgozott), &HMItype::Nap::kod) != 0;
}

const BJtype *UjraSzamfejtett(const HonapAdatok &honap, const SzamfejtesAlap &alap)
{
    return alap.modszer == Modszer::Normal && honap.honap == alap.honap ? NormalSzamfejtes(honap, alap.munkakor)
                                                                        : nullptr;
}

SzemelySzamfejtesei TobbiSzamfejtes(const std::vector<const HonapAdatok *> &honapok, const SzamfejtesAlap &alap)
{
    const BJtype *kiveve = nullptr;
    for (const HonapAdatok *honap : honapok)
        if (const BJtype *ujra = UjraSzamfejtett(*honap, alap))
            kiveve = ujra;
    return {honapok, alap.dolgozo.ssz, kiveve};
}

void SzamfejtesTarolasa(const SzamfejtesAlap &alap, Szamfejtes &szamfejtes, Elozmenyek &elozmenyek)
{
    Szamfejtes uj = szamfejtes;
    osszegek(uj);
    egyuttIr(HelyMappa(Hely::Ceg), [&] {
        NemToroltekEllenorzes(JVMfile, alap.munkakor);
        tobbiekEllenorzese(alap, uj, elozmenyek);
        fejTarolasa(alap, uj.fej);
        tetelekTarolasa(alap, uj);
        elolegekElszamolasa(alap, uj);
        if (NormalE(uj.fej))
            munkaidoTarolasa(alap, uj);
        LetiltasokKonyvelese(alap, uj);
    });
    szamfejtes = std::move(uj);
}

void SzamfejtesModositasa(int honap, BJtype &fej, const std::function<void(const BJtype &tarolt)> &ellenoriz)
{
    rogzitoBelyege(fej);
    if (!BJfile.munka(honap).valtoztatElso([&](const BJtype &f) { return f.kulcs() == fej.kulcs(); },
                                           [&](BJtype &tarolt) {
                                               if (LezartE(tarolt))
                                                   throw Elutasitas("A hónapot közben lezárták, ezért a számfejtés "
                                                                    "már nem módosítható.");
                                               ellenoriz(tarolt);
                                               tarolt = fej;
                                           }))
        throw Elutasitas("Nem tudtam az adatokat menteni! Feltétlenül hívja a forgalmazót!");
}

void SzamfejtesTorlese(int honap, const JVtype &jogviszony, const BJtype &fej, bool munkaidotIs)
{
    const auto ove = [&](const auto &r) {
        return r.ssz == fej.ssz && r.jvssz == fej.jvssz && r.hanyadik == fej.hanyadik;
    };
    egyuttIr(HelyMappa(Hely::Ceg), [&] {
        const auto fejek = BJfile.munka(honap);
        const bool megvan = fejek.valtoztatElso(ove, [](BJtype &f) {
            if (LezartE(f))
                throw Elutasitas("A hónapot közben lezárták, ezért a számfejtés már nem törölhető.");
            f.torlido = MaiDatum + " " + IdoSzoveg();
        });
        if (!megvan)
            throw Elutasitas("Ezt a számfejtést közben már törölték.");
        fejek.torolMind(ove);
        munkaidoTorlese(honap, ove, munkaidotIs);

        const auto tetelek = JRfile.munka(honap);
        const double visszavont = visszavontEloleg(tetelek.rekordok() | std::views::filter(ove));
        tetelek.torolMind(ove);
        if (visszavont != 0)
            hetiElolegek(honap, jogviszony,
                         [&](std::vector<HBtype> &elolegek) { HetiElolegVisszaadas(elolegek, visszavont); });
        LetiltasokVisszavonasa(honap, fej);
        HNiras("Számfejtés törlése: (" + QString::number(fej.ssz) + "/" + QString::number(fej.jvssz) + ") " +
               jogviszony.azon);
    });
}
