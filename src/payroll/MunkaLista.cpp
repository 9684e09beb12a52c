#include "payroll/MunkaLista.h"
#include "platform/Kerdes.h"
#include "store/Datumok.h"
#include "store/Kodtablak.h"
#include "store/Szabalyok.h"
#include "store/Szamok.h"
#include "store/UjRekordok.h"

namespace
{
ShortString<8> toltott(const ShortString<8> &kod)
{
    return JobbraToltes(kod, 8);
}

// A membership pays per cent of a base, or forints.
JRtype penztarTetel(JRtype minta, const JVMtype &munkakor, double szaz, double ft, Integer alap)
{
    minta.ssz = munkakor.ssz;
    minta.jvssz = munkakor.jvssz;
    minta.JVMssz = munkakor.JVMssz;
    minta.erteke = szaz != 0 ? szaz : ft;
    minta.egyseg = szaz != 0 ? 1 : 0;
    if (szaz != 0)
        minta.szamol = alap;
    return minta;
}
} // namespace

RekordFile<JRtype> BertablaSablonFajl(const JVtype &jogviszony, Integer modszer)
{
    // Dividend, premium, reward, letting of property by 10 % and itemised, advance on dividends
    constexpr int KULON[] = {16, 14, 15, 17, 18, 33};
    if (modszer >= 2 && modszer < 2 + int(std::size(KULON)))
        return BTfile.munka(KULON[modszer - 2]);
    return BertablaFajlHozzarendeles(jogviszony);
}

const std::vector<JRtype> &SzamfejtesAdatok::sablon(const SzamfejtesAlap &alap) const
{
    const RekordFile<JRtype> fajl = BertablaSablonFajl(alap.jogviszony, alap.modszer);
    const auto [hol, uj] = m_sablonok.try_emplace(fajl.ut());
    if (uj) {
        const auto tetelek = fajl.rekordok();
        hol->second.assign(tetelek.begin(), tetelek.end());
    }
    return hol->second;
}

SzamfejtesAlap SzamfejtesAdatok::alap(int honap, Integer modszer, const DOLGtype &dolgozo, const JVtype &jogviszony,
                                      const JVMtype &munkakor, const HMItype &munkaido) const
{
    SzamfejtesAlap uj;
    uj.honap = honap;
    uj.modszer = modszer;
    uj.dolgozo = dolgozo;
    uj.jogviszony = jogviszony;
    uj.munkakor = munkakor;
    uj.munkaido = munkaido;
    if (const CSALSZABtype *csalad = m_csaladok.elso(dolgozo))
        uj.csalad = *csalad;
    std::ranges::copy(m_letiltasok(dolgozo), std::back_inserter(uj.letiltasok));
    for (const TKBtype *resz : m_bontasok.index()[dolgozo.ssz])
        uj.bontasok.push_back(*resz);
    std::ranges::copy(m_bertabla(munkakor), std::back_inserter(uj.bertabla));
    uj.tetelek = JRmunkaFeltolt(uj);
    return uj;
}

std::deque<MunkaTetel> SzamfejtesAdatok::JRmunkaFeltolt(const SzamfejtesAlap &alap) const
{
    std::deque<MunkaTetel> lista;
    const Idoszak ho(alap.honap);
    if (alap.modszer <= 1)
        for (const JRtype &t : alap.bertabla)
            if (ho.erinti(t.idkezd, t.idvege))
                lista.emplace_back(t);
    for (const JRtype &t : sablon(alap)) {
        const bool tiltott = std::ranges::any_of(
            m_tiltott(alap.munkakor), [&](const JRtype &masik) { return toltott(masik.kod) == toltott(t.kod); });
        if (!tiltott && std::ranges::none_of(lista, [&](const JRtype &masik) { return masik.kod == t.kod; }))
            lista.emplace_back(t);
    }
    penztarTetelek(alap, lista);
    if (const double eloleg = Kerekites(2, hetiBerelolegek(alap)); eloleg != 0) {
        JRtype uj;
        Belyegez(uj);
        uj.kod = JobbraToltes("900129", 8);
        uj.nev = JobbraToltes("Heti bérelőleg visszavonás", 50);
        uj.mibol = 1;
        uj.szamol = 8;
        uj.erteke = uj.sz_alap = eloleg;
        lista.emplace_back(uj);
    }
    for (MunkaTetel &t : lista)
        if (t.szkeres && t.szorzo == 0 && t.sz_ert != 0) {
            t.sz_ert = 0;
            uzenet("Mivel nulla a szorzó, az értéket is nullázom.");
        }
    return lista;
}

