#include "shell/ablak/BeallitasMenu.h"
#include "exchange/ablak/TAdatImportForm.h"
#include "maintenance/EllenorzoRutin.h"
#include "maintenance/Tisztitasok.h"
#include "payslips/LevelSzoveg.h"
#include "shell/AdatFrissites.h"
#include "shell/ablak/Figyelmeztetesek.h"
#include "shell/ablak/TAlapBeallForm.h"
#include "shell/ablak/TAutoFrisForm.h"
#include "shell/ablak/TEgyebForm.h"

namespace
{
void allandoSzoveg(const QString &cim, const QString &fajl)
{
    auto &form = ablak<TEgyebForm>();
    form.setWindowTitle(cim);
    form.filenev = fajl;
    form.megnyit();
}
} // namespace

void BerlapZaradek()
{
    uzenet("Ebben a menüpontban olyan szöveget adhat meg, amely minden bérszámfejtő lap alján nyomtatásra kerül.");
    allandoSzoveg("Záradék szövege (bérszámfejtő lapra)", "zaradek.txt");
}

void MunkaszerzodesSzoveg()
{
    uzenet("Ebben a menüpontban olyan szöveget adhat meg, amely a csoportos munkaszerződés módosításon (az "
           "alapértelmezett szövegen túl) nyomtatásra kerül.");
    allandoSzoveg("Munkaszerződés csoportos módosítása", "csopmod" + AktualisEv + ".txt");
}

void EmailSzoveg()
{
    uzenet("Ebben a menüpontban olyan szöveget adhat meg, amely a bérlapok e-mail ben történő küldésekor az e-mail "
           "szövege lesz.");
    const QFileInfo fajl(LevelSzovegFajl());
    if (!fajl.exists())
        AlapEmailSzoveg();
    allandoSzoveg("E-mail szövege (automata küldéshez)", fajl.fileName());
}

void AdattablakFrissitese()
{
    AdatVerzioElfelejtes();
    ablak<TAutoFrisForm>().megnyit("Kézi indítás");
}

MegnyitasAblakok MegnyitasiAblakok()
{
    MegnyitasAblakok ablakok;
    ablakok.elozoEviImport = [] { ablak<TAdatImportForm>().megnyit(); };
    ablakok.adatFrissites = [](const QString &cim) { ablak<TAutoFrisForm>().megnyit(cim); };
    ablakok.telepitesUtaniMasolas = [](const QString &cim) { ablak<TAutoFrisForm>().telepitesUtaniMasolas(cim); };
    ablakok.ekhoFigyelmeztetes = [] { ablak<TEKHOfigyForm>().megnyit(); };
    ablakok.alapBeallitasok = [] { ablak<TAlapBeallForm>().megnyit(); };
    ablakok.csalszabKarbantartas = [] { vedett([] { KerdesselFuttat(CsalSzabFileTisztitas); }); };
    return ablakok;
}
