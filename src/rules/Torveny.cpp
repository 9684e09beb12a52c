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

const QHash<QString, double Torveny::*> &mezok()
{
    static constexpr std::pair<const char *, double Torveny::*> NEVEK[] = {
        {"Minimalber", &Torveny::Minimalber},
        {"MinimalberOra", &Torveny::MinimalberOra},
        {"GarantaltBerminimum", &Torveny::GarantaltBerminimum},
        {"GarantaltBerminimumOra", &Torveny::GarantaltBerminimumOra},
        {"HaviOrak", &Torveny::HaviOrak},
        {"Minimalnyugdij", &Torveny::Minimalnyugdij},
        {"Szja", &Torveny::Szja},
        {"CsaladiKedvezmeny1", &Torveny::CsaladiKedvezmeny1},
        {"CsaladiKedvezmeny2", &Torveny::CsaladiKedvezmeny2},
        {"CsaladiKedvezmeny3", &Torveny::CsaladiKedvezmeny3},
        {"ElsoHazasKedvezmeny", &Torveny::ElsoHazasKedvezmeny},
        {"SzemelyiKedvezmenySzazalek", &Torveny::SzemelyiKedvezmenySzazalek},
        {"Koltseghanyad", &Torveny::Koltseghanyad},
        {"KoltseghanyadHatar", &Torveny::KoltseghanyadHatar},
        {"KulfoldiNapidijSzazalek", &Torveny::KulfoldiNapidijSzazalek},
        {"NapidijAtalany", &Torveny::NapidijAtalany},
        {"NapidijAtalanyEuro", &Torveny::NapidijAtalanyEuro},
        {"AdohianyHatar", &Torveny::AdohianyHatar},
        {"BiztositasiHatar", &Torveny::BiztositasiHatar},
        {"Nyugdijjarulek", &Torveny::Nyugdijjarulek},
        {"TermeszetbeniEgbizt", &Torveny::TermeszetbeniEgbizt},
        {"PenzbeliEgbizt", &Torveny::PenzbeliEgbizt},
        {"MunkaeropiaciJarulek", &Torveny::MunkaeropiaciJarulek},
        {"Szocho", &Torveny::Szocho},
        {"SzakkSzazalek", &Torveny::SzakkSzazalek},
        {"FelszolgalasiNyugdij", &Torveny::FelszolgalasiNyugdij},
        {"KorkedvezmenyesJarulek", &Torveny::KorkedvezmenyesJarulek},
        {"EuSzolgJarulekNapi", &Torveny::EuSzolgJarulekNapi},
        {"EHO", &Torveny::EHO},
        {"EHOevesMaximum", &Torveny::EHOevesMaximum},
        {"JuttatasSzorzo", &Torveny::JuttatasSzorzo},
        {"VallalkozoiEgbiztAlap", &Torveny::VallalkozoiEgbiztAlap},
        {"VallalkozoiSzochoAlap", &Torveny::VallalkozoiSzochoAlap},
        {"EKHOmunkaltato", &Torveny::EKHOmunkaltato},
        {"EKHOlevont", &Torveny::EKHOlevont},
        {"EKHOnyugdijas", &Torveny::EKHOnyugdijas},
        {"EKHOszja", &Torveny::EKHOszja},
        {"EKHOnyugdij", &Torveny::EKHOnyugdij},
        {"EKHOegbizt", &Torveny::EKHOegbizt},
        {"StartMasfelHatar", &Torveny::StartMasfelHatar},
        {"StartKetszeresHatar", &Torveny::StartKetszeresHatar},
        {"Start1", &Torveny::Start1},
        {"Start2", &Torveny::Start2},
        {"StartExtra1", &Torveny::StartExtra1},
        {"StartExtra2", &Torveny::StartExtra2},
        {"StartBonusz1", &Torveny::StartBonusz1},
        {"StartBonusz2", &Torveny::StartBonusz2},
        {"SzochoKedvezmenyHatar", &Torveny::SzochoKedvezmenyHatar},
        {"KutatoHatar", &Torveny::KutatoHatar},
        {"DoktoriHatar", &Torveny::DoktoriHatar},
        {"KozfoglHatar", &Torveny::KozfoglHatar},
        {"KozfoglSzakkepzettHatar", &Torveny::KozfoglSzakkepzettHatar},
        {"KivaKedvezmenyNagy", &Torveny::KivaKedvezmenyNagy},
        {"KivaKedvezmenyKicsi", &Torveny::KivaKedvezmenyKicsi},
        {"BetegszabadsagSzazalek", &Torveny::BetegszabadsagSzazalek},
        {"TappenzSzazalek", &Torveny::TappenzSzazalek},
        {"BetegszabadsagNapok", &Torveny::BetegszabadsagNapok},
        {"SzallashelyKeret", &Torveny::SzallashelyKeret},
        {"VendeglatasKeret", &Torveny::VendeglatasKeret},
        {"SzabadidoKeret", &Torveny::SzabadidoKeret},
        {"KeszpenzKeret", &Torveny::KeszpenzKeret},
        {"BiztositasSzazalek", &Torveny::BiztositasSzazalek},
        {"KulturaKeret", &Torveny::KulturaKeret},
        {"LakashitelKeret", &Torveny::LakashitelKeret},
        {"KozteherMezogazdasagi", &Torveny::KozteherMezogazdasagi},
        {"KozteherTurisztikai", &Torveny::KozteherTurisztikai},
        {"KozteherAlkalmi", &Torveny::KozteherAlkalmi},
        {"KozteherFilmstatiszta", &Torveny::KozteherFilmstatiszta},
        {"EFOmentes", &Torveny::EFOmentes},
        {"EFOmentesSzakkepzett", &Torveny::EFOmentesSzakkepzett},
        {"SzochoFele", &Torveny::SzochoFele},
        {"SzemelyiKedvezmeny", &Torveny::SzemelyiKedvezmeny},
        {"MegvaltozottVallalkozoHatar", &Torveny::MegvaltozottVallalkozoHatar},
        {"BiztositasMentes", &Torveny::BiztositasMentes},
        {"EuSzolgJarulek", &Torveny::EuSzolgJarulek},
    };
    static_assert(std::size(NEVEK) * sizeof(double) == sizeof(Torveny), "a value has no name, or two");
    static const QHash<QString, double Torveny::*> MEZOK(std::begin(NEVEK), std::end(NEVEK));
    return MEZOK;
}

