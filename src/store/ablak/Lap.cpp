#include "store/ablak/Lap.h"

void Lap::kot(std::function<void()> betoltes, std::function<void()> mentes)
{
    m_kotesek.push_back({std::move(betoltes), std::move(mentes)});
}

QGroupBox *Lap::cimtabla(QGroupBox *ujCsoport)
{
    return tablazat(ujCsoport,
                    {"Ir.szám", "Város", "Cím", "Jellege", "Házszám", "Épület", "Lépcsőház", "Emelet", "Ajtó"});
}

void Lap::betolt()
{
    for (const Kotes &kotes : m_kotesek)
        kotes.betoltes();
}

void Lap::ment()
{
    for (const Kotes &kotes : m_kotesek)
        kotes.mentes();
}
