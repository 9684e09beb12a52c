#include "payroll/ablak/THBlForm.h"
#include "payroll/HetiBer.h"
#include "rules/Keresesek.h"

THBlForm::THBlForm()
    : RekordLista("Heti bér adatok",
                  "SSz. JV   Dátum    Elszámolt Levonás  Utalva Visszavont / dátum Megjegyzés" + KarakterSor(' ', 22))
{
    kapcsol(Lista, &QListWidget::currentRowChanged, this, [this] { nevMutatasa(); });
}

QString THBlForm::sor(const HBtype &b) const
{
    return BalraToltes(b.ssz, 4) + ' ' + BalraToltes(b.jvssz, 2) + ' ' + b.datum + ' ' + SzamFormazas(9, 0, b.elszam) +
           ' ' + SzamFormazas(7, 0, b.adojarulek + b.levonas) + ' ' + SzamFormazas(7, 0, b.utalva) + ' ' +
           SzamFormazas(7, 0, b.rendezve) + ' ' + b.rendezdat + ' ' + JobbraToltes(b.megjegyz, 30) + ' ';
}

void THBlForm::betolt()
{
    m_dolgozok.emplace(DOLGfile);
    RekordLista::betolt();
    nevMutatasa();
}

void THBlForm::nevMutatasa()
{
    const HBtype *ber = listazott();
    const DOLGtype *dolgozo = ber ? m_dolgozok->elso(*ber) : nullptr;
    Enev->setText(dolgozo ? DolgozoNeve(*dolgozo) : QString());
}
