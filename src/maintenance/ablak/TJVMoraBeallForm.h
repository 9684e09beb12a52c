#pragma once
#include "maintenance/MunkaidoKeretek.h"
#include "platform/ablak/ValogatoLista.h"
#include "store/ablak/HonapValaszto.h"

// Gives the ticked jobs a new working-time frame.
class TJVMoraBeallForm : public ValogatoLista<JogviszonySor>
{
public:
    TJVMoraBeallForm();

    SzamEdit *Emkeret = mezo("Munkaidő keret", new SzamEdit(6));
    QLabel *keretOra = felirat("óra /");
    SzamEdit *Emkido = mezo({}, new SzamEdit(4));
    QLabel *keretHo = felirat("hó");
    ValasztoBox *CBkezdet = mezo("Keret melyik hónaptól indul", new HonapValaszto("Válasszon hónapot!"));
    QPushButton *MindGomb = jelologomb("&Mindenkit jelöl", true);
    QPushButton *EgysemGomb = jelologomb("&Senkit sem jelöl", false);
    QPushButton *BeallitasGomb = gomb("&Beállítás", [this] { beallitas(); });
    QPushButton *BezarasGomb = megseGomb("Be&zárás");

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return Emkeret; }
    std::vector<JogviszonySor> kinalat() override { return Munkaidokeretesek(); }
    QString sor(const JogviszonySor &s) const override;

private:
    void beallitas();
};
