#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Sends what the preview shows straight to a printer at a port, without its driver.
class TDOSnyForm : public Urlap
{
public:
    TDOSnyForm();

    QRadioButton *RBhp = mezo("Nyomtató", new QRadioButton("HP kompatibilis"));
    QRadioButton *RBepson = mezo({}, new QRadioButton("EPSON kompatibilis"));
    ValasztoBox *CBport =
        mezo("Hova", new ValasztoBox({"Nyomtatás közvetlenül LPT1-re", "Nyomtatás közvetlenül LPT2-re",
                                      "Nyomtatás Windows driver-rel"}));
    QCheckBox *CBdosKar = mezo("Betűk", new QCheckBox("Ékezetes betűk átalakítása 437 kódlapra"));
    QProgressBar *ProgressBar1 = mezo("Feldolgozás", new QProgressBar);
    QPushButton *NyomtatGomb = gomb("&Nyomtat", [this] { nyomtat(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void nyomtat();
};
