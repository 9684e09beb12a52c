#include "rules/KozpontiTablak.h"
#include "platform/Hiba.h"
#include "rules/EvTabla.h"
#include "rules/Torveny.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
void beallit(JRtype &jogcim, const QString &mezo, const QString &ertek, const QString &ev, int honap = 1)
{
    const auto x = TorvenyiErtek(ertek, ev, honap);
    if (!x || !JogcimSzamMezok().contains(mezo))
        throw Hiba("Hibás központi jogcím: " + jogcim.kod + " " + mezo + "=" + ertek);
    std::visit([&](auto hova) { jogcim.*hova = std::remove_cvref_t<decltype(jogcim.*hova)>(*x); },
               JogcimSzamMezok()[mezo]);
}

JRtype jogcim(const EvTablaSor &sor, const QString &ev, int honap = 1)
{
    static const QSet<QString> NEM_SZAM = {"kod", "nev", "ajogc", "tartozik", "kovetel", "ellenorizendo", "megj"};
    JRtype r;
    r.kod = JobbraToltes(sor["kod"], 8);
    r.nev = JobbraToltes(TorvenyiErtekekkel(sor["nev"], ev, honap), 50);
    if (!sor["ajogc"].isEmpty())
        r.ajogc = JobbraToltes(sor["ajogc"], 8);
    for (auto cella = sor.begin(); cella != sor.end(); ++cella)
        if (!NEM_SZAM.contains(cella.key()) && !cella.value().isEmpty())
            beallit(r, cella.key(), cella.value(), ev, honap);
    r.idkezd = r.moddat = ev + ".01.01";
    r.idvege = ev + ".12.31";
    r.modido = "00:00:00"; // the same bytes at each delivery
    r.modterm = 0;
    return r;
}

KONTtype szabaly(const EvTablaSor &sor, const QString &ev)
{
    KONTtype r;
    r.jogcim = JobbraToltes(sor["kod"], 8);
    r.nev = JobbraToltes(TorvenyiErtekekkel(sor["nev"], ev), 50);
    r.tartozik = JobbraToltes(sor["tartozik"], 8);
    r.kovetel = JobbraToltes(sor["kovetel"], 8);
    return r;
}

UTALtype utalas(const EvTablaSor &sor)
{
    UTALtype r;
    r.kod = sor["kod"];
    r.nev = sor["nev"];
    r.adonem = sor["adonem"].toInt();
    if (!sor["bankszamla"].isEmpty())
        r.bankszamla = sor["bankszamla"];
    return r;
}

TDEFtype adatlapSor(const EvTablaSor &sor)
{
    TDEFtype r;
    r.kod = JobbraToltes(sor["kod"], 8);
    r.nev = sor["nev"];
    for (const QChar oszlop : sor["oszlopok"])
        r.engedelyezve[oszlop.unicode() - 'A'] = true;
    return r;
}

FEORtype foglalkozas(const EvTablaSor &sor)
{
    FEORtype r;
    r.regikod = JobbraToltes(sor["regikod"], 8);
    r.reginev = JobbraToltes(sor["reginev"], 60);
    r.ujkod = JobbraToltes(sor["ujkod"], 8);
    r.ujnev = JobbraToltes(sor["ujnev"], 60);
    return r;
}

// Codes in their order; a word "field=value" changes the code before it.
std::vector<JRtype> bertabla(const QString &leiras, std::span<const JRtype> jogcimek, const QString &ev)
{
    std::vector<JRtype> sorok;
    for (const QString &szo : leiras.split(' ')) {
        if (szo.contains('=')) {
            beallit(sorok.at(sorok.size() - 1), szo.section('=', 0, 0), szo.section('=', 1), ev);
            continue;
        }
        const QString kod = JobbraToltes(szo, 8);
        const auto hol = std::find_if(jogcimek.begin(), jogcimek.end(), [&](const JRtype &j) { return j.kod == kod; });
        if (hol == jogcimek.end())
            throw Hiba("Ismeretlen jogcím a központi bértáblában: " + szo);
        sorok.push_back(*hol);
    }
    return sorok;
}
} // namespace

const QHash<QString, JogcimSzamMezo> &JogcimSzamMezok()
{
    static const QHash<QString, JogcimSzamMezo> MEZOK = {
        {"alapjc", &JRtype::alapjc},   {"jovtip", &JRtype::jovtip},   {"szkeres", &JRtype::szkeres},
        {"noveli", &JRtype::noveli},   {"mibol", &JRtype::mibol},     {"szamol", &JRtype::szamol},
        {"foglalk", &JRtype::foglalk}, {"ajszaz", &JRtype::ajszaz},   {"erteke", &JRtype::erteke},
        {"ktsg_sz", &JRtype::ktsg_sz}, {"ktsgtip", &JRtype::ktsgtip}, {"ktsg_alapokbol_is", &JRtype::ktsg_alapokbol_is},
        {"egyseg", &JRtype::egyseg},   {"hmin", &JRtype::hmin},       {"hmax", &JRtype::hmax},
        {"emax", &JRtype::emax},       {"betsbol", &JRtype::betsbol}, {"tappbol", &JRtype::tappbol},
        {"TBalap", &JRtype::TBalap},   {"Koralap", &JRtype::Koralap}, {"NYJalap", &JRtype::NYJalap},
        {"EGBalap", &JRtype::EGBalap}, {"SZJAalp", &JRtype::SZJAalp},
    };
    return MEZOK;
}

std::vector<JRtype> KozpontiJogcimek(const QString &ev, int honap)
{
    std::vector<JRtype> jogcimek;
    if (IsmertEvek().contains(ev))
        for (const EvTablaSor &sor : EvTabla(ev, "jogcimek.tsv"))
            jogcimek.push_back(jogcim(sor, ev, honap));
    return jogcimek;
}

KozpontiTablak::KozpontiTablak(const QString &ev)
{
    if (!IsmertEvek().contains(ev))
        return;
    for (const EvTablaSor &sor : EvTabla(ev, "jogcimek.tsv")) {
        const JRtype &uj = jogcimek.emplace_back(jogcim(sor, ev));
        bool allando = false;
        sor["erteke"].toDouble(&allando);
        if (!allando && !sor["erteke"].isEmpty())
            torvenyiErtekek[uj.kod.bajtok().toByteArray()] = uj.erteke;
        if (!sor["tartozik"].isEmpty())
            konyveles.push_back(szabaly(sor, ev));
    }
    for (const EvTablaSor &sor : EvTabla(ev, "konyveles.tsv"))
        konyveles.push_back(szabaly(sor, ev));
    for (const EvTablaSor &sor : EvTabla(ev, "utalasok.tsv"))
        utalasok.push_back(utalas(sor));
    for (const EvTablaSor &sor : EvTabla(ev, "adatlap.tsv"))
        adatlap.push_back(adatlapSor(sor));
    for (const EvTablaSor &sor : EvTabla(ev, "bertablak.tsv"))
        bertablak.push_back(bertabla(sor["jogcimek"], jogcimek, ev));
    for (const EvTablaSor &sor : EvTabla(ev, "feor.tsv"))
        feor.push_back(foglalkozas(sor));
    for (const EvTablaSor &sor : EvTabla(ev, "javitott_jogcimek.tsv")) {
        javitottJogcimek.push_back(jogcim(sor, ev));
        javitottKonyveles.push_back(szabaly(sor, ev));
    }
}
