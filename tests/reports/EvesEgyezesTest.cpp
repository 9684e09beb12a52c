#include "TablaSorok.h"
#include "payroll/Egyszerusitett.h"
#include "payroll/SzamfejtesProba.h"
#include "payroll/Tarolas.h"
#include "payslips/Berjegyzek.h"
#include "payslips/Berlapok.h"
#include "payslips/UtalasTabla.h"
#include "reports/AdoEsJarulekAlapok.h"
#include "reports/AdokesKedvezmenyek.h"
#include "reports/IdoszakiJogcimTabla.h"
#include "reports/JarulekEsAdoTabla.h"
#include "reports/JovedelemEsJarulek.h"
#include "reports/NyugdijjarulekTabla.h"
#include "reports/SzakkepzesiTabla.h"
#include "reports/SzochoTabla.h"
#include "store/Szamok.h"

#include <QRegularExpression>

namespace
{
// A year of a company whose employees differ in what they and their employer pay.
class EvesEgyezes : public SzamfejtesProba
{
public:
    EvesEgyezes()
    {
        MaiDatum = "2018.12.31";
        CONFIGrek.netto = CONFIGrek.cafszja = CONFIGrek.szakkny = true; // payslips show all that they can
        valaszok.igenek = {"A vállalkozó "};
        valaszok.ertekek = {{"Osztalék számítás alapja", "1000000"}, {"Prémium számítás alapja", "100000"}};
    }

    using Berek = std::vector<std::pair<const char *, double>>;
    // An employee who gets this every month. What is special about the employee is set before it is stored.
    void ev(
        const Berek &berek, const std::function<void()> &adatok = [] {})
    {
        std::tie(dolgozo, jogviszony, munkakor) = m_alap;
        dolgozo.ssz = ++m_ssz;
        adatok();
        felvesz(m_ssz);
        for (const auto &[kod, ertek] : berek)
            ber(kod, ertek);
        for (int honap = 1; honap <= 12; ++honap)
            rogzit(honap);
    }
    void rogzit(int honap, Integer modszer = 0)
    {
        HMItype ido;
        if (modszer == 0)
            HMIfile.munka(honap).hozzafuz(ido = munkaido(honap, tavolletek.value(honap)));
        const SzamfejtesAlap alap = SzamfejtesAdatok().alap(honap, modszer, dolgozo, jogviszony, munkakor, ido);
        Elozmenyek elozmenyek;
        Szamfejtes sz = Szamfejt(alap, *kerdesek, elozmenyek);
        SzamfejtesTarolasa(alap, sz);
    }
    void alkalmiMunka()
    {
        std::tie(dolgozo, jogviszony, munkakor) = m_alap;
        jogviszony.jelleg = 48;
        felvesz(++m_ssz);
        BJtype fej;
        fej.ssz = m_ssz;
        fej.jvssz = fej.JVMssz = 1;
        fej.efjell = 3;
        fej.efkezd = "05";
        fej.efvege = "09";
        fej.kifizj = 60'000;
        EgyszerusitettRogzites(8, dolgozo, jogviszony, munkakor, fej);
    }
    void haromGyerek() const
    {
        CSALSZABtype csalad;
        csalad.ssz = dolgozo.ssz;
        for (int i = 1; i <= 3; ++i) {
            csalad.eltart[i] = 1;
            csalad.mert[i] = 220'000;
        }
        CSALSZABfile.munka().hozzafuz(csalad);
    }
    QHash<int, std::vector<Napok>> tavolletek;

private:
    const std::tuple<DOLGtype, JVtype, JVMtype> m_alap{dolgozo, jogviszony, munkakor};
    Integer m_ssz = 0;
};

// What stands on all payslips of the year, by the code or else the label of its line.
std::map<QString, double> berlapokOsszege()
{
    static const QRegularExpression SOR("^ *(?:(\\d+) .*?|(.*?)) *[+-]? *([\\d']+,\\d\\d) Ft",
                                        QRegularExpression::MultilineOption);
    std::map<QString, double> osszegek;
    for (int honap = 1; honap <= 12; ++honap) {
        const auto sorok = BerszamfejtesLista(honap);
        std::vector<const JogviszonySor *> mind;
        for (const JogviszonySor &sor : sorok)
            mind.push_back(&sor);
        const QString lapok = lap([&](Nyomtatas &ny) {
            Berlapok(honap, mind, {}, [&](const Berlap &b) { BerszamfejtoLap(ny, b, Nyelv::Magyar); });
        });
        for (const QRegularExpressionMatch &sor : SOR.globalMatch(lapok))
            osszegek[sor.captured(1) + sor.captured(2)] += SzovegbolSzam(sor.captured(3).remove('\''));
    }
    return osszegek;
}
} // namespace

