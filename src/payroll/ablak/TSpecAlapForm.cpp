#include "payroll/ablak/TSpecAlapForm.h"

void TSpecAlapForm::bekeres(double &elsoIdoszak, double &masodikIdoszak)
{
    m_elso = elsoIdoszak;
    m_masodik = masodikIdoszak;
    if (!megnyit())
        return;
    elsoIdoszak = m_elso;
    masodikIdoszak = m_masodik;
}
