#pragma once
#include "reports/EFtabla.h"
#include "store/ablak/FeladatAblak.h"

class TEFtablaForm : public FeladatAblak<EFtablaValasztas>
{
public:
    TEFtablaForm();

    ValasztoBox *CBmelyik =
        valaszto("Kérem válasszon kimutatást", valasztas.melyik, {"Válasszon!", "Havi összesítő", "Éves összesítő"});
    ValasztoBox *CBHonap = honap("Kérem válasszon hónapot", valasztas.honap);
    QCheckBox *CBlapdobas = jelolo("Minden dolgozó külön lapon nyomtatva, összesítve", valasztas.lapdobas);
    MaszkEdit *ENyomtDatum = datum("Nyomtatás dátuma", valasztas.datum);

protected:
    void betolt() override;
    QWidget *folytatas() override { return CBmelyik; } // the other table follows
    void feladat() override;

private:
    void tablaValasztas();
};
