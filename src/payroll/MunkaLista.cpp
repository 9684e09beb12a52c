#include "payroll/MunkaLista.h"
#include "payroll/HetiEloleg.h"
#include "platform/Kerdes.h"
#include "rules/Szabalyok.h"
#include "rules/UjRekordok.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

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
    uj.torveny = TorvenyEkkor(honap);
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
    uj.hetiEloleg = HetiEloleg(m_hetiberek(jogviszony), honap);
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
    if (const double eloleg = Kerekites(2, alap.hetiEloleg); eloleg != 0) {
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
