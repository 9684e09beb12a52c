#include "certificates/MunkaltatoiIgazolas.h"

#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "store/CegCime.h"
#include "store/Szamok.h"

namespace
{
constexpr const char *URES_SOR = "   │                      │                │              │                         "
                                 "│                            │";

void fejlec(Nyomtatas &ny, const Igazolando &kie, int oldal)
{
    // A long name or address needs more of the 86 letters of a line.
    const auto hossz = std::max(SzokozTorles(CEGrek.nev).size(), CegCime().size());
    const QString behuzas = KarakterSor(' ', std::clamp(75 - int(hossz), 0, 45));
    ny.sor(NormalMeret + "Oldal: " + BalraToltes(oldal, 2) + VastagBe +
           "                                    Munkáltató adatai " + VastagKi);
    ny.sor();
    ny.sor(behuzas + "Neve:      " + CEGrek.nev);
    ny.sor(behuzas + "Címe:      " + CegCime());
    ny.sor(behuzas + "Adószám:   " + CEGrek.adosz);
    ny.sor(behuzas + "Ügyintéző: ");
    ny.sor(behuzas + "Telefon:   ");
    ny.sor();
    ny.sor(VastagBe + "                Munkáltatói igazolás a munkaviszony megszűnésekor" + VastagKi);
    ny.sor();
    SzemelyesSorok(ny, kie.dolgozo, true);
    OktatasiAzonosito(ny, kie.dolgozo);
    ny.sor("Munkaköre (FEOR) : (" + SzokozTorles(kie.munkakor.feor) + ") " + kie.munkakor.munkakor);
    ny.sor("Munkaviszony időtartama: " + kie.jogviszony.belep + " - " + kie.jogviszony.kilep +
           "  Heti munkaidő: " + SzamSzoveg(Kerekites(2, kie.munkakor.hetiora)) + " óra");
    ny.sor("* A munkavállaló munkabéréből jogerős határozat vagy jogszabály");
    ny.sor("  alapján levonandó tartozás nem áll fenn");
    ny.sor();
    ny.sor("* A munkavállaló munkabérét terhelő tartozások:");
    ny.sor(PontMeret(8) + ' ');
    for (const char *sor : {"┌──────────────────────┬─────────────────────────────────────────────────────────┬────────"
                            "────────────────────┐",
                            "│      A határozat     │                      A tartozás                         │    A "
                            "jogosult neve és      │",
                            "│       száma  és      ├────────────────┬──────────────┬─────────────────────────┤     az "
                            "átutalás címe       │",
                            "│        kiadója       │     Jogcíme    │  Hátralékos  │     Havi részlete       │    "
                            "vagy bankszámlaszám     │",
                            "│                      │                │    összege   │       Ft vagy %         │        "
                            "                    │",
                            "├──────────────────────┼────────────────┼──────────────┼─────────────────────────┼────────"
                            "────────────────────┤"})
        ny.sor(QString("   ") + sor);
    ny.sor(URES_SOR);
}

void letiltas(Nyomtatas &ny, const TKtype &t)
{
    const QString reszlet = t.hszaz == 0 ? QString(" Fix összegű ") : SzamFormazas(5, 1, t.hszaz) + "%, min. ";
    const QString szamla = Szamlaszam(t.banksz, t.iban);
    const QString hova = CsakSzamjegyek(szamla).isEmpty() ? t.kirsz + t.kcim.szoveg().left(21) : szamla;
    ny.sor("   │ " + JobbraToltes(t.hatsz, 20) + " │ " + FixSzelesseg(LetiltasFajtak.value(t.fajta), 14) + " │ " +
           SzamFormazas(12, 0, t.hatra) + " │ " + reszlet + SzamFormazas(7, 0, t.hmin) + " Ft │ " +
           FixSzelesseg(t.kedvn, 26) + " │");
    ny.sor("   │ " + FixSzelesseg(t.megj, 20) + " │                │              │                         │" +
           JobbraToltes((hova.size() < 28 ? " " : "") + hova, 28) + "│"); // an IBAN takes the margins
    ny.sor(URES_SOR);
}

void tablaVege(Nyomtatas &ny)
{
    ny.sor("   "
           "└──────────────────────┴────────────────┴──────────────┴─────────────────────────┴─────────────────────────"
           "───┘");
}

void letiltasok(Nyomtatas &ny, const Igazolando &kie)
{
    constexpr int HELYEK = 6;
    const auto fej = [&](int oldal) {
        fejlec(ny, kie, oldal);
        return 0;
    };
    Lapozo lapok(ny, HELYEK, Lapozo::Eleri, fej, [&] {
        tablaVege(ny);
        FolytatasKovetkezik(ny);
    });
    lapok.nyit();
    const auto &mind = kie.adatok->letiltasok;
    for (const TKtype &t : mind(kie.dolgozo)) {
        if (!t.aktiv || (t.hatra <= 0 && t.ossz != 0))
            continue;
        lapok.nyit();
        letiltas(ny, t);
        lapok.szamol(1);
        if (&t != &mind().back()) // whoever's the next ones are
            lapok.ellenoriz();
    }
    lapok.nyit();
    for (int i = lapok.sorok(); i < HELYEK; ++i) {
        ny.sor(URES_SOR);
        ny.sor(URES_SOR);
    }
    tablaVege(ny);
}

void lezaras(Nyomtatas &ny, const Igazolando &kie)
{
    int betegszabadsag = 0;
    for (const HonapAdatok &honap : kie.adatok->honapok)
        betegszabadsag += kie.munkaido(honap).betegszab;
    ny.sor();
    ny.sor(NormalMeret +
           "Tárgyévben igénybevett betegszabadság orvosi igazolással: " + QString::number(betegszabadsag) + " nap");
    ny.sor();
    MagannyugdijpenztarSorok(ny, kie);
    ny.sor();
    ny.sor("Önkéntes nyugdíjpénztári tagsága _____________________________________________");
    ny.sor("* Az adatlap és a munkanélküli járadék megállapításához szükséges");
    ny.sor("  igazolás mellékelve");
    ny.sor();
    ny.sor("    Kelt: " + CegKeltezes(kie.kelt));
    ny.sor();
    ny.sor("    Átvettem:");
    ny.sor("                                     P.H.");
    ny.sor();
    if (CONFIGrek.kif_nev == KilepoAlairas::Cegnev) {
        ny.sor("   _________________________                                     __________________");
        ny.sor("    A magánszemély aláírása                                     " + Kozepre(CONFIGrek.cegnev, 20));
        ny.sor();
    } else {
        ny.sor("   .........................                    .......................");
        ny.sor("     munkavállaló aláírása                        munkáltató aláírása");
    }
    ny.sor("A csillaggal jelölt sorokban a megfelelő aláhúzandó");
    ny.ir(LapDobas);
}
} // namespace

void MunkaltatoiIgazolas(Nyomtatas &ny, const Igazolando &kie)
{
    letiltasok(ny, kie);
    lezaras(ny, kie);
}
