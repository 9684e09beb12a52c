#include "shell/ablak/TReklamForm.h"
#include "platform/Beallitasok.h"
#include "store/Allapot.h"

TReklamForm::TReklamForm() : Urlap("Elérhetőségeink, céginformáció")
{
    for (QLabel *cimke : {Elerhetosegek, Verzio}) {
        cimke->setAlignment(Qt::AlignCenter);
        cimke->setTextInteractionFlags(Qt::TextSelectableByMouse);
        cimke->setTextFormat(Qt::PlainText);
        cimke->setMargin(12);
    }
}

void TReklamForm::betolt()
{
    Elerhetosegek->setText(
        (beallitasSorai("elerhetosegek") + QStringList{""} + beallitasSorai("nyitvatartas")).join('\n'));
    Verzio->setText("Program verzió: " + VerzioSzoveg());
    WebGomb->setEnabled(!beallitas("weboldal").isEmpty());
}

void TReklamForm::webOldal()
{
    QDesktopServices::openUrl(QUrl::fromUserInput(beallitas("weboldal")));
}
