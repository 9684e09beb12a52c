#include "rules/Kodtablak.h"

#include "platform/Hiba.h"
#include "rules/Torveny.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
struct BiztositasiJogviszony {
    int kod;
    const char *nev;
};

constexpr BiztositasiJogviszony BIZTOSITASI_JOGVISZONYOK[] = {
    {11, "magánszméllyel összefüggő % EHO"},
    {15, "szöv. tag, munkaviszony"},
    {16, "szöv. tag, váll. jell. jogv."},
    {19, "országgy. képviselő,eur. parl. kép."},
    {20, "munkaviszony"},
    {21, "egyéni vállalkozó"},
    {22, "heti 36 órát el nem érő fogl. mellett EV"},
    {24, "segítő családtag"},
    {25, "adóköt. munkanélküli ellátásban részesülő"},
    {26, "egyéni váll. heti 36 órás jogv. mellett"},
    {30, "társas vállalkozó"},
    {34, "társas váll.társas váll.mellett"},
    {35, "társas váll. mv. mellett"},
    {36, "ev., közép-, felsőfokú nappali tag. tanuló"},
    {37, "társas váll.nappali.tag.tan.folyt."},
    {38, "kiegészítő tev.folyt. társas váll."},
    {39, "társ.váll.egyéni váll.mellett"},
    {40, "kiegészítő tev. folytató társas váll."},
    {41, "megbízási jogv."},
    {42, "adóment. munkanélküli ellátásban részesülő"},
    {44, "ösztöndíjas fogl. jogv."},
    {46, "tan. szerz. al. szakk. isk. tanuló"},
    {47, "bedolgozó"},
    {50, "mg. termelők nye. támogatása"},
    {65, "felhaszn.szerz. alapuló megb. jogv."},
    {68, "prém. évek. prog."},
    {69, "kül. fogl. áll. sz."},
    {70, "ig. ügyi alk. szolg. visz."},
    {71, "közalk. jogv."},
    {72, "közszolg. jogv."},
    {73, "bírósági, (ügyészségi) szolg. jogv."},
    {75, "vállalk. jell. jogv."},
    {76, "választott tisztségviselő"},
    {77, "társ. megb. polgármester"},
    {80, "hiv. nevelőszülő jogv."},
    {81, "munkarehabilitációs díj"},
    {82, "más fogl. fennálló jogv. miatt járulékköt.jöv."},
    {83, "GYED"},
    {88, "katonai szolg. telj. önkéntes tartalékos katona"},
    {89, "fegyveres szerv. szerz. áll. tagja"},
    {90, "fegyveres szerv.hiv.áll.tagja"},
    {91, "egyházi személy"},
    {92, "GYET"},
    {93, "GYES"},
    {94, "ápolási díj"},
    {96, "Egyszerűsített foglalkoztatás"},
    {98, "Egyszerűsített foglalkoztatás"},
    {97, "bizt. megsz. köv. pénzbeli ellátás"},
};

