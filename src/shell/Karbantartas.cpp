#include "shell/Karbantartas.h"
#include "platform/EgyuttIras.h"
#include "platform/Kerdes.h"
#include "store/Hozzaferes.h"
#include "store/Katalogus.h"

void OnadozoraAllitas()
{
    if (!kerdes("Az összes dolgozót módosíthatom NAV készíti/önadózóra?") || !IGENvalasz())
        return;
    DOLGfile.munka().atir([](std::vector<DOLGtype> &dolgozok) {
        for (DOLGtype &dolgozo : dolgozok)
            dolgozo.adozasmod = 1;
    });
    uzenet("A munkáltatói megállapításra állított dolgozók önadózóra módosítva.");
}

void TartasiKotelezettsegek()
{
    if (!EngedelyKodKeres())
        return;
    const auto kotelezettsegek = TKfile.munka();
    const auto mozgasok = TKMfile.munka();
    const auto reszek = TKBfile.munka();
    const auto kotelezettsegDb = kotelezettsegek.rekordok().size(), mozgasDb = mozgasok.rekordok().size();
    if (kotelezettsegDb + mozgasDb + reszek.rekordok().size() == 0) {
        uzenet("Nincs tárolt tartási kötelezettség."); // and the copies of an earlier deletion stay
        return;
    }
    if (!kockazatosKerdes(
            QString("Törlök minden tartási kötelezettséget (%1 db) és levonásukat (%2 db), az előző évről "
                    "semmi sem kerül a helyükre. Biztosan ezt szeretné?")
                .arg(kotelezettsegDb)
                .arg(mozgasDb)))
        return;
    const auto masolat = [](const QString &ut) { return FileMasolas(ut, ut.chopped(3) + "MEN", true); };
    if (!masolat(kotelezettsegek.ut()) || !masolat(mozgasok.ut()) || !masolat(reszek.ut()))
        return;
    egyuttIr(HelyMappa(Hely::Ceg), [&] {
        kotelezettsegek.torolMind([](const TKtype &) { return true; });
        mozgasok.torolMind([](const TKMtype &) { return true; });
        reszek.torolMind([](const TKBtype &) { return true; });
    });
    uzenet("A tartási kötelezettségeket és levonásaikat töröltem. Másolatuk a cég mappájában: " +
           QFileInfo(kotelezettsegek.ut()).completeBaseName() + ".MEN, " + QFileInfo(mozgasok.ut()).completeBaseName() +
           ".MEN, " + QFileInfo(reszek.ut()).completeBaseName() + ".MEN");
}
