#include "payroll/TetelSor.h"
#include "rules/Kodtablak.h"
#include "rules/Szabalyok.h"
#include "store/Forint.h"
#include "store/Szovegek.h"

QString MunkaTetelSor(const JRtype &t)
{
    const QString ertek = t.sz_ert != 0
                              ? SzamFormazas(12, 2, t.sz_ert) + " Ft"
                              : SzamFormazas(12, 2, t.erteke) + ' ' + JobbraToltes(JogcimEgysegek.value(t.egyseg), 2);
    return (t.kod + ' ').left(9).leftJustified(9) + FixSzelesseg(t.nev.szoveg().trimmed(), 30) + ' ' +
           SzamFormazas(12, 2, t.sz_alap) + ' ' + (t.szorzo == 1 ? KarakterSor(' ', 7) : SzamFormazas(7, 2, t.szorzo)) +
           ' ' + ertek + ' ' +
           (t.noveli && t.ktsgtip != KtsgTip::NincsNyilatkozat ? SzamFormazas(9, 0, t.ktsg_ft) : KarakterSor(' ', 9)) +
           ' ' + (t.noveli ? SzamFormazas(12, 0, (t.sz_ert - t.ktsg_ft) * t.SZJAalp / 100) : KarakterSor(' ', 12));
}

bool SzamitottTetelE(const JRtype &tetel)
{
    return tetel.sz_ert != 0 || StartKedvezmenyE(tetel.kod);
}

QString TetelLevezetes(const JRtype &t, const BJtype &fej)
{
    QStringList reszek;
    // Whatever the base of forints is that are added to the net or taken from it
    const bool ertekbol = t.egyseg == Egyseg::Forint && !(t.noveli && t.mibol == Mibol::Brutto) &&
                          t.sz_ert == Kerekites(0, t.szorzo * t.erteke);
    if (t.sz_ert != 0 && t.szamol == Szamitas::Brutto && AlapberJogcimE(t.kod)) {
        reszek = {"ledolgozott idő " + ForintSzoveg(fej.ledolgoz), "napi távolléti díj " + ForintSzoveg(fej.tavoldij)};
        if (fej.betegsz != 0)
            reszek += "betegszabadság " + ForintSzoveg(fej.betegsz);
    } else if (t.sz_ert != 0 && ertekbol) {
        if (t.szorzo != 1)
            reszek += SzamSzoveg(t.szorzo) + " x " + ForintSzoveg(t.erteke);
    } else if (t.sz_ert != 0 && t.szamol != Szamitas::Allando) {
        const QString alap = t.szamol == Szamitas::Jogcim
                                 ? SzokozTorles(t.ajogc) + " jogcím " + SzamSzoveg(t.ajszaz) + " %-a"
                                 : JogcimSzamitasok.value(t.szamol);
        reszek += alap + " " + ForintSzoveg(t.sz_alap);
        if (SZJAelolegE(t.kod) && fej.csalkedv != 0)
            reszek += "családi kedvezmény " + ForintSzoveg(fej.csalkedv);
        if (t.egyseg == Egyseg::Szazalek)
            reszek += "mértéke " + SzamSzoveg(t.erteke) + " %";
    }
    const QString nev = SzokozTorles(t.nev);
    return reszek.isEmpty() ? nev : nev + ": " + reszek.join(", ");
}