// Other lost time looks and counts alike, whatever its kind.
constexpr const char *HOMOK = "#e6d8c3";
constexpr auto EGYEB = &HMItype::egyebkieso;
constexpr Napfajta NAPFAJTAK[] = {
    {"", "", "", "", "#ffffff", nullptr},
    {"Ledolgozott", "", "Ledolgozott", "D", "#e4f2e3", &HMItype::ledolgnap},
    {"Fizetett szabadság", "", "Fiezetett szabadság", "FS", "#cfe2f6", &HMItype::fizszab},
    {"Fizetés nélküli szabadság", "71", "Fizetés nélküli szab.", "FN", "#ddd5f0", &HMItype::fnszab},
    {"Fizetett távollét", "", "Fizetett távollét", "FT", "#cdecec", &HMItype::fiztavol},
    {"FN távol. NEM KIESŐ IDŐ!!!", "", "FN.távol (nem kieső)", "NT", "#f0d9ea", &HMItype::fntavol},
    {"Betegszabadság", "", "Betegszabadság", "BS", "#fdeab5", &HMItype::betegszab},
    {"Táppénz", "11", "Táppénz", "TP", "#f9cda4", &HMItype::tappenznap},
    {"Fizetett ünnep", "", "Fizetett ünnep", "FÜ", "#f6cccc", &HMItype::fizunnep},
    {"Munkaszüneti nap", "", "Pihenőnap", "P", "#e4e8ec", &HMItype::pihenonap},
    {"Nem állt jogviszonyban", "", "", "--", "#f3f5f7", &HMItype::nemalkalm},
    {"", "", "", "", HOMOK, EGYEB},
    {"Baleseti táppénz", "12", "Baleseti táppénz", "BT", HOMOK, EGYEB},
    {"Csecsemő gondozási díj", "21", "Csecsemőgondozási díj", "CS", HOMOK, EGYEB},
    {"Igazolatlan távollét", "73", "Igazolatlan távollét", "IT", HOMOK, EGYEB},
    {"Előzetes letartóztatás", "41", "Előzetes letartóztatás", "EL", HOMOK, EGYEB},
    {"Szabadságvesztés", "42", "Szabadságvesztés", "SV", HOMOK, EGYEB},
    {"Munkavégz. alól felmentve", "46", "Munkavégzési kötelezettség alóli mentesség", "MF", HOMOK, EGYEB},
    {"Sorkatonai (polgári) szolgálat", "", "Sorkatonai (polgári) szolgálat", "SS", HOMOK, EGYEB},
    {"Katonai szolgálatot teljesítő tartalékos katona", "30", "Katonai szolgálatot teljesítő tartalékos katona", "TK",
     HOMOK, EGYEB},
    {"Fiz.nélküli szab. gyermekápolás, gondozás", "69", "Fiz.nélküli szab. gyermekápolás, gondozás", "GÁ", HOMOK,
     EGYEB},
    {"GYED", "22", "GYED", "GD", HOMOK, EGYEB},
    {"GYES", "23", "GYES", "GS", HOMOK, EGYEB},
    {"GYET", "24", "Gyermeknevelési támogatás", "GT", HOMOK, EGYEB},
    {"Ápolási díj", "25", "Ápolási díj", "ÁD", HOMOK, EGYEB},
    {"Pénzbeli ellátás nélküli keresőképtelenség", "84", "Pénzbeli ellátás nélküli keresőképtelenség", "KK", HOMOK,
     EGYEB},
    {"Ügyvéd tevékenységét szünetelteti", "51", "Ügyvéd tevékenységét szünetelteti", "", HOMOK, EGYEB},
    {"Állatorvos tevékenységét szünetelteti", "52", "Állatorvos tevékenységét szünetelteti", "", HOMOK, EGYEB},
    {"Tanulószerz. szüneteltetése", "53", "Tanulószerz. szüneteltetése", "", HOMOK, EGYEB},
    {"Igazolt távollét, jogszerű sztrájk", "72", "Igazolt távollét, jogszerű sztrájk", "", HOMOK, EGYEB},
};

