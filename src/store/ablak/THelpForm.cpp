#include "store/ablak/THelpForm.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Allapot.h"

THelpForm::THelpForm() : Urlap("Segítség")
{
    Lista->setReadOnly(true);
    Label1->setStyleSheet(FIGYELMEZTETO + "font-weight: bold; padding-right: 16px");
    CBtorolheto->hide(); // until a caller shows it
    resize(820, 560);
}

void THelpForm::betolt()
{
    Label1->setVisible(!CBtorolheto->isHidden());
    const QString ut = utvonal({ProgramKonyvtar, helpfilenev});
    const QStringList sorok =
        QFileInfo(ut).isFile()
            ? szovegSorok(ut)
            : QStringList{"Tisztelt Felhasználónk!",
                          "",
                          "Sajnos nem érhető el segítség ehhez a programfunkcióhoz.",
                          "Kérjük, próbálja meg megkeresni a kézikönyvben, vagy hívja fel valamelyik ügyfélszolgálati "
                          "számunkat munkaidőben.",
                          "",
                          "Elérhetőségeink:",
                          ""} +
                  beallitasSorai("elerhetosegek");
    const QString szoveg = sorok.join('\n');
    Lista->setPlainText(kitoltes ? kitoltes(szoveg) : szoveg);
}

void Sugo(const QString &fajlnev, const QString &cim, const std::function<QString(const QString &)> &kitoltes)
{
    auto &form = ablak<THelpForm>();
    form.setWindowTitle(cim);
    form.helpfilenev = fajlnev;
    form.kitoltes = kitoltes;
    form.megnyit();
}
