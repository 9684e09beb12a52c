#include "store/EvesAdatok.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"

#include <QDate>

namespace
{
// The days of a year that differ from the plain week, as mm.dd.
struct Naptar {
    QStringList unnepek;
    QStringList pihenonapok; // weekdays between a holiday and a weekend
    QStringList munkanapok;  // Saturdays worked in their place
};

const QHash<QString, Naptar> &naptarak()
{
    static const auto napok = [](const char *lista) { return QString(lista).split(' '); };
    static const QHash<QString, Naptar> EVEK = {
        {"2018",
         {napok("01.01 03.15 03.30 04.01 04.02 05.01 05.20 05.21 08.20 10.23 11.01 12.25 12.26"),
          napok("03.16 04.30 10.22 11.02 12.24 12.31"), napok("03.10 04.21 10.13 11.10 12.01 12.15")}},
    };
    return EVEK;
}

Integer napkod(const Naptar &naptar, const QDate &datum)
{
    const QString nap = datum.toString("MM.dd");
    const bool hetvege = datum.dayOfWeek() > Qt::Friday;
    if (naptar.munkanapok.contains(nap))
        return NapKod::Ledolgozott;
    if (hetvege || naptar.pihenonapok.contains(nap))
        return NapKod::Pihenonap;
    return naptar.unnepek.contains(nap) ? NapKod::Unnep : NapKod::Ledolgozott;
}

// The slots of the month's public holidays that the record shows as worked.
std::vector<int> ledolgozottUnnepek(int honap, const HMItype &munkaido)
{
    const QStringList unnepek = naptarak().value(AktualisEv).unnepek;
    std::vector<int> helyek;
    for (int k = 1; k <= munkaido.napok.size(); ++k)
        if (munkaido.napok[k].kod == NapKod::Ledolgozott &&
            unnepek.contains(NullaToltes(honap, 2) + "." + NullaToltes(munkaido.napok[k].nap, 2)))
            helyek.push_back(k);
    return helyek;
}
} // namespace

void EvesAlapadatok()
{
    struct Ertek {
        Double &hova;
        Double ev2018;
    };
    const Ertek ertekek[] = {
        {Minimalber, 138000},           {MinimalberOra, 794},         {GarantaltBerminimum, 180500},
        {GarantaltBerminimumOra, 1038}, {Minimalnyugdij, 28500},      {SzakkSzazalek, 1.5},
        {EuSzolgJarulekNapi, 244},      {BetegszabadsagSzazalek, 70}, {TappenzSzazalek, 60},
    };
    for (const Ertek &e : ertekek)
        e.hova = AktualisEv == "2018" ? e.ev2018 : 0;
}

HMItype HaviAlapNaptar(int honap)
{
    HMItype alap;
    if (!naptarak().contains(AktualisEv))
        return alap;
    const QString cserelt = ALAPHMfile.ut(honap);
    if (QFileInfo(cserelt).size() >= qint64(sizeof alap))
        return ALAPHMfile.munka(honap).olvas();
    const Naptar naptar = naptarak().value(AktualisEv);
    const QDate elseje(AktualisEv.toInt(), honap, 1);
    for (int nap = 1; nap <= elseje.daysInMonth(); ++nap) {
        const Integer kod = napkod(naptar, elseje.addDays(nap - 1));
        alap.napok[elseje.dayOfWeek() + nap - 1] = {nap, kod};
        alap.munkanap += kod == NapKod::Ledolgozott;
    }
    return alap;
}

int HetkoznapiUnnepek(int honap)
{
    const QStringList unnepek = naptarak().value(AktualisEv).unnepek;
    return int(std::count_if(unnepek.begin(), unnepek.end(), [&](const QString &nap) {
        const QDate datum = QDate::fromString(AktualisEv + "." + nap, "yyyy.MM.dd");
        return datum.month() == honap && datum.dayOfWeek() <= Qt::Friday;
    }));
}

int MunkanapUnneppel(int honap, const HMItype &munkaido)
{
    return munkaido.munkanap + HetkoznapiUnnepek(honap);
}

bool UnnepnapMunkanapkent(int honap, const HMItype &munkaido)
{
    return !CONFIGrek.unnepkiiras && !ledolgozottUnnepek(honap, munkaido).empty();
}

Double UnnepnapiOrak(int honap, const HMItype &munkaido)
{
    Double orak = 0;
    for (int k : ledolgozottUnnepek(honap, munkaido))
        if (k % 7 != 0)
            orak += munkaido.orak[k].ora;
    return orak;
}
