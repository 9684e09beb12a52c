#pragma once
#include "reports/BeKilepes.h"
#include "store/ablak/FeladatAblak.h"

class TBeKilepForm : public FeladatAblak<BeKilepesValasztas>
{
public:
    TBeKilepForm();

    MaszkEdit *EKezd = datum("Időintervallum", valasztas.kezd);
    QLabel *kotojel = felirat("-");
    MaszkEdit *EVege = zaroDatum("", valasztas.vege, valasztas.kezd);
    ValasztoBox *CBmit = valaszto("Lekérdezés", valasztas.mit, {"Be- és kilépés", "Csak belépés", "Csak kilépés"});

protected:
    void feladat() override;
};
