#include "shell/ablak/TMasolasForm.h"
#include "shell/CegekbeMasolas.h"
#include "store/Katalogus.h"

TMasolasForm::TMasolasForm() : ValogatoLista("Másolás másik cégbe", "Könyvtár Cég neve")
{
    Lista->setMinimumWidth(Lista->fontMetrics().horizontalAdvance(QString(64, 'n')));
}

std::vector<VORTYtype> TMasolasForm::kinalat()
{
    const auto cegek = CEGfile.munka().rekordok();
    return {cegek.begin(), cegek.end()};
}

QString TMasolasForm::sor(const VORTYtype &ceg) const
{
    return ceg.konyvt.szoveg().leftJustified(8, ' ', true) + " " + ceg.nev;
}

void TMasolasForm::masolas()
{
    if (!kockazatosKerdes("Egészen biztosan másolhatom?"))
        return;
    const std::vector<VORTYtype> kijeloltek = jeloltek();
    switch (mit) {
    case 1:
        return KontirozasMasolas(kijeloltek);
    case 2:
        return ExportMappaMasolas(kijeloltek, exportMappa);
    case 3:
        return SMTPMasolas(kijeloltek);
    }
}
