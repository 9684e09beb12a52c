#include "Papirok.h"

#include "certificates/Adatlap.h"
#include "certificates/Allaskeresesi.h"
#include "certificates/BelepoIratok.h"
#include "certificates/EFOigazolas.h"
#include "certificates/EFOiratok.h"
#include "certificates/EKHOigazolas.h"
#include "certificates/EgyebJovedelemIgazolas.h"
#include "certificates/JarulekIgazolas.h"
#include "certificates/JelenletiIv.h"
#include "certificates/JovedelemIgazolas.h"
#include "certificates/KeresetiIgazolas.h"
#include "certificates/MunkaltatoiIgazolas.h"
#include "certificates/TartasiAdatlap.h"
#include "rules/Keresesek.h"
#include "rules/Szabalyok.h"
#include "store/Szamok.h"

// The documents of employees, in a folder for each kind.

namespace
{
QString szemelyNev(const QString &papir, const JVtype &jogviszony)
{
    return QString("igazolasok/%1/%2-%3").arg(papir, NullaToltes(jogviszony.ssz, 3)).arg(jogviszony.jvssz);
}
} // namespace

void Papirok::igazolasok()
{
    const auto adatok = std::make_shared<const IgazolasAdatok>();
    for (const JogviszonySor &kie : JogviszonyLista(0, {.szoveg = [](auto &) { return QString(); }})) {
        kilepoIgazolasok(kie, adatok);
        jovedelemIgazolasok(kie);
    }
    egyszerusitettIratok();
    belepoIratok();
}

void Papirok::kilepoIgazolasok(const JogviszonySor &sor, const std::shared_ptr<const IgazolasAdatok> &adatok)
{
    const JVtype &jv = sor.jogviszony;
    Igazolando kie(sor.dolgozo, jv, UresDatumE(jv.kilep) ? MaiDatum : jv.kilep.szoveg(), adatok);
    papir(szemelyNev("elokeszites", jv), [&] {
        AdatlapEllenorzes(kie);
        kie.tavalyiEllenorzes();
        kie.alapber = SzerzodesesBer(kie);
        kie.allaskeresesi = std::make_shared<const AllaskeresesiAdatok>(AllaskeresesiJavaslat(kie));
        return QString("Szerződéses bér: %1").arg(*kie.alapber);
    });
    const auto igazolas = [&](const char *nev, auto nyomtat, Tajolas tajolas = Tajolas::Allo) {
        lap(
            szemelyNev(nev, jv), [&](Nyomtatas &ny) { nyomtat(ny, kie); }, tajolas);
    };
    if (EgyszerusitettE(jv)) {
        igazolas("efo", [](auto &ny, auto &k) { EFOigazolas(ny, k); });
        return;
    }
    igazolas("adatlap", Adatlap);
    igazolas("jarulek", [](auto &ny, auto &k) { JarulekIgazolas(ny, k, true); });
    igazolas("allaskeresesi", [](auto &ny, auto &k) { AllaskeresesiIgazolas(ny, k, true); });
    igazolas("munkaltatoi", MunkaltatoiIgazolas);
    igazolas("tartasi", [](auto &ny, auto &k) { TartasiAdatlap(ny, k, false); });
    igazolas("tartasi_gyermek", [](auto &ny, auto &k) { TartasiAdatlap(ny, k, true); });
    igazolas("egeszsegbiztositasi", JovedelemIgazolas);
    if (EKHOsE(jv))
        igazolas(
            "ekho",
            [](auto &ny, auto &k) {
                EKHOellenorzes(k);
                EKHOigazolas(ny, k);
            },
            Tajolas::Fekvo);
    if (const IgazoltJogviszonyok tobbi = kie.osszevonhatok(); !tobbi.ures()) {
        kie.osszevon(tobbi);
        igazolas("osszevont_adatlap", Adatlap);
        igazolas("osszevont_jarulek", [](auto &ny, auto &k) { JarulekIgazolas(ny, k, false); });
        igazolas("osszevont_egeszsegbiztositasi", JovedelemIgazolas);
    }
}

void Papirok::jovedelemIgazolasok(const JogviszonySor &kie)
{
    const std::vector<KorabbiHonap> honapok = KorabbiHonapok(kie.dolgozo, kie.jogviszony, MaiDatum);
    for (int fajta = 0; fajta < KERESET_FAJTAK.size(); ++fajta)
        lap(szemelyNev("kereseti", kie.jogviszony) + "-" + QString::number(fajta), [&](Nyomtatas &ny) {
            KeresetiIgazolasValasztas valasztas{.fajta = fajta, .reszletes = fajta > 1, .oraszam = fajta == 2};
            valasztas.atlag = SzamSzoveg(IgazoltAtlagkereset(kie, honapok, valasztas));
            KeresetiIgazolas(ny, kie, honapok, valasztas);
        });
    lap(szemelyNev("egyeb_jovedelem", kie.jogviszony), [&](Nyomtatas &ny) {
        const auto elozok = KorabbiHonapok(kie.dolgozo, kie.jogviszony, "2019.01.10");
        EgyebJovedelemIgazolas(ny, kie.dolgozo, elozok,
                               {.cel = JOVEDELEM_CELOK[3], .datum = "2019.01.10", .idoszak = 4});
    });
}

void Papirok::egyszerusitettIratok()
{
    const TorzsAdatok torzs;
    for (int honap = 1; honap <= 12; ++honap)
        lap(haviNev("efo_iratok", honap), [&](Nyomtatas &ny) {
            for (const BJtype &fej : BJfile.munka(honap).rekordok()) {
                const DOLGtype *dolgozo = torzs.dolgozok.elso(fej);
                if (fej.efjell == EFJelleg::Nincs || !dolgozo)
                    continue;
                const JVMtype *munkakor = torzs.munkakorok.elso(fej);
                const EFOmunka munka{honap, fej, munkakor ? *munkakor : JVMtype()};
                EFOmunkaszerzodes(ny, *dolgozo, munka, MaiDatum);
                EFOmunkaIgazolas(ny, *dolgozo, munka);
                EFOkifizetesiJegyzek(ny, *dolgozo, munka, true);
            }
        });
    lap("efo_idoszaki",
        [](Nyomtatas &ny) { EFOidoszakiIgazolasok(ny, EFOidoszakiGyujtes("2018.03.10", "2018.09.20"), MaiDatum); });
}

void Papirok::belepoIratok()
{
    const auto kik = JogviszonyLista(0, {.szoveg = [](auto &) { return QString(); }});
    const auto adatok = BelepoAdatokGyujtese(kik, {.kelt = MaiDatum});
    const std::pair<const char *, void (*)(Nyomtatas &, const BelepoAdatok &)> iratok[] = {
        {"koltseg", KoltsegNyil},
        {"csaladi_kedvezmeny", CsalKedvNyil},
        {"elso_hazas", ElsoHazas},
        {"szemelyi_kedvezmeny", SzemelyiKedvNyil},
        {"nyilvantartas", NyilvantartasbaVetel},
        {"eves_szabadsag", EvesSzabadsagMegallapitas},
        {"gdpr", GDPRnyilatkozat},
    };
    for (const auto &[nev, irat] : iratok)
        lap(QString("belepo/") + nev, [&, irat = irat](Nyomtatas &ny) {
            for (const BelepoAdatok &kie : adatok)
                irat(ny, kie);
        });
    lap("jelenleti_iv", [&](Nyomtatas &ny) {
        for (const JogviszonySor &kie : kik)
            JelenletiIv(ny, kie, 5, {.alairas = true, .osszesito = true, .napnevek = true});
    });
}
