#pragma once
#include "reports/JarulekEsAdoTabla.h"
#include "store/ablak/FeladatAblak.h"

class TAJTform : public FeladatAblak<JarulekEsAdoTablaValasztas>
{
public:
    TAJTform();

    ValasztoBox *CBkezd = honap("Időszak kezdete", valasztas.honapok.tol, "Válasszon!");
    ValasztoBox *CBvege = zaroHonap("Időszak vége", valasztas.honapok, "Válasszon!");
    ValasztoBox *CBfoglmod = valaszto("Foglalkoztatás módja", valasztas.foglmod, {"Mindenki", "Szellemi", "Fizikai"});
    SzovegEdit *EIrsz = nagybetus("Munkahely irányítószáma", valasztas.irsz);
    SzovegEdit *EMSZ = nagybetus("Munkaszám", valasztas.munkaszam);
    QCheckBox *CBegyediis = jelolo("Egyedi számf. is", valasztas.egyediis);

protected:
    void feladat() override;
};
