#include "masterdata/Letiltasok.h"
#include "payslips/BerlapIro.h"
#include "payslips/BerlapTorzs.h"
#include "payslips/Utalasok.h"
#include "rules/BerOsszegek.h"
#include "rules/Jogcimcsoportok.h"
#include "rules/Juttatasok.h"
#include "rules/Keresesek.h"
#include "store/Szamok.h"

// The way from the gross to what is paid out.

namespace
{
// ---- Which items ----

bool alapModosito(const JRtype &t)
{
    return t.sz_ert != 0 && t.kod.kezdodik("86");
}
bool nettohozAdando(const JRtype &t)
{
    return t.sz_ert != 0 && t.mibol == Mibol::Netto && t.noveli && !t.kod.kezdodik("81", "82", "85");
}
bool berenKivuli(const JRtype &t)
{
    return t.sz_ert != 0 && JuttatasPenztarralE(t.kod);
}
// Fringe benefits in money that stand in the header's additions to the net
bool nettobanJuttatas(const JRtype &t)
{
    return JuttatasSora(t.kod).kifizetes == Juttatas::Nettoban;
}
bool levonas(const JRtype &t)
{
    const bool csokkenti = !t.noveli && !t.foglalk &&
                           Egyike(t.mibol, {Mibol::Brutto, Mibol::SZJA, Mibol::SzochoAlap, Mibol::Nyugdijjarulek});
    return t.sz_ert != 0 && (csokkenti || t.kod.kezdodik("63"));
}
bool nettobolVonando(const JRtype &t)
{
    return t.sz_ert != 0 && !t.noveli && !t.foglalk && t.mibol == Mibol::Netto;
}

// ---- Lists of items ----

struct Lista {
    QString cim = {}; // a list without a title goes on with the one before it
    bool (*melyek)(const JRtype &);
    QChar (*jel)(const JRtype &) = [](const JRtype &) { return QChar('+'); };
    QString osszesen = {};             // no total without this label
    std::optional<double> osszeg = {}; // else that of the items
    QString behuzas = {};
};

// An allowance gives back what the other deductions take; what touches only the employer's tax has no sign.
QChar levonasJele(const JRtype &t)
{
    return Egyike(t.mibol, {Mibol::SZJA, Mibol::Nyugdijjarulek}) || t.kod.kezdodik("63") ? '+'
           : t.mibol == Mibol::SzochoAlap                                                ? ' '
                                                                                         : '-';
}

void tetelek(BerlapIro &iro, const Lista &lista)
{
    if (!lista.cim.isEmpty()) {
        iro.vastag(lista.cim);
        iro.vonal();
    }
    double osszeg = 0;
    for (const JRtype &t : iro.lap.tetelek)
        if (lista.melyek(t)) {
            iro.sor(OsszegSor(lista.behuzas + TetelSzoveg(t), lista.jel(t), t.sz_ert), TetelSzorzat(t));
            osszeg += t.sz_ert;
        }
    if (!lista.osszesen.isEmpty()) {
        iro.vonal();
        iro.vastag(OsszegSor(lista.osszesen, '+', lista.osszeg.value_or(osszeg)));
        iro.uresSor();
    }
}
} // namespace

void BerlapJuttatasok(BerlapIro &iro)
{
    const Berlap &lap = iro.lap;
    if (std::ranges::any_of(lap.tetelek, alapModosito))
        tetelek(iro, {.cim = iro.szoveg("Adó- és járulékalapot módosító tételek",
                                        "Artikel weiche ändern die Steuern und dia Sozialabgaben",
                                        "Items changing the tax and contribution bases"),
                      .melyek = [](const JRtype &t) { return alapModosito(t) && t.noveli; },
                      .osszesen = iro.szoveg("Összesen :", "Total :", "Total :"),
                      .behuzas = QString(6, ' ')});
    if (const double osszeg = Kerekites(2, lap.fej.nettohoz - TetelOsszeg(lap, nettobanJuttatas)); osszeg != 0)
        tetelek(iro, {.cim = iro.szoveg("Nettóhoz adandó tételek", "Zum Netto gerchnete Artikel",
                                        "Benefits paid with salary"),
                      .melyek = nettohozAdando,
                      .osszesen = iro.szoveg("Nettóhoz adandók összesen:", "Total:", "Total:"),
                      .osszeg = osszeg});
    if (std::ranges::any_of(lap.tetelek, berenKivuli))
        tetelek(iro, {.cim = iro.szoveg("Béren kívüli juttatások", "Nebenleistungen", "Fringe benefits"),
                      .melyek = berenKivuli,
                      .osszesen = iro.szoveg("Összesen :", "Total:", "Total:")});
}

