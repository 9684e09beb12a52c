#include "certificates/ablak/TUjKerigForm.h"

#include "certificates/Igazolas.h"
#include "rules/Keresesek.h"
#include "store/ablak/TNyomt.h"

TUjKerigForm::TUjKerigForm() : Lap("Egyéb jövedelem igazolás") {}

void TUjKerigForm::megnyit(const JogviszonyValasztas &kie)
{
    m_kie = kie;
    Igazolando(kie.dolgozo, kie.jogviszony).tavalyiEllenorzes();
    Lap::megnyit();
}

void TUjKerigForm::betolt()
{
    valasztas = {.cel = JOVEDELEM_CELOK.first()};
    Lap::betolt();
    Edit3->setText(QString::number(m_kie.jogviszony.ssz));
    ENev->setText(DolgozoNeve(m_kie.dolgozo));
}

void TUjKerigForm::nyomtat()
{
    ment();
    if (valasztas.idoszak == 0)
        elutasit(CBidoszak, "Válassza ki a nyomtatandó időszakot!");
    if (CBfajta->currentText().isEmpty())
        elutasit(CBfajta, "Válassza ki vagy írja be az igazolás célját!");
    if (EDatum->ures())
        elutasit(EDatum, "Adja meg a nyomtatás dátumát!");
    const auto honapok = KorabbiHonapok(m_kie.dolgozo, m_kie.jogviszony, valasztas.datum);
    nyomtatas([&](Nyomtatas &ny) { EgyebJovedelemIgazolas(ny, m_kie.dolgozo, honapok, valasztas); });
}
