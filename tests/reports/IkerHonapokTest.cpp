#include "TablaSorok.h"
#include "exchange/BankExport.h"
#include "payroll/SzamfejtesProba.h"
#include "payroll/Tarolas.h"
#include "payslips/UtalasTabla.h"
#include "reports/AdoEsJarulekAlapok.h"
#include "reports/JarulekEsAdoTabla.h"
#include "reports/JovedelemEsJarulek.h"
#include "rules/Szabalyok.h"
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
        valaszok.igenek = {"A vállalkozó ", "Kezeljem a családi kedvezményt"};
    }

    struct Szemely {
        QString ki;
        const char *jutalom = "1154";
        DOLGtype dolgozo = {};
        JVtype jogviszony = {};
        JVMtype munkakor = {};
    };
    // An employee who gets this wage and the bonus. What is special is set before it is stored.
    void szemely(
        const QString &ki, const char *kod, double osszeg,
        const std::function<void(Szemely &)> &adatok = [](Szemely &) {})
    {
        std::tie(dolgozo, jogviszony, munkakor) = m_alap;
        dolgozo.ssz = jogviszony.ssz = munkakor.ssz = Integer(szemelyek.size()) + 1;
        Szemely uj{ki};
        adatok(uj);
        felvesz(dolgozo.ssz);
        ber(kod, osszeg);
        ber(uj.jutalom, JUTALOM);
        uj.dolgozo = dolgozo;
        uj.jogviszony = jogviszony;
        uj.munkakor = munkakor;
        szemelyek.push_back(uj);
    }

    enum Mit { Egyben, Ber, Jutalom };
    void fizet(int honap, const Szemely &kie, Integer modszer, Mit mit)
    {
        munkakor = kie.munkakor;
        HMItype ido;
        if (modszer == Modszer::Normal) {
            ido = munkaido(honap);
            HMIfile.munka(honap).hozzafuz(ido);
        }
        SzamfejtesAlap alap = SzamfejtesAdatok().alap(honap, modszer, kie.dolgozo, kie.jogviszony, kie.munkakor, ido);
        if (modszer <= Modszer::Egyedi)
            for (MunkaTetel &t : alap.tetelek)
                if (t.noveli && mit != Egyben)
                    t.jelolt = t.kod.kezdodik(kie.jutalom) == (mit == Jutalom);
        Elozmenyek elozmenyek;
        Szamfejtes sz = Szamfejt(alap, *kerdesek, elozmenyek);
        SzamfejtesTarolasa(alap, sz);
    }
    void jutalom(int honap, const Szemely &kie, double osszeg = JUTALOM)
    {
        valaszok.ertekek["Jutalom számítás alapja"] = QString::number(osszeg);
        valaszok.ertekek["EKHO jutalom, prémium számítás alapja"] = QString::number(osszeg);
        fizet(honap, kie, Modszer::Jutalom, Jutalom);
    }
    static void torol(int honap, const Szemely &kie, Integer modszer)
    {
        const std::vector<BJtype> fejek = [&] {
            const auto mind = BJfile.munka(honap).rekordok();
            return std::vector<BJtype>(mind.begin(), mind.end());
        }();
        for (const BJtype &f : fejek)
            if (f.ssz == kie.dolgozo.ssz && f.modszer == modszer)
                SzamfejtesTorlese(honap, kie.jogviszony, f, true);
    }

    // What a month came to, by name
    using Osszegek = std::map<QString, double>;
    static Osszegek szemelye(int honap, const Szemely &kie)
    {
        const HonapAdatok ho(honap);
        const Torveny &torveny = TorvenyEkkor(honap);
        Osszegek o;
        for (const BJtype &f : ho.fejek(kie.jogviszony)) {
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
                if (t.kod.kezdodik("2", "3"))
                    o["jogcím " + SzokozTorles(t.kod)] += t.sz_ert;
        }
        for (const TKMtype &m : ho.levonasok(kie.jogviszony))
            o["letiltás"] += m.osszeg;
        for (const DUtype &utalas : BerUtalasok({.honap = honap}))
            if (utalas.ssz == kie.dolgozo.ssz)
                o["utalás " + utalas.szamlaszam] += utalas.osszeg;
        return o;
    }
    // A payroll stands on the sheet of social tax allowances or beside it: whether it got one itself decides.
    static QString bevallottOsszeg(int mezo)
    {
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
    Osszegek cege(int honap) const
    {
        Osszegek o;
        TablaFeltoltes(UTALfile.munka(), HonapAdatok(honap), TorzsAdatok(), {});
        for (const UTALtype &sor : UTALfile.munka().rekordok())
            o["utalandó " + sor.kod] = sor.osszegek[honap].havi;
        const auto felvesz = [&](const char *mi, const std::vector<double> &oszlopok) {
            for (std::size_t i = 0; i < oszlopok.size(); ++i)
                o[mi + QString(" %1. oszlop").arg(i)] = oszlopok[i];
        };
        felvesz("alapok", sor(lap([=](auto &ny) { AdoEsJarulekAlapok(ny, {{honap, honap}}); }), "Összesen :"));
        felvesz("jövedelem", sor(lap([=](auto &ny) {
                                     JovedelemEsJarulek(ny, {.honapok = {honap, honap}});
                                 }),
                                 "Összesen:"));
        const auto bevallas = [](const ExportValasztas &v, ExportMenet &menet) { HaviBevallas(v, menet); };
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
    static void egyezik(const Osszegek &kell, Osszegek van, const QString &mi)
    {
        QString elteres;
        Osszegek mind = kell;
        mind.insert(van.begin(), van.end());
        for (const auto &[nev, osszeg] : mind) {
            const auto masik = kell.find(nev);
            const double ennyi = masik == kell.end() ? 0 : masik->second;
            if (std::abs(van[nev] - ennyi) > 1)
                elteres += QString("\n  %1: %2, not %3").arg(nev).arg(van[nev]).arg(ennyi);
        }
        EXPECT_TRUE(elteres.isEmpty()) << qPrintable(mi + elteres);
    }

    std::vector<Szemely> szemelyek;
    // Pays all of them in each way, a month each.
    void egyforma()
    {
        const struct {
            const char *mi;
            std::function<void(int honap, const Szemely &kie)> fizetes;
        } HONAPOK[] = {
            {"egy számfejtésben", [&](int h, const Szemely &kie) { fizet(h, kie, Modszer::Normal, Egyben); }},
            {"egyedi számfejtésben",
             [&](int h, const Szemely &kie) {
                 fizet(h, kie, Modszer::Normal, Ber);
                 fizet(h, kie, Modszer::Egyedi, Jutalom);
             }},
            {"jutalomként",
             [&](int h, const Szemely &kie) {
                 fizet(h, kie, Modszer::Normal, Ber);
                 jutalom(h, kie);
             }},
            {"előbb a jutalom",
             [&](int h, const Szemely &kie) {
                 jutalom(h, kie);
                 fizet(h, kie, Modszer::Normal, Ber);
             }},
            {"a bér újra",
             [&](int h, const Szemely &kie) {
                 fizet(h, kie, Modszer::Normal, Ber);
                 jutalom(h, kie);
                 torol(h, kie, Modszer::Normal);
                 fizet(h, kie, Modszer::Normal, Ber);
             }},
            {"visszavett és újra kifizetett jutalom",
             [&](int h, const Szemely &kie) {
                 fizet(h, kie, Modszer::Normal, Ber);
                 jutalom(h, kie, 1.5 * JUTALOM);
                 jutalom(h, kie, -0.5 * JUTALOM);
             }},
        };
        std::vector<Osszegek> elso;
        int honap = 0;
        for (const auto &[mi, fizetes] : HONAPOK) {
            ++honap;
            for (std::size_t i = 0; i < szemelyek.size(); ++i) {
                fizetes(honap, szemelyek[i]);
                const Osszegek o = szemelye(honap, szemelyek[i]);
                if (honap == 1)
                    elso.push_back(o);
                egyezik(elso[i], o, szemelyek[i].ki + ", " + mi);
            }
            if (honap == 1)
                elso.push_back(cege(honap));
            egyezik(elso.back(), cege(honap), mi);
        }
    }

    // People put together at random, of what changes how the amounts of a month are divided
    void veletlenEmberek(unsigned mag)
    {
        std::mt19937 veletlen(mag);
        const auto valamelyik = [&](int hany) { return int(veletlen() % unsigned(hany)); };
        struct Fajta {
            Integer jelleg;
            const char *kod;
        };
        constexpr Fajta FAJTAK[] = {{Jelleg::Munkaviszony, "1101"},
                                    {Jelleg::Munkaviszony, "1101"},
                                    {Jelleg::FofoglalkozasuTag, "1201"},
                                    {Jelleg::EV, "1202"}};
        for (int i = 0; i < 8; ++i) {
            const Fajta fajta = FAJTAK[valamelyik(4)];
            const double osszeg = 60'000 + 10'000 * valamelyik(40);
            szemely({}, fajta.kod, osszeg, [&](Szemely &uj) {
                uj.ki = QString("mag %1, jelleg %2, %3 Ft").arg(mag).arg(fajta.jelleg).arg(osszeg);
                jogviszony.jelleg = fajta.jelleg;
                if (const int gyerek = valamelyik(4)) {
                    // Where the tax base uses up the allowance, the order decides what the contributions get of it; the
                    // sum of tax and contributions stays.
                    const bool jarulekraIs = gyerek == 3 && osszeg <= 150'000 && valamelyik(2) == 0;
                    jogviszony.csalkedv = jarulekraIs     ? CsalKedv::AdoEsJarulek
                                          : valamelyik(3) ? CsalKedv::CsakAdo
                                                          : CsalKedv::Letiltva;
                    uj.ki += QString(", %1 gyerek (%2)").arg(gyerek).arg(jogviszony.csalkedv);
                    CSALSZABtype csalad;
                    csalad.ssz = dolgozo.ssz;
                    for (int gy = 1; gy <= gyerek; ++gy) {
                        csalad.eltart[gy] = 1;
                        csalad.mert[gy] = gyerek == 3 ? 220'000 : 66'670 * gyerek;
                    }
                    CSALSZABfile.munka().hozzafuz(csalad);
                }
                if (valamelyik(4) == 0) {
                    jogviszony.ehfajta = 1;
                    jogviszony.ehosszeg = 33'335;
                    jogviszony.EHervdat = "01.01";
                    uj.ki += ", első házas";
                }
                const Integer kartya = valamelyik(FoglMod::Rehab + 1);
                if (fajta.jelleg == Jelleg::Munkaviszony && kartya != FoglMod::Normal) {
                    jogviszony.jvfajt = kartya;
                    jogviszony.spkezd = "2017.08.01";
                    jogviszony.spvege = "2019.07.31";
                    uj.ki += ", kártya " + QString::number(kartya);
                } else if (fajta.jelleg == Jelleg::Munkaviszony) {
                    constexpr std::pair<const char *, double> SZOCHO_KEDVEZMENYEK[] = {
                        {"4401", 9.75}, {"4405", 19.5}, {"4408", 19.5}, {"4410", 19.5}, {"4411", 9.75}, {"4416", 9.75}};
                    const auto [kod, szazalek] = SZOCHO_KEDVEZMENYEK[valamelyik(6)];
                    munkakor.napiora = valamelyik(2) ? 8 : 6;
                    munkakor.hetiora = 5 * munkakor.napiora;
                    ber(kod, szazalek);
                    uj.ki += QString(", %1 (%2 óra)").arg(kod).arg(munkakor.napiora);
                }
                for (const auto &[kod, ertek] : {std::pair("8507", 60'000), {"8516", 70'000}, {"8505", 9'000}})
                    if (valamelyik(4) == 0) {
                        ber(kod, ertek);
                        uj.ki += QString(", ") + kod;
                    }
            });
        }
        egyforma();
    }

private:
    const std::tuple<DOLGtype, JVtype, JVMtype> m_alap{dolgozo, jogviszony, munkakor};
};
} // namespace

TEST_F(IkerHonapok, ber_es_jutalom)
{
    szemely("letiltás, pénztár, bankszámlák, gyermekek", "1101", 300'000, [&](Szemely &) {
        jogviszony.csalkedv = CsalKedv::CsakAdo;
        CSALSZABtype csalad;
        csalad.ssz = dolgozo.ssz;
        csalad.eltart[1] = csalad.eltart[2] = 1;
        csalad.mert[1] = csalad.mert[2] = 225'000;
        CSALSZABfile.munka().hozzafuz(csalad);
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
    szemely("társas vállalkozó", "1201", 150'000, [&](Szemely &) { jogviszony.jelleg = Jelleg::FofoglalkozasuTag; });
    szemely("mellékfoglalkozású tag", "1201", 150'000, [&](Szemely &) { jogviszony.jelleg = Jelleg::MellekTag; });
    szemely("nyugdíjas tag", "1201", 150'000, [&](Szemely &) {
        jogviszony.jelleg = Jelleg::NyugdijasTag;
        dolgozo.ny_fajta = 1;
    });
    szemely("megbízott", "1251", 200'000, [&](Szemely &) { jogviszony.jelleg = Jelleg::Megbizas; });
    szemely("EKHO", "1141", 300'000, [&](Szemely &uj) {
        jogviszony.jvfajt = FoglMod::EKHO;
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

    egyforma();
}

TEST_F(IkerHonapok, veletlen_emberek)
{
    veletlenEmberek(1);
}

TEST_F(IkerHonapok, veletlen_emberek_kivas_cegben)
{
    CONFIGrek.adomod = Adozas::Kiva;
    veletlenEmberek(2);
}