struct JogviszonyJelleg {
    const char *nev;
    int biztositasi; // insured relationship
    int bertabla;    // template of the wage table
};
constexpr JogviszonyJelleg JOGVISZONY_JELLEGEK[] = {
    {"Főfoglalkozású munkaviszony (20) 0", 20, Sablon::Munkaviszony},
    {"Főfogl. tag, társas vállalkozó (30) 1", 30, Sablon::TarsasVallalkozo},
    {"Mellékfogl. alkalmazott munkaviszony (20) 2", 20, Sablon::MellekMunkaviszony},
    {"Mellékfogl. tag társas váll. mv. mellett - (35 ) 3", 35, Sablon::MellekTarsasVallalkozo},
    {"Munkavégzésre ir. egyéb jogviszony (41) 4", 41, Sablon::OnalloMegbizas},
    {"Nyugdíjas munkaviszonyban (20) 5", 20, Sablon::NyugdijasMunkaviszony},
    {"Nyugdíjas tag (53) 6", 53, Sablon::NyugdijasTag},
    {"Egyéni vállalkozó (21) 7", 21, Sablon::EV},
    {"Országgyűlési képviselő (19) 8", 19, Sablon::Nincs},
    {"Közalkalmazott (71) 9", 71, Sablon::Munkaviszony},
    {"Közszolgálati jogviszony (72) 10", 72, Sablon::Nincs},
    {"Bírósági szolg. jogv. (73) 11", 73, Sablon::Nincs},
    {"Igazságügyi alkalmazotti szolg. jogv. (70) 12", 70, Sablon::Nincs},
    {"Hivatásos nevelőszülő (80) 13", 80, Sablon::Nincs},
    {"Fegyveres szervek hiv. állományú tagja (90) 14", 90, Sablon::Nincs},
    {"Fegyveres szervek szerződéses áll. tagja (89) 15", 89, Sablon::Nincs},
    {"Ösztöndíjas fogl. jogviszony (44) 16", 44, Sablon::Osztondijas},
    {"Szöv. tag munkaviszony (15) 17", 15, Sablon::Munkaviszony},
    {"Szöv. tag váll. jellegű jogviszony (16) 18", 16, Sablon::SzovetkezetiVallalkozo},
    {"Tanulószerződés (46) 19", 46, Sablon::Tanuloszerzodes},
    {"Munkanélküli járadékban részesülő (25) 20", 25, Sablon::Nincs},
    {"Nyugdíj előtti munkanélk. segélyben részesülő (42) 21", 42, Sablon::Nincs},
    {"Heti 36 órás jogv. mellett EV (26) 22", 26, Sablon::MellekEV},
    {"Közép-, felsőfokú nappali tag. tanuló EV (36) 23", 36, Sablon::MellekEV},
    {"EV társas vállalkozás mellett (38) 24", 38, Sablon::MellekEV},
    {"Társas vállalkozó főfogl. társas vállalk. mellett (34) 25", 34, Sablon::MellekTarsasVallalkozo},
    {"Társas váll. -nappali tagozaton tanuló (37) 26", 37, Sablon::MellekTarsasVallalkozo},
    {"Társas váll. -egyéni váll. mellett (39) 27", 39, Sablon::EVMellettiTag},
    {"Bedolgozó (47) 28", 47, Sablon::Bedolgozo},
    {"Felhasználási szerződésen alapuló megbízási jogv. (65) 29", 65, Sablon::FelhasznalasiSzerzodes},
    {"EV-nek nem minősülő váll. jogviszony (75) 30", 75, Sablon::Nincs},
    {"Segítő családtag - megszűnt  (24) 31", 24, Sablon::SegitoCsaladtag},
    {"Választott tisztségviselő (76) 32", 76, Sablon::Tiszteletdij},
    {"Társadalmi megbízatású polgármester (77) 33", 77, Sablon::Nincs},
    {"Gyermeknevelési támogatás (92) 34", 92, Sablon::Nincs},
    {"Ápolási díj (94) 35", 94, Sablon::Nincs},
    {"Egyházi személy, szerzetes rend tagja (91) 36", 91, Sablon::EgyhaziSzemely},
    {"Bizt. megszűnését követő pénzbeli ellátás (97) 37", 97, Sablon::Nincs},
    {"GYES-ben részesülő személy (93) 38", 93, Sablon::GyesMelletti},
    {"GYED-ben részesülő személy (83) 39", 83, Sablon::Nincs},
    {"Prémiumévek programban résztvevő (68) 40", 68, Sablon::Nincs},
    {"Különleges fogl. állományban lévő személy (69) 41", 69, Sablon::Nincs},
    {"Mezőgazd. term. nyugdíj előtti támogatásában rész. (50) 42", 50, Sablon::Nincs},
    {"A magánszeméllyel összefüggő százalékos EHO (11) 43", 11, Sablon::Nincs},
    {"Munkarehabilitációs díj (81) 44", 81, Sablon::NyugdijasMunkaviszony},
    {"Más fogl. fennálló jogv. miatt járulékköt.jöv. (82) 45", 82, Sablon::Nincs},
    {"Katonai szolg. telj. önkéntes tartalékos katona (88) 46", 88, Sablon::Nincs},
    {"Eü. pénzbeli ellátás(AM könyv) (98) 47", 60, Sablon::Nincs},
    {"Egyszerűsített foglalkoztatás (60/96) ", 60, Sablon::Nincs},
    {"Egyéb (41) 49", 41, Sablon::Nincs},
    {"Ingatlan bérbeadás 10%-os (41) 50", 41, Sablon::Berbeadas10},
    {"Ingatlan bérbeadás tételes (41) 51", 41, Sablon::BerbeadasTeteles},
    {"Kiegészítő tev. EV (21) 52", 21, Sablon::KiegeszitoEV},
    {"Heti 36 órát el nem érő fogl. mellett EV (22) 53", 22, Sablon::ReszmunkaidosEV},
    {"Közfoglalkoztatási jogviszony (23) 54", 23, Sablon::Kozfoglalkoztatott},
    {"Szociális szövetkezeti tag munkavégzésre irányuló jogviszony (17) 55", 17, Sablon::SzocialisSzovetkezet},
};
static_assert(std::size(JOGVISZONY_JELLEGEK) == 56);

