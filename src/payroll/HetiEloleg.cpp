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
    for (HBtype &b : elolegek | std::views::reverse) {
        if (osszeg == 0 || Kerekites(0, b.rendezve) <= 0)
            continue;
        const double vissza = std::min<double>(b.rendezve, osszeg);
        b.rendezve -= vissza;
        osszeg -= vissza;
        if (b.rendezve == 0)
            b.rendezdat = Datum();
    }
}
