#include "masterdata/Letiltasok.h"
#include "platform/Utvonal.h"
#include "store/Datumok.h"
#include "store/RegiRekordok.h"
#include "store/Szamok.h"

#include <QDir>

namespace
{
// The movements of 2011, which know neither relationship nor payroll.
struct Mozgas2011 {
    Integer ssz, ev, ho;
    ShortString<20> hatsz;
    Double osszeg;
};
static_assert(sizeof(Mozgas2011) == 48);

// The file of one of the years before; it may be missing.
QString regiMozgasok(int ev)
{
    return utvonal({HelyMappa(Hely::CegEv, {CegKonyvtar, QString::number(ev)}), "TARTKM.DTA"});
}

// Empty when it is not known.
QString legelsoBelepes(Integer ssz)
{
    QString elso;
    const auto jogviszonyok = JVfile.munka().rekordok();
    for (const JVtype &jv : jogviszonyok)
        if (jv.ssz == ssz && !UresDatumE(jv.belep) && (elso.isEmpty() || jv.belep.szoveg() < elso))
            elso = jv.belep;
    return elso;
}

void kedvezmenyezett(TKBtype &resz, const TKtype &letiltas)
{
    resz.kedvn = letiltas.kedvn;
    resz.kirsz = letiltas.kirsz;
    resz.kcim = letiltas.kcim;
    resz.banksz = letiltas.banksz;
    resz.iban = letiltas.iban;
    resz.bankn = letiltas.bankn;
    resz.birsz = letiltas.birsz;
    resz.bcim = letiltas.bcim;
}

template <class T>
void atszamoz(const RekordFile<T> &fajl, Integer ssz, const ShortString<20> &regi, const ShortString<20> &uj)
{
    if (!QFile::exists(fajl.ut()))
        return;
    fajl.atir([&](std::vector<T> &rekordok) {
        for (T &r : rekordok)
            if (r.ssz == ssz && r.hatsz == regi)
                r.hatsz = uj;
    });
}
} // namespace

bool VanMitLevonni(const TKtype &letiltas)
{
    return letiltas.ossz > 0 ? letiltas.hatra > 0 : letiltas.hszaz != 0 || letiltas.hmin != 0;
}

QString LetiltasSor(const TKtype &letiltas)
{
    const QString allapot = !letiltas.aktiv && VanMitLevonni(letiltas)
                                ? QString("*** DEAKTIVÁLT LETILTÁS! ***")
                                : SzamFormazas(12, 0, letiltas.hatra) + " " + SzamFormazas(5, 1, letiltas.hszaz) + " " +
                                      SzamFormazas(8, 0, letiltas.hmin);
    return JobbraToltes(letiltas.kelte, 10) + " " + JobbraToltes(letiltas.hatsz, 20) + " " +
           FixSzelesseg(letiltas.kedvn, 20) + " " + SzamFormazas(12, 0, letiltas.ossz) + " " + allapot + "     ";
}

TKBtype SajatResz(const TKtype &letiltas, double osszeg)
{
    TKBtype resz;
    resz.ssz = letiltas.ssz;
    resz.hatsz = letiltas.hatsz;
    kedvezmenyezett(resz, letiltas);
    resz.szamolt = osszeg;
    return resz;
}

void SajatReszekKovetese(const TKtype &regi, const TKtype &uj)
{
    const auto kie = [](const auto &r) { return std::tie(r.kedvn, r.banksz, r.iban); };
    TKBfile.munka().atir([&](std::vector<TKBtype> &reszek) {
        for (TKBtype &resz : reszek)
            if (resz.ssz == regi.ssz && resz.hatsz == regi.hatsz && kie(resz) == kie(regi))
                kedvezmenyezett(resz, uj);
    });
}

void LetiltasReszeinekTorlese(const TKtype &letiltas)
{
    TKBfile.munka().torolMind(
        [&](const TKBtype &resz) { return resz.ssz == letiltas.ssz && resz.hatsz == letiltas.hatsz; });
}

std::optional<qsizetype> ToroltLetiltas(Integer ssz, const ShortString<20> &hatsz)
{
    const auto toroltek = TKfile.toroltek().rekordok();
    for (auto n = qsizetype(toroltek.size()) - 1; n >= 0; --n)
        if (toroltek[std::size_t(n)].ssz == ssz && toroltek[std::size_t(n)].hatsz == hatsz)
            return n;
    return {};
}

