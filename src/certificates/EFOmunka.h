#pragma once
#include "store/HonapAdatok.h"
#include "store/nyomtatas/Lapozo.h"

struct EFOosszeg {
    int napok = 0;
    double orak = 0, kifizetes = 0;
    double kozteher = 0;    // public dues paid
    double mentesitett = 0; // exempt from tax

    EFOosszeg &operator+=(const EFOosszeg &masik)
    {
        napok += masik.napok;
        orak += masik.orak;
        kifizetes += masik.kifizetes;
        kozteher += masik.kozteher;
        mentesitett += masik.mentesitett;
        return *this;
    }
};

// A payroll of simplified employment, as its papers show it.
struct EFOmunka {
    int honap = 0;
    BJtype fej;
    JVMtype munkakor; // blank when there is none

    QString kezd() const; // the first and the last day
    QString vege() const;
    QStringList napok() const; // each day; none when first and last are not in order
    double naponta(double osszeg) const;
    double oraNaponta() const;
    QString jelleg() const; // kind of the work
    EFOosszeg osszeg() const;
};

// Whole hours end at the width. Tenths of them stand behind it, in the blanks before the next column.
QString EFOora(double ora, int szelesseg, int oszlop);

// Both parties, as all papers of simplified employment name them. The contract marks what can be filled in later.
inline constexpr int EFO_MUNKALTATO_SOROK = 5, EFO_MUNKAVALLALO_SOROK = 8;
void EFOadat(Nyomtatas &ny, const QString &cim, const QString &ertek);
void EFOmunkaltato(Nyomtatas &ny);
void EFOmunkavallalo(Nyomtatas &ny, const DOLGtype &dolgozo, const QString &kesobbJele = {});

inline constexpr int EFO_ALAIRAS_SOROK = 2;
void EFOalairas(Nyomtatas &ny);