struct Bertabla {
    const char *cim, *fajta;
};
constexpr Bertabla BERTABLAK[] = {
    {"Munkaviszony alapbeállítások BT", "Normál munkaviszony"},
    {"Mellékállású mv. alapbeállítások BT", "Mellékfoglalkozású munkaviszony"},
    {"Nyugdíjas munkaviszonyban BT", "Nyugdíjas munkaviszonyban"},
    {"Társas vállalkozó alapbeállítások BT", "Társas vállalkozó"},
    {"Mellékfogl. társas váll. alapbeállítások BT", "Mellékfogl. társas vállalkozó"},
    {"Nyugdíjas tag alapbeállítások BT", "Kieg. tev. társas váll. (nyugdíjas)"},
    {"Egyéni vállalkozó alapbeállítások BT", "Egyéni vállakozó"},
    {"Mellékfogl. EV alapbeállítások BT", "Mellékfgogl. EV"},
    {"Megbízásos önálló alapbeállítások BT", "Megbízás önálló tevékenységre"},
    {"Megbízásos nem önálló alapbeállítások BT", "Megbízásos nem önálló tev."},
    {"START kártyás alapbeállítások BT", "Start kártyás"},
    {"EKHO-s alapbeállítások BT", "EKHO"},
    {"Tanuló szerződés BT", "Tanulószerződés"},
    {"Prémium kifizetés BT", "Prémium kifizetés"},
    {"Jutalom kifizetés BT", "Jutalom kifizetés"},
    {"Osztalék számfejtés BT", "Osztalék számfejtés"},
    {"Ingatlan bérbeadás 10% BT", "Ingatlan bérbeadás 10%-os ktsghányad"},
    {"Ingatlan bérbeadás tételes BT", "Ingatlan bérbeadás tételes ktsg.elsz."},
    {"Tiszteletdíj BT", "Tiszteletdíj"},
    {"Segítő családtag BT", "Segítő családtag"},
    {"Bedolgozó BT", "Bedolgozó"},
    {"GYES melletti munkavégzés BT", "GYES melletti munkavégzés"},
    {"Egyházi személy BT", "Egyházi személy"},
    {"Felhasználói szerződés BT", "Felhasználói szerződés"},
    {"Ösztöndíjas foglalkoztatás BT", "Ösztöndíjas foglalkoztatás"},
    {"Kiegészítő tev. EV BT", "Kiegészítő tev. EV. (nyugdíjas)"},
    {"Társas vállalkozás mellett EV BT", "Társas vállalkozó EV mellett"},
    {"START-os társas váll. BT", "Társas vállalkozó START kártyás"},
    {"36 órát el nem érő mellett EV BT", "36 órát el nem érő foglalkoztatás mellett EV"},
    {"Közfoglalkoztatott BT", "Közfoglalkoztatott"},
    {"Szöv. tag vállalkozási jellegű BT", "Szövetkezeti tag vállalkozás jellegű jogv."},
    {"Szoc.szövetkezeti tag munkavégzésre irányuló BT", "Szociális szövetkezeti tag munkavégzésre irányuló jogv."},
    {"Osztalék előleg BT", "Osztalék előleg kifizetés"},
    {"Megbízásos EKHO BT", "Megbízásos EKHO"},
};
static_assert(std::size(BERTABLAK) == Sablon::EKHOmegbizas);

// Early-retirement jobs: the codes run from `elso` to `utolso`. 7003 takes two places, since its title fills two lines
// of the register.
struct Korkedvezmenyek {
    int elso, utolso;
};
constexpr Korkedvezmenyek KORKEDVEZMENYEK[] = {
    {1001, 1141},   {2001, 2006},   {3001, 3002},   {4001, 4005},   {5001, 5388},
    {6002, 6005},   {7001, 7003},   {7003, 7013},   {8001, 8003},   {9001, 9001},
    {10001, 10050}, {11001, 11065}, {12001, 12023}, {13001, 13005}, {14001, 14032},
};

