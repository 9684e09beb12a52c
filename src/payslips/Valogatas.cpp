#include "payslips/Valogatas.h"
#include "rules/Szabalyok.h"
#include "store/Szovegek.h"

bool BerjegyzekValogatas::megfelel(const BJtype &fej, const JVtype &jogviszony, const JVMtype &munkakor) const
{
    const bool vallalkozo = EgyeniVallalkozoE(jogviszony);
    return (ber == 0 || (ber == 1) == (fej.modszer == Modszer::Normal)) &&
           (egyszerusitett || fej.efjell == EFJelleg::Nincs) && (fmod == 0 || fmod == munkakor.fmod + 1) &&
           (jelleg == 0 || (jelleg == 2) == vallalkozo) && munkakor.mhirsz.kezdodik(irsz) &&
           (kilepettis || UresDatumE(jogviszony.kilep) || jogviszony.kilep.szoveg().left(7) > HonapSzoveg(honap));
}

QString BerjegyzekValogatas::idoszak() const
{
    return AktualisEv + ". év " + HonapNevNagy(honap) + " hónapra";
}

QString BerjegyzekValogatas::alcim() const
{
    const QString beosztas = fmod == 1 ? "Fizikai dolgozók " : fmod == 2 ? "Szellemi dolgozók " : "";
    return beosztas + (beosztas.isEmpty() || irsz.ures() ? "" : " ***  ") + IranyitoszamAlcim(irsz);
}

QString IranyitoszamAlcim(const ShortString<4> &irsz)
{
    return irsz.ures() ? "" : "Legyűjtés \"" + irsz.szoveg() + "\" irányítószámra";
}
