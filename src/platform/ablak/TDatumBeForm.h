#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Asks for a date; the caller checks what was entered.
class TDatumBeForm : public Urlap
{
public:
    TDatumBeForm();
    bool megnyit(const QString &kiindulas, const QString &cim = "Dátum");

    MaszkEdit *EDatum = mezo("Dátum", new MaszkEdit("9999.99.99"));
    QPushButton *RendbenGomb = gomb("Rendben", [this] { accept(); });
    QPushButton *MegseGomb = megseGomb();
};
