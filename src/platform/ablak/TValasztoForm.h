#pragma once
#include "platform/ablak/ListaAblak.h"

// Picks one line of a list that the caller fills: oszlopok(), Lista->clear(), Lista->sor(...), megnyit().
// The line used last (listapoz) is selected again when the same list is shown again.
class TValasztoForm : public ListaAblak
{
public:
    TValasztoForm();
    bool ok = false;
    QString valasz; // the chosen line without the blanks behind it

    QPushButton *RendbenGomb = gomb("&Rendben", [this] { valaszt(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void valaszt();
};

// The same as a pop-up over other windows. A search for digits finds the lines that begin with them.
class TFelbukkano : public ListaAblak
{
public:
    TFelbukkano();
    bool ok = false;
    QString valasztottSor;
    int valasztottPoz = -1; // its index
    int mit = 0;            // for the callers' own use

    QPushButton *KivalasztGomb = gomb("&Kiválaszt", [this] { valaszt(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
    QString tetelek() const override { return "Listaelemek száma: " + QString::number(Lista->count()); }

private:
    void valaszt();
};
