#include "platform/ablak/TValasztoForm.h"

TValasztoForm::TValasztoForm() : ListaAblak("Választás", {})
{
    Lista->valasztas = [this] { valaszt(); };
}

void TValasztoForm::betolt()
{
    hosszuLista(std::clamp(Lista->count() + 2, 14, 30));
    adjustSize();
    Lista->setCurrentRow(listapoz < Lista->count() ? listapoz : 0);
    szamlalo();
}

TFelbukkano::TFelbukkano() : ListaAblak("Kérem válasszon az alábbi lehetőségek közül", {})
{
    setWindowFlag(Qt::WindowStaysOnTopHint);
    Kereses->tajekoztatok("A keresésből ESC-pel léphet ki", "Kereséshez kezdje gépelni a szót");
    Lista->valasztas = [this] { valaszt(); };
    Lista->illik = [this](const QString &sor, const QString &keresett) {
        const bool kovetkezo = keresett.size() == Lista->kereso.size(); // Enter: nothing more was typed
        const bool szam = std::all_of(keresett.begin(), keresett.end(), [](QChar c) { return c >= '0' && c <= '9'; });
        return szam && !kovetkezo ? sor.startsWith(keresett) : sor.contains(keresett);
    };
}

void TFelbukkano::betolt()
{
    Lista->setCurrentRow(listapoz >= 0 && listapoz < Lista->count() ? listapoz : 0);
    szamlalo();
}

void TFelbukkano::valaszt()
{
    if (!Lista->currentItem())
        return uzenet("Először jelöld ki, melyiket!");
    accept();
}