namespace
{
// ---- Deductions ----

QString kedvezmenyezett(const Berlap &lap, const TKMtype &levonas)
{
    for (const TKtype &letiltas : lap.torzs->letiltasok(levonas))
        if (letiltas.hatsz == levonas.hatsz)
            return letiltas.kedvn;
    return {};
}

void letiltasok(BerlapIro &iro)
{
    auto levontak = iro.lap.levonasok | std::views::filter([](const TKMtype &l) { return LevontOsszeg(l) != 0; });
    const bool egyszerusitett = iro.lap.fej.efjell != EFJelleg::Nincs && !levontak.empty();
    if (egyszerusitett) {
        iro.vastag(iro.szoveg("Tartási kötelezettségek / Letiltások", "Informationen über Abzüge", "Deductions"), 0);
        iro.sor(Vonal(75), 0);
    }
    for (const TKMtype &l : levontak) {
        const QString szoveg = JobbraToltes(SzokozTorles(l.hatsz), 7) + " " + kedvezmenyezett(iro.lap, l);
        iro.sor(OsszegSor(FixSzelesseg(szoveg, 58), '-', l.osszeg) + " *");
    }
    if (egyszerusitett) {
        iro.sor(Vonal(75), 0);
        iro.vastag(
            OsszegSor(iro.szoveg("Kifizetendő:", "Total netto :", "Total net payable:"), ' ', Kifizetendo(iro.lap.fej)),
            0);
    }
}

void kulonFizetve(BerlapIro &iro, double osszeg)
{
    if (osszeg != 0)
        iro.vastag(OsszegSor("       " + iro.szoveg("* Külön elszámolt, vagy kifizetett összeg",
                                                    "* Getrennt bezahlt betrag", "* Paid separately"),
                             '-', osszeg));
}

// Returns how much goes to the bank accounts.
double utalasok(BerlapIro &iro, double kulon)
{
    const Berlap &lap = iro.lap;
    double osszeg = 0;
    for (const Utalas &utalas : Utalasok(lap.fej, kulon, lap.jogviszony, lap.torzs->honap(lap.honap), *lap.torzs)) {
        osszeg += utalas.osszeg;
        if (utalas.osszeg != 0)
            iro.sor(OsszegSor(iro.szoveg("         Utalás bankszámlára (", "  Referenz auf ein Bankkonto (",
                                         "         Bank transfer  (") +
                                  Szamlaszam(utalas.szamla.szla, utalas.szamla.iban) + ")",
                              '-', utalas.osszeg));
    }
    return osszeg;
}

// ---- From gross to net once more, as a summary ----

// Codes of what is added to the net, for the label of its sum.
QString nettohozKodok(const Berlap &lap)
{
    QStringList kodok;
    for (bool (*melyek)(const JRtype &) : {nettobanJuttatas, nettohozAdando})
        for (const JRtype &t : lap.tetelek)
            if (melyek(t))
                kodok += SzokozTorles(t.kod);
    return FixSzelesseg("(" + kodok.join(", ") + ")", 30);
}

// The two income taxes stand in one line or in two.
void adok(BerlapIro &iro, const QString &szoveg)
{
    const BJtype &f = iro.lap.fej;
    const QString kitoltve = szoveg.arg(SzamPonttal(10, 2, OsszevontSZJA(f)), SzamPonttal(10, 2, KulonadozoSZJA(f)));
    for (const QString &sor : kitoltve.split('\n'))
        iro.sor(sor);
}

// Returns what is left to pay in cash.
double osszesites(BerlapIro &iro, double utalva, NettonKivul kivul)
{
    const BJtype &f = iro.lap.fej;
    const double brutto = BruttoJovedelem(f), levonva = Levonasok(f);
    const double marad = brutto + f.nettohoz + kivul.cafeteria - levonva - utalva - kivul.kulonFizetve;
    const bool magyar = iro.nyelv == Nyelv::Magyar;
    const QString nettohoz = magyar ? "Nettóhoz adandó összesen : " + nettohozKodok(iro.lap)
                                    : iro.szoveg("", "Zum Netto gerechnete Artikel:", "Benefits paid with salary :");

    iro.vastag(
        OsszegSor(iro.szoveg("Bruttó jövedelem összesen:", "Total Bruttoertrag :", "Total Gross :"), '+', brutto));
    if (CONFIGrek.netto) {
        const auto osszeg = [&](const QString &szoveg, QChar jel, double x) {
            iro.vastag(OsszegSor(szoveg, jel, x, magyar ? 60 : 51));
        };
        // EKHO is booked among the other deductions.
        const double ekho = TetelOsszeg(iro.lap, [](auto &t) { return LevontEKHOE(t.kod); });
        const double bruttobol = levonva - f.egyeble + ekho;
        osszeg(iro.szoveg("Bruttóból vonandók:", "Total Abzüge:", "Deduction total:"), '-', bruttobol);
        adok(iro, iro.szoveg("- ebből összevont SZJA:   %1 különadózó SZJA: %2",
                             "- zusammengefasste ESt.:  %1 gesonderte ESt: %2",
                             "- PIT deducted :          %1 PIT special :   %2"));
        osszeg(iro.szoveg("Nettó jövedelem:", "Netto:", "Net payable:"), ' ', brutto - bruttobol);
        if (f.egyeble != 0)
            osszeg(iro.szoveg("Egyéb levonás összesen:", "Sonstige Abzüge:", "Other deductions:"), '-',
                   f.egyeble - ekho);
        if (f.nettohoz != 0)
            osszeg(nettohoz, '+', f.nettohoz - std::exchange(kivul.kulonFizetve, 0));
    } else {
        if (f.nettohoz != 0)
            iro.vastag(OsszegSor(nettohoz, '+', f.nettohoz));
        iro.vastag(
            OsszegSor(iro.szoveg("Levonások összesen:", "Total Abzüge:", "Total deductions :"), '-', levonva + utalva));
        adok(iro, iro.szoveg("- ebből összevont SZJA:   %1 különadózó SZJA: %2",
                             "- Davon kombinierte Einkommensteuer für Steuerzahler  %1\n"
                             "- Davon kombinierte Einkommensteuer für Zahler        %2",
                             "- of which PIT deducted                               %1\n"
                             "- of which PIT special                                %2"));
    }
    kulonFizetve(iro, kivul.kulonFizetve);
    iro.vonal();
    if (kivul.cafeteria != 0)
        iro.vastag(
            OsszegSor(iro.szoveg("Nettóhoz adandó cafeteria kifizetés:", "Zum Netto gerechnete Cafeteria Zahlungen:",
                                 "Cafeteria payments added to net:"),
                      '+', kivul.cafeteria));
    iro.vastag(OsszegSor(iro.szoveg("Nettó kifizetendő összesen:", "Total netto :", "Total net payable:"), ' ', marad));
    return marad;
}

void atvetel(BerlapIro &iro, double marad)
{
    iro.uresSor();
    if (iro.nyelv == Nyelv::Magyar && CONFIGrek.alairtilt == 1)
        return;
    iro.sor(iro.szoveg(marad > 0 ? "Bérszámfejtés egy példányát és kifizetendő összeget átvettem:"
                                 : "Bérszámfejtés egy példányát átvettem:",
                       "Ich habe eine kopie der Abrechnung und den fälligen Betrag erhalten:",
                       "I have received one copy of the payslip and the net payable amount:"));
    iro.uresSor();
    iro.sor(QString(50, ' ') + QString(22, '.'));
    iro.uresSor();
}
} // namespace

