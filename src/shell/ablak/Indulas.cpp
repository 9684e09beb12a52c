#include "shell/ablak/Indulas.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "platform/ablak/TDatumBeForm.h"
#include "rules/Torveny.h"
#include "shell/AdatFrissites.h"
#include "shell/Kezelok.h"
#include "shell/Program.h"
#include "shell/ablak/BeallitasMenu.h"
#include "shell/ablak/Figyelmeztetesek.h"
#include "shell/ablak/TFoform.h"
#include "shell/ablak/TKezeloForm.h"
#include "shell/ablak/TKezeloValForm.h"
#include "shell/ablak/TSajatFTPform.h"
#include "shell/ablak/TVORTY.h"
#include "store/HasznalatiNaplo.h"
#include "store/Hozzaferes.h"
#include "store/Jogok.h"
#include "store/ablak/THelpForm.h"
#include "store/mentes/Visszatoltes.h"

namespace
{
bool cegNyitva()
{
    return !CEGrek.konyvt.ures();
}

void bejelentkezes()
{
    if (FejlesztoiMod() && kerdes("Belépés rendszer operátorként?"))
        RendszerOperatorBelepes();
    else if (AktivKezelok() > 0)
        ablak<TKezeloValForm>().megnyit(TKezeloValForm::Belepes);
    else {
        KezeloAzonosito = 1;
        KezeloNev = "Kezelő 1.";
        HNiras("Belépés (jelszó nélkül) - " + ProgramCim());
    }
}

// Whether the one who has logged in may go on working.
bool belephet()
{
    ablak<TFoform>().kezeloKiiras();
    if (KezeloAzonosito == 0) {
        HNiras("Sikertelen belépési kísérlet - " + ProgramCim());
        return false;
    }
    if (KezeloAzonosito == HELYREALLITO) {
        HNiras("Biztonsági jelszóval belépés - " + ProgramCim());
        ablak<TKezeloForm>().megnyit();
        return false;
    }
    HNiras("Belépés a rendszerbe - " + ProgramCim());
    return true;
}

void uzenofal()
{
    const QString ut = utvonal({ProgramKonyvtar, "pvn_ufal8.txt"});
    if (QFileInfo(ut).size() == 0)
        return;
    if (ablak<THelpForm>().uzenofal("pvn_ufal8.txt"))
        szovegSorokIrasa(ut, {});
}

bool hozzafer(const VORTYtype &ceg)
{
    return KezeloJogosult(KezeloAzonosito, ceg.cegkod, CegHozzaferes);
}

void hozzaferesNaplo()
{
    HNiras("Sikertelen hozzáférési kísérlet: " + CEGrek.nev.szoveg().trimmed());
}

void munkadatum()
{
    auto &form = ablak<TDatumBeForm>();
    while (form.megnyit(MaiDatum)) {
        if (QDate::fromString(form.EDatum->teljes(), "yyyy.MM.dd").isValid()) {
            MaiDatum = form.EDatum->teljes();
            return;
        }
        uzenet("Nem létező dátum!");
    }
}

// After an error no company is open.
bool megnyitas(const VORTYtype &ceg)
{
    CEGrek = ceg;
    CegKonyvtar = ceg.konyvt.szoveg().trimmed();
    ablak<TFoform>().menuJogok(); // they hold for the company
    ablak<TFoform>().cegKiiras();
    bool kesz = false;
    vedett([&] {
        Megnyitas(MegnyitasiAblakok());
        kesz = true;
    });
    if (!kesz) {
        CEGrek = {};
        CegKonyvtar = "00000000";
    }
    ablak<TFoform>().cegKiiras();
    return kesz;
}

void mentesFigyelmeztetes()
{
    if (!FejlesztoiMod() && TMentFigyForm::NemOK())
        ablak<TMentFigyForm>().megnyit();
}

// True when the operator can begin to work.
bool lepesek()
{
    TFoform &foform = ablak<TFoform>();
    if (!FutasJelzoLetrehozas())
        return false;
    SzallitottFajlok();
    bejelentkezes();
    if (!belephet())
        return false;
    foform.nyomtatoKiiras();
    uzenofal();
    if (TAkciosForm::kell())
        ablak<TAkciosForm>().megnyit();
    if (VanElerhetoFrissites())
        return false;
    while (!cegNyitva()) {
        const auto ceg = ablak<TVORTY>().belepes();
        if (!ceg)
            return false;
        CEGrek = *ceg; // the log names the company beside what it says of it
        if (!hozzafer(*ceg)) {
            hozzaferesNaplo();
            uzenet(NINCS_HOZZAFERES);
            return false;
        }
        if (FejlesztoiMod() || beallitasBe("munkadatum_bekeres"))
            munkadatum();
        HNiras("Cég kiválasztva: " + ceg->nev.szoveg().trimmed());
        megnyitas(*ceg);
    }
    MunkanapKezdete();
    return true;
}
} // namespace

void Indulas()
{
    cegevUjranyitasa = [] {
        if (!megnyitas(VORTYtype(CEGrek)))
            Cegvaltas();
    };
    bool kesz = false;
    vedett([&] { kesz = lepesek(); });
    if (!kesz)
        ProgramVege();
}

void MunkanapKezdete()
{
    // Or whoever works by the keys that he is used to would store January in the year before.
    vedett([] { (void)TorvenyEkkor(1, MaiDatum.left(4)); });
    mentesFigyelmeztetes();
}

void Cegvaltas()
{
    while (const auto ceg = ablak<TVORTY>().belepes()) {
        if (!hozzafer(*ceg))
            uzenet(NINCS_HOZZAFERES);
        else if (megnyitas(*ceg)) {
            mentesFigyelmeztetes();
            return;
        }
    }
    ablak<TFoform>().cegKiiras(); // its name may have been changed in the list
    if (!cegNyitva())
        ProgramVege();
}

void MasikKezelo()
{
    if (!ablak<TKezeloValForm>().megnyit(TKezeloValForm::Belepes))
        return;
    ablak<TFoform>().menuJogok();
    if (!belephet())
        ProgramVege();
    else if (!hozzafer(CEGrek)) {
        uzenet("Ön nem fér hozzá az aktuális céghez. Kérem, lépjen be újra a rendszerbe!");
        hozzaferesNaplo();
        ProgramVege();
    }
}
