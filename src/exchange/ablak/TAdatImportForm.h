#pragma once
#include "exchange/ElozoEv.h"
#include "store/ablak/FeladatAblak.h"

// Starts the year from the data of the year before.
class TAdatImportForm : public FeladatAblak<ElozoEviValasztas>
{
public:
    TAdatImportForm();
    // Asks first when the year has employees already.
    void kerdesselMegnyit();

    QCheckBox *CBdolgozok = jelolo("Dolgozók, jogviszonyok, munkakörök", valasztas.dolgozok);
    QCheckBox *CBcsaladok = jelolo("Családi és szabadság adatok", valasztas.csaladok);
    QCheckBox *CBbertablak = jelolo("Bértáblák és letiltott jogcímek", valasztas.bertablak);
    QCheckBox *CBbankok = jelolo("Bankszámlák, nyugdíj- és egészségpénztárak", valasztas.bankok);
    QCheckBox *CBbeallitasok = jelolo("Beállítások, saját jogcímek, kontírozás", valasztas.beallitasok);
    QCheckBox *CBmunkaszamok = jelolo("Munkaszámok, további foglalkoztatók", valasztas.munkaszamok);

protected:
    void feladat() override;
};
