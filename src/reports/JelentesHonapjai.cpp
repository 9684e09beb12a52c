#include "reports/JelentesHonapjai.h"

#include "rules/Torveny.h"
#include "store/Szovegek.h"

void UresHonapokJelzese(const HonapTartomany &honapok)
{
    const auto ures = [](int ho) { return QFileInfo(BJfile.ut(ho)).size() == 0; };
    const auto veget = [](int ho) { return HonapSzoveg(ho) < MaiDatum.left(7); };
    const bool semmi = std::ranges::all_of(honapok, ures);
    QStringList nevek;
    for (int ho : honapok)
        if (ures(ho) && (semmi || veget(ho)))
            nevek += HonapNev(ho);
    if (!nevek.isEmpty())
        uzenet("Figyelem! Nincs tárolt számfejtés ebben az időszakban: " + nevek.join(", "));
}

QString KozosKulccsal(const QString &szoveg, const QString &nelkule, const HonapTartomany &honapok)
{
    const auto ekkor = [&](int ho) { return TorvenyiErtekekkel(szoveg, AktualisEv, ho); };
    const QString utolso = ekkor(honapok.ig);
    return std::ranges::all_of(honapok, [&](int ho) { return ekkor(ho) == utolso; }) ? utolso : nelkule;
}
