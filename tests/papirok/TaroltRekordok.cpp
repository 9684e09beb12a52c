#include "Papirok.h"

#include "maintenance/TaroltSorok.h"

// What the papers come from. Stamps of who has saved a record when are left out.

namespace
{
template <class T> using Mezok = std::vector<std::pair<const char *, Double T::*>>;

#define MEZO(nev)                                                                                                      \
    {                                                                                                                  \
#nev, &T::nev                                                                                                  \
    }

Mezok<BJtype> fejMezoi()
{
    using T = BJtype;
    // clang-format off
    return {MEZO(EredetiBrut), MEZO(brutto), MEZO(kifizj), MEZO(betegsz), MEZO(tappenz), MEZO(csaltam), MEZO(ledolgoz),
            MEZO(tavoldij), MEZO(atlagker), MEZO(TBalap), MEZO(szocado), MEZO(EFOejsz), MEZO(EFOtulm), MEZO(jarkiegA),
            MEZO(EKHOalap), MEZO(anyugdd), MEZO(aegbiztd), MEZO(nyugdd), MEZO(egbiztd), MEZO(MNYP), MEZO(adoalap),
            MEZO(ktsg_ft), MEZO(rendszeres), MEZO(nem_rendsz), MEZO(kifizal), MEZO(szjam), MEZO(szjak), MEZO(szjakem),
            MEZO(szjakek), MEZO(CafjEHO27), MEZO(MEPJD), MEZO(CafjSZJA), MEZO(CafjEHO10), MEZO(euszolg), MEZO(nettohoz),
            MEZO(CafKedvA), MEZO(CafAlap), MEZO(LevEHOalap), MEZO(LevontEHO), MEZO(UtanaEHOalap), MEZO(UtanaEHO),
            MEZO(Szakk), MEZO(Rehab), MEZO(egyeble), MEZO(ST1alap), MEZO(ST2alap), MEZO(EFOvas), MEZO(csalkedvjar_a),
            MEZO(csalkedvjar_o), MEZO(csalkedvjar_t), MEZO(cskj_tegb), MEZO(cskj_pegb), MEZO(cskj_nyj), MEZO(csalkedv),
            MEZO(kozteher), MEZO(RehabKedvAlap), MEZO(EgyebSzochoKedv), MEZO(EKHOtavol), MEZO(SzakkAlapja),
            MEZO(EFOfizun), MEZO(EFOment), MEZO(EHkedv), MEZO(EFOdu), MEZO(EFOpotl2), MEZO(EFOpotl3), MEZO(EFOpotl4),
            MEZO(EFOpotl5), MEZO(EFOpotl6), MEZO(EFOora), MEZO(CSKbeirt)};
    // clang-format on
}

Mezok<JRtype> tetelMezoi()
{
    using T = JRtype;
    return {MEZO(sz_ert),  MEZO(sz_alap), MEZO(szorzo),  MEZO(erteke),  MEZO(ajszaz), MEZO(ktsg_sz),
            MEZO(ktsg_ft), MEZO(hmin),    MEZO(hmax),    MEZO(emax),    MEZO(TBalap), MEZO(Koralap),
            MEZO(NYJalap), MEZO(EGBalap), MEZO(SZJAalp), MEZO(dev_ert), MEZO(jovkieg)};
}
#undef MEZO

QString szam(double ertek)
{
    return QString::number(ertek, 'g', 12); // beyond that, sums in another order differ
}

template <class... T> QString kulcs(const T &...szamok)
{
    return QStringList{QString::number(szamok)...}.join('/');
}

// One amount a line: a comparison then names the employee and the field.
template <class T> void osszegek(QStringList &sorok, const QString &kie, const T &rekord, const Mezok<T> &mezok)
{
    for (const auto &[nev, mezo] : mezok)
        if (rekord.*mezo != 0)
            sorok += kie + " " + nev + " " + szam(rekord.*mezo);
}

template <class T> QString osszegek(const T &rekord, const Mezok<T> &mezok)
{
    QStringList sorok;
    osszegek(sorok, {}, rekord, mezok);
    return sorok.join(',');
}
} // namespace

void Papirok::taroltRekordok()
{
    for (int honap = 1; honap <= 12; ++honap) {
        QStringList fejek, tetelek, munkaidok;
        for (const BJtype &f : BJfile.munka(honap).rekordok()) {
            const QString kie = kulcs(f.ssz, f.jvssz, f.JVMssz, f.hanyadik);
            fejek += kie + " modszer " + QString::number(f.modszer) +
                     (f.efjell == 0 ? "" : QString(" efjell %1 %2-%3").arg(f.efjell).arg(f.efkezd, f.efvege));
            osszegek(fejek, kie, f, fejMezoi());
        }
        for (const JRtype &t : JRfile.munka(honap).rekordok())
            tetelek += kulcs(t.ssz, t.jvssz, t.JVMssz, t.hanyadik) + " " + t.kod + " " + SzokozTorles(t.nev) + ":" +
                       osszegek(t, tetelMezoi()) +
                       QString(" [%1 %2 %3 %4 %5 %6 %7 %8 %9]")
                           .arg(t.jovtip)
                           .arg(int(t.noveli))
                           .arg(t.mibol)
                           .arg(t.szamol)
                           .arg(int(t.foglalk))
                           .arg(t.ajogc)
                           .arg(t.ktsgtip)
                           .arg(t.egyseg)
                           .arg(int(t.alapjc));
        for (const HMItype &m : HMIfile.munka(honap).rekordok())
            munkaidok += kulcs(m.ssz, m.jvssz, m.JVMssz, m.hanyadik) + " " + MunkaidoSor(m);
        fajl(haviNev("tarolt/fejek", honap), fejek);
        fajl(haviNev("tarolt/tetelek", honap), tetelek);
        fajl(haviNev("tarolt/munkaidok", honap), munkaidok);
    }
    QStringList mozgasok, reszek, letiltasok, elolegek;
    for (const TKMtype &m : TKMfile.munka().rekordok())
        mozgasok += kulcs(m.ssz, m.jvssz, m.hanyadik) + QString(" %1.%2 ").arg(m.ev).arg(m.ho) + m.hatsz + " " +
                    szam(m.osszeg) + (m.tartozasbol ? " tartozásból" : "");
    for (const TKBtype &r : TKBAfile.munka().rekordok())
        reszek += kulcs(r.ssz, r.jvssz, r.hanyadik, r.sorszam) + QString(" %1.%2 ").arg(r.ev).arg(r.ho) + r.hatsz +
                  " " + r.kedvn + " " + szam(r.szamolt);
    for (const TKtype &l : TKfile.munka().rekordok())
        letiltasok += kulcs(l.ssz) + " " + l.hatsz + " hátra " + szam(l.hatra);
    for (const HBtype &b : HBfile.munka().rekordok())
        elolegek += kulcs(b.ssz, b.jvssz, b.sorszam) + " " + b.datum + " elszámolva " + szam(b.elszam) + " rendezve " +
                    szam(b.rendezve);
    fajl("tarolt/letiltas_mozgasok", mozgasok);
    fajl("tarolt/letiltas_reszek", reszek);
    fajl("tarolt/letiltasok", letiltasok);
    fajl("tarolt/heti_elolegek", elolegek);
}
