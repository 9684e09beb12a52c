#include "shell/ablak/Figyelmeztetesek.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Datumok.h"
#include "store/Jogok.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"
#include "store/mentes/Csomag.h"
#include "store/mentes/ablak/TMForm.h"

namespace
{
void kozepre(QLabel *szoveg)
{
    szoveg->setAlignment(Qt::AlignCenter);
    szoveg->setTextFormat(Qt::PlainText);
    szoveg->setMargin(12);
}

QString akcioUt()
{
    return utvonal({ProgramKonyvtar, "akc" + NullaToltes(beallitas("ugyfelszam").toInt(), 4) + ".dta"});
}
} // namespace

TMentFigyForm::TMentFigyForm() : Urlap("Figyelmeztetés")
{
    kozepre(Szoveg);
}

QString TMentFigyForm::FileDatum()
{
    for (const CsomagFajta fajta : {CsomagFajta::ZIP, CsomagFajta::QPC})
        if (const QFileInfo csomag(CsomagUt(fajta)); csomag.exists())
            return csomag.lastModified().toString("yyyy.MM.dd HH:mm:ss");
    return {};
}

bool TMentFigyForm::NemOK()
{
    const QString mikor = FileDatum();
    return (mikor.isEmpty() || DatumNoveles(mikor.left(10), 30) < MaiDatum) && !DOLGfile.munka().rekordok().empty() &&
           !QFile::exists(utvonal({MunkaKonyvtar, "kulsomentes.txt"}));
}

void TMentFigyForm::betolt()
{
    const QString mikor = FileDatum();
    const bool jogosult = KezeloJogosult(KezeloAzonosito, CEGrek.cegkod, Adatmentes);
    MentesGomb->setEnabled(jogosult);
    Szoveg->setText("Tisztelt Partnerünk!\n\nÖn legutóbb\n" + (mikor.isEmpty() ? "soha" : mikor) +
                    "\nidőpontban készített biztonsági mentést!\n\n" +
                    (jogosult ? "Kérjük, készítsen frisset az alábbi gomb megnyomásával"
                              : "Kérjük, szóljon annak, akinek joga van menteni!"));
}

void TMentFigyForm::mentes()
{
    ablak<TMForm>().megnyit();
    if (NemOK())
        betolt();
    else
        accept();
}

TEKHOfigyForm::TEKHOfigyForm() : Urlap("EKHO figyelmeztetés")
{
    kozepre(Szoveg);
    kozepre(Teendo);
    Szoveg->setText("Tisztelt Felhasználónk!\n\nAzt érzékeltük, hogy ebben a cégben van EKHO-s dolgozó.\n"
                    "Amennyiben hivatásos sportolót foglalkoztat, ne felejtse el ezt\n"
                    "beállítani a jogviszony lapon még számfejtés előtt!");
    atirhato(EValasz);
    enterre(EValasz, [this] { valasz(); });
}

void TEKHOfigyForm::betolt()
{
    ok = false;
    EValasz->setText("Nem");
    EValasz->selectAll();
}

void TEKHOfigyForm::valasz()
{
    if (EValasz->text().toUpper() == "IGEN") {
        szovegSorokIrasa(utvonal({HelyMappa(Hely::CegEv), "ekhofigyelm.dta"}), {MaiDatum + " " + IdoSzoveg()});
        ok = true;
    }
    accept();
}

TAkciosForm::TAkciosForm() : Urlap("FONTOS INFORMÁCIÓ")
{
    kozepre(Szoveg);
}

bool TAkciosForm::kell()
{
    return MaiDatum < "2016.10.15" && !QFile::exists(akcioUt());
}

void TAkciosForm::betolt()
{
    Szoveg->setText(beallitasSorai("kozlemeny").join('\n'));
}

void TAkciosForm::tobbetNem()
{
    RekordFile<Integer>(akcioUt(), Integer(beallitas("ugyfelszam").toInt())).letrehoz();
    accept();
}
