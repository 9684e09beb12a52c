#include "reports/StatLetszam.h"
#include "rules/Szabalyok.h"

namespace
{
constexpr Double HETI_HATAR = 15; // hours a week, which make 60 a month
} // namespace

StatKategoria StatKategoriaMeghatarozas(const JVtype &jogviszony, const JVMtype &munkakor)
{
    const bool teljes = munkakor.mido == Mido::Teljes;
    if (teljes || munkakor.hetiora > HETI_HATAR)
        switch (munkakor.fmod) {
        case Beosztas::Fizikai:
            return teljes ? TeljesFizikai : Min60Fizikai;
        case Beosztas::Szellemi:
            return teljes ? TeljesSzellemi : Min60Szellemi;
        default:
            return NincsKategoria;
        }
    if (jogviszony.jelleg == Jelleg::Bedolgozo)
        return EgyebFoglalkoztatott;
    return EgyszerusitettE(jogviszony) ? AllomanyonKivul : Alatt60;
}

StatOraCsoport StatLedolgozottOraCsoport(const JVMtype &munkakor)
{
    if (munkakor.mido != Mido::Teljes)
        return munkakor.hetiora > HETI_HATAR ? Min60Orak : Alatt60Orak;
    return munkakor.fmod == Beosztas::Fizikai    ? TeljesFizikaiOrak
           : munkakor.fmod == Beosztas::Szellemi ? TeljesSzellemiOrak
                                                 : NincsOraCsoport;
}

bool StatKozfoglalkoztatottE(const JVtype &jogviszony)
{
    return jogviszony.jelleg == Jelleg::Kozfoglalkoztatas;
}

bool StatKimaradE(const JVtype &jogviszony, const JVMtype &munkakor)
{
    switch (jogviszony.jelleg) {
    case Jelleg::Megbizas:
        return munkakor.mido == Mido::Eseti;
    case Jelleg::Osztondijas:
    case Jelleg::Egyeb:
    case Jelleg::Berbeadas10:
    case Jelleg::BerbeadasTeteles:
        return true;
    default:
        return false;
    }
}

bool StatKulfoldiE(const ShortString<3> &allampolgarsag, bool nagybetusen)
{
    return nagybetusen ? !allampolgarsag.szoveg().toUpper().startsWith("HU") : !allampolgarsag.kezdodik("HU");
}

bool StatKor25Alatt55FelettE(const ShortString<10> &szuletes)
{
    const int ev = AktualisEv.toInt();
    const QString szuletesiEv = szuletes.szoveg().left(4); // blanks sort before every year
    return szuletesiEv >= QString::number(ev - 25) || szuletesiEv <= QString::number(ev - 55);
}

bool StatNapSzamitE(const HMItype::Nap &nap)
{
    return nap.nap != 0 && nap.kod < NapKod::NemAlkalmazott;
}

int StatNapok(const HMItype &munkaido)
{
    return int(std::ranges::count_if(munkaido.napok, StatNapSzamitE));
}
