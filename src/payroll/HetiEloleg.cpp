#include "payroll/HetiEloleg.h"
#include "store/Allapot.h"
#include "store/Szamok.h"

void HetiElolegElszamolas(std::vector<HBtype> &elolegek, double osszeg)
{
    osszeg = Kerekites(0, osszeg);
    // What was settled too high or too low the other way round is part of the sum, and goes first.
    for (const bool ellenkezo : {true, false})
        for (HBtype &b : elolegek) {
            const double hatralek = b.hatralek();
            if (osszeg == 0 || Kerekites(0, b.rendezve) == Kerekites(0, b.kifizetve()) ||
                (hatralek < 0) != ((osszeg < 0) != ellenkezo))
                continue;
            const bool egeszen = ellenkezo || std::abs(osszeg) >= std::abs(hatralek);
            b.rendezve = egeszen ? b.kifizetve() : b.rendezve + osszeg;
            b.rendezdat = MaiDatum;
            osszeg = egeszen ? osszeg - hatralek : 0;
        }
}

void HetiElolegVisszaadas(std::vector<HBtype> &elolegek, double osszeg)
{
    osszeg = Kerekites(0, osszeg);
    // What a payroll has paid back was settled below 0, and goes back there; only what is over stands elsewhere.
    for (const bool azonos : {true, false})
        for (HBtype &b : elolegek | std::views::reverse) {
            const double rendezve = Kerekites(0, b.rendezve);
            if (osszeg == 0 || rendezve == 0 || ((rendezve < 0) == (osszeg < 0)) != azonos)
                continue;
            const double vissza = azonos && std::abs(rendezve) < std::abs(osszeg) ? double(b.rendezve) : osszeg;
            b.rendezve -= vissza;
            osszeg -= vissza;
            if (b.rendezve == 0)
                b.rendezdat = Datum();
        }
}
