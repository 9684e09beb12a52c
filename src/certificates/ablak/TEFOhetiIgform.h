#pragma once
#include "certificates/EFOigazolas.h"
#include "store/ablak/Lap.h"

// Asks for the week of a certificate; the same one is offered again as long as the month stays.
class TEFOhetiIgform : public Lap
{
    Datum m_kezd, m_vege;

public:
    TEFOhetiIgform();
    std::optional<EFOidoszak> valaszt(int honap); // none: cancelled

    MaszkEdit *EKezd = datum("Időintervallum", m_kezd);
    QLabel *kotojel = felirat("-");
    MaszkEdit *EVege = zaroDatum({}, m_vege, m_kezd);
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { rendben(); });
    QPushButton *MegseGomb = megseGomb();

private:
    void kezdEllenorzes();
    void rendben();

    QString m_honap; // yyyy.mm
    Datum m_ajanlott;
};
