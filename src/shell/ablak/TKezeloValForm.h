#pragma once
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"
#include "store/rekordok/ULSTtype.h"

// Asks for a name and a password: to log in, for a new operator, for the own new password, or to change an operator.
class TKezeloValForm : public Urlap
{
public:
    enum Mit { Belepes = 1, UjFelvetele, SajatJelszo, Modositas };
    TKezeloValForm();
    bool megnyit(Mit uj, const ULSTtype &kezelo = {})
    {
        mit = uj;
        m_kezelo = kezelo;
        return Urlap::megnyit();
    }
    Mit mit = Belepes;
    int kezelo() const { return m_kezelo.ssz; } // who was added or changed; 0: nobody

    SzovegEdit *Edit1 = mezo("Kezelő neve", new SzovegEdit(30));
    SzovegEdit *Edit2 = mezo("Jelszó", new SzovegEdit(20));
    QCheckBox *CBlathato = sajatSor(new QCheckBox("Jelszó karaktereinek megjelenítése"));
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { rendben(); });
    QPushButton *MegseGomb = megseGomb();

protected:
    void betolt() override;

private:
    void rendben();
    void sajatJelszo();

    int m_hanyadik = 1; // step of the change of the own password
    QString m_ujJelszo;
    ULSTtype m_kezelo; // whose data change
};
