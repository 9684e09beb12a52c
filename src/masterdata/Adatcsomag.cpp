#include "masterdata/Adatcsomag.h"

#include "platform/Beallitasok.h"
#include "platform/Utvonal.h"
#include "rules/Kodtablak.h"
#include "store/Katalogus.h"
#include "store/mentes/QpcCsomag.h"

void AdatcsomagKeszites()
{
    const QString mappa = beallitas("csomag_forras_konyvtar");
    if (mappa.isEmpty())
        throw Elutasitas("A csomagolás forráskönyvtára nincs megadva a program beállításai között.");
    QStringList nevek;
    for (int sablon = 1; sablon <= BertablaCimek.size(); ++sablon)
        nevek += BTfile.nev(sablon);
    nevek += "adatlap" + AktualisEv + ".def";
    nevek += {"PVNembl.bmp",  "pvn_ahlp.txt",  "pvn_bszhlp.txt",   "pvn_chlp.txt",   "pvn_drfhlp.txt",
              "pvn_fhlp.txt", "pvn_jrhlp.txt", "pvn_jvlaphlp.txt", "pvn_normszf.txt"};
    nevek += {FEORfile.nev(), JOGCkozpontifile.nev(), KONTkozpontifile.nev()};
    nevek += {"im1.bmp", "im2.bmp", "im3.bmp"};

    QpcIro csomag(utvonal({mappa, "datacsom.dta"}));
    for (const QString &nev : nevek)
        csomag.hozzaad(utvonal({mappa, nev}));
    csomag.kesz();
}
