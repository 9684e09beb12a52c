#include "payroll/Egyszerusitett.h"

#include "masterdata/Jogviszonyok.h"
#include "payroll/MunkaLista.h"
#include "payroll/Tarolas.h"
#include "platform/Hiba.h"
#include "platform/Kerdes.h"
#include "store/Datumok.h"
#include "store/Forint.h"

namespace
{
double naponta(Integer efjell, const Torveny &torveny)
{
    switch (efjell) {
    case EFJelleg::Mezogazdasagi:
        return torveny.KozteherMezogazdasagi;
    case EFJelleg::Turisztikai:
        return torveny.KozteherTurisztikai;
    case EFJelleg::Alkalmi:
        return torveny.KozteherAlkalmi;
    case EFJelleg::Filmstatiszta:
        return torveny.KozteherFilmstatiszta;
    }
    return 0;
}

void kozteherSzamitas(BJtype &fej, const JVtype &jogviszony, const Torveny &torveny)
{
    const bool kulfoldon = jogviszony.kulf_biz == 1;
    fej.kozteher = kulfoldon ? 0 : EgyszerusitettNapok(fej) * naponta(fej.efjell, torveny);
    if (kulfoldon)
        uzenet(
            "Mivel azt jelölte a jogviszonynál, hogy más tagállamban biztosított a dolgozó, nem számolok közterhet!");
}
} // namespace

int EgyszerusitettNapok(const BJtype &fej)
{
    return fej.efvege.szoveg().toInt() - fej.efkezd.szoveg().toInt() + 1;
}

QString EgyszerusitettIdoszak(int honap, const BJtype &fej)
{
    const QString ho = NullaToltes(honap, 2) + '.';
    return ho + fej.efkezd + '-' + ho + fej.efvege;
}

QString MunkakorVagyNapok(int honap, const BJtype &fej, const JVMtype &munkakor)
{
    return fej.efjell == EFJelleg::Nincs ? munkakor.munkakor.szoveg() : EgyszerusitettIdoszak(honap, fej);
}

bool EgyszerusitettNapFoglalt(int honap, const BJtype &fej)
{
    return std::ranges::any_of(BJfile.munka(honap).rekordok(), [&](const BJtype &masik) {
        return masik.ssz == fej.ssz && masik.efjell != EFJelleg::Nincs && !Osszetartoznak(masik, fej) &&
               masik.efkezd <= fej.efvege && fej.efkezd <= masik.efvege;
    });
}

bool MunkaviszonybanIsNap(int honap, const BJtype &fej)
{
    const Idoszak napok(NapSzoveg(honap, fej.efkezd.szoveg().toInt()), NapSzoveg(honap, fej.efvege.szoveg().toInt()));
    return std::ranges::any_of(JVfile.munka().rekordok(), [&](const JVtype &jv) {
        return jv.ssz == fej.ssz && jv.aktiv && JellegSzabalyai(jv.jelleg).kotottHetiora &&
               napok.erinti(jv.belep, jv.kilep);
    });
}

double UtolsoEgyszerusitettOrak(int honap, const BJtype &fej)
{
    const auto munkakore = [](const BJtype &f) { return std::tie(f.ssz, f.jvssz, f.JVMssz); };
    for (; honap > 0; --honap) {
        BJtype utolso;
        for (const BJtype &masik : BJfile.munka(honap).rekordok())
            if (munkakore(masik) == munkakore(fej) && masik.EFOora > 0 && masik.efvege >= utolso.efvege)
                utolso = masik;
        if (utolso.EFOora > 0)
            return utolso.EFOora;
    }
    return 0;
}

double EgyszerusitettMentesites(const BJtype &fej, bool szakkepzett, const Torveny &torveny)
{
    return std::max(EgyszerusitettNapok(fej), 0) * (szakkepzett ? torveny.EFOmentesSzakkepzett : torveny.EFOmentes);
}

double EgyszerusitettLegalabb(const BJtype &fej, const Torveny &torveny)
{
    return Kerekites(0, EgyszerusitettNapok(fej) * fej.EFOora * torveny.EFOlegkisebbOrabere);
}

bool SzakkepzettMunkaE(const DOLGtype &dolgozo, const JVMtype &munkakor)
{
    return munkakor.vegzigeny == VegzettsegIgeny::Szakkepzettseg ||
           (munkakor.vegzigeny == VegzettsegIgeny::DolgozoSzerint && dolgozo.isk_vegz >= Vegzettseg::Szakiskola);
}

void EgyszerusitettRogzites(int honap, const DOLGtype &dolgozo, const JVtype &jogviszony, const JVMtype &munkakor,
                            BJtype &fej, const std::function<void(const BJtype &tarolt)> &ellenoriz)
{
    const double jar = Jarandosag(fej);
    if (fej.egyeble > jar)
        throw Elutasitas("Ebből a számfejtésből már " + SzamFormazas(0, 0, fej.egyeble) +
                         " Ft letiltást levontak, ennél nem lehet kevesebb! Kérem, törölje, és rögzítse újra!");
    kozteherSzamitas(fej, jogviszony, TorvenyEkkor(honap));
    if (fej.hanyadik != 0) {
        double eddig = jar;
        SzamfejtesModositasa(honap, fej, [&](const BJtype &tarolt) {
            ellenoriz(tarolt);
            eddig = Jarandosag(tarolt);
        });
        if (jar != eddig && fej.egyeble != 0)
            uzenet("A bér megváltozott, de a belőle levont letiltás (" + ForintSzoveg(fej.egyeble) +
                   ") nem. Ha azt is módosítani kell, törölje ezt a számfejtést, és rögzítse újra!");
        return;
    }

    SzamfejtesAlap alap(honap, dolgozo, jogviszony, munkakor);
    SzamfejtesAdatok().letiltasok(alap);
    Szamfejtes uj;
    uj.fej = fej;
    Letiltas{.jovedelem = jar, .hatar = std::min(Kerekites(0, jar / 2), jar), .tobbi = alap.haviLetiltasok}.vonas(
        alap.letiltasok, alap.bontasok, fej, honap, uj.levonasok, uj.bontasok);
    for (const TKMtype &levonas : uj.levonasok)
        uj.fej.egyeble += levonas.osszeg;
    SzamfejtesTarolasa(alap, uj);
    fej = uj.fej;
}
