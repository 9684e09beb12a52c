#include "exchange/ElozoEv.h"
#include "masterdata/DolgozoFajljai.h"
#include "masterdata/JogcimKonvertalas.h"
#include "masterdata/Szabadsag.h"
#include "platform/EgyuttIras.h"
#include "platform/Felsorolas.h"
#include "platform/Kerdes.h"
#include "reports/SzabadsagAllitas.h"
#include "rules/Keresesek.h"
#include "rules/KozpontiTablak.h"
#include "store/Datumok.h"
#include "store/HasznalatiNaplo.h"
#include "store/Hozzaferes.h"
#include "store/RegiRekordok.h"

#include <any>

namespace
{
const char *const NINCS_ELOZO = "Az előző évnek nincs átvehető adata, ezért az idei adatok változatlanok maradtak.";

// The day from which it is due has no year: what began within the old one would begin again.
void elsoHazasKedvezmenyAtvitele(JVtype &jogviszony)
{
    if (jogviszony.ehfajta != ElsoHazasKedv::Nincs)
        jogviszony.EHervdat = "01.01";
}

template <class T> std::vector<T> elozoEvi(const Allomany<T> &allomany)
{
    const QString ut = allomany.ut({}, ElozoCegEv());
    if (!QFileInfo::exists(ut))
        return {};
    if constexpr (std::is_same_v<T, JRtype>)
        return &allomany == &BERTILTOfile ? JRfileKonvert(ut) : FolytatodoTetelek(ut); // a code is blocked for good
    else {
        std::vector<T> rekordok = EvRekordjai<T>(ut, ElozoCegEv().ev.toInt());
        if constexpr (std::is_same_v<T, JVtype>)
            std::ranges::for_each(rekordok, elsoHazasKedvezmenyAtvitele);
        return rekordok;
    }
}

template <class T> std::optional<T> elozoEvi(const BeallitasAllomany<T> &allomany)
{
    const QString ut = allomany.ut({}, ElozoCegEv());
    if (!QFileInfo::exists(ut))
        return {};
    std::vector<T> rekordok = EvRekordjai<T>(ut, ElozoCegEv().ev.toInt());
    if (rekordok.empty())
        return {};
    if constexpr (std::is_same_v<T, CONFIGtype>) {
        rekordok[0].modterm = 1;
        rekordok[0].kivakezd = rekordok[0].kivavege = {}; // a period within the old year
    }
    return rekordok[0];
}

// All that the old year has. It is read before anything is locked: the old folder may be write-protected.
struct ElozoEv {
    DolgozoIndex<DOLGtype> dolgozok{elozoEvi(DOLGfile)};
    DolgozoIndex<JVtype> jogviszonyok{elozoEvi(JVfile)};
    DolgozoIndex<JVMtype> munkakorok{elozoEvi(JVMfile)};
    std::vector<MSZtype> munkaszamok = elozoEvi(MSZfile);
    std::vector<TFtype> foglalkoztatok = elozoEvi(TFfile);
    std::optional<CONFIGtype> beallitasok = elozoEvi(CONFIGfile);
    std::optional<ABEVCONFtype> abevBeallitasok = elozoEvi(ABEVCONFfile);
    std::map<const AllomanyLeiras *, std::any> tovabbiak; // what else belongs to the employees

