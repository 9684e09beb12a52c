#pragma once
#include "reports/KivaTabla.h"
#include "store/ablak/FeladatAblak.h"

class TKIVAform : public FeladatAblak<KIVAvalasztas>
{
public:
    TKIVAform();

    ValasztoBox *CBhonap = valaszto("Időszak", valasztas.idoszak, KIVAidoszakok());
    QCheckBox *CBreszletes = jelolo("Részletesen (havi bontásban) kérem listázni", valasztas.reszletes);

protected:
    void betolt() override;
    void feladat() override;

private:
    void idoszakValasztas();
};
