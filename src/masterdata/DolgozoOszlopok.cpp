#include "masterdata/DolgozoOszlopok.h"
#include "rules/Kodtablak.h"
#include "store/Datumok.h"
#include "store/Hozzaferes.h"
#include "store/Kozteruletek.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
enum Tarolas { Vagva, Toltve }; // as on the employee's sheet

// A spreadsheet would calculate what begins like a formula. The import takes the first apostrophe off again.
QString cella(const QString &ertek)
{
    static const QRegularExpression KEPLET("^[=+\\-@']");
    return ertek.contains(KEPLET) ? "'" + ertek : ertek;
}

template <int N> DolgozoOszlop szoveg(const char *fej, ShortString<N> DOLGtype::*mezo, Tarolas tarolas = Vagva)
{
    return {fej, [=](const DOLGtype &d) { return cella(SzokozTorles(d.*mezo)); },
            [=](DOLGtype &d, const QString &ertek) {
                d.*mezo = tarolas == Toltve ? JobbraToltes(ertek, N) : ertek;
                return (d.*mezo).szoveg().trimmed() == ertek; // it has room, and letters that are known
            }};
}

// The apostrophe keeps a spreadsheet from taking an identifier for a number.
template <int N>
DolgozoOszlop azonosito(const char *fej, ShortString<N> DOLGtype::*mezo, bool (*jo)(const QString &) = nullptr,
                        Tarolas tarolas = Vagva)
{
    return {fej, [=](const DOLGtype &d) { return "'" + SzokozTorles(d.*mezo); },
            [=, be = szoveg(fej, mezo, tarolas).be](DOLGtype &d, const QString &ertek) {
                return be(d, ertek) && (ertek.isEmpty() || !jo || jo(ertek));
            }};
}

// Written as on the card too, in threes.
DolgozoOszlop tajSzam()
{
    DolgozoOszlop oszlop = azonosito("TAJ szám", &DOLGtype::tajszam, TAJellenorzes);
    oszlop.be = [be = oszlop.be](DOLGtype &d, QString ertek) {
        static const QRegularExpression TAGOLAS("[\\s-]");
        return be(d, ertek.remove(TAGOLAS));
    };
    return oszlop;
}

DolgozoOszlop datum(const char *fej, ShortString<10> DOLGtype::*mezo)
{
    return {fej, szoveg(fej, mezo).ki, [=](DOLGtype &d, QString ertek) {
                if (ertek.size() == 11 && ertek.endsWith('.'))
                    ertek.chop(1);
                d.*mezo = ertek.isEmpty() ? UresDatum : ertek;
                return ertek.isEmpty() || DatumLetezik(ertek);
            }};
}

// An empty cell leaves what a new employee has.
template <class Szam> DolgozoOszlop szam(const char *fej, Szam DOLGtype::*mezo, double legnagyobb)
{
    return {fej, [=](const DOLGtype &d) { return SzamSzoveg(Kerekites(0, d.*mezo)); },
            [=](DOLGtype &d, const QString &ertek) {
                if (ertek.isEmpty())
                    return true;
                static const QRegularExpression SZAM("^\\d{1,3}([.,]\\d+)?$");
                const double x = SZAM.match(ertek).hasMatch() ? SzovegbolSzam(ertek) : legnagyobb + 1;
                d.*mezo = Szam(x);
                return x <= legnagyobb;
            }};
}

DolgozoOszlop lista(const char *fej, Integer DOLGtype::*mezo, const QStringList &tetelek)
{
    return {fej, [=](const DOLGtype &d) { return SzokozTorles(tetelek.value(d.*mezo)); },
            [=](DOLGtype &d, const QString &ertek) {
                if (ertek.isEmpty())
                    return true;
                for (Integer i = 0; i < tetelek.size(); ++i)
                    if (SzokozTorles(tetelek[i]).compare(ertek, Qt::CaseInsensitive) == 0) {
                        d.*mezo = i;
                        return true;
                    }
                return false;
            }};
}

DolgozoOszlop kozterulet(const char *fej, Integer DOLGtype::*mezo)
{
    DolgozoOszlop oszlop = lista(fej, mezo, KozteruletJellegek);
    oszlop.ki = [=](const DOLGtype &d) { return KozteruletNev(d.*mezo); };
    return oszlop;
}

DolgozoOszlop igenNem(const char *fej, Boolean DOLGtype::*mezo)
{
    return {fej, [=](const DOLGtype &d) { return d.*mezo ? "True" : "False"; },
            [=](DOLGtype &d, const QString &ertek) {
                static const QStringList IGEN{"true", "igaz", "1"}, NEM{"", "false", "hamis", "0"};
                d.*mezo = IGEN.contains(ertek.toLower());
                return d.*mezo || NEM.contains(ertek.toLower());
            }};
}
} // namespace

