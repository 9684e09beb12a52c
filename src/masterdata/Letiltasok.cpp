#include "masterdata/Letiltasok.h"
#include "platform/Utvonal.h"
#include "store/Datumok.h"
#include "store/RegiRekordok.h"
#include "store/Szamok.h"

#include <QDir>

namespace
{
constexpr int RENDEZETT_EV = 2014; // since then the movements of all years are in one file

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
    return letiltas.ossz > 0 ? letiltas.hatra != 0 : letiltas.hszaz != 0 || letiltas.hmin != 0;
}

QStringList LetiltasTortenete(const TKtype &letiltas)
{
    const QString belepes = legelsoBelepes(letiltas.ssz);
    QStringList sorok;
    const auto evSorai = [&](const QString &fej, std::span<const TKMtype> mozgasok, auto melyikEv) {
        sorok += fej;
        for (const TKMtype &m : mozgasok) {
            const QString honap = QString::number(m.ev) + "." + NullaToltes(m.ho, 2);
            if (m.ssz != letiltas.ssz || !(m.hatsz == letiltas.hatsz) || !melyikEv(m.ev) || honap < belepes.left(7))
                continue;
            const QString sor = honap + " " + SzamFormazas(15, 2, m.osszeg);
            sorok += m.ev < 2012 ? sor : sor + " " + BalraToltes(m.jvssz, 3) + " " + BalraToltes(m.hanyadik, 2);
        }
    };
    const auto evFej = [](int ev) { return QString("----------   %1. év  -----------").arg(ev); };
    const auto kell = [&](int ev) {
        return belepes < QString::number(ev + 1) + ".01.01" && QFile::exists(regiMozgasok(ev));
    };

    if (kell(2011))
        evSorai("----------   Korábbi   -----------", RegiRekordok<TKMtype>(regiMozgasok(2011)),
                [](int ev) { return ev < 2012; });
    for (int ev = 2012; ev < RENDEZETT_EV; ++ev)
        if (kell(ev))
            evSorai(evFej(ev), RekordFile<TKMtype>(regiMozgasok(ev)).rekordok(), [=](int e) { return e == ev; });

    const auto mozgasok = TKMfile.helyi().rekordok();
    const int aktualis = AktualisEv.toInt();
    for (int ev = RENDEZETT_EV; ev <= aktualis; ++ev)
        evSorai(ev == aktualis ? "---------- Aktuális év -----------" : evFej(ev), mozgasok,
                [=](int e) { return e == ev; });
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
    atszamoz(RekordFile<Mozgas2011>(regiMozgasok(2011)), ssz, regi, uj);
    for (int ev = 2012; ev < RENDEZETT_EV; ++ev)
        atszamoz(RekordFile<TKMtype>(regiMozgasok(ev)), ssz, regi, uj);
}
