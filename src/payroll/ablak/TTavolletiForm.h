#pragma once
#include "payroll/TavolletiDij.h"
#include "platform/ablak/Mezok.h"
#include "platform/ablak/Urlap.h"

// Shows how the absence fee of a day came about and lets the clerk confirm or overwrite it.
class TTavolletiForm : public Urlap
{
public:
    TTavolletiForm();
    // The fee that counts. Cancelled: that of the last change of a tick, and 0 without one, which the clerk confirms.
    double megerosites(const TavolletiDij &szamitott, double ajanlat);

    struct HonapSor {
        KijelzoEdit *teljpotlek, *berpotlek, *MO, *MPSZ, *MPO, *MPFT;
        QCheckBox *muszak;
        KijelzoEdit *KO, *KFT;
        QCheckBox *ugyelet;
    };
    std::array<HonapSor, 6> sorok = honapSorok(); // the earliest month first
    KijelzoEdit *Edit13 = ertek("Összesen"), *Edit14 = ertek({});
    QPushButton *Jelol1Gomb = jeloloGomb(2, "Jelöl", &PotlekJelolesek::muszak, true);
    QPushButton *Semmi1Gomb = jeloloGomb(0, "Egyik sem", &PotlekJelolesek::muszak, false);
    QPushButton *Jelol2gomb = jeloloGomb(1, "Jelöl", &PotlekJelolesek::ugyelet, true);
    QPushButton *Semmi2Gomb = jeloloGomb(0, "Egyik sem", &PotlekJelolesek::ugyelet, false);

    QGroupBox *alapCsoport = ujOszlopsor("Alapbér szerint");
    KijelzoEdit *Edit15 = ertek("Aktuális alapbér szerinti havi távolléti díj");
    KijelzoEdit *Edit18 = ertek("Napi óraszám");
    KijelzoEdit *Edit19 = ertek("Osztószám");
    KijelzoEdit *Edit20 = ertek("Egy órára eső alap távolléti díj");
    KijelzoEdit *Edit23 = ertek("Napi alap távolléti díj");
    QGroupBox *potlekCsoport = ujOszlop("Pótlékok szerint");
    KijelzoEdit *Edit21 = ertek("Figy.be vett óra");
    KijelzoEdit *Edit22 = ertek("Egy órára");
    KijelzoEdit *Edit16 = ertek("Pótlékok alapján számolt napi táv. növ.");
    QGroupBox *dijCsoport = csoport("Távolléti díj");
    SzamEdit *Edit17 = mezo("Napi távolléti díj", new SzamEdit(12, Szamfajta::Osszeg));
    QLabel *Ft = felirat("Ft");
    QPushButton *RendbenGomb = gomb("&Rendben", [this] { elfogadas(); });
    QPushButton *MegseGomb = megseGomb();
    QPushButton *UjraszamolGomb = gomb("&Távolléti díj újraszámítása", [this] { szamitas(*m_szamitott); });

protected:
    QWidget *elsoMezo() override { return Edit17; }
    bool bezarhato() override;

private:
    using Jelolesek = std::array<bool, 6>;

    std::array<HonapSor, 6> honapSorok();
    KijelzoEdit *ertek(const QString &felirat);
    QCheckBox *jelolo();
    // Ticks a column by its rule, or none of it; stands so many columns further on.
    QPushButton *jeloloGomb(int kihagyott, const QString &felirat, Jelolesek PotlekJelolesek::*oszlop, bool szabaly);
    PotlekJelolesek jelolt() const;
    void jeloles(const PotlekJelolesek &jelolt);
    void ujraszamitas();
    void szamitas(const TavolletiDij &dij);
    bool nullaval() const; // whether the clerk wants a fee of 0
    void elfogadas();

    std::optional<TavolletiDij> m_szamitott; // of the last opening
    double m_dij = 0;
};
