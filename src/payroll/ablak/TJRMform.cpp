#include "payroll/ablak/TJRMform.h"

TJRMform::TJRMform() : Lap("Jogcím számított adatának módosítása")
{
    enterre(Edit3, [this] { BitBtn1->click(); });
}

std::optional<double> TJRMform::modositas(const JRtype &tetel)
{
    Edit1->setText(tetel.kod);
    Edit2->setText(tetel.nev.szoveg().trimmed());
    m_ertek = tetel.sz_ert;
    return megnyit() ? std::optional(Kerekites(0, m_ertek)) : std::nullopt;
}
