#include "shell/ablak/TMasolasForm.h"
#include "shell/CegekbeMasolas.h"
#include "store/Katalogus.h"

TMasolasForm::TMasolasForm() : ListaAblak("Másolás másik cégbe", "   Könyvtár Cég neve")
{
    Lista->setMinimumWidth(Lista->fontMetrics().horizontalAdvance(QString(64, 'n')));
}

void TMasolasForm::sorok()
{
    const auto cegek = CEGfile.munka().rekordok();
    m_cegek.assign(cegek.begin(), cegek.end());
    for (const VORTYtype &ceg : m_cegek)
        Lista->pipasSor(ceg.konyvt.szoveg().leftJustified(8, ' ', true) + " " + ceg.nev, false);
}

void TMasolasForm::masolas()
{
    if (!kockazatosKerdes("Egészen biztosan másolhatom?"))
        return;
    std::vector<VORTYtype> kijeloltek;
    for (const std::size_t i : jeloltSorok())
        kijeloltek.push_back(m_cegek[i]);
    switch (mit) {
    case 1:
        return KontirozasMasolas(kijeloltek);
    case 2:
        return ExportMappaMasolas(kijeloltek, exportMappa);
    case 3:
        return SMTPMasolas(kijeloltek);
    }
}