    ElozoEv()
    {
        DolgozoFajljai([this](const auto &allomany, const FajlResz &, const FajlSorsa &sorsa) {
            if (sorsa.ujEv != UjEv::Semmit && sorsa.ujEv != UjEv::Kulon)
                tovabbiak[&allomany] = elozoEvi(allomany);
        });
    }
    template <class T> const std::vector<T> &operator[](const Allomany<T> &allomany) const
    {
        return *std::any_cast<std::vector<T>>(&tovabbiak.at(&allomany));
    }
};

template <class T> std::vector<T> rekordok(const DolgozoIndex<T> &index)
{
    return {index.rekordok().begin(), index.rekordok().end()};
}

template <class T> QSet<Integer> sorszamok(const T &rekordok)
{
    QSet<Integer> mind;
    for (const auto &r : rekordok)
        mind.insert(r.ssz);
    return mind;
}

template <class T>
void lecserel(
    const Allomany<T> &allomany, const std::vector<T> &ujak,
    const std::function<bool(const T &)> &toroltekhez = [](const T &) { return true; })
{
    const auto fajl = allomany.munka();
    fajl.torolMind(toroltekhez);
    fajl.atir([&](std::vector<T> &rekordok) { rekordok = ujak; });
}

// Says of a record of this year whether its employee, relationship or job would get lost.
class Elveszo
{
public:
    explicit Elveszo(const ElozoEv &regiek) : m_regiek(regiek) {}
    template <class T> bool operator()(const T &r) const
    {
        return !m_regiek.dolgozok.elso(r.ssz) || !m_regiek.jogviszonyok.elso(r) ||
               (m_idei.elso(r) && !m_regiek.munkakorok.elso(r));
    }

private:
    const ElozoEv &m_regiek;
    const DolgozoIndex<JVMtype> m_idei{JVMfile.munka().rekordok()};
};

void szamfejtesekEllenorzese(const ElozoEv &regiek)
{
    const Elveszo elveszo(regiek);
    const auto ellenoriz = [&](const auto &rekordok, const QString &mije) {
        if (const auto hol = std::ranges::find_if(rekordok, std::ref(elveszo)); hol != rekordok.end())
            throw Elutasitas(QString("A(z) %1 sorszámú dolgozónak ebben az évben már van %2, de az előző év nem ismeri "
                                     "őt, a jogviszonyát vagy a munkakörét. Az átvétel elmarad, az idei adatok "
                                     "változatlanok.")
                                 .arg(hol->ssz)
                                 .arg(mije));
    };
    for (int honap = 1; honap <= 12; ++honap)
        if (QFile::exists(BJfile.ut(honap)))
            ellenoriz(BJfile.munka(honap).rekordok(), QString("számfejtése (%1. hónap)").arg(honap));
    ellenoriz(HBfile.munka().rekordok(), "heti bére");
}

// Who is not in the old year can be brought back from the deleted ones, together with his working time.
template <class T> void emberekCsereje(const Allomany<T> &allomany, const DolgozoIndex<T> &regiek)
{
    lecserel<T>(allomany, rekordok(regiek), [&](const T &idei) {
        return std::ranges::none_of(regiek[idei.ssz], [&](const T *r) { return r->kulcs() == idei.kulcs(); });
    });
}

void emberekAtvetele(const ElozoEv &regiek)
{
    const Elveszo elveszo(regiek);
    for (int honap = 1; honap <= 12; ++honap)
        if (QFile::exists(HMIfile.ut(honap)))
            HMIfile.munka(honap).torolMind(std::ref(elveszo));
    emberekCsereje(JVMfile, regiek.munkakorok);
    emberekCsereje(JVfile, regiek.jogviszonyok);
    emberekCsereje(DOLGfile, regiek.dolgozok);
    SSZCONFfile.munka().valtoztat(0, [&](SSZCONFtype &szamok) {
        for (const DOLGtype &d : regiek.dolgozok.rekordok())
            szamok.kovssz = std::max(szamok.kovssz, d.ssz + 1);
    });
}

// What the old year knows of the families of these employees, as it is at the beginning of this year.
std::vector<CSALSZABtype> csaladokAzEvElejen(Nyomtatas &ny, TorzsAdatok &torzs)
{
    std::vector<CSALSZABtype> csaladok = HasznaltRekordok(elozoEvi(CSALSZABfile));
    std::erase_if(csaladok, [&](const CSALSZABtype &r) { return !torzs.dolgozok.elso(r); });
    for (CSALSZABtype &r : csaladok) {
        r.kivettszab = r.kivettora = r.megvaltott = r.korabbibeteg = 0;
        EgeszEvesKedvezmenyAtvitele(r);
    }
    torzs.szabadsagok = Tabla<CSALSZABtype>(csaladok);
    SzabadsagAllitas(ny, torzs, csaladok);
    return csaladok;
}

// An allowance that did not last the whole year is not carried on, so that somebody may get less in January.
QStringList lejartKedvezmenyek(const std::vector<CSALSZABtype> &csaladok, const TorzsAdatok &torzs)
{
    const Datum elozoUtolsoNap = ElozoCegEv().ev + ".12.31";
    QStringList nevek;
    for (const CSALSZABtype &r : csaladok)
        for (int tag = 1; tag <= r.vege.size(); ++tag)
            if (r.mert[tag] != 0 && r.vege[tag] == elozoUtolsoNap) {
                nevek += DolgozoNeve(*torzs.dolgozok.elso(r)).trimmed();
                break;
            }
    return nevek;
}

QStringList megszuntJogcimek(std::span<const JRtype> bertabla)
{
    const auto kodok = [](const QString &ev) {
        QSet<QString> mind;
        for (const JRtype &jogcim : KozpontiJogcimek(ev))
            mind.insert(jogcim.kod);
        return mind;
    };
    const QSet<QString> megszuntek = kodok(ElozoCegEv().ev) - kodok(AktualisEv);
    QStringList sorok;
    for (const JRtype &tetel : bertabla)
        if (megszuntek.contains(tetel.kod))
            sorok += SzokozTorles(tetel.kod) + ' ' + SzokozTorles(tetel.nev);
    sorok.removeDuplicates();
    return sorok;
}

// Whom the old year has no data of keeps this year's, and everybody the e-mail address.
void csaladokCsereje(std::vector<CSALSZABtype> csaladok)
{
    const QSet<Integer> atvettek = sorszamok(csaladok);
    CSALSZABfile.munka().atir([&](std::vector<CSALSZABtype> &ideiek) {
        const DolgozoIndex<CSALSZABtype> voltak(ideiek);
        for (CSALSZABtype &r : csaladok)
            if (const CSALSZABtype *volt = voltak.elso(r))
                r.emailcim = volt->emailcim;
        std::erase_if(ideiek, [&](const CSALSZABtype &r) { return atvettek.contains(r.ssz); });
        ideiek.insert(ideiek.begin(), csaladok.begin(), csaladok.end());
    });
}

// Gives this year's employees what they had; what belongs to people whom the old year does not know stays.
template <class T>
void tetelekAtvetele(const Allomany<T> &allomany, std::vector<T> regiek, const QSet<Integer> &ideiek,
                     const DolgozoIndex<DOLGtype> &regiDolgozok)
{
    std::erase_if(regiek, [&](const T &r) { return !ideiek.contains(DolgozoSzama(r)); });
    if (regiek.empty())
        return;
    const auto fajl = allomany.munka();
    fajl.torolMind([&](const T &r) { return regiDolgozok.elso(DolgozoSzama(r)) != nullptr; });
    fajl.hozzafuz(regiek);
}

void munkaszamokAtvetele(const std::vector<MSZtype> &regiek)
{
    MSZfile.munka().atir([&](std::vector<MSZtype> &ideiek) {
        for (const MSZtype &regi : regiek)
            std::erase_if(ideiek, [&](const MSZtype &idei) { return idei.kod == regi.kod; });
        ideiek.insert(ideiek.begin(), regiek.begin(), regiek.end());
    });
}

// These tell whether the old year had anything.
bool penztarakCsereje(const ElozoEv &regi)
{
    if (regi[NYPfile].empty() && regi[EGPfile].empty())
        return false;
    lecserel(NYPfile, regi[NYPfile]);
    lecserel(EGPfile, regi[EGPfile]);
    return true;
}

bool bankokCsereje(const ElozoEv &regi)
{
    const QSet<Integer> dolgozok = sorszamok(DOLGfile.munka().rekordok());
    std::vector<DBtype> szamlak = regi[DBfile];
    std::erase_if(szamlak, [&](const DBtype &szamla) {
        return !dolgozok.contains(szamla.ssz) || (!UresDatumE(szamla.vege) && szamla.vege < Datum(EvElsoNapja()));
    });
    if (!szamlak.empty())
        lecserel(DBfile, szamlak);
    return !szamlak.empty();
}

void ujratoltes(bool (*csere)(const ElozoEv &), const char *kesz)
{
    const ElozoEv regi;
    const bool vanElozo = egyuttIr(HelyMappa(Hely::Ceg), [&] { return csere(regi); });
    uzenet(vanElozo ? kesz : NINCS_ELOZO);
}

void ellenoriz(const ElozoEv &regi, const ElozoEviValasztas &valasztas)
{
    if (regi.dolgozok.rekordok().empty())
        throw Elutasitas(NINCS_ELOZO);
    if (valasztas.dolgozok)
        szamfejtesekEllenorzese(regi);
}
} // namespace

