#include "taxexport/M30Osszegek.h"

#include "masterdata/Adattablak.h"
#include "payroll/BerOsszegek.h"
#include "payroll/Egyszerusitett.h"
#include "platform/Kerdes.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"
#include "store/Keresesek.h"
#include "store/Szamok.h"

namespace
{
using enum M30Osszegek::Oszlop;
using Sor = M30Osszegek::Sor;

// Pay items whose value stands in a column as it is. Codes are stored with blanks behind them: one that is written with
// them is meant exactly.
struct Besorolas {
    int sor;
    std::vector<M30Osszegek::Oszlop> oszlopok;
    std::vector<const char *> kodok;
};
const Besorolas BESOROLASOK[] = {
    {1,
     {D},
     {"110", "1111    ", "1112    ", "1117", "1118", "1119", "1128", "1129", "1130    ", "115", "116", "117", "119",
      "126", "9009"}},
    {3, {D}, {"1801"}},
    {5, {D}, {"120", "1401", "1402", "190"}},
    {14, {B, D}, {"1281"}},
    {45, {B}, {"6204"}},
    {56, {A}, {"6104"}},
    {56, {B}, {"1952"}},
    {165, {B}, {"1958"}},
    {165, {E}, {"6108"}},
    {167, {B}, {"1951"}},
    {167, {E}, {"6103"}},
    {173, {B}, {"1953"}},
    {173, {E}, {"6105"}},
};

// Columns b) to d) of these rows are revenue, cost and income; row 8 is a part of row 7.
constexpr int JOVEDELMEK[] = {2, 3, 4, 5, 6, 7, 8, 14, 16, 17};
constexpr int ELKULONULTEK[] = {165, 167, 168, 173, 175}; // taxed apart
constexpr int KEDVEZMENYEK[] = {45, 55, 57, 610, 611};

bool egyike(int szam, std::span<const int> szamok)
{
    return std::ranges::find(szamok, szam) != szamok.end();
}

class Gyujto
{
public:
    Gyujto(const M30Adatok &adatok, const DOLGtype &dolgozo, Integer jvssz, const ExportValasztas &valasztas)
        : m_adatok(adatok), m_dolgozo(dolgozo), m_jvssz(jvssz), m_valasztas(valasztas)
    {
    }
    M30Osszegek osszegek()
    {
        hozottak();
        for (const HonapAdatok &honap : m_adatok.honapok) {
            for (const BJtype &fej : honap.fejek(m_dolgozo))
                if (fej.efjell != 0 ? !m_valasztas.egyszerusitettNelkul : kell(fej))
                    szamfejtes(honap.honap, fej);
            for (const JRtype &tetel : honap.tetelek(m_dolgozo))
                if (kell(tetel))
                    besorol(honap.honap, tetel);
        }
        osszesites();
        return std::move(m_m30);
    }

private:
    template <class T> bool kell(const T &rekord) const { return m_jvssz == 0 || rekord.jvssz == m_jvssz; }
    QString nev() const { return DolgozoNeve(m_dolgozo); }

    void hozzaad(int sor, const Sor &osszegek)
    {
        std::ranges::transform(m_sorok[sor], osszegek, m_sorok[sor].begin(), std::plus());
    }
    // Revenue of which a part was spent
    void bevetel(int sor, double osszeg, double koltseg)
    {
        hozzaad(sor, {0, osszeg, koltseg});
        m_sorok[sor][D] = m_sorok[sor][B] - m_sorok[sor][C];
    }
    void hozottak();
    void szamfejtes(int honap, const BJtype &fej);
    void egyszerusitett(int honap, const BJtype &fej);
    void besorol(int honap, const JRtype &tetel);
    double koltseg(int honap, const JRtype &tetel);
    void osszesites();

