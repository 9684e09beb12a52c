#pragma once
#include "store/ablak/Lap.h"

// Asks for the multiplier of a pay item: a number, hours or a percentage.
class TSzorzoForm : public Lap
{
public:
    TSzorzoForm();
    // Without a question the form's own stands. 0 when it was cancelled.
    double bekeres(const QString &tetel, const QString &kerdes, double alap);

    QLabel *Szoveg = sajatSor(new QLabel);
    SzamEdit *ESzorzo = szam("Kérem, adja meg a szorzót", m_szorzo, 4);
    QLabel *Label1 = cimke(ESzorzo);
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { ment(), accept(); });
    QPushButton *MegseGomb = megseGomb("&Mégse", [this] { done(Rejected); });

protected:
    bool bezarhato() override { return false; } // Esc would answer 0 by accident

private:
    const QString m_kerdes = Label1->text();
    double m_szorzo = 0;
};