template <class Sor, std::size_t N> QStringList oszlop(const Sor (&tabla)[N], const char *Sor::*mezo)
{
    QStringList lista;
    for (const Sor &sor : tabla)
        lista.append(sor.*mezo);
    return lista;
}

// Each line has the three-letter and the two-letter code, of hyphens where a list lacks the country, and the name.
QStringList orszagok()
{
    QFile fajl(":/data/orszagok.txt");
    if (!fajl.open(QIODevice::ReadOnly))
        throw IOHiba(fajl);
    return QString::fromUtf8(fajl.readAll()).split('\n', Qt::SkipEmptyParts);
}

JogviszonyJelleg jogviszonyJelleg(int jelleg)
{
    return jelleg >= 0 && jelleg < int(std::size(JOGVISZONY_JELLEGEK)) ? JOGVISZONY_JELLEGEK[jelleg]
                                                                       : JogviszonyJelleg{"", 0, 0};
}
} // namespace

QString BiztositasiJogviszonyNev(const QString &kod)
{
    const int szam = SzamTisztitas(kod).toInt();
    const auto *hol = std::find_if(std::begin(BIZTOSITASI_JOGVISZONYOK), std::end(BIZTOSITASI_JOGVISZONYOK),
                                   [=](const BiztositasiJogviszony &b) { return b.kod == szam; });
    return hol == std::end(BIZTOSITASI_JOGVISZONYOK) ? "" : hol->nev;
}

QString BiztositasiJogviszonyKod(int jelleg)
{
    const int kod = jogviszonyJelleg(jelleg).biztositasi;
    return kod ? QString::number(kod) : "";
}

QString JogviszonyRovidNev(int jelleg)
{
    return JogviszonyJellegek.value(jelleg).section('(', 0, 0);
}

int BertablaSablon(int jelleg)
{
    return jogviszonyJelleg(jelleg).bertabla;
}

QStringList OrszagokHaromBetuvel()
{
    QStringList lista;
    for (const QString &sor : orszagok())
        if (!sor.startsWith('-'))
            lista.append(sor.left(4) + sor.mid(7));
    return lista;
}

QStringList Allampolgarsagok()
{
    QStringList lista;
    for (const QString &sor : orszagok())
        if (sor[4] != '-')
            lista.append(sor.mid(4));
    const auto vegere = [](const QString &sor) { return sor.startsWith("EU "); };
    std::sort(lista.begin(), lista.end(),
              [&](const QString &a, const QString &b) { return std::pair(vegere(a), a) < std::pair(vegere(b), b); });
    return lista;
}

QString OrszagKetBetuvel(const QString &kod)
{
    const QString betuk = kod.trimmed().toUpper();
    if (betuk.size() != 3)
        return betuk;
    for (const QString &sor : orszagok())
        if (sor.startsWith(betuk) && sor[4] != '-')
            return sor.mid(4, 2);
    return {};
}

const Napfajta &NapfajtaAdatok(int napfajta)
{
    if (napfajta >= int(std::size(NAPFAJTAK)))
        napfajta = NapKod::NincsFajta;
    return NAPFAJTAK[std::max(napfajta, 0)];
}

QString TavolletKod(int napfajta)
{
    return NapfajtaAdatok(napfajta).kod;
}

QString TavolletNev(int napfajta)
{
    return QString(NapfajtaAdatok(napfajta).nev) + " (" + TavolletKod(napfajta) + ")";
}

const QStringList JogviszonyJellegek = oszlop(JOGVISZONY_JELLEGEK, &JogviszonyJelleg::nev);
const QStringList BertablaCimek = oszlop(BERTABLAK, &Bertabla::cim);
const QStringList BertablaFajtak = oszlop(BERTABLAK, &Bertabla::fajta);

// The order is the code, not the alphabet.
const QStringList FoglalkoztatasModok = {"Normál foglalkoztatás",
                                         "START 1,5xminimálbér kedvezménnyel",
                                         "START 2xminimálbér kedvezménnyel",
                                         "START Plusz",
                                         "START Extra",
                                         "START Bónusz",
                                         "REHAB kártya",
                                         "Tartós álláskereső 130%-os jár.tám.",
                                         "Közhasznú fogl. 130%-os jár.tám.",
                                         "EKHO"};

const QStringList AlapBekeresek = {"Nem kéri be az alapot", "Bekéri az alapot"};

