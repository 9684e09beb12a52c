#pragma once
#include "reports/JovedelemEsJarulek.h"
#include "store/ablak/FeladatAblak.h"

class TJovJarForm : public FeladatAblak<JovedelemEsJarulekValasztas>
{
public:
    TJovJarForm() : FeladatAblak("Jövedelem és járulék tábla") {}

    ValasztoBox *CBkezdHo = honap("Időszak kezdete", valasztas.honapok.tol);
    ValasztoBox *CBvegeHo = zaroHonap("Időszak vége", valasztas.honapok);
    SzovegEdit *EIRSZ = szoveg("Irányítószám", valasztas.irsz);
    SzovegEdit *Emunkaszam = nagybetus("Munkaszám", valasztas.munkaszam);
    MaszkEdit *EDatum = datum("Dátum", valasztas.datum);

protected:
    void feladat() override;
};
