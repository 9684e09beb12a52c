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

void BerlapZaradek()
{
    uzenet("Ebben a menüpontban olyan szöveget adhat meg, amely minden bérszámfejtő lap alján nyomtatásra kerül.");
    ablak<TEgyebForm>().megnyit("Záradék szövege (bérszámfejtő lapra)", "zaradek.txt");
}

void MunkaszerzodesSzoveg()
{
    uzenet("Ebben a menüpontban olyan szöveget adhat meg, amely a csoportos munkaszerződés módosításon (az "
           "alapértelmezett szövegen túl) nyomtatásra kerül.");
    ablak<TEgyebForm>().megnyit("Munkaszerződés csoportos módosítása", "csopmod" + AktualisEv + ".txt");
}

void EmailSzoveg()
{
    uzenet("Ebben a menüpontban olyan szöveget adhat meg, amely a bérlapok e-mail ben történő küldésekor az e-mail "
           "szövege lesz.");
    const QFileInfo fajl(LevelSzovegFajl());
    if (!fajl.exists())
        AlapEmailSzoveg();
    ablak<TEgyebForm>().megnyit("E-mail szövege (automata küldéshez)", fajl.fileName());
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
    ablakok.adatFrissites = [](const QString &cim) { return ablak<TAutoFrisForm>().megnyit(cim); };
    ablakok.telepitesUtaniMasolas = [](const QString &cim) { ablak<TAutoFrisForm>().telepitesUtaniMasolas(cim); };
    ablakok.ekhoFigyelmeztetes = [] { ablak<TEKHOfigyForm>().megnyit(); };
    ablakok.alapBeallitasok = [] { ablak<TAlapBeallForm>().megnyit(); };
    ablakok.csalszabKarbantartas = [] { vedett([] { KerdesselFuttat(CsalSzabFileTisztitas); }); };
    return ablakok;
}