Tabla<TKtype> TorolteketIs()
{
    return Tabla<TKtype>([melyik = CegEv(), toroltFajl = TKfile.toroltek()]() -> DolgozoIndex<TKtype> {
        const auto megvannak = TKfile.helyi({}, melyik).rekordok(), toroltek = toroltFajl.rekordok();
        std::vector<TKtype> mind(megvannak.begin(), megvannak.end());
        std::ranges::copy(toroltek | std::views::reverse, std::back_inserter(mind)); // the last one deleted counts
        return mind;
    });
}

DolgozoIndex<TKMtype> LetiltasMozgasok()
{
    std::vector<TKMtype> mozgasok;
    const auto hozzaad = [&](std::span<const TKMtype> uj, int tol, int ig) {
        std::ranges::copy_if(uj, std::back_inserter(mozgasok),
                             [=](const TKMtype &m) { return m.ev >= tol && m.ev <= ig; });
    };
    if (QFile::exists(regiMozgasok(REGI_LEVONASOK_EVE)))
        hozzaad(RegiRekordok<TKMtype>(regiMozgasok(REGI_LEVONASOK_EVE)), 0, REGI_LEVONASOK_EVE);
    for (int ev = REGI_LEVONASOK_EVE + 1; ev < KOZOS_LEVONASOK_EVE; ++ev)
        if (QFile::exists(regiMozgasok(ev)))
            hozzaad(RekordFile<TKMtype>(regiMozgasok(ev)).rekordok(), ev, ev);
    hozzaad(TKMfile.helyi().rekordok(), KOZOS_LEVONASOK_EVE, std::numeric_limits<int>::max());
    return mozgasok;
}

QStringList LetiltasTortenete(const TKtype &letiltas)
{
    const QString belepes = legelsoBelepes(letiltas.ssz);
    const auto mozgasok = LetiltasMozgasok();
    const int aktualis = AktualisEv.toInt();
    QStringList sorok;
    for (int ev = REGI_LEVONASOK_EVE; ev <= aktualis; ++ev) {
        if (ev < KOZOS_LEVONASOK_EVE &&
            (belepes >= QString::number(ev + 1) + ".01.01" || !QFile::exists(regiMozgasok(ev))))
            continue;
        sorok += ev == REGI_LEVONASOK_EVE ? "----------   Korábbi   -----------"
                 : ev == aktualis         ? "---------- Aktuális év -----------"
                                          : QString("----------   %1. év  -----------").arg(ev);
        for (const TKMtype *m : mozgasok[letiltas.ssz]) {
            const QString honap = HonapSzoveg(m->ho, m->ev);
            if (std::max(m->ev, REGI_LEVONASOK_EVE) != ev || !(m->hatsz == letiltas.hatsz) || honap < belepes.left(7))
                continue;
            const QString sor = honap + " " + SzamFormazas(15, 2, m->osszeg);
            sorok += ev == REGI_LEVONASOK_EVE
                         ? sor
                         : sor + " " + BalraToltes(m->jvssz, 3) + " " + BalraToltes(m->hanyadik, 2);
        }
    }
    return sorok;
}

void HatarozatszamCsere(Integer ssz, const ShortString<20> &regi, const ShortString<20> &uj)
{
    atszamoz(TKBfile.munka(), ssz, regi, uj);
    atszamoz(TKBfile.toroltek(), ssz, regi, uj); // their serial numbers stay used
    const QDir ceg(HelyMappa(Hely::Ceg));
    for (const QString &nev : ceg.entryList({"TKBA????.DTA"}, QDir::Files))
        atszamoz(RekordFile<TKBtype>(ceg.filePath(nev)), ssz, regi, uj);
    atszamoz(TKMfile.munka(), ssz, regi, uj);
    atszamoz(RekordFile<Mozgas2011>(regiMozgasok(REGI_LEVONASOK_EVE)), ssz, regi, uj);
    for (int ev = REGI_LEVONASOK_EVE + 1; ev < KOZOS_LEVONASOK_EVE; ++ev)
        atszamoz(RekordFile<TKMtype>(regiMozgasok(ev)), ssz, regi, uj);
}
