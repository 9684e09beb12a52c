#pragma once
#include "reports/IdoszakiJogcimTabla.h"
#include "store/ablak/FeladatAblak.h"

class TIJTform : public FeladatAblak<JogcimTablaSzures>
{
public:
    TIJTform();

    QGroupBox *szures = csoport("Szűrés");
    QRadioButton *RBmindenki = kik("Mindenki", valasztas.Mindenki);
    QRadioButton *RBEV = kik("Csak egyéni vállalkozó", valasztas.EgyeniVallalkozok);
    QRadioButton *RBnemEV = kik("Csak nem egyéni vállalkozó", valasztas.Tobbiek);
    SzovegEdit *EIrszam = nagybetus("Szűkítés irányítószámra", valasztas.irsz);

protected:
    void feladat() override;
    QWidget *elsoMezo() override { return RendbenGomb; }

private:
    QRadioButton *kik(const QString &felirat, JogcimTablaSzures::Kik kik);
};
