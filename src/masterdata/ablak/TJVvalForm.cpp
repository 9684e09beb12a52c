#include "masterdata/ablak/TJVvalForm.h"

#include "masterdata/Jogviszonyok.h"

TJVvalForm::TJVvalForm() : RekordLista("Jogviszony választása", JOGVISZONY_FEJ) {}

std::optional<JogviszonyValasztas> TJVvalForm::valaszt(Integer ssz)
{
    m_ssz = ssz;
    const auto jogviszony = RekordLista::valaszt();
    if (!jogviszony)
        return {};
    const DOLGtype *dolgozo = m_dolgozok->elso(*jogviszony);
    if (!dolgozo) {
        uzenet(NINCS_DOLGOZO);
        return {};
    }
    return JogviszonyValasztas{*dolgozo, *jogviszony};
}

bool TJVvalForm::kell(const JVtype &jogviszony) const
{
    return m_ssz != 0 ? jogviszony.ssz == m_ssz : m_dolgozok->elso(jogviszony) != nullptr;
}

QString TJVvalForm::sor(const JVtype &jv) const
{
    return JogviszonyListaSor(jv, m_dolgozok->elso(jv));
}

void TJVvalForm::betolt()
{
    m_dolgozok.emplace(DOLGfile);
    RekordLista::betolt();
    const auto jogviszonyok = forras().rekordok();
    if (m_ssz == 0 && !std::ranges::all_of(jogviszonyok, [this](const JVtype &jv) { return kell(jv); }))
        uzenet(NINCS_DOLGOZO);
}
