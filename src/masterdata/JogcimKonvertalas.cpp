#include "masterdata/JogcimKonvertalas.h"
#include "rules/JogcimValtozasok.h"
#include "rules/Jogcimcsoportok.h"
#include "rules/Juttatasok.h"
#include "rules/Kodtablak.h"
#include "rules/KozpontiTablak.h"
#include "rules/UjRekordok.h"
#include "store/Datumok.h"
#include "store/RegiRekordok.h"

namespace
{
using Ertekek = QHash<QByteArray, double>; // by the padded code

void JRrekKonvert(JRtype &tetel, const Ertekek &torvenyiErtekek)
{
    Belyegez(tetel);
    tetel.kodkocka = 0;
    tetel.idkezd = EvElsoNapja();
    tetel.idvege = EvUtolsoNapja();
    const QByteArray kod = tetel.kod.bajtok().toByteArray();
    tetel.erteke = torvenyiErtekek.value(kod, tetel.erteke);
}

std::vector<JRtype> elozoEviTetelek(const QString &elozoEvi)
{
    return EvRekordjai<JRtype>(elozoEvi, ElozoCegEv().ev.toInt());
}

std::vector<JRtype> konvertalva(std::vector<JRtype> tetelek, const Ertekek &torvenyiErtekek)
{
    for (JRtype &tetel : tetelek)
        JRrekKonvert(tetel, torvenyiErtekek);
    return tetelek;
}

// What the law has changed since the company's list of the year before. Where it has changed nothing, another value in
// somebody's wage table was put there on purpose.
Ertekek valtozottErtekek()
{
    Ertekek ertekek = KozpontiTablak(AktualisEv).torvenyiErtekek;
    const QString regiLista = JOGCfile.ut({}, ElozoCegEv());
    if (QFile::exists(regiLista))
        for (const JRtype &regi : elozoEviTetelek(regiLista))
            if (const auto uj = ertekek.find(regi.kod.bajtok().toByteArray());
                uj != ertekek.end() && *uj == regi.erteke)
                ertekek.erase(uj);
    return ertekek;
}
} // namespace

std::vector<JRtype> JRfileKonvert(const QString &elozoEvi)
{
    return konvertalva(elozoEviTetelek(elozoEvi), KozpontiTablak(AktualisEv).torvenyiErtekek);
}

std::vector<JRtype> ElozoEviKozpontiJogcimek()
{
    const CegEv elozo = ElozoCegEv();
    std::vector<JRtype> jogcimek = KozpontiJogcimek(elozo.ev);
    if (const QString lista = JOGCkozpontifile.ut({}, elozo); jogcimek.empty() && QFile::exists(lista))
        jogcimek = elozoEviTetelek(lista);
    return jogcimek;
}

bool DecemberiTetelE(const JRtype &elozoEvi)
{
    const QString tavaly = ElozoCegEv().ev;
    return elozoEvi.idkezd >= Datum(tavaly + ".12.01") && elozoEvi.idvege == Datum(tavaly + ".12.31");
}

std::vector<JRtype> FolytatodoTetelek(const QString &elozoEvi)
{
    const std::vector<JRtype> regiek = elozoEviTetelek(elozoEvi);
    std::vector<JRtype> idei = konvertalva(regiek, valtozottErtekek()), folytatodok;
    const QString tavaly = ElozoCegEv().ev;
    const KozpontiTablak tablak(AktualisEv);
    const JogcimValtozasok javitasok(tablak.javitottJogcimek, tablak.jogcimek),
        valtozasok(ElozoEviKozpontiJogcimek(), tablak.jogcimek);
    const Datum elsoNap = EvElsoNapja(), elozoUtolsoNap = tavaly + ".12.31";
    for (std::size_t i = 0; i < regiek.size(); ++i) {
        const JRtype &regi = regiek[i];
        const bool lejart = !UresDatumE(regi.idvege) && regi.idvege < elozoUtolsoNap;
        const bool egyszeri = MarKifizetettE(regi.kod) || (regi.erteke != 0 && EgyszeriTetelE(regi));
        if (lejart || (egyszeri && DecemberiTetelE(regi)))
            continue;
        JRtype &uj = folytatodok.emplace_back(idei[i]);
        javitasok.kovet(uj);
        valtozasok.kovet(uj);
        // What was paid back of an advance counts from the first day of its line.
        if (regi.idkezd > elsoNap || (BerelolegE(regi.kod) && !UresDatumE(regi.idkezd)))
            uj.idkezd = regi.idkezd;
        if (regi.idvege >= elsoNap)
            uj.idvege = regi.idvege;
    }
    return folytatodok;
}

QStringList EvesTablakKonvertalasa()
{
    const CegEv elozo = ElozoCegEv();
    const Ertekek torvenyiErtekek = KozpontiTablak(AktualisEv).torvenyiErtekek;
    QStringList kimaradtak;
    const auto atvesz = [&]<class T>(const Allomany<T> &allomany, const FajlResz &resz, auto beolvas, auto beir) {
        const QString regi = allomany.ut(resz, elozo);
        const std::vector<T> atvettek = QFile::exists(regi) ? beolvas(regi) : std::vector<T>();
        if (atvettek.empty())
            kimaradtak += allomany.nev(resz, elozo.ev);
        else
            allomany.munka(resz).atir([&](std::vector<T> &ideiek) { beir(ideiek, atvettek); });
    };
    const auto lecserel = [](auto &ideiek, const auto &atvettek) { ideiek = atvettek; };
    const auto tetelek = [&](const QString &ut) { return konvertalva(elozoEviTetelek(ut), torvenyiErtekek); };
    atvesz(JOGCkozpontifile, {}, tetelek, lecserel);
    for (int sablon = 1; sablon <= BertablaFajtak.size(); ++sablon)
        atvesz(BTfile, sablon, tetelek, lecserel);

    const auto szabalyok = [](const QString &ut) {
        const auto rekordok = RekordFile<KONTtype>(ut).rekordok();
        return std::vector<KONTtype>(rekordok.begin(), rekordok.end());
    };
    // Of the posting rules, those that this year has beyond the number of last year's stay.
    atvesz(KONTkozpontifile, {}, szabalyok, [](auto &ideiek, const auto &atvettek) {
        ideiek.resize(std::max(ideiek.size(), atvettek.size()));
        std::ranges::copy(atvettek, ideiek.begin());
    });
    return kimaradtak;
}
