#include "payroll/FedezetlenLevonasok.h"

#include "payroll/Tarolas.h"
#include "rules/BerOsszegek.h"
#include "rules/Szabalyok.h"
#include "store/Forint.h"
#include "store/Szovegek.h"

namespace
{
bool adoVagyJarulekE(const ShortString<8> &kod)
{
    return kod.kezdodik("20", "21", "31", "51", "61");
}

bool egyebLevonasE(const JRtype &t)
{
    return !t.noveli && !t.foglalk && (t.mibol == Mibol::Brutto || t.mibol == Mibol::Netto) && t.sz_ert > 0 &&
           !adoVagyJarulekE(t.kod);
}

// How much of a deduction neither the payroll's pay nor that of the others covers.
double hianyzik(double levonas, double fizetendo, double tobbiFizetendo)
{
    const double hiany = std::min(levonas, -fizetendo - std::max(tobbiFizetendo, 0.0));
    return hiany < 1 ? 0 : hiany; // what was paid out already was a whole amount
}
} // namespace

QString FedezetlenLevonasok(const BJtype &fej, const std::vector<JRtype> &tetelek, const SzemelySzamfejtesei &tobbi)
{
    double levonva = 0;
    QStringList nevek;
    for (const JRtype &t : tetelek)
        if (egyebLevonasE(t)) {
            levonva += t.sz_ert;
            nevek += SzokozTorles(t.kod) + " " + SzokozTorles(t.nev);
        }
    const double hiany = hianyzik(levonva, BerrelFizetendo(fej, tetelek), tobbi.berrelFizetendo());
    return hiany == 0 ? QString() : nevek.join(", ") + " (hiányzik " + ForintSzoveg(hiany) + ")";
}

double TulfizetettBer(const BJtype &fej, const std::vector<JRtype> &tetelek, const SzemelySzamfejtesei &tobbi)
{
    double kifizetve = 0;
    for (const JRtype &t : tetelek)
        if (MarKifizetettE(t.kod))
            kifizetve += t.sz_ert;
    // The wage table brings it to a further payroll, too, where it is none of that one's business.
    const double fizetendo = BerrelFizetendo(fej, tetelek);
    const bool masike = !NormalE(fej) && (fizetendo + kifizetve <= 0 || tobbi.tetelek(MarKifizetettE) != 0);
    return masike ? 0 : hianyzik(kifizetve, fizetendo, tobbi.berrelFizetendo());
}

bool MasikMunkakorHatravan(const HonapAdatok &honap, const JVtype &jogviszony, std::span<const JVMtype> munkakorok,
                           const BJtype &fej)
{
    return std::ranges::any_of(munkakorok, [&](const JVMtype &m) {
        return Osszetartoznak(m, jogviszony) && !NormalSzamfejteseE(fej, m) &&
               HianyzikNormalSzamfejtes(honap, jogviszony, m);
    });
}

double HonapTartozasa(const HonapAdatok &honap, const JVtype &jogviszony, std::span<const JVMtype> munkakorok,
                      const BJtype &fej, const std::vector<JRtype> &tetelek, const SzemelySzamfejtesei &tobbi)
{
    const double egyutt = BerrelFizetendo(fej, tetelek) + tobbi.berrelFizetendo();
    if (egyutt > -1 || VallalkozoE(jogviszony) || (!NormalE(fej) && tobbi.osszeg(NormalE) == 0))
        return 0;
    const auto fedezetlen = [&](const BJtype &f, auto &&tetelei) {
        double levonva = 0;
        for (const JRtype &t : tetelei)
            levonva += egyebLevonasE(t) ? t.sz_ert : 0;
        const double fizetendo = BerrelFizetendo(f, tetelei);
        return hianyzik(levonva, fizetendo, egyutt - fizetendo);
    };
    const double tartozas = -egyutt - fedezetlen(fej, tetelek) -
                            tobbi.osszeg([&](const BJtype &f) { return fedezetlen(f, honap.tetelek(f)); });
    return tartozas < 1 || MasikMunkakorHatravan(honap, jogviszony, munkakorok, fej) ? 0 : tartozas;
}
