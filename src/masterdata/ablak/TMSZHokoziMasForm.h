#pragma once
#include "masterdata/MunkaszamMegosztas.h"
#include "store/ablak/FeladatAblak.h"
#include "store/ablak/HonapValaszto.h"

// Copies a month's split of the wages between job numbers into another month.
class TMSZHokoziMasForm : public FeladatAblak<MegosztasMasolas>
{
public:
    TMSZHokoziMasForm();
    bool megnyit(int honap); // the target that is offered, from the month before it

    ValasztoBox *CBforrasHo = valaszto("Forrás hónap", valasztas.forras, HonapLista("Válasszon!"));
    ValasztoBox *CBcelho = valasztoKotes(mezo("Cél hónap", new HonapValaszto("Válasszon!")), valasztas.cel);
    QCheckBox *CBelozoEv = jelolo("Másolás az előző év adott hónapjáról", valasztas.elozoEvbol);
    QCheckBox *CBcelTorles = jelolo("Ha van tárolt adat a cél hónapban, törlés", valasztas.celTorles);

protected:
    void betolt() override;
    QWidget *elsoMezo() override { return RendbenGomb; }
    void feladat() override;

private:
    int m_honap = 0;
};
