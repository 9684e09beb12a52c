#include "shell/Ceglista.h"
#include "store/HasznalatiNaplo.h"
#include "store/Jogok.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"

namespace
{
bool mappaja(const VORTYtype &ceg, const QString &konyvtar)
{
    return ceg.konyvt.szoveg().trimmed().compare(konyvtar.trimmed(), Qt::CaseInsensitive) == 0;
}

// Who had this folder when he was deleted from the list, the last one.
std::optional<VORTYtype> toroltCege(const QString &konyvtar)
{
    const auto toroltek = CEGfile.toroltek().rekordok();
    const auto torolt =
        std::find_if(toroltek.rbegin(), toroltek.rend(), [&](const VORTYtype &c) { return mappaja(c, konyvtar); });
    return torolt == toroltek.rend() ? std::nullopt : std::optional(*torolt);
}

// The years in the company's folder, the last one first.
std::vector<CegEv> evei(const VORTYtype &ceg)
{
    const QString konyvtar = ceg.konyvt.szoveg().trimmed();
    std::vector<CegEv> evek;
    for (const QString &ev : QDir(HelyMappa(Hely::Ceg, {.ceg = konyvtar}))
                                 .entryList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Name | QDir::Reversed))
        evek.push_back({konyvtar, ev});
    return evek;
}
} // namespace

QStringList CegAllapotok()
{
    return {"Előtársaság", "Működő társaság", "Végelszámolás alatt", "Felszámolás alatt"};
}

std::optional<qsizetype> KonyvtarKereses(const QString &konyvtar)
{
    const auto cegek = CEGfile.munka().rekordok();
    const auto ceg = std::find_if(cegek.begin(), cegek.end(), [&](const VORTYtype &c) { return mappaja(c, konyvtar); });
    return ceg == cegek.end() ? std::nullopt : std::optional<qsizetype>(ceg - cegek.begin());
}

bool AdoszamTeljes(const QString &adoszam)
{
    const QString tomor = QString(adoszam).remove(' ').remove('-');
    return tomor.size() == 11 && CsakSzamjegyek(tomor) == tomor;
}

QString KonyvtarAjanlas(const QString &adoszam, int allapot)
{
    if (!AdoszamTeljes(adoszam))
        return {};
    static const QString JELEK = "E VF"; // a working company's folder begins with the number's own first digit
    const QString torzsszam = QString(adoszam).remove(' ').left(8);
    return allapot == 1 ? torzsszam : JELEK.mid(allapot, 1) + torzsszam.mid(1);
}

QString MappaMasikCege(const VORTYtype &uj)
{
    const auto torzsszam = [](const QString &adoszam) { return CsakSzamjegyek(adoszam).left(8); };
    const auto masik = [&](const QString &adoszam) {
        return !torzsszam(adoszam).isEmpty() && torzsszam(adoszam) != torzsszam(uj.adosz);
    };
    if (const auto torolt = toroltCege(uj.konyvt); torolt && masik(torolt->adosz))
        return torolt->nev.szoveg().trimmed() + " (" + torolt->adosz + ")";
    for (const CegEv &ev : evei(uj))
        if (const auto adozo = ABEVCONFfile.munka(ev).ertek(); adozo && !torzsszam(adozo->adoszam).isEmpty())
            return masik(adozo->adoszam) ? adozo->cegnev.szoveg().trimmed() + " (" + adozo->adoszam + ")" : QString();
    return {};
}

bool CegValtoztathato(const VORTYtype &ceg)
{
    return KezeloJogosult(KezeloAzonosito, ceg.cegkod, CegHozzaferes) ||
           std::ranges::none_of(evei(ceg), [](const CegEv &ev) { return QFileInfo(DOLGfile.ut({}, ev)).size() > 0; });
}

bool MappaMegnyithato(const QString &konyvtar)
{
    const auto torolt = toroltCege(konyvtar);
    return !torolt || CegValtoztathato(*torolt);
}

void CegFelvetel(VORTYtype uj)
{
    CEGfile.munka().hozzafuz([&](std::span<const VORTYtype> cegek) {
        // A list that came from elsewhere may hold higher numbers than the counter.
        Integer utolso = 0;
        for (const VORTYtype &ceg : cegek)
            utolso = std::max<Integer>(utolso, ceg.cegkod);
        uj.cegkod = CSSZfile.munka().valtoztat(0, [&](Integer &szam) { szam = std::max(szam, utolso) + 1; });
        HNiras("Új cég felvitele: " + uj.nev.szoveg());
        return uj;
    });
}

void CegTorles(const VORTYtype &ceg)
{
    CEGfile.munka().torolMind(
        [&](const VORTYtype &c) { return c.nev == ceg.nev && c.cim == ceg.cim && c.konyvt == ceg.konyvt; });
}

void CegRendezes()
{
    CEGfile.munka().atir([](std::vector<VORTYtype> &cegek) {
        std::stable_sort(cegek.begin(), cegek.end(), [](const VORTYtype &egyik, const VORTYtype &masik) {
            const auto kulcs = [](const VORTYtype &c) {
                return c.nev.bajtok().toByteArray() + c.adosz.bajtok().toByteArray();
            };
            return kulcs(egyik) < kulcs(masik);
        });
    });
}
