#include "store/ablak/THelpForm.h"
#include "platform/Beallitasok.h"
#include "platform/SzovegFajl.h"
#include "platform/Utvonal.h"
#include "store/Allapot.h"

THelpForm::THelpForm() : Urlap("Segítség")
{
    Lista->setReadOnly(true);
    Label1->setStyleSheet(FIGYELMEZTETO + "font-weight: bold; padding-right: 16px");
    Label1->hide(); // both belong to the message wall
    CBtorolheto->hide();
    resize(820, 560);
}

void THelpForm::megnyit(const QString &fajlnev, const QString &cim,
                        const std::function<QString(const QString &)> &kitoltes)
{
    setWindowTitle(cim);
    const QString ut = utvonal({ProgramKonyvtar, fajlnev});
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
    Urlap::megnyit();
}

// The text is read on while the button has the keyboard, so that Enter closes the window.
void THelpForm::keyPressEvent(QKeyEvent *gomb)
{
    if (gomb->key() == Qt::Key_PageDown)
        Lista->verticalScrollBar()->triggerAction(QAbstractSlider::SliderPageStepAdd);
    else if (gomb->key() == Qt::Key_PageUp)
        Lista->verticalScrollBar()->triggerAction(QAbstractSlider::SliderPageStepSub);
    else
        Urlap::keyPressEvent(gomb);
}

bool THelpForm::uzenofal(const QString &fajlnev)
{
    CBtorolheto->setChecked(false);
    const auto mutat = [this](bool latszik) {
        Label1->setVisible(latszik);
        CBtorolheto->setVisible(latszik);
    };
    mutat(true);
    megnyit(fajlnev, "Üzenőfal");
    mutat(false);
    return CBtorolheto->isChecked();
}

void Sugo(const QString &fajlnev, const QString &cim, const std::function<QString(const QString &)> &kitoltes)
{
    ablak<THelpForm>().megnyit(fajlnev, cim, kitoltes);
}