QString AtvetelTeendoi(const AtvettAdatok &atvett)
{
    const auto sor = [](const QString &mit, const QStringList &kik) {
        return kik.isEmpty() ? QString() : '\n' + mit + felsorolas(kik, ", ") + '.';
    };
    return sor("Az előző év végével lejárt a családi kedvezménye. Ha idén is jár, kérem, állítsa be: ",
               atvett.lejartKedvezmenyek) +
           sor("Idén már nincs a központi jogcímek között, de dolgozók bértáblájában szerepel. Kérem, ellenőrizze: ",
               atvett.megszuntJogcimek);
}

void ElozoEviAtvetelEllenorzese(const ElozoEviValasztas &valasztas)
{
    ellenoriz(ElozoEv(), valasztas);
}

AtvettAdatok ElozoEviAtvetel(Nyomtatas &ny, const ElozoEviValasztas &valasztas)
{
    const ElozoEv regi;
    TorzsAdatok torzs;
    if (valasztas.dolgozok) {
        torzs.dolgozok = Tabla(rekordok(regi.dolgozok));
        torzs.jogviszonyok = Tabla(rekordok(regi.jogviszonyok));
        torzs.munkakorok = Tabla(rekordok(regi.munkakorok));
    }
    std::vector<CSALSZABtype> csaladok;
    if (valasztas.csaladok)
        csaladok = csaladokAzEvElejen(ny, torzs);
    AtvettAdatok atvett;
    atvett.lejartKedvezmenyek = lejartKedvezmenyek(csaladok, torzs);

    // No payroll can be stored until it ends.
    egyuttIr(HelyMappa(Hely::Ceg), [&] {
        ellenoriz(regi, valasztas);
        if (valasztas.dolgozok)
            emberekAtvetele(regi);
        const QSet<Integer> ideiek = sorszamok(DOLGfile.munka().rekordok());
        atvett.dolgozok = ideiek.size();
        csaladokCsereje(std::move(csaladok));
        const auto atvesz = [&](UjEv mit) {
            DolgozoFajljai([&](const auto &allomany, const FajlResz &, const FajlSorsa &sorsa) {
                if (sorsa.ujEv == mit)
                    tetelekAtvetele(allomany, regi[allomany], ideiek, regi.dolgozok);
            });
        };
        if (valasztas.bertablak) {
            AutoMentes(BERTABLAfile);
            atvesz(UjEv::Bertablak);
            atvett.megszuntJogcimek = megszuntJogcimek(regi[BERTABLAfile]);
        }
        if (valasztas.bankok) {
            bankokCsereje(regi);
            penztarakCsereje(regi);
        }
        if (valasztas.munkaszamok) {
            munkaszamokAtvetele(regi.munkaszamok);
            if (!regi.foglalkoztatok.empty())
                lecserel(TFfile, regi.foglalkoztatok);
            atvesz(UjEv::Munkaszamok);
        }
        if (valasztas.beallitasok) {
            if (regi.beallitasok)
                CONFIGfile.munka().felulir(0, *regi.beallitasok);
            if (regi.abevBeallitasok)
                ABEVCONFfile.munka().felulir(0, *regi.abevBeallitasok);
        }
        HNiras(QString("Adatok átvétele az előző évről: %1 dolgozó").arg(atvett.dolgozok));
    });

    // Or the next change of the settings would store the old ones again.
    CONFIGrek = CONFIGfile.munka().olvas();
    ABEVCONFrek = ABEVCONFfile.munka().olvas();
    return atvett;
}

AtvettAdatok ElozoEviCsaladok(Nyomtatas &ny)
{
    TorzsAdatok torzs;
    const std::vector<CSALSZABtype> csaladok = csaladokAzEvElejen(ny, torzs);
    if (csaladok.empty())
        throw Elutasitas(NINCS_ELOZO);
    egyuttIr(HelyMappa(Hely::Ceg), [&] {
        AutoMentes(CSALSZABfile);
        csaladokCsereje(csaladok);
        HNiras(QString("Előző évi családi adatok átvétele: %1 dolgozó").arg(csaladok.size()));
    });
    return {qsizetype(csaladok.size()), lejartKedvezmenyek(csaladok, torzs), {}};
}

void ElozoEviPenztarak()
{
    if (BiztosE())
        ujratoltes(penztarakCsereje, "Az átemelés megtörtént.");
}

void ElozoEviBankok()
{
    if (EngedelyKodKeres())
        ujratoltes(bankokCsereje, "Az átemelés megtörtént!");
}
