#include "payroll/ablak/THMIbekerForm.h"

THMIbekerForm::THMIbekerForm() : Lap("Munkaidő adat bekérés egyedi számfejtéshez")
{
    connect(Edit2, &QLineEdit::textChanged, this, [this] { RendbenGomb->setEnabled(ertek(Edit2) > 0); });
    enterre(Edit2, [this] { RendbenGomb->click(); });
}

int THMIbekerForm::bekeres(int munkanap, int ajanlat)
{
    Edit1->setText(QString::number(munkanap));
    m_ledolgozott = Integer(ajanlat);
    RendbenGomb->setEnabled(ajanlat > 0);
    return megnyit() ? m_ledolgozott : 0;
}

void THMIbekerForm::rendben()
{
    ment();
    if (m_ledolgozott > Edit1->text().toInt() &&
        !kockazatosKerdes(
            "Több ledolgozott napot adott meg, mint ahány munkanap van a hónapban. Biztosan jó lesz így?"))
        return Edit2->setFocus();
    accept();
}
