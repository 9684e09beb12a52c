#include "exchange/KontirozasiSzabalyok.h"

namespace
{
QString munkaszam(const KONTtype &szabaly) // empty for the general rule
{
    return SzokozTorles(szabaly.munkaszam);
}
} // namespace

void KontirozasiSzabalyTarolas(const KONTtype &uj, const std::optional<KONTtype> &regi,
                               const std::function<void(const KONTtype &tarolt)> &ellenoriz)
{
    KONTfile.munka().atir([&](std::vector<KONTtype> &szabalyok) {
        auto hol = szabalyok.end();
        if (regi) {
            const auto hely = RekordFile<KONTtype>::megkeres(szabalyok, 0, *regi);
            if (!hely)
                throw Elutasitas("Ezt a beállítást közben egy másik munkaállomáson törölték vagy módosították. Kérem, "
                                 "nyissa meg újra!");
            ellenoriz(szabalyok[std::size_t(*hely)]);
            hol = szabalyok.erase(szabalyok.begin() + *hely);
        }
        for (auto i = szabalyok.begin(); i != szabalyok.end(); ++i) {
            if (i->jogcim != uj.jogcim)
                continue;
            if (munkaszam(*i) == munkaszam(uj))
                throw Elutasitas("Ehhez a jogcímhez és munkaszámhoz már van beállítás. Kérem, azt módosítsa!");
            if (munkaszam(*i).isEmpty())
                hol = std::min(hol, i);
            else if (munkaszam(uj).isEmpty())
                hol = std::max(hol, i + 1);
        }
        szabalyok.insert(hol, uj);
    });
}
