#pragma once
#include "reports/NevesZaroLetszam.h"
#include "store/ablak/FeladatAblak.h"

class TNevesStatForm : public FeladatAblak<NevesZaroLetszamValasztas>
{
public:
    TNevesStatForm();

    ValasztoBox *CBnev =
        valaszto("Negyedév", valasztas.negyedev,
                 {"Válasszon negyedévet!", "I. negyedév", "II. negyedév", "III. negyedév", "IV. negyedév"});
    SzovegEdit *EIRSZ = szoveg("Irányítószám", valasztas.irsz);

protected:
    void betolt() override;
    void feladat() override;
};
