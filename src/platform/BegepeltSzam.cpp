#include "platform/BegepeltSzam.h"

#include <QRegularExpression>

std::optional<double> begepeltSzam(const QString &szoveg, Szamfajta fajta)
{
    static const QRegularExpression diszites("[\\s\u00a0\u202f'%]"); // a worksheet separates with hard blanks
    static const QRegularExpression ezresPontokkal("^-?[1-9][0-9]{0,2}([.][0-9]{3})+(,[0-9]*)?$");
    static const QRegularExpression szam("^-?([0-9]+[.,]?[0-9]*|[.,][0-9]+)$");
    QString tiszta = szoveg;
    tiszta.remove(diszites);
    if (tiszta.isEmpty())
        return 0;
    if (fajta == Szamfajta::Osszeg && ezresPontokkal.match(tiszta).hasMatch())
        tiszta.remove('.');
    if (!szam.match(tiszta).hasMatch())
        return {};
    bool abrazolhato = false;
    const double ertek = tiszta.replace(',', '.').toDouble(&abrazolhato);
    return abrazolhato ? std::optional(ertek + 0.0) : std::nullopt; // no negative 0
}
