#pragma once
#include "platform/ablak/ListaAblak.h"

// Picks one line of a list that the caller fills: oszlopok(), Lista->clear(), Lista->sor(...), megnyit().
// The line used last (listapoz) is selected again when the same list is shown again.
class TValasztoForm : public ListaAblak
{
public:
    TValasztoForm();

    QPushButton *RendbenGomb = gomb("&Rendben", [this] { valaszt(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void valaszt() { done(Lista->currentItem() ? Accepted : Rejected); }
};

// The same as a pop-up over other windows. A search for digits finds the lines that begin with them.
class TFelbukkano : public ListaAblak
{
public:
    TFelbukkano();

    QPushButton *KivalasztGomb = gomb("&Kiválaszt", [this] { valaszt(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    QString tetelek() const override { return "Listaelemek száma: " + QString::number(Lista->count()); }

private:
    void valaszt();
};