void SzamfejtesAdatok::penztarTetelek(const SzamfejtesAlap &alap, std::deque<MunkaTetel> &hova) const
{
    constexpr Integer ONKENTES = 1, NYUGDIJALAP = 6, EGESZSEGALAP = 7;
    const Idoszak ho(alap.honap);
    const auto felvesz = [&](const JRtype &minta, const char *kod, double szaz, double ft, Integer szamol) {
        if (minta.kod.kezdodik(kod) && (szaz != 0 || ft != 0))
            hova.emplace_back(penztarTetel(minta, alap.munkakor, szaz, ft, szamol));
    };
    for (const NYPtype &tagsag : m_nyugdijpenztarak(alap.dolgozo))
        if (tagsag.jelleg == ONKENTES && ho.erinti(tagsag.kezd, tagsag.vege))
            for (const JRtype &minta : m_jogcimek()) {
                felvesz(minta, "2202", tagsag.djarszaz, tagsag.djarft, NYUGDIJALAP);
                felvesz(minta, "2203", tagsag.mjarszaz, tagsag.mjarft, NYUGDIJALAP);
            }
    for (const EGPtype &tagsag : m_egeszsegpenztarak(alap.dolgozo))
        if (ho.erinti(tagsag.kezd, tagsag.vege))
            for (const JRtype &minta : m_jogcimek()) {
                felvesz(minta, "3201", tagsag.mjarszaz, tagsag.mjarft, EGESZSEGALAP);
                felvesz(minta, "3202", tagsag.djarszaz, tagsag.djarft, EGESZSEGALAP);
            }
}

double SzamfejtesAdatok::hetiBerelolegek(const SzamfejtesAlap &alap) const
{
    double osszeg = 0;
    for (const HBtype &b : m_hetiberek(alap.jogviszony))
        if (b.datum.szoveg().mid(5, 2).toInt() == alap.honap)
            osszeg += b.elszam - b.adojarulek - b.levonas - b.rendezve;
    return osszeg;
}

QString MunkaTetelSor(const JRtype &t)
{
    const QString ertek = t.sz_ert != 0
                              ? SzamFormazas(12, 2, t.sz_ert) + " Ft"
                              : SzamFormazas(12, 2, t.erteke) + ' ' + JobbraToltes(JogcimEgysegek.value(t.egyseg), 2);
    return (t.kod + ' ').left(9).leftJustified(9) + FixSzelesseg(t.nev.szoveg().trimmed(), 30) + ' ' +
           SzamFormazas(12, 2, t.sz_alap) + ' ' + (t.szorzo == 1 ? KarakterSor(' ', 7) : SzamFormazas(7, 2, t.szorzo)) +
           ' ' + ertek + ' ' + (t.noveli && t.ktsgtip != 0 ? SzamFormazas(9, 0, t.ktsg_ft) : KarakterSor(' ', 9)) +
           ' ' + (t.noveli ? SzamFormazas(12, 0, (t.sz_ert - t.ktsg_ft) * t.SZJAalp / 100) : KarakterSor(' ', 12));
}

bool SzamitottTetelE(const JRtype &tetel)
{
    return tetel.sz_ert != 0 || tetel.kod.kezdodik("4301", "4302");
}

QString TetelLevezetes(const JRtype &t, const BJtype &fej)
{
    const auto ft = [](double osszeg) { return SzamFormazasElval(0, '\'', osszeg) + " Ft"; };
    QStringList reszek;
    if (t.sz_ert != 0 && t.szamol == 0 && AlapberJogcimE(t.kod)) {
        reszek = {"ledolgozott idő " + ft(fej.ledolgoz), "napi távolléti díj " + ft(fej.tavoldij)};
        if (fej.betegsz != 0)
            reszek += "betegszabadság " + ft(fej.betegsz);
    } else if (t.sz_ert != 0 && t.szamol != 8) {
        const QString alap = t.szamol == 3 ? SzokozTorles(t.ajogc) + " jogcím " + SzamSzoveg(t.ajszaz) + " %-a"
                                           : JogcimSzamitasok.value(t.szamol);
        reszek += alap + " " + ft(t.sz_alap);
        if (t.kod.kezdodik("6101") && fej.csalkedv != 0)
            reszek += "családi kedvezmény " + ft(fej.csalkedv);
        if (t.egyseg == 1)
            reszek += "mértéke " + SzamSzoveg(t.erteke) + " %";
    }
    const QString nev = SzokozTorles(t.nev);
    return reszek.isEmpty() ? nev : nev + ": " + reszek.join(", ");
}

HMItype SzamfejtesMunkaideje(const BJtype &fej, const HonapAdatok &honap)
{
    for (const HMItype *m : honap.munkaidok.index()[fej.ssz])
        if (Osszetartoznak(*m, fej) && (fej.hanyadik != 0 || m->JVMssz == fej.JVMssz))
            return *m;
    return {};
}
