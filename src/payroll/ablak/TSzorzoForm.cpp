#include "payroll/ablak/TSzorzoForm.h"

TSzorzoForm::TSzorzoForm() : Lap("Szorzó bekérés")
{
    setWindowFlag(Qt::WindowCloseButtonHint, false);
    enterre(ESzorzo, [this] { RendbenGomb->click(); });
}

double TSzorzoForm::bekeres(const QString &tetel, const QString &kerdes, double alap)
{
    Szoveg->setText(tetel);
    Label1->setText(kerdes.isEmpty() ? m_kerdes : kerdes);
    m_szorzo = alap;
    return megnyit() ? m_szorzo : 0;
}
