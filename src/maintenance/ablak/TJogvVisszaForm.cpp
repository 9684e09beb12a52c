#include "maintenance/ablak/TJogvVisszaForm.h"
#include "masterdata/Jogviszonyok.h"
#include "rules/Keresesek.h"

TJogvVisszaForm::TJogvVisszaForm() : VisszaallitoLista("Jogviszony visszaállítása", JOGVISZONY_FEJ) {}

void TJogvVisszaForm::sorok()
{
    m_dolgozok = MindenDolgozo();
    VisszaallitoLista::sorok();
}

QString TJogvVisszaForm::sor(const JVtype &torolt) const
{
    const auto dolgozo = m_dolgozok.constFind(torolt.ssz);
    return JogviszonyListaSor(torolt, dolgozo == m_dolgozok.cend() ? nullptr : &*dolgozo);
}

QString TJogvVisszaForm::kerdesSzoveg(const JVtype &torolt) const
{
    return QString("Visszaállíthatom %1 jogviszonyát (%2)?")
        .arg(DolgozoNeve(m_dolgozok.value(torolt.ssz)).simplified(), torolt.azon.szoveg());
}