TEST_F(EvesEgyezes, az_ev_tablai_es_a_berlapok)
{
    tavolletek = {{3, {{5, 9, NapKod::Betegszabadsag}}}, {4, {{10, 19, NapKod::Tappenz}}}};
    ev({{"1101", 300'000}});
    rogzit(6, 2);  // dividend
    rogzit(12, 3); // premium
    tavolletek.clear();
    ev({{"1101", 310'001}}, [&] {
        jogviszony.csalkedv = 1;
        haromGyerek();
    });
    ev({{"1101", 250'000}, {"4405", 19.5}}, [&] { // newly married, back from child care
        jogviszony.ehfajta = 1;
        jogviszony.ehosszeg = 33'335;
        jogviszony.EHervdat = "01.01";
    });
    ev({{"1101", 240'003}}, [&] { // START card, from September on in its second period
        jogviszony.jvfajt = 1;
        jogviszony.spkezd = "2017.09.15";
        jogviszony.spvege = "2019.09.14";
    });
    ev({{"1101", 299'777}, {"6204", 6'900}}, [&] { // rehabilitation card
        jogviszony.jvfajt = 6;
        jogviszony.spkezd = "2018.02.01";
    });
    ev({{"1101", 200'000}, {"85031", 300'000}}, [&] { // pensioner with fringe benefits
        jogviszony.jelleg = 5;
        dolgozo.ny_fajta = 1;
    });
    ev({{"1201", 150'000}}, [&] { // pensioner who is a partner
        jogviszony.jelleg = 6;
        dolgozo.ny_fajta = 1;
    });
    ev({{"1201", 100'000}}, [&] { jogviszony.jelleg = 1; }); // partner
    ev({{"1251", 200'000}}, [&] { jogviszony.jelleg = 4; }); // contractor
    ev({{"1101", 81'530}}, [&] { jogviszony.jelleg = 54; }); // public works
    ev({{"1141", 400'000}}, [&] { jogviszony.jvfajt = 9; }); // EKHO
    alkalmiMunka();

    const QString jogcimek = lap([](auto &ny) { IdoszakiJogcimTabla(ny, {}); });
    const QString nyugdij = lap([](auto &ny) { NyugdijjarulekTabla(ny); });
    const QString szocho = lap([](auto &ny) { SzochoTabla(ny, {}); });
    const QString szakkepzesi = lap([](auto &ny) { SzakkepzesiTabla(ny, {}); });
    const QString szja = lap([](auto &ny) { AdokesKedvezmenyek(ny, false); });
    const QString jarulekok = lap([](auto &ny) { JarulekEsAdoTabla(ny, {.honapok = {1, 12}}); });
    const auto alapok = sor(lap([](auto &ny) { AdoEsJarulekAlapok(ny, {{1, 12}}); }), "Összesen :");
    const auto jovedelem = sor(lap([](auto &ny) { JovedelemEsJarulek(ny, {.honapok = {1, 12}}); }), "Összesen:");
    std::map<QString, double> b = berlapokOsszege();

    int kodok = 0;
    for (const auto &[kod, osszeg] : b)
        if (kod[0].isDigit()) {
            ++kodok;
            const QString sorai = jogcimek.section("     " + kod.leftJustified(9), 1);
            EXPECT_NEAR(sor(sorai.section('\n', 0, 2), "Göngyölített")[11], osszeg, 1) << kod.toStdString();
        }
    EXPECT_EQ(kodok, 30);

    const auto ev = [](const QString &tabla, const char *cimke) { return sor(tabla, cimke)[12]; };
    const auto alap = [&](const char *cimke) { return sor(jarulekok, cimke)[0]; };
    const auto osszeg = [&](const char *cimke) { return sor(jarulekok, cimke)[1]; };
    double levontSzja = 0;
    for (int ssz = 1; ssz <= 11; ++ssz)
        levontSzja += sor(szja, QString("\n %1  1 ").arg(ssz, 4))[9];
    const double kedvezmenyek = b["4301"] + b["4302"] + b["4405"] + b["4411"];
    const double rehab = b["- rehabilitációs kártya kedvezménye"];
    const double efo = b["Egyszerűsített foglalkoztatás keretében kifizetve:"];
    const double kozteher = b["Egyszerűsített foglalkoztatás közteher"];
    const double cafeteria = b["Cafeteria elemek SZJA-ja"] + b["Cafeteria elemek EHO-ja"];

    const struct {
        const char *mi;
        std::vector<double> osszegek;
    } egyezok[] = {
        {"nyugdíjjárulék alapja",
         {alap("Egyéni nyugdíjbiztosítási járulék (10%)"), alapok[6], ev(nyugdij, "Ny.b.j.alap összesen")}},
        {"nyugdíjjárulék",
         {b["2111"], osszeg("Egyéni nyugdíjbiztosítási járulék (10%)"), alapok[7],
          ev(nyugdij, "Nyugd.bizt.járulék összesen")}},
        {"nyugdíjjárulék kedvezménye",
         {b["6303"], alap("- nyugdíjjárulék kedvezmény"), ev(nyugdij, "Családi nybj. kedv.összesen")}},
        {"egészségbiztosítási és munkaerőpiaci járulék",
         {b["3111"] + b["3112"] + b["3113"],
          osszeg("természetbeni eg.bizt. járulék (4%)") + osszeg("pénzbeli eg.bizt. járulék (3%)") +
              osszeg("(munkavállalói 1,5%)"),
          alapok[11]}},
        {"összevont SZJA",
         {b["6101"] - b["6204"] - b["6304"],
          osszeg("Munkaviszonyból származó SZJA") + osszeg("Egyéb jogviszonyból származó"), alapok[1]}},
        {"különadózó SZJA", {b["6103"], osszeg("(osztalék, árfolyamnyereség stb.)"), alapok[3]}},
        {"levont SZJA", {levontSzja, alapok[1] + alapok[3]}},
        {"szociális hozzájárulási adó",
         {b["2121"], osszeg("hozzájárulási adó (19,5%)"), ev(szocho, "adó összesen"), alapok[5] + rehab}},
        {"fizetendő szociális hozzájárulási adó",
         {b["2121"] - rehab - kedvezmenyek, alap("Tényleges szociális hozzájárulási adó"),
          ev(szocho, "Ténylegesen fizetendő")}},
        {"szakképzési hozzájárulás",
         {b["Szakképzési hozzájárulás"], alap("Fizetendő szakképzési hozzájárulás"), alapok[9],
          ev(szakkepzesi, "Szakk. hozzájárulás összesen")}},
        {"szakképzési hozzájárulás kedvezménye",
         {osszeg("Szakképzési hozzájárulás kedv."), ev(szakkepzesi, "Szakk. kedvezmények összesen")}},
        {"bruttó", {b["Bruttóból vonandók:"] + b["Nettó jövedelem:"] + efo, jovedelem[0] + jovedelem[1]}},
        {"levonások", {b["Levonások összesen:"], jovedelem[2]}},
        {"nettó", {b["Nettó jövedelem:"] + efo, jovedelem[3]}},
        {"munkáltató befizetése",
         {b["Dolgozó után fizetési kötelezettség összesen:"] - cafeteria - kozteher, jovedelem[4],
          alap("Tényleges szociális hozzájárulási adó") + alap("Egészségügyi szolgáltatási járulék") +
              osszeg("EKHO munkáltató által fizetett") + alap("Fizetendő szakképzési hozzájárulás")}},
        {"cafeteria adói",
         {cafeteria, osszeg("Cafeteria SZJA") + osszeg("Cafeteria EHO 14%") + osszeg("Cafeteria EHO (19,5%")}},
        {"közteher", {kozteher, alap("EFO alkalmi munka")}},
        {"betegszabadság", {b["- betegszabadság alapján fizetett"], jovedelem[8]}},
        {"táppénz", {b["16019"], jovedelem[10]}},
    };
    for (const auto &[mi, osszegek] : egyezok)
        for (const double x : osszegek) {
            EXPECT_GT(x, 0) << mi;
            EXPECT_NEAR(x, osszegek[0], 1) << mi;
        }
}

// Where the allowances stored with a payroll come to more than its tax, nothing is to be paid, and the tax of others
// stays.
TEST_F(EvesEgyezes, kedvezmeny_legfeljebb_a_szocho)
{
    const struct {
        double szocado, rehabAlap, start, egyeb;
    } szamfejtesek[] = {
        {58'500, 0, 0, 0},  {29'250, 0, 25'500, 19'500}, {29'250, 150'000, 0, 19'500},
        {0, 276'000, 0, 0}, // under the small business tax
        {0, 0, 35'190, 0},
    };
    Integer ssz = 0;
    for (const auto &sz : szamfejtesek) {
        felvesz(++ssz);
        BJtype fej;
        fej.ssz = ssz;
        fej.jvssz = fej.JVMssz = fej.hanyadik = 1;
        fej.szocado = sz.szocado;
        fej.RehabKedvAlap = sz.rehabAlap;
        fej.EgyebSzochoKedv = sz.egyeb;
        BJfile.munka(1).hozzafuz(fej);
        JRtype start;
        start.ssz = ssz;
        start.jvssz = start.JVMssz = start.hanyadik = 1;
        start.kod = "4301    ";
        start.sz_ert = sz.start;
        JRfile.munka(1).hozzafuz(start);
    }
    const auto szocho = sor(lap([](auto &ny) { SzochoTabla(ny, {}); }), "Ténylegesen fizetendő");
    const auto jarulekok = sor(lap([](auto &ny) {
                                   JarulekEsAdoTabla(ny, {.honapok = {1, 1}});
                               }),
                               "Tényleges szociális hozzájárulási adó");
    const auto jovedelem = sor(lap([](auto &ny) { JovedelemEsJarulek(ny, {.honapok = {1, 1}}); }), "Összesen:");
    const auto alapok = sor(lap([](auto &ny) { AdoEsJarulekAlapok(ny, {{1, 1}}); }), "Összesen :");
    const QString jegyzek = lap([](auto &ny) { Berjegyzek(ny, {.honap = 1, .reszletes = true}); });
    const auto reszletek = sor('\n' + jegyzek.section("Összesen:", -1).section('\n', 1, 1), "\n");
    TablaFeltoltes(UTALfile.munka(), HonapAdatok(1), TorzsAdatok(), {});
    EXPECT_EQ(szocho[0], 58'500);
    EXPECT_EQ(jarulekok[0], 58'500);
    EXPECT_EQ(jovedelem[4], 58'500);
    EXPECT_EQ(UTALfile.munka().olvas(2).osszegek[1].havi, 58'500);
    EXPECT_EQ(alapok[5], 58'500 + 29'250); // less rehabilitation cards alone
    EXPECT_EQ(reszletek[1] - reszletek[2], 58'500);
}
