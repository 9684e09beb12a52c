#pragma once
#include "platform/ablak/Urlap.h"

// Asks, when a payroll is deleted, whether its working time goes too. However it is closed, the payroll is deleted.
class THMIDtorlesForm : public Urlap
{
public:
    THMIDtorlesForm() : Urlap("Megerősítés") {}

    QCheckBox *CBmunkaidotIs = sajatSor(new QCheckBox("A havi munkaidő adatot is töröljük!"));
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { done(CBmunkaidotIs->isChecked() ? Accepted : Rejected); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override { CBmunkaidotIs->setChecked(true); }
};
