#include "payroll/ablak/THBTform.h"

THBTform::THBTform() : THBlapForm("Heti számfejtés")
{
    cimke(ELevonas)->setText("Egyéb levonás a kifizetésből");
    // What was typed for the bank stays until an amount is changed.
    for (SzamEdit *mezo : {EElszam, ELevonas})
        kapcsol(mezo, &QLineEdit::textEdited, this, [this] { utalando(); });
    kapcsol(EDatum, &QLineEdit::editingFinished, this, [this] {
        if (DatumLetezik(EDatum->teljes()))
            HetiBerDatum = EDatum->teljes();
    });
}

void THBTform::utalando()
{
    if (!jogviszony.banktilt)
        Eutalva->setText(SzamSzoveg(beirt().kifizetve()));
}

void THBTform::szamol()
{
    THBlapForm::szamol();
    const HetiVonasok vonas = HetiVonas(beirt());
    for (const auto &[mezo, osszeg] :
         {std::pair(ESZJAeloleg, vonas.szja), {Enyugd, vonas.nyugdij}, {EEgb, vonas.egbizt}, {EMPJ, vonas.munkaero}})
        mezo->setText(SzamFormazasElval(0, ' ', osszeg));
}
