#include "certificates/EFOiratok.h"

#include "certificates/Igazolas.h"
#include "masterdata/Letiltasok.h"
#include "payroll/Egyszerusitett.h"
#include "store/Datumok.h"
#include "store/Forint.h"
#include "store/LevonasSzamfejtese.h"

namespace
{
const QString VONAL = "    " + Vonal(74);

// The heading, the days and their sum. The page that holds the sum has room for so many lines more.
void napok(Nyomtatas &ny, const QStringList &cim, const DOLGtype &dolgozo, const EFOmunka &munka, int zaroSorok)
{
    constexpr int OSSZESEN_SOROK = 3;
    const auto fej = [&](int) {
        ny.LapFejlec();
        for (const QString &sor : cim)
            ny.sor(sor);
        ny.sor(VastagBe + "    Egyszerűsített munka jellege:      " + munka.jelleg() + VastagKi);
        ny.sor(VONAL);
        EFOmunkaltato(ny);
        EFOmunkavallalo(ny, dolgozo);
        ny.sor(VastagBe + "    Munkavégzési hely:                 " + munka.munkakor.mhnev + VastagKi);
        ny.sor();
        ny.sor(VONAL);
        ny.sor(VastagBe + "            Dátum    Ledolg.óra Kifizetés összege Megfizetett közteher" + VastagKi);
        ny.sor(VONAL);
        return 10 + int(cim.size()) + EFO_MUNKALTATO_SOROK + EFO_MUNKAVALLALO_SOROK;
    };
    Lapozo lapok(ny, TeljesLap(), Lapozo::Tullepi, fej, [&] { ny.ir(LapDobas); });
    const auto osszegek = [](double kifizetes, double kozteher) {
        return SzamFormazas(12, 0, kifizetes) + " Ft          " + SzamFormazas(6, 0, kozteher) + " Ft";
    };
    const EFOosszeg o = munka.osszeg();
    lapok.nyit();
    for (const QString &nap : munka.napok()) {
        lapok.ellenoriz(1);
        lapok.sor("          " + nap + "      " + EFOora(munka.oraNaponta(), 1, 6) +
                  osszegek(munka.naponta(o.kifizetes), munka.naponta(o.kozteher)));
    }
    lapok.ellenoriz(OSSZESEN_SOROK + zaroSorok);
    lapok.sor(VONAL);
    ny.sor(VastagBe + "    Összesen: " + BalraToltes(o.napok, 2) + " nap     " + EFOora(o.orak, 2, 7) +
           osszegek(o.kifizetes, o.kozteher) + VastagKi);
    ny.sor();
}

// What was taken from this payroll, with what belongs to no certain one. Costs that do not lower the debt are booked
// back as a negative movement; they were deducted all the same.
std::vector<TKMtype> levonasok(const EFOmunka &munka)
{
    const HonapAdatok honap(munka.honap);
    std::vector<TKMtype> mind;
    for (const TKMtype *m : honap.levonasok.index()[munka.fej.ssz])
        if (m->osszeg > 0 && LevontaE(munka.fej, *m))
            mind.push_back(*m);
    return mind;
}

QString kedvezmenyezett(const TKMtype &levonas, const Tabla<TKtype> &letiltasok)
{
    for (const TKtype &letiltas : letiltasok(levonas))
        if (letiltas.hatsz == levonas.hatsz)
            return letiltas.kedvn;
    return {};
}
} // namespace

