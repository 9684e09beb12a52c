#include "masterdata/ablak/TSzabAranyForm.h"

TSzabAranyForm::TSzabAranyForm() : Lap("Arányosítás")
{
    kapcsol(EEves, &QLineEdit::textChanged, this, [this] { szamol(); });
}

std::optional<double> TSzabAranyForm::idoaranyos(const JVtype &jogviszony)
{
    m_resz.emplace(jogviszony);
    Idoszak->setText(m_resz->tol + " - " + m_resz->ig);
    EEves->setText("0");
    szamol();
    return megnyit() ? std::optional(SzovegbolSzam(EIdoaranyos->text())) : std::nullopt;
}

void TSzabAranyForm::szamol()
{
    const double arany = Kerekites(5, m_resz->arany());
    ENapok->setText(QString::number(m_resz->napok));
    EArany->setText(SzamFormazas(0, 5, arany));
    EIdoaranyos->setText(SzamFormazas(0, 2, ertek(EEves) * arany));
}
