/*
 * For each way of paying, egyforma starts a fresh company, lets the same people join and pays them
 * through fizet in the order of that way. szemelye then adds up what the month brought for one
 * person, and cege what the company's tables and tax return show, both as amounts by name. The
 * first way, a single payroll, is the standard that egyezik holds the others against. The fields
 * dolgozo, jogviszony and munkakor hold the person being put together, so they must be set before
 * szemely or allas stores them.
 */
#include "TablaSorok.h"
#include "exchange/BankExport.h"
#include "payroll/Munkaido.h"
#include "payroll/SzamfejtesProba.h"
#include "payroll/Tarolas.h"
#include "payslips/UtalasTabla.h"
#include "reports/AdoEsJarulekAlapok.h"
#include "reports/JarulekEsAdoTabla.h"
#include "reports/JovedelemEsJarulek.h"
#include "rules/Szabalyok.h"
#include "store/Szamok.h"
#include "taxexport/ExportProba.h"
#include "taxexport/HaviBevallas.h"

#include <random>

// A wage with a bonus comes to the same in every month, whether both stand in one payroll or in several, and in
// whatever order those were made: for the employee, the employer, the bank, the payees of garnishments and the tax
// authority.

namespace
{
constexpr double JUTALOM = 100'000;

class IkerHonapok : public SzamfejtesProba
{
protected:
    IkerHonapok()
    {
        MaiDatum = "2018.12.31";
        CONFIGrek.vanszak = true;
        valaszok.igenek = {"A vállalkozó ", "Kezeljem a családi kedvezményt", "A jogviszony másik e havi számfejtése"};
        // The payroll's questions are answered from valaszok and m_orak, so it runs without a
        // user. m_orak is a member and already exists when this body runs.
        kerdesek = &m_orak;
    }

    struct Allas {
        JVtype jogviszony;
        JVMtype munkakor;
        std::vector<Napok> tavollet;
    };
    struct Szemely {
        QString ki;
        const char *jutalom = "1154";
        DOLGtype dolgozo = {};
        std::vector<Allas> allasok = {}; // the first one pays the bonus
    };
    // An employee who gets this wage and the bonus. What is special is set before it is stored.
    Szemely &szemely(
        const QString &ki, const char *kod, double osszeg,
        const std::function<void(Szemely &)> &adatok = [](Szemely &) {})
    {
        // Starts from the untouched records, or the settings of the last person would pass to the
        // next.
        std::tie(dolgozo, jogviszony, munkakor) = m_alap;
        Szemely &uj = szemelyek.emplace_back(Szemely{ki});
        dolgozo.ssz = jogviszony.ssz = munkakor.ssz = Integer(szemelyek.size());
        // Runs after the numbering, because records such as the garnishment take dolgozo.ssz, and
        // before the storing, because it changes the records that are stored below.
        adatok(uj);
        DOLGfile.munka().hozzafuz(uj.dolgozo = dolgozo);
        JVfile.munka().hozzafuz(jogviszony);
        allas(uj, kod, osszeg);
        // munkakor is still the first job here; that is why the payrolls for the bonus go to
        // allasok[0].
        ber(uj.jutalom, JUTALOM);
        // The reference points into szemelyek and is good until the next person is added.
        return uj;
    }
    void allas(Szemely &kie, const char *kod, double osszeg, const std::vector<Napok> &tavollet = {})
    {
        JVMfile.munka().hozzafuz(munkakor);
        ber(kod, osszeg);
        // Keeps relationship and job as they are now, since the fields will have moved on to
        // others by the time fizet needs them.
        kie.allasok.push_back({jogviszony, munkakor, tavollet});
    }

