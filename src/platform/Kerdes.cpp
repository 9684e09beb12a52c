/*
 * Passes every message and question on to the one answerer that is set at the moment. Whoever sets
 * it keeps it alive and can put the previous one back, since valaszadoCsere returns that. Without
 * an answerer a question or message throws.
 */
#include "platform/Kerdes.h"
#include "platform/Hiba.h"

namespace
{
Valaszado *aktualis = nullptr;

Valaszado &valaszado()
{
    if (!aktualis)
        throw Hiba("Nincs, aki válaszoljon a program kérdésére.");
    return *aktualis;
}
} // namespace

Valaszado *valaszadoCsere(Valaszado *uj)
{
    return std::exchange(aktualis, uj);
}

void uzenet(const QString &szoveg)
{
    valaszado().uzenet(szoveg);
}

bool kerdes(const QString &szoveg)
{
    return valaszado().kerdes(szoveg);
}

bool kockazatosKerdes(const QString &szoveg)
{
    return valaszado().kockazatosKerdes(szoveg);
}

std::optional<QString> bekeres(const QString &cim, const QString &felirat, const QString &alap,
                               const ValaszEllenorzes &ellenorzes)
{
    return valaszado().bekeres(cim, felirat, alap, ellenorzes);
}

QString fajlNyitas(const QString &cim, const QString &hol, const QString &szuro)
{
    return valaszado().fajlNyitas(cim, hol, szuro);
}

void haladas(const QString &feladat, int szazalek)
{
    // Progress needs no answer, so without an answerer it is dropped and the calculation goes on.
    if (aktualis)
        aktualis->haladas(feladat, szazalek);
}
