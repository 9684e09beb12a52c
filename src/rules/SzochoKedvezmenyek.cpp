#include "rules/SzochoKedvezmenyek.h"

#include "rules/Jogcimcsoportok.h"
#include "store/Szamok.h"

namespace
{
using enum SzochoKedvezmeny::Mertek;
using enum SzochoKedvezmeny::Szakkepzesi;
constexpr auto ALTALANOS = &Torveny::SzochoKedvezmenyHatar;
constexpr auto VALLALKOZO = &Torveny::MegvaltozottVallalkozoHatar;

// By how a code begins; the last row is for all others.
constexpr SzochoKedvezmeny KEDVEZMENYEK[] = {
    {"4401", "05", Fele},
    {"4402", "07", Fele},
    {"4403", "08", Fele},
    {"4404", "04", Teljes, Nincs, VALLALKOZO, false},
    {"4405", "10", Teljes, Van, ALTALANOS, false},
    {"4406", "10", Fele, Nincs, ALTALANOS, false},
    {"4407", "06", Teljes, Van},
    {"4408", "09", Teljes, Van},
    {"4409", "09", Fele},
    {"4410", "12", Teljes, Kutato, &Torveny::KutatoHatar},
    {"4411", "02", Kozfoglalkoztatott, Nincs, &Torveny::KozfoglHatar, false},
    {"4412", "02", Kozfoglalkoztatott, Nincs, &Torveny::KozfoglSzakkepzettHatar, false},
    {"4413", "02", Kozfoglalkoztatott, Nincs, &Torveny::KozfoglSzakkepzettHatar, false},
    {"4414", "11", Teljes, Van},
    {"4415", "11", Fele},
    {"4416", "13", Fele, Doktori, &Torveny::DoktoriHatar},
    {"4417", "15", Fele},
    {""},
};
} // namespace

const SzochoKedvezmeny &SzochoKedvezmenySora(const ShortString<8> &kod)
{
    if (!SzochoKedvezmenyE(kod)) // most pay items are none
        return *std::rbegin(KEDVEZMENYEK);
    return *std::ranges::find_if(KEDVEZMENYEK, [&](const SzochoKedvezmeny &k) { return kod.kezdodik(k.kod); });
}

double OrakSzerint(double teljes, const JVMtype &munkakor, HosszuMunkaido hosszu)
{
    constexpr double NAPIORA = 8, HETIORA = 40;
    if (hosszu == HosszuMunkaido::EgeszHetre && munkakor.hetiora >= HETIORA)
        return teljes;
    if (hosszu == HosszuMunkaido::HetiOrabol && munkakor.napiora > NAPIORA)
        return teljes * munkakor.hetiora / HETIORA;
    return teljes * munkakor.napiora / NAPIORA;
}

double SzochoKedvezmenyAlapHatar(const SzochoKedvezmeny &kedvezmeny, const JVMtype &munkakor, const Torveny &torveny)
{
    const double teljes = torveny.*kedvezmeny.hatar;
    return kedvezmeny.aranyos ? Kerekites(0, OrakSzerint(teljes, munkakor, HosszuMunkaido::EgeszHetre)) : teljes;
}

double SzakkepzesiKedvezmenyAlap(const JRtype &tetel, const JVMtype &munkakor, HosszuMunkaido hosszu,
                                 const Torveny &torveny)
{
    const SzochoKedvezmeny &k = SzochoKedvezmenySora(tetel.kod);
    if (k.szakkepzesi == Nincs)
        return 0;
    const double teljes = torveny.*k.hatar;
    const bool aranyos = k.szakkepzesi == Van && k.aranyos;
    return std::min<double>(aranyos ? Kerekites(0, OrakSzerint(teljes, munkakor, hosszu)) : teljes, tetel.sz_alap);
}

bool SzakkepzesitFizetett(const BJtype &fej, double kedvezmeny)
{
    return fej.Szakk != 0 || (kedvezmeny != 0 && std::abs(kedvezmeny) >= std::abs(fej.TBalap));
}
