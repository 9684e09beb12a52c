#pragma once
#include "reports/FoglalkoztatasTabla.h"
#include "store/ablak/FeladatAblak.h"

// The choices of the tables of lost time and of employment.
class TFTform : public FeladatAblak<FoglalkoztatasValasztas>
{
public:
    using Tabla = void (*)(Nyomtatas &ny, const FoglalkoztatasValasztas &valasztas);

    TFTform();
    void nyomtat(Tabla tabla);

    ValasztoBox *CBhonaptol = honap("Időszak kezdete", valasztas.honapok.tol, "Válasszon!");
    ValasztoBox *CBhonapig = zaroHonap("Időszak vége", valasztas.honapok, "Válasszon!");
    ValasztoBox *CBjelleg =
        valaszto("Státusz", valasztas.jelleg, {"Mindenki", "Csak nem egyéni vállalkozó", "Csak egyéni vállalkozó"});
    ValasztoBox *CBfMod =
        valaszto("Foglalkoztatás jellege", valasztas.fmod, {"Mindenki", "Csak fizikai", "Csak szellemi"});
    ValasztoBox *CBbermod = valaszto("Elszámolás módja", valasztas.bermod, {"Mindenki", "Óradíjas", "Nem óradíjas"});
    SzovegEdit *EIRSZ = szoveg("Szűkítés irányítószámra", valasztas.irsz);

protected:
    QWidget *elsoMezo() override { return CBhonapig; }
    void feladat() override;

private:
    Tabla m_tabla = nullptr;
};
