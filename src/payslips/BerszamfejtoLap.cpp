#include "payslips/BerlapIro.h"
#include "payslips/BerlapTorzs.h"
#include "store/Keresesek.h"

namespace
{
QString idegenNev(const JRtype &tetel, std::span<const JRtype> jogcimek)
{
    const auto minta = std::ranges::find(jogcimek, tetel.kod, &JRtype::kod);
    if (minta != jogcimek.end() && !SzokozTorles(minta->idegennev).isEmpty())
        return minta->idegennev;
    return tetel.idegennev.ures() ? tetel.nev.szoveg() : tetel.idegennev.szoveg();
}

// The items in the order and with the names that the payslip shows.
Berlap elokeszitve(Berlap lap, Nyelv nyelv)
{
    if (!lap.torzs)
        lap.torzs = std::make_shared<const BerlapTorzs>();
    if (!Osszetartoznak(lap.munkakor, lap.jogviszony))
        lap.munkakor =
            JVMbetoltes(lap.jogviszony, AktualisEv + "." + NullaToltes(lap.honap, 2) + ".31", lap.torzs->munkakorok);
    std::ranges::stable_sort(lap.tetelek, {}, [](const JRtype &tetel) { // allowances stand below the tax they lower
        return tetel.kod.kezdodik("44") ? 2 : tetel.kod.kezdodik("43") ? 1 : 0;
    });
    if (nyelv != Nyelv::Magyar)
        for (JRtype &tetel : lap.tetelek) {
            tetel.idegennev = idegenNev(tetel, lap.torzs->jogcimek());
            tetel.nev = FixSzelesseg(tetel.idegennev, 50);
        }
    return lap;
}
} // namespace

void BerszamfejtoLap(Nyomtatas &ny, const Berlap &kapott, Nyelv nyelv)
{
    const Berlap lap = elokeszitve(kapott, nyelv);
    BerlapIro iro(ny, lap, nyelv);
    iro.lapok.nyit();
    BerlapMunkaido(iro);
    if (lap.fej.efjell == 0)
        BerlapBrutto(iro);
    BerlapJuttatasok(iro);
    BerlapNetto(iro);
    BerlapMunkaltato(iro);
    BerlapTajekoztato(iro);
    iro.lapok.lezar([&] {
        ny.sor(NormalMeret);
        ny.ir(LapDobas);
    });
}
