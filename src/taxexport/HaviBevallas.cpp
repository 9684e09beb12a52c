#include "taxexport/HaviBevallas.h"

#include "platform/Haladas.h"
#include "rules/Keresesek.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"
#include "taxexport/ImportFajlok.h"
#include "taxexport/MunkaltatoiLapok.h"

namespace
{
template <class T> std::vector<T> dolgozoe(const Tabla<T> &tabla, const DOLGtype &dolgozo)
{
    std::vector<T> sajat;
    std::ranges::copy(tabla(dolgozo), std::back_inserter(sajat));
    return sajat;
}

// What the clerk is to mend; the relationship is reported all the same.
void ellenorzes(const JogviszonyHonap &j)
{
    const QString nev = DolgozoNeve(j.szemely.dolgozo), azon = j.azon();
    const Integer jelleg = j.jogviszony.jelleg, nyugdij = j.szemely.dolgozo.ny_fajta;
    if (azon.size() != 16 || azon[2] != '-')
        uzenet("FIGYELEM Hibás \"" + nev + "\" foglalkoztatás minősége kódja (jogviszony lapon)! Kérem, javítsa!");
    if ((jelleg == 5 || jelleg == 6) && nyugdij == 0)
        uzenet("HIBA!\n" + nev +
               "\nNyugdíjas bértábla van kiválasztva, de a magánszemélynél nincs megadva a nyugdíj jellege! Hibás lesz "
               "az átadás! KÉREM JAVÍTSA!");
    if (azon.left(2).trimmed() != QString::number(nyugdij))
        uzenet("FIGYELEM! \n" + nev +
               "\nNyugdíjasnak van beállítva a magánszemély, a jogviszony is ezt jelzi, de a \"foglalkoztatás minősége "
               "kód\" első két karaktere eltér. Biztos jó ez így? Ha nem, javíthatja a jogviszony lapon.");
}

// Writes the sheets that come with one more relationship of the employee.
void jogviszonyLapjai(SzemelyBevallas &bevallas, const JogviszonyHonap &j, std::span<const SzemelyLap> lapok, bool elso)
{
    const bool egyszerusitett = EgyszerusitettE(j.jogviszony);
    for (const SzemelyLap &lap : lapok) {
        const bool most = lap.mikor == SzemelyLap::Szemelyenkent         ? elso
                          : lap.mikor == SzemelyLap::SzemelyenkentRendes ? !egyszerusitett && j.lap == 1
                          : lap.mikor == SzemelyLap::Jogviszonyonkent    ? !egyszerusitett
                                                                         : egyszerusitett;
        if (most && lap.kell(j))
            lap.ir(bevallas, j);
    }
}

QStringList fejlec(const SzemelyBevallas &bevallas, const QString &info)
{
    QStringList lapok = {"1808-08,1"};
    if (bevallas.jarulekLap)
        lapok += "1808-9,1";
    lapok += {"1808-10,1", "1808-11,1", "1808-12,1", "1808-13,1"};
    QStringList sorok = {"$ny_azon=1808M", QString("$sorok_száma=%1").arg(lapok.size() + 4 + bevallas.mezok.db()),
                         QString("$d_lapok_száma=%1").arg(lapok.size())};
    if (bevallas.csaladiLapok > 0) // in none of the two numbers
        sorok += QString("$d_lap2=1808-04-01,%1").arg(bevallas.csaladiLapok);
    for (int i = 0; i < lapok.size(); ++i)
        sorok += QString("$d_lap%1=%2").arg(i + 1).arg(lapok[i]);
    return sorok << "$info=1808M " + info;
}
} // namespace

