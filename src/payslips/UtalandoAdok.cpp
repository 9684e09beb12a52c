#include "payslips/UtalandoAdok.h"

#include "payslips/UtalasTabla.h"
#include "platform/Kerdes.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
const QString MARGO(6, ' ');

void szamozasEllenorzese(const std::vector<UTALtype> &tabla)
{
    for (const UTALtype &sor : tabla)
        if (!SzamE(sor.kod.szoveg().remove(' ').section('.', 0, 0)))
            uzenet(("Hiba: " + sor.kod + " sor az utalás listában.").left(38));
}

// The contribution deducted from private persons has an account of its own in January only.
UTALtype::Honap haviAdatok(const UTALtype &sor, int honap)
{
    const UTALtype::Honap &o = sor.osszegek[honap];
    if (honap == 1 || UtalasSorszam(sor) != 6)
        return o;
    if (o.havi > 0)
        uzenet("Nem volt frissítve az EHO bankszámlaszáma a táblázatban! Futtassa újra a Havi utalások rögzítése "
               "pontban a \"Feltöltés\"-t!");
    return {};
}
} // namespace

void UtalandoAdok(Lapozo &lapok, const std::vector<UTALtype> &tabla, int honap, bool ezerFt, bool munkaszamra)
{
    szamozasEllenorzese(tabla);
    const bool ezerFej = ezerFt && !munkaszamra;
    QString megjegyzes; // the correction of the first line
    std::vector<const UTALtype *> sorok, evSorok;
    for (const UTALtype &sor : tabla) {
        (EgyeniVallalkozokSora(sor) ? evSorok : sorok).push_back(&sor);
        const UTALtype::Honap &o = sor.osszegek[honap];
        if (const double korrekcio = o.kerekitesKorr + o.revizio; UtalasSorszam(sor) == 1 && ezerFej && korrekcio != 0)
            megjegyzes = " (" + QString(korrekcio > 0 ? "+" : "") + SzamSzoveg(Kerekites(0, korrekcio)) + "e)";
    }
    const bool vanEV =
        std::ranges::any_of(evSorok, [&](auto *sor) { return sor->osszegek[honap].utalando(false) != 0; });

    double mind = 0, ev = 0;
    const auto vastag = [&](const QString &szoveg) { lapok.sor(VastagBe + MARGO + szoveg + VastagKi); };
    const auto fej = [](const QString &mi, const QString &oszlop, int hova) { return JobbraToltes(mi, hova) + oszlop; };
    const auto osszesen = [&](const QString &mi, double osszeg) { vastag(fej(mi, SzamFormazas(12, 0, osszeg), 76)); };
    const auto tetel = [&](const UTALtype &sor, double osszeg, const QString &korrekcio) {
        lapok.sor(MARGO + SzamFormazasUres(3, 0, sor.adonem) + " " + FixSzelesseg(sor.nev, 46) + " " +
                  JobbraToltes(sor.bankszamla, 26) + " " + SzamFormazas(10, 0, osszeg) + " " + korrekcio);
        mind += osszeg;
    };

    const QString cim = "Kód Megnevezés";
    lapok.sor(KozepMeret + VastagBe + MARGO +
              (ezerFej ? fej(cim, "Utalandó összeg Ft Kor.", 70) : fej(cim, "Havi összeg Ft", 74)) + VastagKi);
    lapok.sor(MARGO + Vonal(ezerFej ? 93 : 88));
    for (const UTALtype *sor : sorok) {
        const UTALtype::Honap o = haviAdatok(*sor, honap);
        tetel(*sor, o.utalando(ezerFt), !ezerFt || o.kerekitesKorr == 0 ? "" : o.kerekitesKorr > 0 ? "+1" : "-1");
    }
    const QString vonal = MARGO + QString(88, '-') + megjegyzes;
    if (vanEV) {
        lapok.sor(vonal);
        osszesen("Rész összesen", mind);
        vastag(fej("A következőkben az adatok forintban", "Havi összeg Ft", 74));
        lapok.sor(vonal);
        for (const UTALtype *sor : evSorok) {
            const double osszeg = sor->osszegek[honap].utalando(false);
            tetel(*sor, osszeg, "");
            ev += osszeg;
        }
    }
    lapok.sor(MARGO + Vonal(88) + megjegyzes);
    if (vanEV)
        osszesen("EV rész összesen", ev);
    osszesen("Mindösszesen", mind);
    if (ezerFej)
        lapok.sor(MARGO + "Amennyiben +/- eFt korrekció történt, azt az utolsó oszlopban jelöltük.");
    lapok.sor({});
}
