#include "payroll/HetiLapok.h"

#include "payroll/JogviszonyLista.h"
#include "platform/Haladas.h"
#include "rules/Keresesek.h"
#include "store/CegCime.h"
#include "store/Szamok.h"
#include "store/nyomtatas/Lapozo.h"

namespace
{
QString feorEsMunkakor(const JVMtype &munkakor)
{
    return SzokozTorles(munkakor.feor) + ' ' + munkakor.munkakor;
}

void lap(Nyomtatas &ny, const DOLGtype &dolgozo, const JVMtype &munkakor, const HBtype &ber)
{
    const auto sor = [&](const QString &szoveg) { ny.sor(KarakterSor(' ', 14) + szoveg); };
    const auto osszeg = [&](const QString &nev, double x) {
        sor(JobbraToltes(nev, 21) + ": " + SzamFormazas(14, 0, x));
    };

    ny.sor();
    ny.LapFejlec();
    ny.sor(NagyMeret + "         Heti bérelőleg elszámolása" + NagyMeretVege);
    ny.sor();
    sor("Kifizető neve    :" + CEGrek.nev);
    sor("Kifizető adószáma:" + CEGrek.adosz);
    sor("Kifizető címe    :" + CegCime());
    ny.sor();
    sor("Dátum : " + ber.datum);
    ny.sor();
    sor("Munkavállaló neve    : " + DolgozoNeve(dolgozo));
    sor("Munkavállaló adóazon.: " + dolgozo.adoazon);
    sor("Munkaköre            : " + feorEsMunkakor(munkakor));
    ny.sor();
    osszeg("Elszámolt összeg", ber.elszam);
    if (ber.teljes) {
        const HetiVonasok vonas = HetiVonas(ber);
        osszeg("SZJA előleg", vonas.szja);
        osszeg("Nyugdíj járulék", vonas.nyugdij);
        osszeg("Eg.bizt. járulék", vonas.egbizt);
        osszeg("Munkaerőpiaci jár.", vonas.munkaero);
    }
    osszeg("Levonás", ber.levonas);
    sor(Vonal(37));
    osszeg("Összesen", ber.kifizetve());
    sor(Vonal(37));
    osszeg("Bankszámlára utalva", ber.utalva);
    osszeg("Pénztárból fizetendő", HetiPenztar(ber));
    ny.sor();
    sor(HetiPenztar(ber) > 0 ? "Elszámolást és a pénztárból kifizetendő összeget átvettem." : "Elszámolást átvettem.");
    ny.sor();
    sor("                                __________________________");
    sor("                                      munkavállaló");
    ny.sor();
}

using Oszlopok = Osszegek<5>; // accounted, withheld, transferred, cash, withdrawn

QString elsoNegy(const Oszlopok &osszegek)
{
    QStringList cellak;
    for (int i = 0; i < 4; ++i)
        cellak += SzamFormazas(10, 0, osszegek[i]);
    return cellak.join(' ');
}

std::vector<HBtype> berekDatumSzerint()
{
    const auto mind = HBfile.helyi().rekordok();
    std::vector<HBtype> berek(mind.begin(), mind.end());
    std::ranges::stable_sort(berek, {}, [](const HBtype &b) { return std::tuple(b.datum, b.ssz, b.jvssz, b.sorszam); });
    return berek;
}
} // namespace

void HetiElszamoloLap(Nyomtatas &ny, const TorzsAdatok &torzs, const HBtype &ber)
{
    const DOLGtype *talalt = torzs.dolgozok.elso(ber);
    if (!talalt)
        uzenet(NINCS_DOLGOZO);
    const DOLGtype dolgozo = talalt ? *talalt : DOLGtype();
    const JVtype *jogviszony = torzs.jogviszonyok.elso(ber);
    const JVMtype munkakor = HonapMunkakore(jogviszony ? *jogviszony : JVtype(), ber.datum, torzs.munkakorok);
    lap(ny, dolgozo, munkakor, ber);
    if (!ber.teljes) {
        for (int i = 0; i < 4; ++i)
            ny.sor();
        ny.sor(Vonal(95));
        lap(ny, dolgozo, munkakor, ber);
    }
    ny.ir(LapDobas);
}

