#include "payroll/HetiBer.h"
#include "store/Szamok.h"

HetiVonasok HetiVonas(const HBtype &ber)
{
    if (!ber.teljes)
        return {};
    const auto szazalek = [&](double szaz) { return Kerekites(0, ber.elszam * szaz / 100); };
    return {.szja = szazalek(15), .nyugdij = szazalek(10), .egbizt = szazalek(7), .munkaero = szazalek(1.5)};
}