const std::vector<DolgozoOszlop> &DolgozoOszlopok()
{
    using D = DOLGtype;
    static const std::vector<DolgozoOszlop> OSZLOPOK{
        // A new employee gets a number of his own.
        {"SSz", [](const D &d) { return QString::number(d.ssz); }, [](D &, const QString &) { return true; }},
        azonosito("Adóazonosító", &D::adoazon, AdoazonositoEllenorzes),
        szam("Neme", &D::neme, 2),
        szoveg("Állampolgárság", &D::allamp),
        azonosito("Adószám", &D::adoszam),
        azonosito("Személyi szám", &D::szemszam),
        lista("Nyugdíj státusz", &D::ny_fajta, NyugdijasStatuszok),
        igenNem("Külföldi", &D::kulfoldi),
        szoveg("Külf.állam", &D::kulf_all),
        szoveg("Ingatlan tul.köz.", &D::tul_adosz),
        szoveg("Nyugdíjas törzsszám", &D::torzs_sz),
        szoveg("Őstermelő ig.", &D::ostermsz),
        szoveg("Családi gazdaság", &D::csalgazd),
        szoveg("Vidékfejl.reg", &D::reg_szam),
        szoveg("TB fiz.adószáma", &D::tbfiz_adosz),
        szoveg("TB fiz.neve", &D::tbfiz_nev),
        szoveg("Titulus", &D::titulus1, Toltve),
        szoveg("Vezetéknév", &D::vez_nev1, Toltve),
        szoveg("Keresztnév", &D::ker_nev1, Toltve),
        szoveg("Előző titulus", &D::titulus2, Toltve),
        szoveg("Előző vez.név", &D::vez_nev2, Toltve),
        szoveg("Előző ker.név", &D::ker_nev2, Toltve),
        szoveg("Szül.vez.név", &D::vez_nev3, Toltve),
        szoveg("Szül.ker.név", &D::ker_nev3, Toltve),
        szoveg("Anyja vez.név", &D::avez_nev, Toltve),
        szoveg("Anyja ker.név", &D::aker_nev, Toltve),
        szoveg("Szül.hely", &D::szulhely, Toltve),
        datum("Szül.idő", &D::szulido),
        tajSzam(),
        azonosito("ID kártya", &D::idkartya),
        szoveg("Okt.azonosító", &D::okt_azon, Toltve),
        szoveg("Áll.irszám", &D::all_irsz),
        szoveg("Áll.város", &D::all_varos),
        szoveg("Áll.közter", &D::all_utca),
        kozterulet("Áll.köz.jell", &D::all_jell),
        szoveg("Áll.házszám", &D::all_hazsz),
        szoveg("Áll.épület", &D::all_epul),
        szoveg("Áll.lh", &D::all_lh),
        szoveg("Áll.szint", &D::all_em),
        szoveg("Áll.ajtó", &D::all_ajto),
        szoveg("Lev.irszám", &D::lev_irsz),
        szoveg("Lev.város", &D::lev_varos),
        szoveg("Lev.közter", &D::lev_utca),
        kozterulet("Lev.köz.jell", &D::lev_jell),
        szoveg("Lev.házszám", &D::lev_hazsz),
        szoveg("Lev.épület", &D::lev_epul),
        szoveg("Lev.lh", &D::lev_lh),
        szoveg("Lev.szint", &D::lev_em),
        szoveg("Lev.ajtó", &D::lev_ajto),
        szoveg("Tart.irszám", &D::th_irsz),
        szoveg("Tart.város", &D::th_varos),
        szoveg("Tart.közter", &D::th_utca),
        kozterulet("Tart.köz.jell", &D::th_jell),
        szoveg("Tart.házszám", &D::th_hazsz),
        szoveg("Tart.épület", &D::th_epul),
        szoveg("Tart.lh", &D::th_lh),
        szoveg("Tart.szint", &D::th_em),
        szoveg("Tart.ajtó", &D::th_ajto),
        szoveg("Telefon", &D::telefon),
        szoveg("Mobil", &D::mobil),
        azonosito("Szig.szám", &D::szigszam, nullptr, Toltve),
        lista("Okm.fajta", &D::szigfajta, OkmanyFajtak),
        lista("Adózás mód", &D::adozasmod, AdozasModok),
        szam("Betegszab", &D::betegszaz, 100),
        szam("Táppémz", &D::tappenzszaz, 100),
        datum("Köv.felülvizsg.", &D::orvfelulv),
        szam("Csökk.munkakép.", &D::csokkszaz, 100),
        lista("Végzettség", &D::isk_vegz, IskolaiVegzettsegek),
    };
    return OSZLOPOK;
}