    void gyerekek(int hany)
    {
        // The amount for one child depends on their number: two children get 116'670 each, 233'340
        // together. The table ends at three children, and eltart and mert are filled from 1.
        constexpr double EGYENKENT[] = {0, 66'670, 116'670, 220'000};
        CSALSZABtype csalad;
        csalad.ssz = dolgozo.ssz;
        for (int i = 1; i <= hany; ++i) {
            csalad.eltart[i] = Eltartas::Kedvezmenyezett;
            csalad.mert[i] = EGYENKENT[hany];
        }
        CSALSZABfile.munka().hozzafuz(csalad);
    }

    // Ber alone changes something, and in a normal payroll only: it keeps the bonus out. With the
    // other two the items stay marked as the program offers them.
    enum Mit { Egyben, Ber, Jutalom };
    // Pays one job as the program would: working time, base, calculation, storing. Payrolls other
    // than normal ones work with an empty ido and store no time sheet. The base is read anew in
    // each call, after the earlier payrolls were stored, so the order of the calls is the order in
    // which the month was paid.
    void fizet(const Szemely &kie, const Allas &allas, Integer modszer, Mit mit)
    {
        munkakor = allas.munkakor;
        HMItype ido;
        if (modszer == Modszer::Normal) {
            ido = munkaido(honap, allas.tavollet);
            AlkalmazashozIgazit(ido, honap, allas.jogviszony, munkakor);
            HMIfile.munka(honap).hozzafuz(ido);
            // Must be set before Szamfejt, which may ask for the monthly hours; Orak answers with
            // this number.
            m_orak.ledolgozott = LedolgozottOrak(ido);
        }
        SzamfejtesAlap alap = SzamfejtesAdatok().alap(honap, modszer, kie.dolgozo, allas.jogviszony, munkakor, ido);
        // Sets the mark of each item: off for codes that begin with the bonus code, on for the
        // rest.
        if (modszer == Modszer::Normal && mit == Ber)
            for (MunkaTetel &t : alap.tetelek)
                t.jelolt = !t.kod.kezdodik(kie.jutalom);
        Elozmenyek elozmenyek;
        Szamfejtes sz = Szamfejt(alap, *kerdesek, elozmenyek);
        SzamfejtesTarolasa(alap, sz);
    }
    void berek(const Szemely &kie, Mit mit = Ber)
    {
        for (const Allas &allas : kie.allasok)
            fizet(kie, allas, Modszer::Normal, mit);
    }
    void jutalom(const Szemely &kie, double osszeg = JUTALOM)
    {
        // The title of the question is another one for EKHO, so both get the answer. A negative
        // amount takes a bonus back.
        valaszok.ertekek["Jutalom számítás alapja"] = QString::number(osszeg);
        valaszok.ertekek["EKHO jutalom, prémium számítás alapja"] = QString::number(osszeg);
        fizet(kie, kie.allasok[0], Modszer::Jutalom, Jutalom);
    }
    void egyediUjra(const Szemely &kie)
    {
        const Allas &allas = kie.allasok[0];
        // The old payroll is deleted before the new one is made, so the new one starts from a
        // month without it.
        const HonapAdatok ho(honap);
        for (const BJtype &fej : ho.fejek(allas.munkakor))
            if (fej.modszer == Modszer::Egyedi)
                SzamfejtesTorlese(honap, allas.jogviszony, fej, false);
        fizet(kie, allas, Modszer::Egyedi, Jutalom);
    }
    void berekUjra(const Szemely &kie) // from the last job to the first
    {
        // Each job must have a normal payroll by now, as the one found is deleted. The month is
        // read again for each job because the round before has changed it, and paying begins only
        // when all of them are gone.
        for (const Allas &allas : kie.allasok) {
            const HonapAdatok ho(honap);
            SzamfejtesTorlese(honap, allas.jogviszony, *NormalSzamfejtes(ho, allas.munkakor), true);
        }
        for (const Allas &allas : kie.allasok | std::views::reverse)
            fizet(kie, allas, Modszer::Normal, Ber);
    }

    // What the month came to, by name
    using Osszegek = std::map<QString, double>;
    Osszegek szemelye(const Szemely &kie) const
    {
        const HonapAdatok ho(honap);
        const Torveny &torveny = TorvenyEkkor(honap);
        Osszegek o;
        // Goes over the payrolls of the person in all jobs and relationships, so an amount may
        // move from one payroll to another as long as the sum stays.
        for (const BJtype *fej : ho.fejek.index()[kie.dolgozo.ssz]) {
            const BJtype &f = *fej;
            o["nettó"] += Kifizetendo(f);
            o["SZJA"] += f.szjam + f.szjak - f.szjakem - f.szjakek;
            o["nyugdíjjárulék"] += f.nyugdd - f.cskj_nyj;
            o["egészségbiztosítás"] += f.egbiztd - f.cskj_tegb - f.cskj_pegb;
            o["munkaerőpiaci járulék"] += f.MEPJD;
            o["egyéb levonás"] += f.egyeble;
            o["szocho"] += FizetendoSzocho(f, ho.tetelek, torveny);
            o["szakképzési hozzájárulás"] += f.Szakk;
            o["egészségügyi szolgáltatási járulék"] += f.euszolg;
            for (const JRtype &t : ho.tetelek(f))
                if (!t.kod.kezdodik("6200")) // a bonus has no line of it
                    o["jogcím " + SzokozTorles(t.kod)] += t.sz_ert;
        }
        for (const TKMtype *m : ho.levonasok.index()[kie.dolgozo.ssz])
            o["letiltás"] += m->osszeg;
        // Kept by account number, so money that went to the wrong account of the same person shows
        // even if the total is right.
        for (const DUtype &utalas : BerUtalasok({.honap = honap}))
            if (utalas.ssz == kie.dolgozo.ssz)
                o["utalás " + utalas.szamlaszam] += utalas.osszeg;
        return o;
    }
    // A payroll stands on the sheet of social tax allowances or beside it: whether it got one itself decides.
    static QString bevallottOsszeg(int mezo)
    {
        // An empty name leaves the field out of the comparison. Fields with a common name are
        // added up: 23606 with 23771, and 23607 with 24026 and 24032. The remaining fields go by
        // their own number.
        switch (mezo) {
        case 0:     // the head of the form,
        case 24014: // and the kind of an allowance
            return {};
        case 23606:
        case 23771:
            return "szochoalap";
        case 23607:
        case 24026:
        case 24032:
            return "fizetendő szocho";
        case 23772: // before its allowance
            return {};
        }
        return QString::number(mezo);
    }
    Osszegek cege() const
    {
        Osszegek o;
        TablaFeltoltes(UTALfile.munka(), HonapAdatok(honap), TorzsAdatok(), {});
        for (const UTALtype &sor : UTALfile.munka().rekordok()) {
            const bool vallalkozoAdoja = SzokozTorles(sor.kod) == "17."; // who has a job, too, has one allowance
            o["utalandó " + (vallalkozoAdoja ? "1." : SzokozTorles(sor.kod))] += sor.osszegek[honap].havi;
        }
        // A local copy, so that the lambdas below capture the number by value and not the object.
        const int honap = this->honap;
        const auto felvesz = [&](const char *mi, const std::vector<double> &oszlopok) {
            // Columns are named by their place, counted from 0. If one table has more columns than
            // the other, egyezik compares the extra ones with 0.
            for (std::size_t i = 0; i < oszlopok.size(); ++i)
                o[mi + QString(" %1. oszlop").arg(i)] = oszlopok[i];
        };
        felvesz("alapok", sor(lap([=](auto &ny) { AdoEsJarulekAlapok(ny, {{honap, honap}}); }), "Összesen :"));
        felvesz("jövedelem", sor(lap([=](auto &ny) {
                                     JovedelemEsJarulek(ny, {.honapok = {honap, honap}});
                                 }),
                                 "Összesen:"));
        const auto bevallas = [](const ExportValasztas &v, ExportMenet &menet) { HaviBevallas(v, menet); };
        // Values of the same field are added up over the exported files. A date such as 2018.09.30
        // reads as 20'180'930 and is kept out by the limit.
        for (const BevallasMezok &ove : ExportaltFajlok(mappa, honap, bevallas, "*.IMP"))
            for (const auto &[mezo, ertek] : ove)
                if (const QString mi = bevallottOsszeg(mezo); !mi.isEmpty() && ertek < 20'180'000) // else a date
                    o["bevallott " + mi] += ertek;
        const QString jarulekok = lap([=](auto &ny) { JarulekEsAdoTabla(ny, {.honapok = {honap, honap}}); });
        for (const char *cimke : {"Tényleges szociális hozzájárulási adó", "Fizetendő szakképzési hozzájárulás",
                                  "Egyéni nyugdíjbiztosítási járulék (10%)"})
            felvesz(cimke, sor(jarulekok, cimke));
        return o;
    }
    // van is a copy because van[nev] adds a missing name with 0. The names of both sides are gone
    // through, so an amount that stands on one side only is compared with 0. All differences go
    // into one message.
    static void egyezik(const Osszegek &kell, Osszegek van, const QString &mi, double kerekites)
    {
        QString elteres;
        Osszegek mind = kell;
        mind.insert(van.begin(), van.end());
        for (const auto &[nev, osszeg] : mind) {
            const auto masik = kell.find(nev);
            const double ennyi = masik == kell.end() ? 0 : masik->second;
            if (std::abs(van[nev] - ennyi) > kerekites)
                elteres += QString("\n  %1: %2, not %3").arg(nev).arg(van[nev]).arg(ennyi);
        }
        EXPECT_TRUE(elteres.isEmpty()) << qPrintable(mi + elteres);
    }

    // Lets people join a company and pays them, in each way anew.
    void egyforma(const std::function<void()> &belepnek)
    {
        // The order matters for the first entry only, which becomes the standard.
        const struct {
            const char *mi;
            std::function<void(const Szemely &)> fizetes;
        } MODOK[] = {
            {"egy számfejtésben", [&](const Szemely &kie) { berek(kie, Egyben); }},
            {"egyedi számfejtésben",
             [&](const Szemely &kie) {
                 berek(kie);
                 fizet(kie, kie.allasok[0], Modszer::Egyedi, Jutalom);
             }},
            {"előbb egyedi számfejtésben, és mindkettő újra",
             [&](const Szemely &kie) {
                 fizet(kie, kie.allasok[0], Modszer::Egyedi, Jutalom);
                 // Egyben does not take the bonus out, so the program itself has to see that it
                 // was paid already; paid twice, it would show as a difference.
                 berek(kie, Egyben);
                 egyediUjra(kie);
                 berekUjra(kie);
             }},
            {"előbb a jutalom",
             [&](const Szemely &kie) {
                 jutalom(kie);
                 berek(kie);
             }},
            {"jutalomként, és a bér újra",
             [&](const Szemely &kie) {
                 berek(kie);
                 jutalom(kie);
                 berekUjra(kie);
             }},
            {"visszavett és újra kifizetett jutalom",
             [&](const Szemely &kie) {
                 berek(kie);
                 // 150'000 and then -50'000 come to the 100'000 of JUTALOM.
                 jutalom(kie, 1.5 * JUTALOM);
                 jutalom(kie, -0.5 * JUTALOM);
             }},
        };
        std::vector<Osszegek> elso;
        for (const auto &[mi, fizetes] : MODOK) {
            // A directory for each way keeps its payrolls away from those of the others. The list
            // of people is emptied along with it, so numbering starts at 1 again.
            CegKonyvtar = QString("CEG%1").arg(++m_cegek);
            QDir(MunkaKonyvtar).mkpath(CegKonyvtar + '/' + AktualisEv);
            tablak();
            szemelyek.clear();
            // Has to bring the same people in the same order each time, since the results are
            // compared by their place in the list.
            belepnek();
            std::vector<Osszegek> most;
            for (const Szemely &kie : szemelyek) {
                fizetes(kie);
                most.push_back(szemelye(kie));
            }
            // The company comes last, when everybody has been paid, and stands behind the people
            // in the list.
            most.push_back(cege());
            if (elso.empty())
                elso = most;
            // Several payrolls round more often than one, so each amount of a person may differ by
            // 2 forints. For the company the limit is one forint for each person: 8 with eight
            // people.
            for (std::size_t i = 0; i < szemelyek.size(); ++i)
                egyezik(elso[i], most[i], szemelyek[i].ki + ", " + mi, 2);
            egyezik(elso.back(), most.back(), QString("a cég, ") + mi, double(szemelyek.size()));
        }
    }

    // People put together at random, of what changes how the amounts of a month are divided
    void veletlenEmberek(unsigned mag)
    {
        SCOPED_TRACE(mag);
        // The seed gives the month, too: 56 % 12 is 8, which makes September, and 110 leaves 2,
        // which makes March.
        honap = 1 + int(mag % 12);
        egyforma([=, this] {
            // Made anew from the seed for each way, so that the same people join each time; a
            // generator kept outside would go on to others.
            std::mt19937 veletlen(mag);
            for (int i = 0; i < 8; ++i)
                veletlenEmber(veletlen);
        });
    }
    void veletlenEmber(std::mt19937 &veletlen);

    int honap = 9;
    std::vector<Szemely> szemelyek;

private:
    struct Orak : SzamfejtesKerdesek {
        double ledolgozott = 0;
        double szorzo(const QString &, const QString &kerdes, double alap) override
        {
            // A question about monthly hours gets what fizet has counted, one without a text gets
            // 10, and the rest keep the value offered.
            return kerdes.startsWith("Havi munkaóra") ? ledolgozott : kerdes.isEmpty() ? 10 : alap;
        }
    } m_orak;
    int m_cegek = 0;
    // Taken from the fields of the base class before the constructor's body or a test can change
    // them.
    const std::tuple<DOLGtype, JVtype, JVMtype> m_alap{dolgozo, jogviszony, munkakor};
};

// Draws one person and stores them. What a seed brings depends on the order of the draws, and a
// condition that fails before ritkan is reached draws nothing. A draw added, removed or moved
// therefore changes what follows it. ki collects what was drawn, for the message about a
// difference.
void IkerHonapok::veletlenEmber(std::mt19937 &veletlen)
{
    QString ki = QString::number(szemelyek.size() + 1) + ". dolgozó";
    // A plain remainder, because the distributions of the standard library may give other numbers
    // with another implementation, while mt19937 gives the same everywhere.
    const auto valamelyik = [&](int hany) { return int(veletlen() % unsigned(hany)); };
    const auto ritkan = [&](int hanybol, const QString &mi) { // one of so many
        const bool igen = valamelyik(hanybol) == 0;
        ki += igen ? ", " + mi : QString();
        return igen;
    };
    // From 2 to 27, so the day before is in the same month and the day exists in February, too.
    const auto egyNap = [&] { return 2 + valamelyik(26); };

    struct Fajta {
        Integer jelleg;
        const char *kod;
        Integer jvfajt = FoglMod::Normal, nyugdijas = Nyugdijas::Nem;
    };
    const Integer kartya = FoglMod::StartMasfel + valamelyik(FoglMod::Rehab);
    // Each row has one chance in eleven; what stands here twice comes up twice as often.
    const Fajta FAJTAK[] = {
        {Jelleg::Munkaviszony, "1101"},
        {Jelleg::Munkaviszony, "1101"},
        {Jelleg::Munkaviszony, "1101", kartya},
        {Jelleg::Munkaviszony, "1101", kartya},
        {Jelleg::Munkaviszony, "1141", FoglMod::EKHO},
        {Jelleg::NyugdijasMunkaviszony, "1101", FoglMod::Normal, Nyugdijas::Oregsegi},
        {Jelleg::NyugdijasTag, "1201", FoglMod::Normal, Nyugdijas::Oregsegi},
        {Jelleg::Megbizas, "1251"},
        {Jelleg::FofoglalkozasuTag, "1201"},
        {Jelleg::FofoglalkozasuTag, "1201"},
        {Jelleg::EV, "1202"},
    };
    const Fajta fajta = FAJTAK[valamelyik(std::size(FAJTAK))];
    // Compared as text, since two const char pointers would be compared by address. A pensioner
    // paid with 1101 counts as ber as well.
    const bool ber = fajta.kod == std::string_view("1101"), kartyas = fajta.jvfajt == kartya;
    const Integer bermod = ber ? valamelyik(5) : Bermod::HaviDijas;
    // From 60'000 to 450'000 in steps of 10'000. Where the pay goes by the hour, this is divided
    // by 174: 60'000 makes about 345.
    const double havi = 60'000 + 10'000 * valamelyik(40);
    const double osszeg = Egyike(bermod, {Bermod::Oradijas, Bermod::OraEsTelj}) ? Kerekites(0, havi / 174) : havi;
    ki +=
        QString(", jelleg %1, mód %2, bérforma %3, %4 Ft").arg(fajta.jelleg).arg(fajta.jvfajt).arg(bermod).arg(osszeg);
    const int gyerek = valamelyik(4);
    // Where the tax base uses up the allowance, the order decides what the contributions get of it; the sum of tax and
    // contributions stays.
    const bool jarulekraIs = gyerek == 3 && havi <= 150'000 && ritkan(2, "járulékra is");
    // The day on which the second job begins, or 0 if there is none.
    const int valtas = ber && !jarulekraIs && ritkan(4, "munkakörváltás") ? egyNap() : 0;
    const bool masikJogviszony = fajta.nyugdijas == Nyugdijas::Nem && !jarulekraIs && ritkan(4, "másik jogviszony");

    // Stored without a name, because ki still grows in the callback and after it; it is set at the
    // end.
    Szemely &uj = szemely({}, fajta.kod, osszeg, [&](Szemely &kie) {
        if (fajta.jvfajt == FoglMod::EKHO)
            kie.jutalom = "1143";
        dolgozo.ny_fajta = fajta.nyugdijas;
        jogviszony.jelleg = fajta.jelleg;
        jogviszony.jvfajt = fajta.jvfajt;
        munkakor.bermod = bermod;
        // With a change of job the entry is on the first of the month, as a later day could fall
        // after the end of the first job. A change on the 10th gives one job from 1 to 9 and
        // another from 10.
        if (ritkan(8, "hó közben lép be"))
            jogviszony.belep = munkakor.ervkezd = NapSzoveg(honap, valtas ? 1 : egyNap());
        if (valtas)
            munkakor.ervvege = NapSzoveg(honap, valtas - 1);
        if (kartyas) {
            // The start is the 27th at the latest and the end the 28th, so the card's dates stay
            // in order even if both are drawn.
            jogviszony.spkezd = ritkan(4, "kártya hó közben") ? NapSzoveg(honap, egyNap()) : "2017.08.01";
            jogviszony.spvege = ritkan(4, "lejáró kártya") ? NapSzoveg(honap, 28) : "2019.07.31";
        }
        if (gyerek) {
            jogviszony.csalkedv = jarulekraIs                     ? CsalKedv::AdoEsJarulek
                                  : ritkan(4, "családi letiltva") ? CsalKedv::Letiltva
                                                                  : CsalKedv::CsakAdo;
            ki += QString(", %1 gyerek").arg(gyerek);
            gyerekek(gyerek);
        }
        if (ritkan(4, "első házas")) {
            jogviszony.ehfajta = ElsoHazasKedv::Egyedul;
            jogviszony.ehosszeg = 33'335;
            jogviszony.EHervdat = "01.01";
        }
        if (ritkan(8, "letiltás")) {
            TKtype letiltas;
            letiltas.ssz = dolgozo.ssz;
            letiltas.hatsz = JobbraToltes("1/2018", 20);
            letiltas.hmin = 20'000;
            TKfile.munka().hozzafuz(letiltas);
        }
        if (ritkan(8, "pénztár")) {
            NYPtype nyugdij;
            nyugdij.ssz = dolgozo.ssz;
            nyugdij.jelleg = PenztarJelleg::Onkentes;
            nyugdij.djarft = 5'000;
            nyugdij.mjarszaz = 3;
            NYPfile.munka().hozzafuz(nyugdij);
        }
        // Each code is drawn by itself, so one person may have several. The class name is needed
        // because the bool ber hides the method here.
        for (const auto &[kod, ertek] :
             {std::pair("8507", 60'000.0), {"8516", 70'000}, {"8505", 9'000}, {"1571", 30'000}})
            if (ritkan(8, kod))
                SzamfejtesProba::ber(kod, ertek);
        if (!valtas && !masikJogviszony && ritkan(8, "6204")) // takes the tax of its own wage table alone
            SzamfejtesProba::ber("6204", 6'900);
        if (ber && !kartyas && ritkan(4, "4408"))
            SzamfejtesProba::ber("4408", 19.5);
    });
    if (!kartyas && ritkan(4, "távollét")) { // days that a card's first payroll does not know of yet lower the next one
        const int tol = egyNap();
        const Integer napok[] = {NapKod::Szabadsag, NapKod::FizetesNelkuli, NapKod::Betegszabadsag, NapKod::Tappenz};
        // Possible only now, as szemely fills allasok after the callback. fizet uses these six
        // days when it makes the working time.
        uj.allasok[0].tavollet = {{tol, tol + 5, napok[valamelyik(4)]}};
    }
    if (valtas) {
        // munkakor still holds the first job, so only the number, the hours and the dates are
        // changed. The bonus stays with the first job.
        munkakor.JVMssz = 2;
        munkakor.napiora = 4;
        munkakor.hetiora = 20;
        std::tie(munkakor.ervkezd, munkakor.ervvege) = std::tuple(NapSzoveg(honap, valtas), UresDatum);
        allas(uj, fajta.kod, osszeg);
    }
    if (masikJogviszony) {
        // dolgozo keeps what was drawn, while relationship and job start afresh and need the
        // person's number again.
        std::tie(std::ignore, jogviszony, munkakor) = m_alap;
        jogviszony.ssz = munkakor.ssz = dolgozo.ssz;
        jogviszony.jvssz = munkakor.jvssz = 2;
        jogviszony.jelleg = Jelleg::MellekTag;
        JVfile.munka().hozzafuz(jogviszony);
        allas(uj, "1201", 100'000);
    }
    uj.ki = ki;
}
} // namespace

TEST_F(IkerHonapok, ber_es_jutalom)
{
    egyforma([&] {
        // This person has all that divides the net pay at once: garnishment, two funds, two bank
        // accounts and the allowance for two children.
        szemely("letiltás, pénztár, bankszámlák, gyermekek", "1101", 300'000, [&](Szemely &) {
            gyerekek(2);
            TKtype letiltas;
            letiltas.ssz = dolgozo.ssz;
            letiltas.hatsz = JobbraToltes("1/2018", 20);
            letiltas.hmin = 40'000;
            TKfile.munka().hozzafuz(letiltas);
            NYPtype nyugdij;
            nyugdij.ssz = dolgozo.ssz;
            nyugdij.jelleg = PenztarJelleg::Onkentes;
            nyugdij.djarft = 5'000;
            NYPfile.munka().hozzafuz(nyugdij);
            // One variable serves for both records, so the amount of the first is cleared before
            // the second is stored; the same goes for fixft below.
            nyugdij.djarft = 0;
            nyugdij.mjarft = 10'000;
            NYPfile.munka().hozzafuz(nyugdij);
            DBtype szamla;
            szamla.ssz = dolgozo.ssz;
            szamla.szla = "11111111-11111111-11111111";
            szamla.fixft = 60'000;
            DBfile.munka().hozzafuz(szamla);
            szamla.szla = "22222222-22222222-22222222";
            szamla.fixft = 0;
            szamla.szaz = 100;
            DBfile.munka().hozzafuz(szamla);
        });
        szemely("nyugdíjas munkavállaló", "1101", 200'000, [&](Szemely &) {
            jogviszony.jelleg = Jelleg::NyugdijasMunkaviszony;
            dolgozo.ny_fajta = 1;
        });
        szemely("társas vállalkozó", "1201", 150'000,
                [&](Szemely &) { jogviszony.jelleg = Jelleg::FofoglalkozasuTag; });
        szemely("mellékfoglalkozású tag", "1201", 150'000, [&](Szemely &) { jogviszony.jelleg = Jelleg::MellekTag; });
        szemely("nyugdíjas tag", "1201", 150'000, [&](Szemely &) {
            jogviszony.jelleg = Jelleg::NyugdijasTag;
            dolgozo.ny_fajta = 1;
        });
        szemely("megbízott", "1251", 200'000, [&](Szemely &) { jogviszony.jelleg = Jelleg::Megbizas; });
        szemely("EKHO", "1141", 300'000, [&](Szemely &uj) {
            jogviszony.jvfajt = FoglMod::EKHO;
            // Has to be set in the callback, since szemely stores the bonus under this code right
            // after the job.
            uj.jutalom = "1143";
        });
        szemely("START kártya", "1101", 240'000, [&](Szemely &) {
            jogviszony.jvfajt = FoglMod::StartKetszeres;
            jogviszony.spkezd = "2018.01.01";
            jogviszony.spvege = "2019.12.31";
        });
        szemely("rehabilitációs kártya", "1101", 240'000, [&](Szemely &) {
            jogviszony.jvfajt = FoglMod::Rehab;
            jogviszony.spkezd = "2018.01.01";
        });
        szemely("55 év feletti, négy órában", "1101", 90'250, [&](Szemely &) {
            munkakor.napiora = 4;
            munkakor.hetiora = 20;
            ber("4408", 19.5);
        });
    });
}

// Other seeds come to the same, too; these bring many kinds of people together.
TEST_F(IkerHonapok, veletlen_emberek)
{
    veletlenEmberek(56);
}

TEST_F(IkerHonapok, veletlen_emberek_kivas_cegben)
{
    // Holds for all ways of paying, the standard included, so the ways are compared within the
    // same tax mode.
    CONFIGrek.adomod = Adozas::Kiva;
    veletlenEmberek(110);
}
