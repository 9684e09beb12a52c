#include "exchange/ablak/TXLSimportForm.h"
#include "masterdata/DolgozoSzuro.h"

namespace
{
const QString TEENDO = "A munkafüzet első lapjának első sora a fejléc, oszlopai ugyanazok, mint a \"Dolgozó személyes "
                       "adatok exportja\" menüpont táblázatáé. Az első üres SSz-ig olvasom be; a dolgozók új "
                       "sorszámot kapnak. Csak a dolgozók törzsadatai kerülnek át.";
const QString HIBAS = "A munkafüzet az alábbi hibák miatt nem vehető át. Kérem, javítsa ki, és nyissa meg újra!";
} // namespace

TXLSimportForm::TXLSimportForm()
    : ListaAblak("Dolgozó import XLS-ből",
                 "Dolgozó neve                             Adóazon.   Adószám       TAJ szám   ")
{
    Tajekoztato->setWordWrap(true);
}

void TXLSimportForm::betolt()
{
    mutat({});
}

void TXLSimportForm::mutat(MunkafuzetDolgozoi uj)
{
    m_beolvasott = std::move(uj);
    const bool hibas = !m_beolvasott.hibak.isEmpty();
    Tajekoztato->setText(hibas ? HIBAS : TEENDO);
    Tajekoztato->setStyleSheet(hibas ? FIGYELMEZTETO : QString());
    Fejsor->setVisible(!hibas);
    FelvetelGomb->setEnabled(!hibas && !m_beolvasott.dolgozok.empty());
    ListaAblak::betolt();
}

void TXLSimportForm::sorok()
{
    for (const QString &hiba : m_beolvasott.hibak)
        Lista->sor(hiba);
    if (m_beolvasott.hibak.isEmpty())
        for (const DOLGtype &dolgozo : m_beolvasott.dolgozok)
            Lista->sor(DolgozoListaSor(dolgozo, true).remove(40, 6)); // without a number yet
}

void TXLSimportForm::megnyitas()
{
    const QString ut = fajlNyitas("Dolgozó import XLS-ből", m_mappa, "Munkafüzet (*.xlsx *.xls)");
    if (ut.isEmpty())
        return;
    m_mappa = QFileInfo(ut).path();
    MunkafuzetDolgozoi uj = DolgozokMunkafuzetbol(ut);
    if (uj.dolgozok.empty() && uj.hibak.isEmpty())
        throw Elutasitas("A munkafüzetben nincs dolgozó. A második sor első cellája (SSz) nem lehet üres.");
    mutat(std::move(uj));
    (FelvetelGomb->isEnabled() ? FelvetelGomb : MegnyitGomb)->setFocus();
}

void TXLSimportForm::felvetel()
{
    if (!kerdes(QString("Felvehetek %1 dolgozót?").arg(m_beolvasott.dolgozok.size())))
        return;
    const FelvettDolgozok felvettek = MunkafuzetFelvetele(m_beolvasott.dolgozok);
    mutat({});
    uzenet(felvettek.uzenet());
}
