#include "masterdata/ablak/TTablaValForm.h"
#include "masterdata/Adattablak.h"
#include "masterdata/JogcimKonvertalas.h"
#include "masterdata/ablak/TTablaDefForm.h"
#include "store/Hozzaferes.h"

void TTablaValForm::betolt()
{
    KonvertGomb->setEnabled(FejlesztoiMod());
    CBfajta->setCurrentIndex(0);
}

void TTablaValForm::megnyitas()
{
    ablak<TTablaDefForm>().megnyit(BelepesiAdatlap(), CBfajta->currentText());
}

void TTablaValForm::konvertalas()
{
    if (!BiztosE())
        return;
    const QStringList kimaradtak = EvesTablakKonvertalasa();
    uzenet("A konvertálás lezajlott." +
           (kimaradtak.isEmpty()
                ? QString()
                : "\n\nKimaradtak, mert az előző évi fájl hiányzik vagy üres:\n" + kimaradtak.join(", ")));
}
