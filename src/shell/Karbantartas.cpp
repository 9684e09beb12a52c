#include "shell/Karbantartas.h"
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
    if (!EngedelyKodKeres() || !BiztosE())
        return;
    const auto kotelezettsegek = TKfile.munka();
    const auto mozgasok = TKMfile.munka();
    const auto reszek = TKBfile.munka();
    if (kotelezettsegek.rekordok().empty() && mozgasok.rekordok().empty() && reszek.rekordok().empty()) {
        uzenet("Nincs tárolt tartási kötelezettség."); // and the copies of an earlier deletion stay
        return;
    }
    const auto masolat = [](const QString &ut) { return FileMasolas(ut, ut.chopped(3) + "MEN", true); };
    if (!masolat(kotelezettsegek.ut()) || !masolat(mozgasok.ut()) || !masolat(reszek.ut()))
        return;
    kotelezettsegek.torolMind([](const TKtype &) { return true; });
    mozgasok.torolMind([](const TKMtype &) { return true; });
    reszek.torolMind([](const TKBtype &) { return true; });
    uzenet("A tartási kötelezettségeket és levonásaikat töröltem. Másolatuk a cég mappájában: " +
           QFileInfo(kotelezettsegek.ut()).completeBaseName() + ".MEN, " + QFileInfo(mozgasok.ut()).completeBaseName() +
           ".MEN, " + QFileInfo(reszek.ut()).completeBaseName() + ".MEN");
}