const QStringList JarulekAlapok = {"Tényleges jár.alap(automatikus)", "Garantált bérminimum",
                                   "Egyéb összeg(itt megadható)"};

const QStringList CsaladiKedvezmenyek = {"Igénybe veszi csak SZJA-ra", "Igénybe veszi SZJA+JÁRULÉK",
                                         "Letiltva, nem veszi igénybe"};

const QStringList TanuloszerzodesFajtak = {"gyakorlati képzés", "együttműködési megállapodás alapján",
                                           "felsőoktatási tv. hatálya alatt"};

const QStringList EKHOhatarok = {"Válasszon!", "60 millió Ft", "250 millió Ft"};

const QStringList ElsoHazasKedvezmenyek = {"Nem", "Igen, egyedül", "Megosztva"};

const QStringList EgyszerusitettJellegek = {"Válasszon!", "03 Mezőgazdasági idénymunka", "05 Turisztikai idénymunka",
                                            "06 Alkalmi munka", "07 Filmipari statiszta"};

const QStringList EltartottMinosegek = {"0 - Kedvezménybe nem számítható", "1 - Kedvezményezett eltartott",
                                        "2 - Eltartott", "3 - Felváltva gondozott gyermek"};

const QStringList CsaladiJogosultsagok = {
    "Kérem válasszon!",
    "4 - Gyermek után családi pótlékra jogosult, vagy ilyen jogosulttal közös háztartásban élő házastárs, de családi "
    "pótlékra nem jogosult",
    "5 - Családi pótlékra saját jogán jogosult, vagy ilyen jogosulttal közös háztartásban élő hozzátartozó",
    "6 - Rokkantsági járadékban részesül, vagy ilyen személlyel közös háztartásban élő hozzátartozó",
    "7 - Várandós, vagy várandós nő közös háztartásban élő házastársa",
};

const QStringList KedvezmenyMegosztasok = {"Válasszon!", "Nincs megosztva", "Megosztott"};

const QStringList LetiltasFajtak = {"Gyermektartás",    "Egyéb tartásdíj",    "Jogalap nélkül felvett",
                                    "BV/szabálysértés", "Adó/TB/köztartozás", "Egyéb követelés",
                                    "VH rendbírság"};

const QStringList NyugdijpenztarJellegek = {"Kötelező", "Önkéntes"};

const QStringList MunkaidoNapfajtak = oszlop(NAPFAJTAK, &Napfajta::felirat);

const QStringList Nemek = {"Neme", "Férfi", "Nő"};

const QStringList NevTitulusok = {"DR.",  "DR.DR.", "ID.",   "ID.DR.", "IFJ.",  "IFJ.DR",
                                  "ÖZV.", "ÖZV.DR", "PROF.", "DR.PR.", "PR.DR."};

const QStringList NyugdijasStatuszok = {
    "0 - Nem nyugdíjas",
    "1 - Korhatár előtti ellátásban részesül",
    "2 - Szolgálati járandóságban részesül",
    "3 - Rehab. járadékban részesül a 2011. dec. 31-én hatályos jogszabályok alapján",
    "4 - Rehabilitációs ellátásban részesül",
    "5 - Rokkantsági ellátásban részesül",
    "6 - Bányászok egészségkárosodási járadékában részesül",
    "7 - A nők kedvezményes öregségi nyugdíjában részesülő személy",
    "8 - Öregségi nyugdíjkorhatár feletti öregségi nyugdíjas",
    "9 - Átmeneti bányászjáradékban részesül",
    "10 - Balettművészeti életjáradékban részesül",
};

const QStringList NyugdijasSzurok = {
    "Mindenkit listáz",
    "0 - Nem nyugdíjas",
    "1 - Korhatár előtti ellátásban részesül",
    "2 - Szolgálati járandóságban részesül",
    "3 - Rehab. járadékos 2011.12.31",
    "4 - Rehab. járadékos",
    "5 - Rokkantsági ellátásban részesül",
    "6 - Bányászok egészségkárosodási járadékában részesül",
    "7 - Nők kedvezményes öregségi nyugdíja",
    "8 - Öregségi nyugdíjkorhatár feletti nyugdíjas",
    "9 - Átmeneti bányászjáradékban részesül",
    "10 - Balettművészeti életjáradékban részesül",
};

const QStringList OkmanyFajtak = {"Személyi igazolvány", "Útlevél"};

