#include "shell/Karbantartas.h"
#include "platform/EgyuttIras.h"
#include "platform/Kerdes.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"
#include "store/Katalogus.h"

namespace
{
template <class T> std::vector<T> elozoEvi(const Allomany<T> &allomany)
{
    const QString ut = allomany.ut({}, {.ev = QString::number(AktualisEv.toInt() - 1)});
    if (!QFileInfo::exists(ut))
        return {};
    const auto rekordok = RekordFile<T>(ut).rekordok();
    return {rekordok.begin(), rekordok.end()};
}

// The records that stood in the file go to the deleted ones.
template <class T> void lecserel(const Allomany<T> &allomany, const std::vector<T> &ujak)
{
    const auto fajl = allomany.munka();
    fajl.torolMind([](const T &) { return true; });
    fajl.hozzafuz(ujak);
}

const char *const NINCS_ELOZO = "Az előző évnek nincs átvehető adata, ezért az idei adatok változatlanok maradtak.";
} // namespace

void OnadozoraAllitas()
{
    if (!kerdes("Az összes dolgozót módosíthatom NAV készíti/önadózóra?"))
        return;
    const auto valasz = bekeres("Megerősítés", "Biztosan mehet? Írja be: IGEN", "NEM");
    if (!valasz || valasz->toUpper() != "IGEN")
        return;
    DOLGfile.munka().atir([](std::vector<DOLGtype> &dolgozok) {
        for (DOLGtype &dolgozo : dolgozok)
            dolgozo.adozasmod = 1;
    });
    uzenet("A munkáltatói megállapításra állított dolgozók önadózóra módosítva.");
}

void TartasiKotelezettsegek()
{
    if (!EngedelyKodKeres() || !BiztosE())
        return;
    const auto kotelezettsegek = TKfile.munka();
    const auto mozgasok = TKMfile.munka();
    if (kotelezettsegek.rekordok().empty() && mozgasok.rekordok().empty()) {
        uzenet("Nincs tárolt tartási kötelezettség."); // and the copies of an earlier deletion stay
        return;
    }
    const auto masolat = [](const QString &ut) { return FileMasolas(ut, ut.chopped(3) + "MEN", true); };
    if (!masolat(kotelezettsegek.ut()) || !masolat(mozgasok.ut()))
        return;
    kotelezettsegek.torolMind([](const TKtype &) { return true; });
    mozgasok.torolMind([](const TKMtype &) { return true; });
    uzenet("A tartási kötelezettségeket és levonásaikat töröltem. Másolatuk a cég mappájában: " +
           QFileInfo(kotelezettsegek.ut()).completeBaseName() + ".MEN, " + QFileInfo(mozgasok.ut()).completeBaseName() +
           ".MEN");
}

void ElozoEviPenztarak()
{
    if (!BiztosE())
        return;
    const auto nyugdij = elozoEvi(NYPfile);
    const auto egeszseg = elozoEvi(EGPfile);
    if (nyugdij.empty() && egeszseg.empty()) {
        uzenet(NINCS_ELOZO);
        return;
    }
    EgyuttIras egyutt(HelyMappa(Hely::Ceg));
    lecserel(NYPfile, nyugdij);
    lecserel(EGPfile, egeszseg);
    egyutt.kesz();
    uzenet("Az átemelés megtörtént.");
}

void ElozoEviBankok()
{
    if (!EngedelyKodKeres())
        return;
    QSet<Integer> dolgozok;
    for (const DOLGtype &dolgozo : DOLGfile.munka().rekordok())
        dolgozok.insert(dolgozo.ssz);
    auto szamlak = elozoEvi(DBfile);
    std::erase_if(szamlak, [&](const DBtype &szamla) {
        return !dolgozok.contains(szamla.ssz) || (!UresDatumE(szamla.vege) && szamla.vege < Datum(EvElsoNapja()));
    });
    if (szamlak.empty()) {
        uzenet(NINCS_ELOZO);
        return;
    }
    EgyuttIras egyutt(HelyMappa(Hely::Ceg));
    lecserel(DBfile, szamlak);
    egyutt.kesz();
    uzenet("Az átemelés megtörtént!");
}
