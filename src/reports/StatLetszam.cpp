#include "reports/StatLetszam.h"
#include "rules/Szabalyok.h"

namespace
{
constexpr Integer TELJES_MUNKAIDO = 1, ESETI_MUNKA = 3;
constexpr Integer FIZIKAI = 0, SZELLEMI = 1;
constexpr Double HETI_HATAR = 15; // hours a week, which make 60 a month
} // namespace

StatKategoria StatKategoriaMeghatarozas(const JVtype &jogviszony, const JVMtype &munkakor)
{
    const bool teljes = munkakor.mido == TELJES_MUNKAIDO;
    if (teljes || munkakor.hetiora > HETI_HATAR)
        switch (munkakor.fmod) {
        case FIZIKAI:
            return teljes ? TeljesFizikai : Min60Fizikai;
        case SZELLEMI:
            return teljes ? TeljesSzellemi : Min60Szellemi;
        default:
            return NincsKategoria;
        }
    if (jogviszony.jelleg == 28)
        return EgyebFoglalkoztatott;
    return EgyszerusitettE(jogviszony) ? AllomanyonKivul : Alatt60;
}

StatOraCsoport StatLedolgozottOraCsoport(const JVMtype &munkakor)
{
    if (munkakor.mido != TELJES_MUNKAIDO)
        return munkakor.hetiora > HETI_HATAR ? Min60Orak : Alatt60Orak;
    return munkakor.fmod == FIZIKAI    ? TeljesFizikaiOrak
           : munkakor.fmod == SZELLEMI ? TeljesSzellemiOrak
                                       : NincsOraCsoport;
}

bool StatKozfoglalkoztatottE(const JVtype &jogviszony)
{
    return jogviszony.jelleg == 54;
}

bool StatKimaradE(const JVtype &jogviszony, const JVMtype &munkakor)
{
    switch (jogviszony.jelleg) {
    case 4:
        return munkakor.mido == ESETI_MUNKA;
    case 16:
    case 49:
    case 50:
    case 51:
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