const QStringList SZAMITOTTAK = {"SzochoFele", "SzemelyiKedvezmeny", "MegvaltozottVallalkozoHatar", "BiztositasMentes",
                                 "EuSzolgJarulek"};

void kovetkezok(Torveny &t)
{
    t.SzochoFele = t.Szocho / 2;
    t.SzemelyiKedvezmeny = Kerekites(0, t.SzemelyiKedvezmenySzazalek * t.Minimalber / 100);
    t.MegvaltozottVallalkozoHatar = 2 * t.Minimalber;
    t.BiztositasMentes = Kerekites(0, t.BiztositasSzazalek * t.Minimalber / 100);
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
    QStringList hianyzik = mezok().keys();
    for (const QString &szamitott : SZAMITOTTAK)
        hianyzik.removeOne(szamitott);
    for (const EvTablaSor &sor : EvTabla(ev, "torveny.tsv")) {
        const QString nev = sor["nev"];
        bool ertekJo = false;
        const Ertek e{sor["honap"].toInt(), QString(sor["ertek"]).replace(',', '.').toDouble(&ertekJo),
                      mezok().value(nev, nullptr)};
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
            const auto mezo = mezok().value(tenyezo, nullptr);
            if (!mezo)
                return {};
            ertek = TorvenyEkkor(honap, ev).*mezo;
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