void HetiElszamoloLapok(Nyomtatas &ny, std::span<const JVtype> jogviszonyok, const HetiKifizetes &melyik)
{
    const TorzsAdatok torzs;
    const Tabla<HBtype> berek(HBfile);
    for (const JVtype &jogviszony : haladva(jogviszonyok)) {
        if (!HonapMunkakore(jogviszony, melyik.datum, torzs.munkakorok).mhirsz.kezdodik(melyik.irsz))
            continue;
        for (const HBtype &ber : berek(jogviszony))
            if (ber.datum == melyik.datum)
                HetiElszamoloLap(ny, torzs, ber);
    }
}

void HetiNyilvantarto(Nyomtatas &ny, const HetiNyilvantartoValasztas &idoszak)
{
    const auto vonal = [&](QChar metszes) { ny.sor("  " + Vonal(61) + metszes + Vonal(56) + metszes + Vonal(22)); };
    Oszlopok mind;
    const auto fej = [&](int oldal) {
        ny.LapFejlec();
        ny.sor(PontMeret(18) + "  Heti bér(előleg) elszámolás " + idoszak.kezd + " - " + idoszak.vege + " időszakban" +
               NormalMeret);
        ny.sor();
        ny.sor(KozepMeret + KarakterSor(' ', 110) + " Nyomtatva: " + MaiDatum + " Oldal: " + BalraToltes(oldal, 2));
        vonal(u'┬');
        ny.sor("                         Dolgozó adatai                        │"
               "               Adott havi tételek adatai                │       Visszavonva    ");
        ny.sor("  SSz NySz Név                            FEOR és munkakör     │"
               " Kifizetés   Elszámolt    Levonás     Utalva    Pénztár │     Összeg   Dátuma  ");
        vonal(u'┼');
        return 14;
    };
    const auto lab = [&] {
        vonal(u'┼');
        ny.sor("  " + FixSzelesseg("Összesen:", 61) + "│" + KarakterSor(' ', 12) + elsoNegy(mind) + " │ " +
               SzamFormazas(10, 0, mind[4]));
        vonal(u'┴');
        ny.ir(NormalMeret + LapDobas);
    };
    // A page lying on its side is lower; the totals need room on it, too.
    Lapozo lapok(ny, LapHossz(NYCONFrek.kozepmeret) / 1.4, Lapozo::Eleri, fej, lab);
    const TorzsAdatok torzs;
    const auto berek = berekDatumSzerint();
    if (!berek.empty())
        lapok.nyit();
    for (int n = 1; const HBtype &ber : haladva(berek)) {
        if (ber.datum < idoszak.kezd || ber.datum > idoszak.vege)
            continue;
        const JVtype *jogviszony = torzs.jogviszonyok.elso(ber);
        if (!jogviszony) {
            if (kerdes(QString("Súlyos hiba! Nem találom a jogviszonyt (%1/%2)! Ennek ellenére folytassam?")
                           .arg(ber.ssz)
                           .arg(ber.jvssz)))
                continue;
            uzenet("A művelet megszakítva!");
            break;
        }
        const DOLGtype *dolgozo = torzs.dolgozok.elso(ber);
        if (!dolgozo) {
            uzenet(QString("Súlyos hiba! Nem találom a dolgozó alap adatait (%1)! Hívja az ügyfélszolgálatot!")
                       .arg(ber.ssz));
            continue;
        }
        const Oszlopok osszegek = {ber.elszam, ber.adojarulek + ber.levonas, ber.utalva, HetiPenztar(ber),
                                   ber.rendezve};
        lapok.sor(
            "  " + BalraToltes(n++, 3) + ' ' + BalraToltes(ber.ssz, 4) + ' ' + FixSzelesseg(DolgozoNeve(*dolgozo), 30) +
            ' ' + FixSzelesseg(feorEsMunkakor(HonapMunkakore(*jogviszony, ber.datum, torzs.munkakorok)), 20) + " │ " +
            ber.datum + ' ' + elsoNegy(osszegek) + " │ " + SzamFormazas(10, 0, ber.rendezve) + ' ' + ber.rendezdat);
        mind += osszegek;
        if (ber.utalva != 0 && !jogviszony->banktilt)
            for (const DBtype &szamla : torzs.bankszamlak(*dolgozo))
                if (BankszamlaErvenyes(szamla, ber.datum.szoveg().left(7)))
                    lapok.sor(KarakterSor(' ', 11) + FixSzelesseg(Szamlaszam(szamla.szla, szamla.iban), 51) + " │" +
                              FixSzelesseg(szamla.bnev, 56) + "│" + KarakterSor(' ', 22));
        lapok.ellenoriz();
    }
    lapok.lezar();
}
