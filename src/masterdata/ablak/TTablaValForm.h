#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// The choice of the user table whose definition is to be edited.
class TTablaValForm : public Urlap
{
public:
    TTablaValForm() : Urlap("Tábla választás") {}

    ValasztoBox *CBfajta = mezo("Fajta", new ValasztoBox({"Adatlap a belépéshez"}));
    QPushButton *MegnyitasGomb = gomb("Megnyitás", [this] { megnyitas(); });
    QPushButton *KonvertGomb = gomb("Táblák konvertálása előző évből", [] { konvertalas(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void megnyitas();
    static void konvertalas();
};
