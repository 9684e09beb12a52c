#include "shell/ablak/TMasolasForm.h"
#include "store/Jogok.h"
#include "store/Katalogus.h"

TMasolasForm::TMasolasForm() : ValogatoLista("Másolás másik cégbe", "Könyvtár Cég neve")
{
    Lista->setMinimumWidth(Lista->fontMetrics().horizontalAdvance(QString(64, 'n')));
}

bool TMasolasForm::megnyit(const Masolas &mit)
{
    m_mit = mit;
    return ValogatoLista::megnyit();
}

std::vector<VORTYtype> TMasolasForm::kinalat()
{
    std::vector<VORTYtype> cegek;
    for (const VORTYtype &ceg : CEGfile.munka().rekordok())
        if (KezeloJogosult(KezeloAzonosito, ceg.cegkod, CegHozzaferes))
            cegek.push_back(ceg);
    return cegek;
}

QString TMasolasForm::sor(const VORTYtype &ceg) const
{
    return ceg.konyvt.szoveg().leftJustified(8, ' ', true) + " " + ceg.nev.szoveg().trimmed();
}

void TMasolasForm::masolas()
{
    if (kockazatosKerdes("Egészen biztosan másolhatom?"))
        m_mit(jeloltek());
}
