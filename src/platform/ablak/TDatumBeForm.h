#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Asks for a date; the caller checks what was entered.
class TDatumBeForm : public Urlap
{
public:
    TDatumBeForm();
    QString Kiindulas; // shown first

    MaszkEdit *EDatum = mezo("Dátum", new MaszkEdit("9999.99.99"));
    QCheckBox *CBreszletes = mezo({}, new QCheckBox("Részletes lista")); // shown when a caller enables it
    QPushButton *RendbenGomb = gomb("Rendben", [this] { accept(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;
};
