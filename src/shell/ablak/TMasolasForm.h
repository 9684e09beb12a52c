#pragma once
#include "platform/ablak/ValogatoLista.h"
#include "store/rekordok/VORTYtype.h"

// Copies a kind of setting from the open company into those that are ticked.
class TMasolasForm : public ValogatoLista<VORTYtype>
{
public:
    TMasolasForm();
    int mit = 0;         // 1 posting rules, 2 the export folder of the tax forms, 3 mail account
    QString exportMappa; // for the second

    QPushButton *MasolasGomb = gomb("&Másolás a kijelölt cég(ek)be", [this] { masolas(); });
    QPushButton *MindGomb = jelologomb("Minden cég", true);
    QPushButton *EgysemGomb = jelologomb("Egy sem", false);
    QPushButton *BezarasGomb = gomb("&Bezárás", [this] { reject(); });

protected:
    std::vector<VORTYtype> kinalat() override;
    QString sor(const VORTYtype &ceg) const override;

private:
    void masolas();
};
