#include "payslips/Valogatas.h"
#include "store/Szabalyok.h"
#include "store/Szovegek.h"

bool BerjegyzekValogatas::megfelel(const BJtype &fej, const JVtype &jogviszony, const JVMtype &munkakor) const
{
    const bool vallalkozo = EgyeniVallalkozoE(jogviszony);
    return (ber == 0 || (ber == 1) == (fej.modszer == 0)) && (egyszerusitett || fej.efjell == 0) &&
           (fmod == 0 || fmod == munkakor.fmod + 1) && (jelleg == 0 || (jelleg == 2) == vallalkozo) &&
           munkakor.mhirsz.kezdodik(irsz);
}

bool BerjegyzekValogatas::kilepettMiattKimarad(const JVtype &jogviszony) const
{
    return !kilepettis && !UresDatumE(jogviszony.kilep) &&
           jogviszony.kilep.szoveg().left(7) <= AktualisEv + "." + NullaToltes(honap, 2);
}

QString BerjegyzekValogatas::alcim() const
{
    QString szoveg = fmod == 1 ? "Fizikai dolgozók " : fmod == 2 ? "Szellemi dolgozók " : "";
    if (!irsz.ures())
        szoveg += (szoveg.isEmpty() ? "" : " ***  ") + QString("Legyűjtés \"") + irsz + "\" irányítószámra";
    return szoveg;
}
