#include "reports/SzabadsagKarton.h"

#include "masterdata/Szabadsag.h"
#include "platform/Haladas.h"
#include "rules/Keresesek.h"
#include "rules/Kieso.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

namespace
{
void figyelmeztetes(const JVtype &jv)
{
    if (!EgyszerusitettE(jv) && !EgyeniVallalkozoE(jv) && !TarsasVallalkozoE(jv))
        uzenet(QString("Figyelem! A dolgozóhoz (%1) még nincs tárolt szabadság adat!\n"
                       "Lépjen be a törzsadatok menüben a Dolgozók adatai menüpontba, majd rögzítse az alap adatokat!")
                   .arg(jv.ssz));
}

void szemelyesAdatok(Nyomtatas &ny, const JogviszonySor &kie, const CSALSZABtype &szabadsag, double arany)
{
    const JVMtype &munkakor = kie.munkakor;
    ny.sor("A munkavállaló neve      : " + DolgozoNeve(kie.dolgozo));
    ny.sor("Azonosító száma          : " + QString::number(kie.dolgozo.ssz));
    ny.sor("Munkahelye (irányítószám): " + SzokozTorles(munkakor.mhnev) + " (" + munkakor.mhirsz + ')');
    ny.sor("Beosztása  (FEOR)        : " + SzokozTorles(munkakor.munkakor) + " (" + SzokozTorles(munkakor.feor) + ')');
    ny.sor("Munkaviszonyának kezdete : " + kie.jogviszony.belep + " belépés ideje: " + kie.jogviszony.belep);
    if (const QString oktatasi = SzokozTorles(kie.dolgozo.okt_azon); !oktatasi.isEmpty())
        ny.sor("Oktatási azonosító       : " + oktatasi);
    ny.sor();

    const auto csaladtagok = std::ranges::count_if(szabadsag.nev, [](const auto &nev) { return !nev.ures(); });
    ny.sor("Eltartott gyermekek      : " + QString::number(csaladtagok) + "  Gyermekekre tekintettel kieg.szabadság: " +
           BalraToltes(int(EgeszreKerekites(szabadsag.egykieg * arany)), 2));
    ny.sor(KozepMeret);
    const auto tag = [&](int i) {
        return "Neve:  " + BalraToltes(szabadsag.nev[i], 20) + " Szül. " + BalraToltes(szabadsag.szulido[i], 10);
    };
    for (int i : {1, 3}) {
        ny.sor(tag(i) + "         " + tag(i + 1));
        ny.sor();
    }
}

void korabbiNapok(Nyomtatas &ny, const CSALSZABtype &szabadsag)
{
    bool volt = false;
    const auto sor = [&](const char *cim, int napok) {
        if (napok != 0)
            ny.sor(cim + QString::number(napok) + " nap");
        volt |= napok != 0;
    };
    sor("Szabaságmegváltásként kifizetett napok száma: ", szabadsag.megvaltott);
    sor("Korábbi munkáltatónál kivett betegszabadság napok száma: ", szabadsag.korabbibeteg);
    sor("Korábban kivett szabadság napok száma: ", szabadsag.kivettszab);
    if (volt)
        ny.sor();
}

void jogcimek(Nyomtatas &ny, const CSALSZABtype &szabadsag, int eves, double arany)
{
    const int alap = int(Kerekites(0, arany * 20));
    ny.sor("┌────┬──────────────────────────────────────────┬────────────────────┬────────────────────────────┐");
    ny.sor("│ Év │     A fizetett szabadságnapok száma      │     Megjegyzés     │A fizetés nélküli szabadság-│");
    ny.sor("│    │                                          │                    │       napok száma          │");
    ny.sor("├────┼───────────────────────────────────┬──────┼────────────────────┼──────────────┬─────────────┤");
    ny.sor("│    │       Jogcím szerint              │ Össz.│                    │Jogcím szerint│             │");
    ny.sor("├────┼─────┬────┬────┬────┬────┬────┬────┤      ├────────────────────┼────┬────┬────┤             │");
    ny.sor("│    │Átho-│Alap│Kieg│    │    │    │Tan.│      │                    │    │    │    │             │");
    ny.sor("│    │ zat │    │szab│    │    │    │    │      │                    │    │    │    │             │");
    ny.sor("├────┼─────┼────┼────┼────┼────┼────┼────┼──────┼────────────────────┼────┼────┼────┤             │");
    ny.sor("│" + AktualisEv + "│" + BalraToltes(szabadsag.nyito, 4) + " │ " + BalraToltes(alap, 2) + " │ " +
           BalraToltes(eves - alap + szabadsag.kieg, 2) + " │  0 │  0 │  0 │  0 │ " +
           BalraToltes(eves + szabadsag.kieg + szabadsag.nyito, 3) +
           "  │                    │  0 │  0 │  0 │             │");
    for (int i = 0; i < 6; ++i)
        ny.sor("│    │     │    │    │    │    │    │    │      │                    │    │    │    │             │");
    ny.sor("└────┴─────┴────┴────┴────┴────┴────┴────┴──────┴────────────────────┴────┴────┴────┴─────────────┘");
}

QString napok(int fizetett, int fizetesNelkuli)
{
    return BalraToltes(fizetett, 3) + "   0 " + BalraToltes(fizetesNelkuli, 4);
}

void kivettSzabadsag(Nyomtatas &ny, const std::vector<KIESOtype> &tavolletek)
{
    const auto ev = [](int hanyadik) { return "   " + QString::number(AktualisEv.toInt() + hanyadik) + "   "; };
    const auto negyEv = [](const QString &oszlopok) { return ' ' + QStringList(4, oszlopok).join("│"); };
    ny.sor();
    ny.sor(Vonal(8) + ev(0) + Vonal(17) + ev(1) + Vonal(15) + ev(2) + Vonal(16) + ev(3) + Vonal(8));
    ny.sor(negyEv(" tól-ig    Fizetett Fiz. "));
    ny.sor(negyEv("                T   nélk "));
    ny.sor(negyEv("           nap nap  nap  "));
    ny.sor(Vonal(104));
    int sorok = 0, fizetett = 0, fizetesNelkuli = 0;
    for (const KIESOtype &t : tavolletek) {
        if (t.kod != NapKod::Szabadsag && t.kod != NapKod::FizetesNelkuli)
            continue;
        const int hossz = NapokSzama(t.kezd, t.vege);
        (t.kod == NapKod::Szabadsag ? fizetett : fizetesNelkuli) += hossz;
        ny.sor(t.kezd.szoveg().mid(5) + '-' + t.vege.szoveg().mid(5) +
               (t.kod == NapKod::Szabadsag ? napok(hossz, 0) : napok(0, hossz)));
        ++sorok;
    }
    for (; sorok < 12; ++sorok)
        ny.sor();
    ny.sor(Vonal(104));
    const QString kesobbiEv = KarakterSor(' ', 14) + napok(0, 0);
    ny.sor("Összesen:   " + napok(fizetett, fizetesNelkuli) + kesobbiEv + kesobbiEv + kesobbiEv);
}
} // namespace

void SzabadsagKartonok(Nyomtatas &ny, std::span<const JogviszonySor> kik)
{
    const TorzsAdatok torzs;
    const std::vector<HonapAdatok> honapok = EvHonapjai();
    for (const JogviszonySor &kie : haladva(kik)) {
        const JVtype &jv = kie.jogviszony;
        if (!torzs.szabadsagok.elso(jv))
            figyelmeztetes(jv);
        const CSALSZABtype szabadsag = SzabadsagAdatok(kie.dolgozo, jv, kie.munkakor.feor, torzs);
        const int eves = int(EgeszreKerekites(EvesSzabadsag(kie.dolgozo, jv, szabadsag)));
        const double arany = EvResz(jv).arany();

        ny.LapFejlec();
        ny.sor(NagyMeret + "SZABADSÁGNYILVÁNTARTÁS" + NagyMeretVege);
        ny.sor();
        ny.sor();
        szemelyesAdatok(ny, kie, szabadsag, arany);
        korabbiNapok(ny, szabadsag);
        jogcimek(ny, szabadsag, eves, arany);
        kivettSzabadsag(ny, KiesoIdoszakokGyujtese(honapok, jv.ssz, jv.jvssz));
        ny.ir(NormalMeret + LapDobas);
    }
}
