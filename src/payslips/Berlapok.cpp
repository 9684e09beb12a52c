#include "payslips/Berlapok.h"

#include "payslips/BerlapTorzs.h"
#include "platform/Haladas.h"

namespace
{
// `szamNelkuliek`: with the movements that belong to no certain payroll.
Berlap berlap(const HonapAdatok &honap, const BJtype &fej, const JogviszonySor &kie, bool szamNelkuliek)
{
    Berlap lap;
    lap.honap = honap.honap;
    lap.fej = fej;
    lap.dolgozo = kie.dolgozo;
    lap.jogviszony = kie.jogviszony;
    lap.munkakor = kie.munkakor;
    for (const TKMtype &levonas : honap.levonasok(kie.jogviszony))
        if (levonas.hanyadik == fej.hanyadik || (szamNelkuliek && levonas.hanyadik == 0))
            lap.levonasok.push_back(levonas);
    if (fej.efjell == 0) {
        std::ranges::copy(honap.tetelek(fej), std::back_inserter(lap.tetelek));
        if (const HMItype *munkaido = honap.munkaidok.elso(fej))
            lap.munkaido = *munkaido;
    }
    if (kie.dolgozo.ssz == 0)
        uzenet(NINCS_DOLGOZO);
    return lap;
}
} // namespace

Berlap TaroltBerlap(const HonapAdatok &honap, const BJtype &fej, const JogviszonySor &kie)
{
    return berlap(honap, fej, kie, false);
}

bool BerlapValogatas::megfelel(const BJtype &fej, const JVMtype &munkakor) const
{
    return munkakor.mhirsz.kezdodik(irsz) && (lapfajta == Mind || (lapfajta == CsakNormal) == (fej.modszer == 0));
}

void Berlapok(int honap, std::span<const JogviszonySor *const> sorok, const BerlapValogatas &valogatas,
              const std::function<void(const Berlap &)> &mindegyik)
{
    const HonapAdatok ho(honap);
    const auto torzs = std::make_shared<const BerlapTorzs>();
    for (const JogviszonySor *sor : haladva(sorok)) {
        const DOLGtype *dolgozo = torzs->dolgozok.elso(sor->jogviszony.ssz);
        const JVtype *jogviszony = torzs->jogviszonyok.elso(sor->jogviszony);
        const JVMtype *munkakor = torzs->munkakorok.elso(sor->munkakor);
        if (!jogviszony || !munkakor)
            continue; // deleted since the list was made, with its payrolls
        const JogviszonySor kie{dolgozo ? *dolgozo : DOLGtype(), *jogviszony, *munkakor, {}};
        for (const BJtype &fej : ho.fejek(*jogviszony)) {
            if (fej.JVMssz != munkakor->JVMssz || !valogatas.megfelel(fej, *munkakor))
                continue;
            Berlap lap = berlap(ho, fej, kie, fej.efjell == 0);
            if (fej.efjell == 0 && fej.modszer == 0 && lap.munkaido.ssz == 0)
                uzenet("Nem találom a munkaidő adatfájlt! Futtassa le a hibaellenőrzést!");
            lap.torzs = torzs;
            for (int i = 0; i < valogatas.peldany; ++i)
                mindegyik(lap);
        }
    }
}
