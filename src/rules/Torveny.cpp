#include "rules/Torveny.h"
#include "platform/Hiba.h"
#include "rules/EvTabla.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

#include <QRegularExpression>
#include <array>
#include <map>

namespace
{
using Honapok = std::array<Torveny, 12>;

using Mezo = std::pair<QLatin1String, double Torveny::*>;
#define MEZO(nev) Mezo(#nev, &Torveny::nev)
constexpr Mezo MEZOK[] = {
    MEZO(Minimalber),
    MEZO(MinimalberOra),
    MEZO(GarantaltBerminimum),
    MEZO(GarantaltBerminimumOra),
    MEZO(HaviOrak),
    MEZO(Minimalnyugdij),
    MEZO(Szja),
    MEZO(CsaladiKedvezmeny1),
    MEZO(CsaladiKedvezmeny2),
    MEZO(CsaladiKedvezmeny3),
    MEZO(ElsoHazasKedvezmeny),
    MEZO(SzemelyiKedvezmenySzazalek),
    MEZO(Koltseghanyad),
    MEZO(KoltseghanyadHatar),
    MEZO(KulfoldiNapidijSzazalek),
    MEZO(NapidijAtalany),
    MEZO(NapidijAtalanyEuro),
    MEZO(AdohianyHatar),
    MEZO(BiztositasiHatar),
    MEZO(Nyugdijjarulek),
    MEZO(TermeszetbeniEgbizt),
    MEZO(PenzbeliEgbizt),
    MEZO(MunkaeropiaciJarulek),
    MEZO(Szocho),
    MEZO(SzakkSzazalek),
    MEZO(FelszolgalasiNyugdij),
    MEZO(KorkedvezmenyesJarulek),
    MEZO(EuSzolgJarulekNapi),
    MEZO(EHO),
    MEZO(EHOevesMaximum),
    MEZO(JuttatasSzorzo),
    MEZO(VallalkozoiEgbiztAlap),
    MEZO(VallalkozoiSzochoAlap),
    MEZO(EKHOmunkaltato),
    MEZO(EKHOlevont),
    MEZO(EKHOnyugdijas),
    MEZO(EKHOszja),
    MEZO(EKHOnyugdij),
    MEZO(EKHOegbizt),
    MEZO(StartMasfelHatar),
    MEZO(StartKetszeresHatar),
    MEZO(Start1),
    MEZO(Start2),
    MEZO(StartExtra1),
    MEZO(StartExtra2),
    MEZO(StartBonusz1),
    MEZO(StartBonusz2),
    MEZO(SzochoKedvezmenyHatar),
    MEZO(KutatoHatar),
    MEZO(DoktoriHatar),
    MEZO(KozfoglHatar),
    MEZO(KozfoglSzakkepzettHatar),
    MEZO(KivaKedvezmenyNagy),
    MEZO(KivaKedvezmenyKicsi),
    MEZO(BetegszabadsagSzazalek),
    MEZO(TappenzSzazalek),
    MEZO(BetegszabadsagNapok),
    MEZO(SzallashelyKeret),
    MEZO(VendeglatasKeret),
    MEZO(SzabadidoKeret),
    MEZO(KeszpenzKeret),
    MEZO(BiztositasSzazalek),
    MEZO(KulturaKeret),
    MEZO(LakashitelKeret),
    MEZO(KozteherMezogazdasagi),
    MEZO(KozteherTurisztikai),
    MEZO(KozteherAlkalmi),
    MEZO(KozteherFilmstatiszta),
    MEZO(EFOmentes),
    MEZO(EFOmentesSzakkepzett),
    MEZO(SzochoFele),
    MEZO(SzemelyiKedvezmeny),
    MEZO(EuSzolgJarulek),
};
#undef MEZO
static_assert(std::size(MEZOK) * sizeof(double) == sizeof(Torveny), "each value has its name");

double Torveny::*mezo(const QString &nev)
{
    const auto *hol = std::ranges::find(MEZOK, nev, &Mezo::first);
    return hol == std::end(MEZOK) ? nullptr : hol->second;
}

const QStringList SZAMITOTTAK = {"SzochoFele", "SzemelyiKedvezmeny", "EuSzolgJarulek"};

void kovetkezok(Torveny &t)
{
    t.SzochoFele = t.Szocho / 2;
    t.SzemelyiKedvezmeny = Kerekites(0, t.SzemelyiKedvezmenySzazalek * t.Minimalber / 100);
    t.EuSzolgJarulek = 30 * t.EuSzolgJarulekNapi;
}

// Of all months of a year. A value holds from its month until the next one of the same name.
Honapok betoltes(const QString &ev)
{
    struct Ertek {
        int honap;
        double ertek;
        double Torveny::*mezo;
    };
    std::vector<Ertek> ertekek;
    QStringList hianyzik;
    for (const auto &[nev, hol] : MEZOK)
        if (!SZAMITOTTAK.contains(nev))
            hianyzik.append(nev);
    for (const EvTablaSor &sor : EvTabla(ev, "torveny.tsv")) {
        const QString nev = sor["nev"];
        bool ertekJo = false;
        const Ertek e{sor["honap"].toInt(), QString(sor["ertek"]).replace(',', '.').toDouble(&ertekJo), mezo(nev)};
        if (!e.mezo || e.honap < 1 || e.honap > 12 || !ertekJo)
            throw Hiba("Hibás sor a " + ev + ". év törvényi adatai között: " + nev);
        ertekek.push_back(e);
        if (e.honap == 1)
            hianyzik.removeOne(nev);
    }
    if (!hianyzik.isEmpty())
        throw Hiba("Hiányzik a " + ev + ". év törvényi adatai közül: " + hianyzik.join(", "));
    std::ranges::stable_sort(ertekek, {}, &Ertek::honap);
    Honapok honapok{};
    for (const Ertek &e : ertekek)
        for (Torveny &t : honapok | std::views::drop(e.honap - 1))
            t.*e.mezo = e.ertek;
    std::ranges::for_each(honapok, kovetkezok);
    return honapok;
}
} // namespace