void EFOkifizetesiJegyzek(Nyomtatas &ny, const DOLGtype &dolgozo, const EFOmunka &munka, bool atvettem)
{
    const std::vector<TKMtype> levontak = levonasok(munka);
    const Tabla<TKtype> letiltasok = TorolteketIs();
    const QString cim = VastagBe + Kozepre("EGYSZERŰSÍTETT FOGLALKOZTATÁS KIFIZETÉSI JEGYZÉK", 80) + VastagKi;
    napok(ny, {{}, {}, cim, {}, {}}, dolgozo, munka, int(levontak.size()) + 7 + EFO_ALAIRAS_SOROK);
    if (!levontak.empty()) {
        ny.sor(VastagBe + "    Tartási kötelezettségek / Letiltások" + VastagKi);
        ny.sor(VONAL);
        for (const TKMtype &levonas : levontak)
            ny.sor("    " + FixSzelesseg(SzokozTorles(levonas.hatsz) + ' ' + kedvezmenyezett(levonas, letiltasok), 58) +
                   " -" + SzamFormazas(11, 0, levonas.osszeg) + " Ft");
        ny.sor(VONAL);
        ny.sor(VastagBe + "    Kifizetendő:" + KarakterSor(' ', 35) +
               SzamFormazas(12, 0, munka.osszeg().kifizetes - munka.fej.egyeble) + " Ft" + VastagKi);
    }
    if (atvettem)
        ny.sor("                                            A kifizetendő összeget átvettem.");
    ny.sor();
    EFOalairas(ny);
    ny.sor();
    ny.ir(LapDobas);
}

void EFOmunkaIgazolas(Nyomtatas &ny, const DOLGtype &dolgozo, const EFOmunka &munka)
{
    const QString cim = NagyMeret + Kozepre("EGYSZERŰSÍTETT FOGLALKOZTATÁS IGAZOLÁSA", 42) + NagyMeretVege;
    napok(ny, {{}, {}, cim, {}, {}}, dolgozo, munka, 2 + EFO_ALAIRAS_SOROK);
    ny.sor();
    EFOalairas(ny);
    ny.sor();
    ny.ir(LapDobas);
}

void EFOmunkaszerzodes(Nyomtatas &ny, const DOLGtype &dolgozo, const EFOmunka &munka, const QString &kelt)
{
    const EFOosszeg o = munka.osszeg();
    const double ora = munka.oraNaponta();
    const QString napiOra = (ora == 0 ? "___" : SzamFormazas(3, 1, ora)) + " óra/nap";

    ny.sor();
    ny.sor();
    ny.sor(NagyMeret + Kozepre("EGYSZERŰSÍTETT MUNKASZERZŐDÉS", 42) + NagyMeretVege);
    ny.sor();
    ny.sor();
    EFOmunkaltato(ny);
    EFOmunkavallalo(ny, dolgozo, " *");
    ny.sor(VastagBe + "    Egyszerűsített munka jellege:      " + munka.jelleg() + VastagKi);
    EFOadat(ny, "    Munkakör:", munka.munkakor.munkakor);
    EFOadat(ny, "    Munkaviszony kezdete:", munka.kezd());
    EFOadat(ny, "    Munkaviszony vége:", munka.vege());
    ny.sor("    Alkalmi munka esetén a ledolgozott");
    // Room to write the hours by hand
    if (ora == 0)
        ny.sor();
    EFOadat(ny, "    munkaórák száma (naponként):**", napiOra);
    if (ora == 0)
        ny.sor();
    EFOadat(ny, "    Rendes munkaidő:", napiOra);
    EFOadat(ny, "    Személyi alapbér (bruttó):", ForintSzoveg(munka.naponta(o.kifizetes)) + "/nap");
    if (o.napok > 1)
        EFOadat(ny, "    Személyi alapbér (bruttó összesen):", ForintSzoveg(o.kifizetes));
    EFOadat(ny, "    Munkavégzési hely: ***", munka.munkakor.mhnev);
    ny.sor();
    ny.sor("    Kelt: " +
           CegKeltezes(kelt.left(4) + " év " + HonapNev(kelt.mid(5, 2).toInt()) + " hó " + kelt.mid(8, 2) + ".nap"));
    ny.sor();
    ny.sor();
    ny.sor("             _____________________          _____________________");
    ny.sor("                 munkavállaló                    munkáltató");
    ny.sor();
    ny.ir(KisMeret);
    ny.sor("  * Legkésőbb a bejelentési kötelezettség teljesítésekor kell kitölteni.");
    ny.sor("  ** Legkésőbb a munkaviszony megszűnésekor kell kitölteni.");
    ny.sor("  *** A munkáltató székhelyét, telephelyét, vagy ha a munkavégzés ezeken kívül történik, annak");
    ny.sor("  címét vagy egyéb megjelölését kell beírni.");
    ny.ir(MeretVissza + LapDobas);
}
