#include "store/Kodtablak.h"

#include "store/Szamok.h"

namespace
{
struct Kodnev {
    int kod;
    const char *nev;
};

constexpr Kodnev BIZTOSITASI_JOGVISZONYOK[] = {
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

// The number in brackets is the registration number of the fund.
constexpr Kodnev NYUGDIJPENZTARAK[] = {
    {0, "Állami nyugdíj rendszer"},
    {1, "AXA Önkéntes és Magánnyugdíjpénztár (266)"},
    {2, "OTP Bank Nyrt. Magánnyugdíjpénztára (274)"},
    {6, "Évgyűrűk Magánnyugdíjpénztár (270)"},
    {8, "Aegon Magyarország Önkéntes és Magánnyugdíjpénztár (261)"},
    {13, "Dimenzió Magánnyugdíjpénztár (267)"},
    {14, "Honvéd Önkéntes és Magánnyugdíjpénztár (271)"},
    {15, "ING Önkéntes és Magánnyugdíjpénztár (272)"},
    {16, "Allianz Hungária Önkéntes és Magánnyugdíjpénztár (262)"},
    {19, "Aranykor Országos Önkéntes és Magánnyugdíjpénztár (263)"},
    {21, "Életút Első Országos Önkéntes és Magánnyugdíjpénztár (268)"},
    {22, "Erste Bank Országos Önkéntes és Magánnyugdíjpénztár (269)"},
    {25, "MKB Nyugdíjpénztára (273)"},
    {28, "VIT Nyugdíjpénztár (279)"},
    {31, "Budapest Országos Kötelező Magánnyugdíjpénztár (265)"},
    {33, "Postás Magánnyugdíjpénztár (275)"},
    {37, "Questor Országos Magánnyugdíjpénztár (277)"},
    {48, "Vasutas Önkéntes és Magánnyugdíjpénztár (278)"},
    {61, "Premium Magánnyugdíjpénztár (276)"},
    {63, "Generali Önkéntes és Magánnyugdíjpénztár (282)"},
    {99, "OTP Önkéntes Nyugdíjpénztár"},
    {100, "Dimenzió Halasztott Nyugdíj Pénztár"},
    {101, "Első Rendőri Kiegészítő Önkéntes Nyugdíjpénztár"},
    {102, "Első Országos Iparszövetségi Nyugdíjpénztár"},
};

constexpr Kodnev EGESZSEGPENZTARAK[] = {
    {1, "AXA Önkéntes Egészségpénztár"},
    {2, "Dimenzió Egészségpénztár"},
    {3, "Patika Egészségpénztár"},
    {4, "Honvéd Egészségpénztár"},
    {5, "K&H Medicina Egészségpénztár"},
    {6, "Generali Önkéntes Kölcsönös Egészségpénztár"},
    {7, "MKB Egészsépénztár"},
    {8, "Tempo Országos Önkéntes Kiegészítő eg.pénztár"},
    {9, "OTP Egészségpénztár"},
    {10, "Allianz Hungária Egészségpénztár"},
    {11, "Aranykor Országos Önkéntes Egészségpénztár"},
    {12, "Balzsam Egészségpénztár"},
    {13, "Budai Egészségpénztár "},
    {14, "Danubius Gyógyüdülők Országos Egészségpénztára"},
    {15, "Életút Egészségpénztár"},
    {16, "Első Hazai Dolgozói Egészségpénztár"},
    {17, "Első Regionális Önkéntes Egészségpénztár"},
    {18, "Herendi Porcelánmanufaktúra Rt. Egészségpénztára"},
    {19, "Kardirex Egészségpénztár"},
    {20, "Pro Sanitate Egészségpénztár"},
    {21, "PRO V1TA Első Magyar Kiegészítő Egészségpénztár"},
    {22, "TEST-VÉR Egészségpénztár"},
    {23, "QUAESTOR Egészségpénztár "},
    {24, "Új Pillér Önkéntes Kölcsönös Kiegészítő Egészségpénztár"},
    {25, "Vasutas Egészségpénztár"},
    {26, "Vitaláitás Egészségpénztár"},
    {27, "VITAMIN Egészségpénztár"},
    {28, "Wellness Országos Önkéntes Egészségpénztár"},
    {29, "Prémium Egészségbiztosítási Pénztár"},
};

struct Tavollet {
    const char *nev, *kod;
};
// By day kind
constexpr Tavollet TAVOLLETEK[] = {
    {"", ""},
    {"Ledolgozott", ""},
    {"Fizetett szabadság", ""},
    {"Fizetés nélküli szabadság", "71"},
    {"Fizetett távollét", ""},
    {"FN távol. NEM KIESŐ IDŐ!!!", ""},
    {"Betegszabadság", ""},
    {"Táppénz", "11"},
    {"Fizetett ünnep", ""},
    {"Munkaszüneti nap", ""},
    {"Nem állt jogviszonyban", ""},
    {"", ""},
    {"Baleseti táppénz", "12"},
    {"Csecsemő gondozási díj", "21"},
    {"Igazolatlan távollét", "73"},
    {"Előzetes letartóztatás", "41"},
    {"Szabadságvesztés", "42"},
    {"Munkavégz. alól felmentve", "46"},
    {"Sorkatonai (polgári) szolgálat", ""},
    {"Katonai szolgálatot teljesítő tartalékos katona", "30"},
    {"Fiz.nélküli szab. gyermekápolás, gondozás", "69"},
    {"GYED", "22"},
    {"GYES", "23"},
    {"GYET", "24"},
    {"Ápolási díj", "25"},
    {"Pénzbeli ellátás nélküli keresőképtelenség", "84"},
    {"Ügyvéd tevékenységét szünetelteti", "51"},
    {"Állatorvos tevékenységét szünetelteti", "52"},
    {"Tanulószerz. szüneteltetése", "53"},
    {"Igazolt távollét, jogszerű sztrájk", "72"},
};

template <std::size_t N> QString nev(const Kodnev (&tabla)[N], int kod)
{
    const auto *hol = std::find_if(std::begin(tabla), std::end(tabla), [=](const Kodnev &k) { return k.kod == kod; });
    return hol == std::end(tabla) ? "" : hol->nev;
}

Tavollet tavollet(int napfajta)
{
    return napfajta >= 0 && napfajta < int(std::size(TAVOLLETEK)) ? TAVOLLETEK[napfajta] : Tavollet{"", ""};
}
} // namespace

QString BiztositasiJogviszonyNev(const QString &kod)
{
    return nev(BIZTOSITASI_JOGVISZONYOK, SzamTisztitas(kod).toInt());
}

QString KozteruletNev(int kod)
{
    return kod > 0 ? KozteruletJellegek.value(kod) : QString();
}

QString NyugdijpenztarNev(int kod)
{
    return nev(NYUGDIJPENZTARAK, kod);
}

QString EgeszsegpenztarNev(int kod)
{
    return nev(EGESZSEGPENZTARAK, kod);
}

QString TavolletKod(int napfajta)
{
    return tavollet(napfajta).kod;
}

QString TavolletNev(int napfajta)
{
    return QString(tavollet(napfajta).nev) + " (" + TavolletKod(napfajta) + ")";
}

const QStringList JogviszonyJellegek = {
    "Főfoglalkozású munkaviszony (20) 0",
    "Főfogl. tag, társas vállalkozó (30) 1",
    "Mellékfogl. alkalmazott munkaviszony (20) 2",
    "Mellékfogl. tag társas váll. mv. mellett - (35 ) 3",
    "Munkavégzésre ir. egyéb jogviszony (41) 4",
    "Nyugdíjas munkaviszonyban (20) 5",
    "Nyugdíjas tag (53) 6",
    "Egyéni vállalkozó (21) 7",
    "Országgyűlési képviselő (19) 8",
    "Közalkalmazott (71) 9",
    "Közszolgálati jogviszony (72) 10",
    "Bírósági szolg. jogv. (73) 11",
    "Igazságügyi alkalmazotti szolg. jogv. (70) 12",
    "Hivatásos nevelőszülő (80) 13",
    "Fegyveres szervek hiv. állományú tagja (90) 14",
    "Fegyveres szervek szerződéses áll. tagja (89) 15",
    "Ösztöndíjas fogl. jogviszony (44) 16",
    "Szöv. tag munkaviszony (15) 17",
    "Szöv. tag váll. jellegű jogviszony (16) 18",
    "Tanulószerződés (46) 19",
    "Munkanélküli járadékban részesülő (25) 20",
    "Nyugdíj előtti munkanélk. segélyben részesülő (42) 21",
    "Heti 36 órás jogv. mellett EV (26) 22",
    "Közép-, felsőfokú nappali tag. tanuló EV (36) 23",
    "EV társas vállalkozás mellett (38) 24",
    "Társas vállalkozó főfogl. társas vállalk. mellett (34) 25",
    "Társas váll. -nappali tagozaton tanuló (37) 26",
    "Társas váll. -egyéni váll. mellett (39) 27",
    "Bedolgozó (47) 28",
    "Felhasználási szerződésen alapuló megbízási jogv. (65) 29",
    "EV-nek nem minősülő váll. jogviszony (75) 30",
    "Segítő családtag - megszűnt  (24) 31",
    "Választott tisztségviselő (76) 32",
    "Társadalmi megbízatású polgármester (77) 33",
    "Gyermeknevelési támogatás (92) 34",
    "Ápolási díj (94) 35",
    "Egyházi személy, szerzetes rend tagja (91) 36",
    "Bizt. megszűnését követő pénzbeli ellátás (97) 37",
    "GYES-ben részesülő személy (93) 38",
    "GYED-ben részesülő személy (83) 39",
    "Prémiumévek programban résztvevő (68) 40",
    "Különleges fogl. állományban lévő személy (69) 41",
    "Mezőgazd. term. nyugdíj előtti támogatásában rész. (50) 42",
    "A magánszeméllyel összefüggő százalékos EHO (11) 43",
    "Munkarehabilitációs díj (81) 44",
    "Más fogl. fennálló jogv. miatt járulékköt.jöv. (82) 45",
    "Katonai szolg. telj. önkéntes tartalékos katona (88) 46",
    "Eü. pénzbeli ellátás(AM könyv) (98) 47",
    "Egyszerűsített foglalkoztatás (60/96) ",
    "Egyéb (41) 49",
    "Ingatlan bérbeadás 10%-os (41) 50",
    "Ingatlan bérbeadás tételes (41) 51",
    "Kiegészítő tev. EV (21) 52",
    "Heti 36 órát el nem érő fogl. mellett EV (22) 53",
    "Közfoglalkoztatási jogviszony (23) 54",
    "Szociális szövetkezeti tag munkavégzésre irányuló jogviszony (17) 55",
};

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

const QStringList KozteruletJellegek =
    QString(
        "Válasszon!, köz, körút, tér, utca, út, útja, akna, akna_alsó, postafiók, akna_felső, alagút, alsó-rakpart, "
        "arborétum, autóút, állat és növénykert, állomás, árnyék, árok, átjáró, barakképület, barlang, bánya, "
        "bányatelep, bástya, bástyája, bejáró, bekötőút, csárda, csónakházak, domb, dűlő, dűlősor, dűlőterület, "
        "dűlőút, egyetemváros, egyéb, elágazás, emlékút, erdészház, erdészlak, erdő, erdősor, fasor, fasora, felső, "
        "forduló, föld, főmérnökség, főtér, főút, gát, gátőrház, gátsor, gyár, gyártelep, gyárváros, gyümölcsös, "
        "határsor, határút, ház, hegy, hegyhát, hegyhát dűlő, hegyhát köz, hídfő, hrsz., iskola, játszótér, kapu, "
        "kastély, kert, kertsor, kilátó, kioszk, kocsiszín, kolónia, korzó, kör, körönd, körtér, körvasútsor, körzet, "
        "kultúrpark, kunyhó, kút, kültelek, külterület, lakóház, lakónegyed, lakópark, lakótelep, lejáró, lejtő, "
        "lépcső, liget, major, malom, menedékház, mélyút, munkásszálló, műút, oldal, orom, őrház, őrházak, őrházlak, "
        "park, parkja, parkoló, part, pavilon, pálya, pályaudvar, piac, pihenő, pince, pincesor, puszta, rakpart, "
        "repülőtér, rész, rét, sarok, sánc, sávház, sétány, sor, sora, sportpálya, sporttelep, stadion, strandfürdő, "
        "sugárút, szállás, szállások, szer, szél, sziget, szivattyútelep, szőlő, szőlőhegy, szőlők, tag, tanya, "
        "tanyák, telep, temető, tere, tető, téli kikötő, tömb, turistaház, udvar, utak, utcája, útőrház, üdülő, "
        "üdülő-part, üdülő-sor, üdülő-telep, vadaskert, vadászház, vasútállomás, vasúti megálló, vasúti őrház, "
        "vasútsor, vágóhíd, vár, várköz, város, vezetőút, villasor, vízmű, völgy, zsilip, zug")
        .split(", ");

const QStringList EgyszerusitettJellegek = {"Válasszon!", "03 Mezőgazdasági idénymunka", "05 Turisztikai idénymunka",
                                            "06 Alkalmi munka", "07 Filmipari statiszta"};

const QStringList EltartottMinosegek = {"0 - Kedvezménybe nem számítható", "1 - Kedvezményezett eltartott",
                                        "2 - Eltartott", "3 - Felváltva gondozott gyermek"};

const QStringList LetiltasFajtak = {"Gyermektartás",    "Egyéb tartásdíj",    "Jogalap nélkül felvett",
                                    "BV/szabálysértés", "Adó/TB/köztartozás", "Egyéb követelés",
                                    "VH rendbírság"};

const QStringList NyugdijpenztarJellegek = {"Kötelező", "Önkéntes"};

const QStringList MunkaidoNapfajtak = {
    "",
    "Ledolgozott",
    "Fiezetett szabadság",
    "Fizetés nélküli szab.",
    "Fizetett távollét",
    "FN.távol (nem kieső)",
    "Betegszabadság",
    "Táppénz",
    "Fizetett ünnep",
    "Pihenőnap",
    "",
    "",
    "Baleseti táppénz",
    "Csecsemőgondozási díj",
    "Igazolatlan távollét",
    "Előzetes letartóztatás",
    "Szabadságvesztés",
    "Munkavégzési kötelezettség alóli mentesség",
    "Sorkatonai (polgári) szolgálat",
    "Katonai szolgálatot teljesítő tartalékos katona",
    "Fiz.nélküli szab. gyermekápolás, gondozás",
    "GYED",
    "GYES",
    "Gyermeknevelési támogatás",
    "Ápolási díj",
    "Pénzbeli ellátás nélküli keresőképtelenség",
    "Ügyvéd tevékenységét szünetelteti",
    "Állatorvos tevékenységét szünetelteti",
    "Tanulószerz. szüneteltetése",
    "Igazolt távollét, jogszerű sztrájk",
};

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

const QStringList KivaKedvezmenyek = {
    "Nincs kedvezmény",
    "Pályakezdő 25 év alatti (100e)",
    "25 év alatti (50e)",
    "55 év feletti (50e)",
    "FEOR 9 szakképzetlen (50e)",
    "GYED első időszak (100e)",
    "GYED második időszak (50e)",
    "Tartós álláskereső első időszak (100e)",
    "Tartós álláskereső második időszak (50e)",
};
