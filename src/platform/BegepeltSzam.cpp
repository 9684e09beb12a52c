#include "platform/BegepeltSzam.h"

#include <QRegularExpression>

std::optional<double> begepeltSzam(const QString &szoveg, Szamfajta fajta)
{
    static const QRegularExpression diszites("[\\s\u00a0\u202f'%]"); // a worksheet separates with hard blanks
    static const QRegularExpression ezresPontokkal("^-?[1-9][0-9]{0,2}([.][0-9]{3})+(,[0-9]*)?$");
    // What nobody means as a decimal: 1250.000, and zeros behind the point as in 350.0000.
    static const QRegularExpression rosszEzres("^-?([1-9][0-9]{3,}[.][0-9]{3}|[1-9][0-9]*[.][0-9]+000)$");
    static const QRegularExpression szam("^-?([0-9]+[.,]?[0-9]*|[.,][0-9]+)$");
    QString tiszta = szoveg;
    tiszta.remove(diszites);
    if (tiszta.isEmpty())
        return 0;
    if (fajta == Szamfajta::Osszeg && ezresPontokkal.match(tiszta).hasMatch())
        tiszta.remove('.');
    else if (fajta == Szamfajta::Osszeg && rosszEzres.match(tiszta).hasMatch())
        return {};
    if (!szam.match(tiszta).hasMatch())
        return {};
    bool abrazolhato = false;
    const double ertek = tiszta.replace(',', '.').toDouble(&abrazolhato);
    return abrazolhato ? std::optional(ertek + 0.0) : std::nullopt; // no negative 0
}
