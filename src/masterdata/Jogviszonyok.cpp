#include "masterdata/Jogviszonyok.h"

#include "masterdata/HaviAdatok.h"
#include "masterdata/Szabadsag.h"
#include "platform/EgyuttIras.h"
#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "store/Datumok.h"
#include "store/DolgozoIndex.h"
#include "store/HasznalatiNaplo.h"
#include "store/Szamok.h"

JellegSzabalyok JellegSzabalyai(int jelleg)
{
    return {
        .idoszakos = !Egyike(jelleg, {47, 48, 50, 51}),
        .egyszerusitett = Egyike(jelleg, {47, 48}),
        .lezarhato = Egyike(jelleg, {47, 48, 49, 50, 51}),
        .masholJarulek = Egyike(jelleg, {3, 6, 22, 23, 24, 25, 27}),
        .tanuloszerzodes = Egyike(jelleg, {19}),
        .tamogatas = Egyike(jelleg, {55}),
        .fixIdotartam = Egyike(jelleg, {4}),
        .kotottHetiora = !Egyike(jelleg, {1, 3, 4, 6, 7, 8, 16, 22, 23, 24, 25, 26, 27, 28, 29, 30, 47, 48, 50, 51}),
        .lehetEseti = Egyike(jelleg, {3, 19, 25, 27, 55}),
    };
}

QString JogviszonyKod(const DOLGtype &dolgozo, const JVtype &jogviszony, int sorszam)
{
    QString datumEsSorszam = "000000-000";
    if (JellegSzabalyai(jogviszony.jelleg).idoszakos) {
        if (!DatumLetezik(jogviszony.belep))
            return JVtype().azon;
        datumEsSorszam = jogviszony.belep.szoveg().remove('.').mid(2) + "-" + NullaToltes(sorszam, 3);
    }
    const bool berbeadas = Egyike(jogviszony.jelleg, {50, 51});
    const QString statusz = QString::number(berbeadas ? 0 : dolgozo.ny_fajta).leftJustified(2, ' ', true);
    return JVazonositoTarolas(statusz + "-" + BiztositasiJogviszonyKod(jogviszony.jelleg) + "-" + datumEsSorszam);
}

int JogviszonyKodSorszam(const DOLGtype &dolgozo, std::span<const JVtype> jogviszonyok)
{
    int sorszam = 1;
    for (const JVtype &jv : jogviszonyok)
        if (jv.ssz == dolgozo.ssz)
            sorszam = std::max(jv.azon.szoveg().mid(12).toInt() + 1, 2);
    return sorszam;
}

bool JogviszonyKodMentheto(const QString &kijelzett)
{
    const QString szamok = kijelzett.left(1) + kijelzett.mid(3, 2) + kijelzett.mid(6, 6);
    return SzamE(szamok) && SzovegbolSzam(szamok) != 0;
}

bool JogviszonyKodNyugdijas(const QString &kijelzett, const DOLGtype &dolgozo)
{
    return kijelzett.left(2).toInt() == dolgozo.ny_fajta;
}

QStringList NyugdijasFigyelmeztetesek(const DOLGtype &dolgozo, const JVtype &jogviszony)
{
    QStringList sorok;
    if (dolgozo.ny_fajta == 1 && !Egyike(jogviszony.jelleg, {4, 5, 6, 52}))
        sorok += "Nyugdíjas a magánszemély, de nem ilyen jogviszony van beállítva! Biztosan jó lesz így?";
    if (!JogviszonyKodNyugdijas(JVazonositoKijelzes(jogviszony.azon), dolgozo))
        sorok += "A dolgozó alapadatainak nem felel meg a jogviszonykód nyugdíjas státusza (első két karakter)! "
                 "Biztosan jó lesz így?";
    if (!Egyike(dolgozo.ny_fajta, {1, 2, 7, 8}) && Egyike(jogviszony.jelleg, {5, 6, 52}))
        sorok += "Nem nyugdíjas a magánszemély, de nyugdíjas jogviszony van beállítva! Biztosan jó lesz így?";
    return sorok;
}

void JogviszonySorszamozas(JVtype &uj, std::span<const JVtype> vannak)
{
    const auto ugyanaz = [&](const JVtype &jv) { return jv.ssz == uj.ssz && jv.aktiv && jv.azon == uj.azon; };
    if (JellegSzabalyai(uj.jelleg).idoszakos && std::ranges::any_of(vannak, ugyanaz))
        throw Elutasitas("Már létezik ez a jogviszonykód a listában és aktív!");
    uj.sorszamoz(vannak, JVfile.toroltek().rekordok());
}

bool JogviszonyTorles(const JVtype &jogviszony)
{
    EgyuttIras egyutt(HelyMappa(Hely::Ceg)); // no payroll can be saved meanwhile
    const HaviAdat adat = TorlestGatloAdat(jogviszony);
    if (adat.eloleg)
        throw Elutasitas(QString("Ehhez a jogviszonyhoz van kifizetett heti előleg, amelyet még nem vont le havi "
                                 "számfejtés (%1 hónapban), így nem törölhető!")
                             .arg(adat.honap));
    if (adat)
        throw Elutasitas(QString("Ehhez a jogviszonyhoz van rögzített számfejtés vagy havi munkaidő adat (%1 "
                                 "hónapban), így nem törölhető!")
                             .arg(adat.honap));
    if (!JVfile.munka().torol(0, jogviszony))
        return false;
    JVMfile.munka().torolMind([&](const JVMtype &munkakor) { return Osszetartoznak(munkakor, jogviszony); });
    egyutt.kesz();
    HNiras(QString("Jogviszony törlése: (%1) ").arg(jogviszony.ssz) + jogviszony.azon);
    return true;
}

QString SzabadsagRendezese(const DOLGtype &dolgozo, const JVtype &jogviszony)
{
    if (EvResz(jogviszony).teljesEv())
        return {};
    const TorzsAdatok torzs;
    const JVMtype munkakor = JVMbetoltes(jogviszony, AktualisEv + ".12.31", torzs.munkakorok);
    const int jar = SzabadsagKeret(dolgozo, jogviszony, SzabadsagAdatok(dolgozo, munkakor.feor, torzs.szabadsagok));
    const int kivett = KivettSzabadsag(jogviszony, EvHonapjai(), torzs.munkakorok).napok;
    if (jar == kivett)
        return {};
    return QString("Mivel nem teljes év, rendezze a szabadságot!\nArányosan %1 nap jár, kivett %2 nap. Az arányos "
                   "értékben a \"nyitó\" és \"kiegészítő\" szabadságok nincsenek arányosítva, azt Önnek kell "
                   "meghatároznia!")
        .arg(jar)
        .arg(kivett);
}