void BerlapNetto(BerlapIro &iro)
{
    const Berlap &lap = iro.lap;
    const bool egyszerusitett = lap.fej.efjell != EFJelleg::Nincs;
    const NettonKivul kivul = NettonKivuliek(lap.tetelek);
    if (!egyszerusitett)
        tetelek(iro, {.cim = iro.szoveg("Levonások részletezése", "Informationen über Abzüge", "Deductions"),
                      .melyek = levonas,
                      .jel = levonasJele});
    letiltasok(iro);
    for (const JRtype &t : lap.tetelek)
        if (AdoalapotCsokkentoTagdijE(t.kod)) // a negative item of the gross
            iro.sor(OsszegSor(TetelSzoveg(t), '-', 0 - t.sz_ert), TetelSzorzat(t));
    tetelek(iro, {.melyek = nettobolVonando, .jel = levonasJele});
    kulonFizetve(iro, kivul.kulonFizetve);

    double marad = 0;
    if (!egyszerusitett) {
        const double utalva = utalasok(iro, kivul.kulonFizetve);
        iro.vonal(0);
        iro.vastag(OsszegSor(iro.szoveg("Levonások összesen:", "Total Abzüge:", "Total Deductions :"), '-',
                             Levonasok(lap.fej) + utalva + kivul.kulonFizetve));
        iro.uresSor(2);
        marad = osszesites(iro, utalva, kivul);
    }
    atvetel(iro, marad);
}
