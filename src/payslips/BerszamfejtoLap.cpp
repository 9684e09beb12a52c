#include "payslips/BerlapIro.h"

void BerszamfejtoLap(Nyomtatas &ny, const Berlap &lap, Nyelv nyelv)
{
    BerlapIro iro(ny, lap, nyelv);
    iro.lapok.nyit();
    BerlapMunkaido(iro);
    if (lap.fej.efjell == EFJelleg::Nincs)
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