    const M30Adatok &m_adatok;
    const DOLGtype &m_dolgozo;
    const Integer m_jvssz;
    const ExportValasztas &m_valasztas;
    M30Osszegek m_m30;
    std::map<int, Sor> &m_sorok = m_m30.sorok;
    double m_egyszerusitett = 0, m_mentesitett = 0; // payments of the year, and how much of them is free of tax
    bool m_mentesitesHiba = false, m_koltsegJelezve = false;
};

void Gyujto::hozottak()
{
    for (const ADATtype &hozott : m_adatok.hozottak(m_dolgozo)) {
        if (hozott.jvssz != m_jvssz && hozott.jvssz != 0)
            continue;
        const auto &[a, b, c, d, e, f] = hozott.ertek;
        if (a != 0 || b != 0 || c != 0 || d != 0)
            m_m30.korabbiMunkaltato = true;
        const int szam = CsakSzamjegyek(hozott.kod).toInt();
        if (szam == 1 || szam == 65)
            hozzaad(szam, {0, 0, 0, d});
        else if (egyike(szam, JOVEDELMEK))
            hozzaad(szam, {0, b, c, d});
        else if (egyike(szam, ELKULONULTEK)) // where the certificate has its columns one letter later
            hozzaad(szam, {0, a, b, c, d});
        else if (egyike(szam, KEDVEZMENYEK))
            hozzaad(szam, {0, b});
        else if (szam == 56)
            hozzaad(szam, {a, b});
        else if (szam > M30_HONAPOK && szam < M30_OSSZESEN)
            hozzaad(szam, {a, b, c, d});
    }
}

void Gyujto::szamfejtes(int honap, const BJtype &fej)
{
    if (fej.efjell != 0)
        egyszerusitett(honap, fej);
    m_sorok[65][D] += fej.szjam - fej.szjakem;
    m_sorok[610][B] += fej.csalkedv;
    m_sorok[611][B] += fej.EHkedv;
    Sor &havi = m_sorok[M30_HONAPOK + honap];
    havi[A] += EgeszreKerekites(fej.aegbiztd);
    havi[B] += EgeszreKerekites(fej.nyugdd + fej.egbiztd);
    havi[C] += EgeszreKerekites(fej.csalkedvjar_t);
    havi[D] = havi[B] - havi[C];
}

void Gyujto::egyszerusitett(int honap, const BJtype &fej)
{
    const double kifizetes = KifizetoiJuttatas(fej);
    m_sorok[1][D] += kifizetes;
    m_egyszerusitett += kifizetes;
    m_mentesitett += fej.EFOment;

    const JVMtype *munkakor = m_adatok.torzs.munkakorok.elso(fej);
    if (!munkakor)
        return;
    const double hatar = EgyszerusitettMentesites(fej, SzakkepzettMunkaE(m_dolgozo, *munkakor));
    if (fej.EFOment != hatar && (fej.EFOment != kifizetes || fej.EFOment > hatar))
        m_mentesitesHiba = true;
    if (m_mentesitesHiba && FejlesztoiMod())
        uzenet(nev() + " " + NullaToltes(honap, 2) + ". hó " + fej.efkezd + "-" + fej.efvege +
               " hiba! Ment.:" + SzamFormazas(10, 2, fej.EFOment) +
               " EFO max mentesített: " + SzamFormazas(12, 0, hatar) + " Kifiz.:" + SzamFormazas(10, 2, kifizetes));
}

// The part of a cost reimbursement or of a fee that was spent, and so is no income
double Gyujto::koltseg(int honap, const JRtype &tetel)
{
    const ShortString<8> &kod = tetel.kod;
    const double ertek = tetel.sz_ert;
    if (kod.kezdodik("1701", "17031") && tetel.SZJAalp == 0)
        return EgeszreKerekites(ertek);
    if (tetel.ktsg_ft != 0)
        return EgeszreKerekites(tetel.ktsg_ft);
    if (const double hanyad = EgeszreKerekites(ertek * tetel.ktsg_sz / 100); hanyad != 0)
        return hanyad;
    if (kod.kezdodik("1802") && tetel.SZJAalp == 0 &&
        kerdes(nev() + " dolgozó, " + NullaToltes(honap, 2) +
               ". hónap 1802 jogcím beállítása alapján az adóalaphoz 0% adódik, de nincs tárolt költség. Ezzel a "
               "beállítással a teljes összeg költségnek számít. A teljes kifizetést költségként szeretné kezelni "
               "(adómentes kifizetés volt)?"))
        return EgeszreKerekites(ertek);
    if (kod.kezdodik("1703") && !kod.kezdodik("17031") && tetel.SZJAalp != 100) {
        if (!std::exchange(m_koltsegJelezve, true))
            uzenet(nev() + "\nNem volt beállítva a ktsg a 1703 jogcímhez. Az adóalaphoz adandó % alapján kiszámoltam a "
                           "költséget, de feltétlen ellenőrizze az adatokat!");
        return EgeszreKerekites((1 - tetel.SZJAalp / 100) * ertek);
    }
    return 0;
}

void Gyujto::besorol(int honap, const JRtype &tetel)
{
    const ShortString<8> &kod = tetel.kod;
    const double osszeg = EgeszreKerekites(tetel.sz_ert);
    for (const auto &[sor, oszlopok, kodok] : BESOROLASOK)
        if (std::ranges::any_of(kodok, [&](const char *eleje) { return kod.kezdodik(eleje); }))
            for (const auto oszlop : oszlopok)
                m_sorok[sor][oszlop] += osszeg;
    if (kod.kezdodik("16") && CONFIGrek.kifizetohely)
        m_sorok[1][D] += osszeg;
    if (kod.kezdodik("9301")) {
        const double tagdij = kod.kezdodik("93013") ? -osszeg : osszeg; // paid back, or deducted
        m_sorok[1][D] -= tagdij;
        m_sorok[55][B] += tagdij;
    }

    if (kod.kezdodik("1701", "17031"))
        bevetel(2, osszeg, koltseg(honap, tetel));
    else if (kod.kezdodik("1702", "1703", "1802"))
        bevetel(6, osszeg, koltseg(honap, tetel));
    else if (kod.kezdodik("1803"))
        hozzaad(3, {0, tetel.sz_ert, tetel.sz_ert});
    else if (kod.kezdodik("1804"))
        hozzaad(3, {0, tetel.sz_ert, 0, tetel.sz_ert});
    else if (kod.kezdodik("125"))
        for (int sor : {7, 8}) {
            if (sor == 7 || kod.kezdodik("1259"))
                bevetel(sor, osszeg, koltseg(honap, tetel));
        }
    else if (kod.kezdodik("181")) {
        bevetel(16, Kerekites(0, tetel.sz_ert), Kerekites(0, (100 - tetel.SZJAalp) / 100 * tetel.sz_ert));
        m_sorok[57][B] = m_sorok[16][B];
    }
    for (const auto &[elkulonult, sor] : {std::pair("1958", 165), {"1951", 167}, {"1953", 173}})
        if (kod.kezdodik(elkulonult)) {
            m_sorok[sor][C] = m_sorok[sor][B];
            m_sorok[sor][D] = EgeszreKerekites(m_sorok[sor][B] * 15 / 100);
        }
}

void Gyujto::osszesites()
{
    if (m_mentesitesHiba && m_valasztas.egyszerusitettEllenorzes)
        uzenet(nev() +
               " dolgozó EFO tárolt adataiban hiba lehetséges! A tárolt mentesített keretösszeg nem felel meg a "
               "beállított végzettség igénynek vagy nem is volt beállítva végzettség igény a jogviszony munkaidő "
               "adat táblán (szakképzettéget igényel/nem igényel)!\nEllenőrizze a tárolt adatokat a Lekérdezések "
               "-> Munkaügy -> EFO éves igazolások táblában!!!");
    m_sorok[1][D] -= std::min(m_mentesitett, m_egyszerusitett);
    m_sorok[18][D] = m_sorok[1][D];
    for (int sor : JOVEDELMEK)
        if (sor != 8)
            m_sorok[18][D] += m_sorok[sor][D];
    for (int sor : ELKULONULTEK)
        hozzaad(176, m_sorok[sor]);
    m_sorok[67][E] = m_sorok[176][E];
    for (int honap : HonapTartomany())
        hozzaad(M30_OSSZESEN, m_sorok[M30_HONAPOK + honap]);
}
} // namespace

M30Adatok::M30Adatok() : honapok(EvHonapjai()), hozottak([] { return ADATfile.helyi(BelepesiAdatlap()).rekordok(); })
{
    for (const AllomanyLeiras *eves : std::initializer_list<const AllomanyLeiras *>{&DOLGfile, &JVfile, &JVMfile})
        FrissMasolat(*eves);
    FrissMasolat(ADATfile, BelepesiAdatlap());
    for (const HonapAdatok &honap : honapok)
        for (const AllomanyLeiras *havi : std::initializer_list<const AllomanyLeiras *>{&BJfile, &JRfile})
            FrissMasolat(*havi, honap.honap);
}

double M30Osszegek::osszeg(int sor, Oszlop oszlop) const
{
    const auto hol = sorok.find(sor);
    return hol == sorok.end() ? 0 : Kerekites(0, hol->second[oszlop]);
}

M30Osszegek M30EvesGyujtes(const M30Adatok &adatok, const DOLGtype &dolgozo, Integer jvssz,
                           const ExportValasztas &valasztas)
{
    return Gyujto(adatok, dolgozo, jvssz, valasztas).osszegek();
}
