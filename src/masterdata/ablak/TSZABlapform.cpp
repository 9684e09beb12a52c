#include "masterdata/ablak/TSZABlapform.h"

bool TSZABlapform::szerkeszt(CSALSZABtype &csalad, int melyik)
{
    m_csalad = &csalad;
    m_melyik = melyik;
    Nev->setText(csalad.nev[melyik]);
    TagEgyebAdatai(m_lapon, 1) = TagEgyebAdatai(csalad, melyik);
    return megnyit();
}

void TSZABlapform::osszefesul(CSALSZABtype &tarolt, CSALSZABtype nyitott, CSALSZABtype sajat, int melyik)
{
    const auto mutat = [&, this](CSALSZABtype &csalad) {
        return [&, this, melyik] {
            TagEgyebAdatai(m_lapon, 1) = TagEgyebAdatai(csalad, melyik);
            betolt();
        };
    };
    osszefesules(*this, {mutat(nyitott), mutat(sajat), mutat(tarolt)}, tarolt.nev[melyik].szoveg().trimmed());
    ment();
    TagEgyebAdatai(tarolt, melyik) = TagEgyebAdatai(m_lapon, 1);
}

bool TSZABlapform::eventFilter(QObject *kinek, QEvent *mi)
{
    if (kinek == EOrszag && mi->type() == QEvent::FocusIn && !CBkulfoldi->isChecked() && EOrszag->text().isEmpty())
        EOrszag->setText("Magyarország");
    return Lap::eventFilter(kinek, mi);
}

void TSZABlapform::rogzit()
{
    ment();
    TagEgyebAdatai(*m_csalad, m_melyik) = TagEgyebAdatai(m_lapon, 1);
    accept();
}

void TSZABlapform::masol()
{
    if (!kockazatosKerdes("Egészen biztos rögzítsem az adatokat és bemásoljam ezeket az adatokat a többiekhez?"))
        return;
    rogzit();
    int masolva = 0;
    for (int i = 1; i <= m_csalad->eltart.size(); ++i)
        if (i != m_melyik && m_csalad->eltart[i] != 0) {
            TagEgyebAdatai(*m_csalad, i) = TagEgyebAdatai(m_lapon, 1);
            ++masolva;
        }
    uzenet(QString("A másolás megtörtént (a kiválasztotton kívül) %1 gyermekhez.").arg(masolva));
}