const QStringList AdozasModok = {"Még nem állította be!!!", "NAV készíti / Önadózó"};

const QStringList IskolaiVegzettsegek = {"Válasszon!",      "6 általános",  "8 általános", "Szakiskola", "Érettségi",
                                         "Szakközépiskola", "Emelt szintű", "Főiskola",    "Egyetem"};

const QStringList Beosztasok = {"Fizikai", "Szellemi"};

const QStringList VegzettsegIgenyek = {"Nincs kiválasztva / Dolgozó adatai szerint", "Nem igényel szakképzettséget",
                                       "Szakképzettséget igényel"};

const QStringList Munkaidok = {"Válasszon!", "Teljes munkaidős foglalkoztatás", "Részmunkaidős foglalkoztatás",
                               "Eseti munkavégzés"};

const QStringList KeretSzamitasok = {"Minden hónapban azonos jöv.", "Órák elszámolása havonként"};

const QStringList BerElszamolasok = {"Havi díjas", "Óradíjas", "Telj. bér", "Munkaidő keret", "Óra+telj.%"};

QStringList KivaKedvezmenyek(const Torveny &torveny)
{
    const auto ezer = [](double osszeg) { return " (" + SzamSzoveg(osszeg / 1000) + "e)"; };
    const QString nagy = ezer(torveny.KivaKedvezmenyNagy), kicsi = ezer(torveny.KivaKedvezmenyKicsi);
    return {
        "Nincs kedvezmény",
        "Pályakezdő 25 év alatti" + nagy,
        "25 év alatti" + kicsi,
        "55 év feletti" + kicsi,
        "FEOR 9 szakképzetlen" + kicsi,
        "GYED első időszak" + nagy,
        "GYED második időszak" + kicsi,
        "Tartós álláskereső első időszak" + nagy,
        "Tartós álláskereső második időszak" + kicsi,
    };
}

const QStringList KorkedvezmenyesMunkakorok = [] {
    QStringList lista{"Nem korkedvezményes munkakör"};
    for (const Korkedvezmenyek &k : KORKEDVEZMENYEK)
        for (int kod = k.elso; kod <= k.utolso; ++kod)
            lista.append(NullaToltes(kod, 5));
    return lista;
}();

const QStringList JogcimErintettek = {"foglalkoztató", "dolgozó"};

const QStringList JogcimEgysegek = {"Ft", "%"};

const QStringList JogcimHatasok = {"növel", "csökkent"};

const QStringList JovedelemTipusok = {"rendszeres", "nem rendszeres"};

const QStringList JogcimMibol = {
    "Bruttó",
    "Nettó",
    "SZJA",
    "Szociális hozzájárulási adó alap",
    "Adóalap",
    "Dolgozói nyugdíjbizosítási. alap",
    "Dolgozói egészségbiztosítási alap",
    "Összes jövedelem",
    "Szociális hozzájárulási adó összege",
    "Természetbeni egbizt összege",
    "Pénzbeli egbizt összege",
    "Nyugdíjjárulék összege",
};

const QStringList JogcimSzamitasok = {
    "Bruttó (nap arányos)",
    "Nettó (kiindulási)",
    "SZJA",
    "Jogcím",
    "Szocadó alap",
    "Adóalap",
    "Dolgozói nyjbizt.alap",
    "Dolgozói egbizt.alap",
    "Állandó érték",
    "Ledolgozott után járó jöv.",
    "Ledolgozottból számolt óradíj",
    "Nettó (maradék)",
    "Egy órára eső bruttó (174óra)",
    "Egy órára eső br. (munkaóra/hó)",
    "Napi távolléti díj",
    "Átlagkereset",
    "Napi átlagkereset",
    "Egy órára eső átlagkereset",
    "Adóalap - adóalap kiegészítés nélkül",
    "Egy órára eső távolléti díj",
    "Naptári nap arányosítás (kieső nélkül)",
};

const QStringList KoltsegFajtak = {
    "Nyilatkozatot nem adott a magánszemély",
    "A 10% költséghányad alkalamzásával került megállapításra",
    "SZJA tv. alapján bizonylat nélkül elszámolható ktsg.",
    "Tételes költség került alkalmazásra",
};

const QStringList KoltsegLevonasok = {"nem vonandó le más alapokból",
                                      "levonása a szochó, dolg.egbizt és dolg.nyugd.bizt alapból"};
