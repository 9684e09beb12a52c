#include "taxexport/M30Lapok.h"

#include "certificates/AdatlapTabla.h"
#include "certificates/Igazolas.h"
#include "rules/Keresesek.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

namespace
{
using enum EvesSorok::Oszlop;

const std::vector<NyomtatvanySor> OSSZEVONT = {
    {1, {"A munkaviszonyból származó bérjövedelem érdekképviseleti", "tagdíj nélkül"}},
    {2, {"Munkaviszonnyal kapcsolatos költségtérítés"}},
    {3, {"Külszolgálatért kapott jövedelem"}},
    {4, {"Más bérjövedelem"}},
    {5, {"Más nem önálló tevékenységből származó jövedelmek"}},
    {6, {"Nem önálló tevékenységgel kapcsolatos költségtérítés"}},
    {7, {"Önálló tevékenységből származó jövedelem"}},
    {8,
     {"A 7. sorból az ingatlan bérbeadásból származó jöv.", "(a 18.sor összegének számításakor nem figyelembe",
      "veendő sor)"}},
    {14, {"Egyéb jogcímen kapott jövedelem"}},
    {16,
     {"A kettős adózást kizáró egyezmény alapján külföldön", "adózott, de a külföldön megfizetett adó beszámításával",
      "belföldön is adóköteles jövedelem"}},
    {17, {"A kettős adózátatást kizáró egyezmény hiányában külföldön", "is adózott jövedelem"}},
    {18, {"Az összevont adóalapba tartozó jövedelmek összege"}},
};
const std::vector<NyomtatvanySor> ADOELOLEG = {{65, {"Levont adóelőleg összege"}}};
const std::vector<NyomtatvanySor> ELKULONULT = {
    {165, {"Árfolyamnyereségből származó jövedelem és adója"}},
    {167, {"Osztalék címén megszerzett jövedelem és adója"}},
    {168, {"A privatizációs lízing jövedelme és adója"}},
    {173, {"Vállalkozásból kivont jövedelem és adója"}},
    {175, {"Egyéb forrásadós jövedelmek és ezek adója", "A jövedelem megnevezése:"}},
    {176, {"A külön adózó jövedelmek összege"}},
    {67, {"Levont (forrás)adó összesen"}},
};

QString sorszam(int szam)
{
    return szam < 100 ? BalraToltes(szam, 3) + ". " : BalraToltes(szam, 4) + '.';
}

QString osszeg(const M30Osszegek &m30, int sor, EvesSorok::Oszlop oszlop)
{
    const bool nullaIs = sor > EvesSorok::HONAPOK || (oszlop == D && (sor == 18 || sor == 65));
    const double x = m30.osszeg(sor, oszlop);
    return x == 0 && !nullaIs ? QString() : SzamFormazas(9, 0, x);
}

// The heading of a part of the form
QString cim(const QString &szam, const QString &szoveg, int szelesseg)
{
    return szam + VastagBe + JobbraToltes(szoveg, szelesseg - int(szam.size())) + VastagKi;
}

QStringList dobozban(int szelesseg, const QStringList &sorok)
{
    const Racs racs({szelesseg});
    QStringList doboz = {Racs::vonal({}, racs)};
    for (const QString &sor : sorok)
        doboz += racs.sor({sor});
    return doboz << Racs::vonal(racs, {});
}

QStringList felek(const DOLGtype &d, bool korabbiMunkaltato)
{
    const auto nev = [](const QString &vezetek, const QString &kereszt) {
        return FixSzelesseg(vezetek, 32) + " utóneve: " + FixSzelesseg(kereszt, 30);
    };
    return dobozban(
        100, {" A munkáltató, kifizető neve:  " + FixSzelesseg(CEGrek.nev, 69),
              "                        címe:  " + FixSzelesseg(CegCime(), 69),
              "                    adószáma:  " + FixSzelesseg(CEGrek.adosz, 69), cim("", " MAGÁNSZEMÉLY ADATAI", 100),
              " Adózó adóazonosító jele  : " + FixSzelesseg(d.adoazon, 72),
              " A magánszem.családi neve : " + nev(d.vez_nev1, d.ker_nev1),
              "   születési családi neve : " + nev(d.vez_nev3, d.ker_nev3),
              "   születésének időpontja : " + FixSzelesseg(JobbraToltes(d.szulido, 10) + " helye: " + d.szulhely, 72),
              "   anyja születési családi", "   és utóneve             : " + FixSzelesseg(AnyjaNeve(d), 72),
              "   címe                   : " + FixSzelesseg(AllandoCim(d), 72),
              " Az igazolás tartalmazza a korábbi munkáltató (társas vállalkozás)",
              " által " + AktualisEv + ". évre közölt (Adatlap " + AktualisEv +
                  ".) adatokat is: " + (korabbiMunkaltato ? "  IGEN" : "   NEM")});
}

QStringList osszevontAdoalap(const M30Osszegek &m30)
{
    const Racs fej({72, 11, 11, 11}), racs({5, 66, 11, 11, 11});
    const auto osszegek = [&](int szam) {
        QStringList cellak;
        for (const auto oszlop : {B, C, D})
            cellak += ' ' + osszeg(m30, szam, oszlop);
        return cellak;
    };
    return QStringList{Racs::vonal({}, fej),
                       fej.sor({cim("   I.  ", "AZ ÖSSZEVONT ADÓALAPBA TARTOZÓ JÖVEDELMEK (BEVÉTELEK)", 72),
                                "  Bevétel", "  Költség", " Jövedelem"}),
                       fej.sor({"", "     b", "     c", "     d"})} +
           NyomtatvanySorok(OSSZEVONT, fej, racs, sorszam, osszegek) + QStringList(Racs::vonal(racs, {})) +
           NyomtatvanySorok(ADOELOLEG, {}, racs, sorszam, osszegek) + QStringList(Racs::vonal(racs, {}));
}

QStringList elkulonultJovedelmek(const M30Osszegek &m30)
{
    const Racs fej({63, 11, 11, 11, 11}), racs({5, 57, 11, 11, 11, 11});
    const auto osszegek = [&](int szam) {
        QStringList cellak;
        for (const auto oszlop : {B, C, D, E})
            cellak += ' ' + osszeg(m30, szam, oszlop);
        return cellak;
    };
    return QStringList{Racs::vonal({}, fej),
                       fej.sor({cim("  II.  ", "ELKÜLÖNÜLTEN ADÓZÓ JÖVEDELMEK", 63), " Kifizetés", " Az adó", " Az",
                                " A levont"}),
                       fej.sor({"", " alapjául", " alapja", " adóalapot", " adó"}),
                       fej.sor({"", " szolgáló", "", " terhelő"}),
                       fej.sor({"", " bruttó", "", " adó"}),
                       fej.sor({"", " összeg"}),
                       fej.sor({BalraToltes("a", 62), "     b", "     c", "     d", "     e"})} +
           NyomtatvanySorok(ELKULONULT, fej, racs, sorszam, osszegek) + QStringList(Racs::vonal(racs, {}));
}

QStringList egyebAdatok(const M30Osszegek &m30)
{
    const std::vector<NyomtatvanySor> sorok = {
        {610, {" Az adóelőleg megállapításánál figyelembe vett családi kedvezmény összege"}},
        {611, {" Az adóelőleg megállapításánál figyelembe vett első házasok kedvezményének összege"}},
        {45, {" Az adóelőleg megállapításánál figyelembe vett súlyos fogyatékosság miatti adókedv. összege"}},
        {55, {" A bevételből levont érdekképviseleti tagdíj"}},
        {56,
         {" A " + AktualisEv + "-ben kifizett osztalékelőleg",
          " " + FixSzelesseg("Az osztalékelőlegből levont adó:", 82) + osszeg(m30, 56, A)}},
        {57, {" A kettős adóztatást kizáró egyezmény szerint belföldön az adó alól mentesített jövedelem"}},
    };
    const Racs fej({100, 11}), racs({5, 94, 11});
    return QStringList{Racs::vonal({}, fej), fej.sor({cim("  III. ", "EGYÉB ADATOK", 100)}),
                       fej.sor({BalraToltes("a", 98), "     b"})} +
           NyomtatvanySorok(sorok, fej, racs, sorszam,
                            [&](int szam) { return QStringList(' ' + osszeg(m30, szam, B)); }) +
           QStringList(Racs::vonal(racs, {}));
}

QStringList jarulekkedvezmeny(const M30Osszegek &m30)
{
    const Racs fej({112});
    return QStringList{Racs::vonal({}, fej),
                       fej.sor({cim("   IV. ", "CSALÁDI JÁRULÉKKEDVEZMÉNNYEL KAPCSOLATOS TÁJÉKOZTATÁS", 112)})} +
           JarulekkedvezmenyTabla(fej, 20, sorszam, [&](int honap) {
               QStringList cellak;
               for (const auto oszlop : {A, B, C, D})
                   cellak += BalraToltes(osszeg(m30, EvesSorok::HONAPOK + honap, oszlop), 21);
               return cellak;
           });
}

QStringList atvetel(const QString &kelt)
{
    const auto jobbra = [](const QString &szoveg) { return BalraToltes(szoveg, 111); };
    const QString vonal = jobbra(KarakterSor('_', 31));
    return dobozban(112, {" Az igazolást a munkáltatótól/kifizetőtől átvettem.", "", "", vonal,
                          jobbra("A munkáltató, kifizető aláírása"),
                          " " + SzokozTorles(CEGrek.varos) + " " + kelt.left(4) + ". év " +
                              HonapNev(kelt.mid(5, 2).toInt()) + " hó " + kelt.mid(8, 2) + ". nap       P.H.",
                          vonal, jobbra("    A munkavállaló aláírása    ")});
}

void lap(Nyomtatas &ny, const QString &margo, const QStringList &sorok)
{
    for (const QString &sor : sorok)
        ny.sor(margo + sor);
}
} // namespace

