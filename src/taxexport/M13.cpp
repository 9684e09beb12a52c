#include "payroll/Egyszerusitett.h"
#include "rules/BerOsszegek.h"
#include "rules/Kodtablak.h"
#include "store/Szamok.h"
#include "taxexport/SzemelyLapok.h"

namespace
{
struct Sor {
    int jelleg, kezd, vege, napok, osszeg, kozteher, szakkepzett;
};
constexpr Sor SOROK[] = {
    {22031, 21948, 21949, 22237, 21979, 21980, 24216}, {22615, 22616, 22617, 22618, 22619, 22620, 24217},
    {22621, 22622, 22623, 22626, 22624, 22625, 24218}, {22627, 22628, 22629, 22632, 22630, 22631, 24219},
    {22633, 22634, 22635, 22638, 22636, 22637, 24220}, {22639, 22640, 22641, 22644, 22642, 22643, 24221},
    {22645, 22646, 22647, 22650, 22648, 22649, 24222}, {22651, 22652, 22653, 22656, 22654, 22655, 24223},
    {22657, 22658, 22659, 22662, 22660, 22661, 24225}, {22663, 22664, 22665, 22668, 22666, 22667, 24224},
    {22669, 22670, 22671, 22674, 22672, 22673, 24226}, {22675, 22676, 22677, 22680, 22678, 22679, 24227},
    {22681, 22682, 22683, 22686, 22684, 22685, 24228}, {22687, 22688, 22689, 22692, 22690, 22691, 24229},
    {22693, 22694, 22695, 22698, 22696, 22697, 24230}, {22699, 22700, 22701, 22704, 22702, 22703, 24231},
};

bool szakkepzett(const BJtype &fej, const SzemelyHonap &szemely)
{
    for (const JVMtype &munkakor : Hozzatartozok(szemely.munkakorok, fej))
        return SzakkepzettMunkaE(szemely.dolgozo, munkakor);
    return SzakkepzettMunkaE(szemely.dolgozo, {});
}
} // namespace

void M13(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    const QString honap = NullaToltes(j.szemely.honap, 2);
    std::vector<BJtype> fejek;
    std::ranges::copy_if(Hozzatartozok(j.szemely.fejek, j.jogviszony), std::back_inserter(fejek),
                         [](const BJtype &fej) { return fej.efjell != EFJelleg::Nincs; });
    if (fejek.empty())
        return;
    int &lap = bevallas.egyszerusitettLapok; // of all such relationships
    ++lap;
    std::size_t hanyadik = 0;
    double osszeg = 0, kozteher = 0;
    for (const BJtype &fej : fejek) {
        const Sor &sor = SOROK[hanyadik];
        const double kifizetes = KifizetoiJuttatas(fej);
        mezok.ir(sor.jelleg, lap, EgyszerusitettJellegek.value(fej.efjell).left(2));
        mezok.ir(sor.kezd, lap, honap + fej.efkezd);
        mezok.ir(sor.vege, lap, honap + fej.efvege);
        mezok.ir(sor.napok, lap, EgyszerusitettNapok(fej));
        mezok.ir(sor.osszeg, lap, kifizetes);
        mezok.ir(sor.kozteher, lap, fej.kozteher);
        if (fej.efjell != EFJelleg::Filmstatiszta)
            mezok.ir(sor.szakkepzett, lap, szakkepzett(fej, j.szemely) ? "I" : "N");
        osszeg += EgeszreKerekites(kifizetes);
        kozteher += EgeszreKerekites(fej.kozteher);
        if (++hanyadik == std::size(SOROK)) {
            hanyadik = 0;
            ++lap;
        }
    }
    if (osszeg + kozteher == 0)
        return;
    AzonositoMezok(mezok, 22520, lap, j.azon());
    mezok.ir(22025, lap, osszeg);
    mezok.ir(22023, lap, kozteher);
    if (j.jogviszony.kulf_biz == 1)
        mezok.ir(22524, lap, "X");
}