const Torveny &TorvenyEkkor(int honap, const QString &ev)
{
    static std::map<QString, Honapok> evek;    // by their folder
    static const Honapok *legutobbi = nullptr; // reports ask for each payroll
    static QString legutobbiMappa, legutobbiEv;
    const auto elem = std::size_t(std::clamp(honap, 1, 12) - 1);
    if (legutobbi && legutobbiEv == ev && legutobbiMappa == EvTablakMappa)
        return (*legutobbi)[elem];
    auto hol = evek.find(EvTablakMappa + ev);
    if (hol == evek.end()) {
        if (!IsmertEvek().contains(ev))
            throw Elutasitas("A program nem ismeri a " + ev + ". év törvényi adatait. Kérem, frissítse a programot!");
        hol = evek.emplace(EvTablakMappa + ev, betoltes(ev)).first;
    }
    legutobbi = &hol->second;
    legutobbiMappa = EvTablakMappa;
    legutobbiEv = ev;
    return hol->second[elem];
}

const Torveny &MaiTorveny()
{
    return TorvenyEkkor(EvMaiNapja().mid(5, 2).toInt());
}

std::optional<double> TorvenyiErtek(const QString &keplet, const QString &ev, int honap)
{
    const QStringList tenyezok = keplet.split('*');
    double szorzat = 1;
    for (QString tenyezo : tenyezok) {
        if (tenyezo.endsWith('%')) {
            tenyezo.chop(1);
            szorzat /= 100;
        }
        bool szam = false;
        double ertek = tenyezo.toDouble(&szam);
        if (!szam) {
            const auto hol = mezo(tenyezo);
            if (!hol)
                return {};
            ertek = TorvenyEkkor(honap, ev).*hol;
        }
        szorzat *= ertek;
    }
    return tenyezok.size() == 1 ? szorzat : Kerekites(0, szorzat);
}

QString TorvenyiErtekekkel(QString szoveg, const QString &ev, int honap)
{
    static const QRegularExpression HELY("\\{(\\w+)\\}");
    for (const QRegularExpressionMatch &hely : HELY.globalMatch(QString(szoveg)))
        if (const auto ertek = TorvenyiErtek(hely.captured(1), ev, honap))
            szoveg.replace(hely.captured(), SzamSzoveg(*ertek));
    return szoveg;
}
