#pragma once
#include "reports/MunkaugyiLista.h"
#include "store/ablak/FeladatAblak.h"

class TMunkaugyiForm : public FeladatAblak<MunkaugyiListaValasztas>
{
public:
    TMunkaugyiForm();

    ValasztoBox *CBkezdHo = honap("Időszak kezdete", valasztas.honapok.tol);
    ValasztoBox *CBvegeHo = zaroHonap("Időszak vége", valasztas.honapok);
    SzovegEdit *EIRSZ = szoveg("Irányítószám", valasztas.irsz);
    SzovegEdit *EKtsgHely = nagybetus("Költséghely", valasztas.ktsghely);
    MaszkEdit *EDatum = datum("Dátum", valasztas.datum);
    QLabel *figyelem = sajatSor(new QLabel("Figyelem! A munkaidő besorolás a záró hó\nalapján történik!"));

protected:
    void feladat() override;
};