void HaviBevallas(const ExportValasztas &valasztas, ExportMenet &menet, std::span<const SzemelyLap> lapok)
{
    menet.allapot("ÁNYK konfiguráció beolvasása");
    const ABEVCONFtype munkaltato = ABEVCONFfile.munka().olvas();
    for (const AllomanyLeiras *torzs :
         std::initializer_list<const AllomanyLeiras *>{&DOLGfile, &JVfile, &JVMfile, &CSALSZABfile})
        FrissMasolat(*torzs);
    const bool evesElszamolas = valasztas.honap == 12;
    for (int honap = evesElszamolas ? 1 : valasztas.honap; honap <= valasztas.honap; ++honap)
        for (const AllomanyLeiras *havi : std::initializer_list<const AllomanyLeiras *>{&BJfile, &JRfile, &HMIfile})
            FrissMasolat(*havi, honap);
    const TorzsAdatok torzs;
    std::vector<HonapAdatok> honapok; // one
    const HonapAdatok &honap = honapok.emplace_back(valasztas.honap);
    const QString honapSzoveg = QString("%1. hónap").arg(valasztas.honap);
    const QString honapSzo = EkezetNelkul(HonapNev(valasztas.honap));

    const MezoSorok ceges = MunkaltatoiLapok(munkaltato, valasztas.idoszak, torzs, honap);
    if (ImportFajlKiiras(menet, valasztas.hova, "E1808A.TXT", "IMP1808A_" + honapSzo + ".IMP",
                         {"$ny_azon=1808A", QString("$sorok_száma=%1").arg(ceges.db() + 4), "$d_lapok_száma=0",
                          "$info=1808A " + SzokozTorles(CEGrek.nev) + " " + honapSzoveg},
                         ceges))
        menet.allapot("1808A export elkészült: " + SzokozTorles(munkaltato.cegnev) + " " + honapSzoveg);

    DolgozoFajlok fajlok(menet, valasztas.hova, "E1808M.TXT", "I1808M", "IMPLIST_" + honapSzo + ".TXT");
    const QString honapVege = AktualisEv + "." + NullaToltes(valasztas.honap, 2) + ".31";
    bool figyelmeztetett = false;
    const auto dolgozok = ExportDolgozok(valasztas.kik, torzs.dolgozok(), menet);
    for (const auto &[dolgozo, sorok] : haladva(dolgozok)) {
        if (menet.leallitva())
            break;
        SzemelyHonap szemely{valasztas.honap,
                             valasztas.idoszak,
                             valasztas.nullasEKHO,
                             munkaltato,
                             dolgozo,
                             dolgozoe(torzs.jogviszonyok, dolgozo),
                             dolgozoe(torzs.munkakorok, dolgozo),
                             dolgozoe(torzs.szabadsagok, dolgozo),
                             dolgozoe(honap.fejek, dolgozo),
                             dolgozoe(honap.tetelek, dolgozo),
                             dolgozoe(honap.munkaidok, dolgozo)};
        for (const JogviszonySor *sor : sorok)
            if (torzs.jogviszonyok.elso(sor->jogviszony))
                szemely.exportalt.push_back(sor->jogviszony.jvssz);
        SzemelyBevallas bevallas;
        std::vector<const JogviszonySor *> kesz;
        int rendes = 0;
        for (const JogviszonySor *sor : sorok) {
            const JVtype *jv = torzs.jogviszonyok.elso(sor->jogviszony);
            if (!jv) {
                menet.hiba("A jogviszonyt közben törölték: " + sor->szoveg);
                continue;
            }
            if (!EgyszerusitettE(*jv))
                ++rendes;
            const JogviszonyHonap j{szemely, *jv, JVMbetoltes(*jv, honapVege, torzs.munkakorok.index()),
                                    KiesoIdoszakokGyujtese(honapok, jv->ssz, jv->jvssz), rendes};
            ellenorzes(j);
            jogviszonyLapjai(bevallas, j, lapok, kesz.empty());
            kesz.push_back(sor);
        }
        if (!bevallas.figyelmeztetes.isEmpty() && !std::exchange(figyelmeztetett, true))
            uzenet(bevallas.figyelmeztetes);
        const QString nev = DolgozoNeve(dolgozo);
        if (kesz.empty() || !fajlok.kovetkezo(fejlec(bevallas, nev + " " + honapSzoveg), bevallas.mezok))
            continue;
        menet.allapot("1808M export elkészült: " + nev);
        for (const JogviszonySor *sor : kesz)
            menet.atadva(*sor);
    }
    menet.vege(
        "Az exportálás sikeresen lezajlott.",
        "Miután betöltötte az ÁNYK-ba, beküldés előtt ellenőrizze az adatokat (legalább a 1808A lapjának adatait "
        "a \"Mit hova utaljak\" listával) és ha szükséges, állítsa be a +/- ezer Ft korrekciókat a megfelelő "
        "\"A\" lapokon!");
}
