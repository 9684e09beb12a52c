#pragma once
#include "payroll/HetiLapok.h"
#include "store/ablak/FeladatAblak.h"

// Prints the register of the weekly payments.
class TTolIgDatumForm : public FeladatAblak<HetiNyilvantartoValasztas>
{
public:
    TTolIgDatumForm() : FeladatAblak("Heti bér(előleg) nyilvántartó") {}

    MaszkEdit *EKezd = datum("Időszak:", valasztas.kezd);
    QLabel *kotojel = felirat("-");
    MaszkEdit *EVege = zaroDatum({}, valasztas.vege, valasztas.kezd);

protected:
    void feladat() override;
};