void M30Igazolas(Nyomtatas &ny, const DOLGtype &dolgozo, const M30Osszegek &m30, const QString &kelt)
{
    const QString nyomtatvany = AktualisEv.mid(2) + "M30", ures = KozepMeret + "  " + NormalMeret + NagyMeret;
    ny.sor(ures + nyomtatvany + "   " + NagyMeretVege + "    A munkáltató, kifizető összesített igazolása a " +
           AktualisEv + ". évi");
    ny.sor(ures + KarakterSor(' ', 8) + NagyMeretVege + "             személyi jövedelemadó bevallásához");
    ny.sor();
    ny.ir(KozepMeret);
    lap(ny, "  ", felek(dolgozo, m30.korabbiMunkaltato));
    ny.sor(PontMeret(8));
    lap(ny, "  ", osszevontAdoalap(m30) + elkulonultJovedelmek(m30));
    ny.ir(NormalMeret + LapDobas);

    ny.sor(NagyMeret + Kozepre(nyomtatvany + "-01", 42) + NagyMeretVege);
    ny.sor();
    ny.sor();
    ny.sor(KozepMeret + "   A munkáltató adószáma: " + FixSzelesseg(CEGrek.adosz, 38) +
           "A dolgozó adóazonosító jele: " + dolgozo.adoazon);
    ny.sor();
    ny.sor(PontMeret(8));
    const QStringList kozte = {""};
    lap(ny, "   ",
        egyebAdatok(m30) + kozte + jarulekkedvezmeny(m30) + kozte + atvetel(kelt) +
            dobozban(112, {"", " MEGJEGYZÉS: " + KarakterSor('_', 98), "", " " + KarakterSor('_', 110), ""}));
    ny.ir(NormalMeret + LapDobas);
}
