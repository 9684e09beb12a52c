#pragma once
#include "store/ShortString.h"

// The fields of the tax authority's forms, as its form-filling program imports them: a line "id=value" each, or
// "id[sheet]=value" on a sheet that may stand in a return several times. Bytes of Windows-1250.

// The value of a field. The type that it is made of decides how it is written: a text byte for byte, a whole number,
// an amount in whole forints with halves away from zero.
class MezoErtek
{
public:
    template <int N> MezoErtek(const ShortString<N> &szoveg) : m_bajtok(szoveg.betuk, szoveg.meret()) {}
    MezoErtek(const Datum &) = delete; // see DatumJegyek
    MezoErtek(const QByteArray &bajtok) : m_bajtok(bajtok) {}
    MezoErtek(const QString &szoveg) : m_bajtok(kodlapra(szoveg)) {}
    MezoErtek(const char *szoveg) : m_bajtok(kodlapra(QString::fromUtf8(szoveg))) {}
    MezoErtek(int szam) : m_bajtok(QByteArray::number(szam)) {}
    MezoErtek(double osszeg);

    const QByteArray &bajtok() const { return m_bajtok; }

private:
    QByteArray m_bajtok;
};

QByteArray DatumJegyek(const ShortString<10> &datum);     // yyyymmdd; blanks for the empty date
QByteArray AdoszamJegyek(const ShortString<13> &adoszam); // the eleven digits of a tax number
double Ezerforint(double osszeg);                         // an amount in thousands

// Damaged records may hold anything; an end of a line within a value would forge a field.
QByteArray VezerlokNelkul(QByteArray bajtok);

class MezoSorok
{
public:
    void ir(int mezo, const MezoErtek &ertek);
    void ir(int mezo, int lap, const MezoErtek &ertek);
    // An amount that is left out when it is 0.
    void irHaVan(int mezo, double osszeg);
    void irHaVan(int mezo, int lap, double osszeg);
    // A field of the person on a sheet that each relationship has: the first one writes it. Where a field stands twice,
    // the form-filling program keeps one.
    void irEgyszer(int mezo, const MezoErtek &ertek);

    int db() const { return m_db; }
    const QByteArray &szoveg() const { return m_szoveg; }

private:
    void sor(const QByteArray &mezo, const MezoErtek &ertek);

    QByteArray m_szoveg;
    QSet<int> m_egyszer;
    int m_db = 0;
};
