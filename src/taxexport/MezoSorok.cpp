#include "taxexport/MezoSorok.h"

#include "store/Szamok.h"

#include <cmath>

// Adding 0 turns "-0" into "0".
MezoErtek::MezoErtek(double osszeg) : m_bajtok(QByteArray::number(std::round(osszeg) + 0.0, 'f', 0)) {}

QByteArray DatumJegyek(const ShortString<10> &datum)
{
    const QByteArray d = datum.bajtok().toByteArray();
    return d.left(4) + d.mid(5, 2) + d.mid(8, 2);
}

QByteArray AdoszamJegyek(const ShortString<13> &adoszam)
{
    const QByteArray a = adoszam.bajtok().toByteArray();
    return a.left(8) + a.mid(9, 1) + a.mid(11, 2);
}

double Ezerforint(double osszeg)
{
    return Kerekites(0, osszeg / 1000 + 0.0001); // the returns have always counted 499.9 Ft as a thousand
}

QByteArray VezerlokNelkul(QByteArray bajtok)
{
    return bajtok.removeIf([](char betu) { return uchar(betu) < 32; });
}

void MezoSorok::ir(int mezo, const MezoErtek &ertek)
{
    sor(QByteArray::number(mezo), ertek);
}

void MezoSorok::ir(int mezo, int lap, const MezoErtek &ertek)
{
    sor(QByteArray::number(mezo) + '[' + QByteArray::number(lap) + ']', ertek);
}

void MezoSorok::irHaVan(int mezo, double osszeg)
{
    if (osszeg != 0)
        ir(mezo, osszeg);
}

void MezoSorok::irHaVan(int mezo, int lap, double osszeg)
{
    if (osszeg != 0)
        ir(mezo, lap, osszeg);
}

void MezoSorok::irEgyszer(int mezo, const MezoErtek &ertek)
{
    if (m_egyszer.contains(mezo))
        return;
    m_egyszer += mezo;
    ir(mezo, ertek);
}

void MezoSorok::sor(const QByteArray &mezo, const MezoErtek &ertek)
{
    m_szoveg += mezo + '=' + VezerlokNelkul(ertek.bajtok()) + "\r\n";
    ++m_db;
}
