#include "payslips/UtalasTabla.h"

#include "payslips/NFATamogatas.h"
#include "platform/Hiba.h"
#include "rules/BerOsszegek.h"
#include "rules/Keresesek.h"
#include "rules/KozpontiTablak.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

namespace
{
// The lines of the table, by their numbers. Sole proprietors (EV) have accounts of their own.
enum Sor {
    LevontSZJA = 1,
    KifizetoiSZJA,
    Szocho,
    EHO,
    Nyugdij,
    LevontEHO,
    Egeszseg,
    EuSzolgaltatasi,
    Szakkepzesi,
    KifizetoiEKHO,
    LevontEKHO,
    Kozteher,
    EVnyugdij,
    EVegeszseg,
    EVszocho,
    EVeuSzolgaltatasi,
    EVszja,
    FelszolgalasiNyugdij,
    MaganNyugdij,
    Korkedvezmenyes,
    SOROK = Korkedvezmenyes
};

using HaviOsszegek = Tomb1<double, SOROK>;

// What one payroll adds to the lines.
HaviOsszegek osszegek(const BJtype &f, const HonapAdatok &honap, const JVtype &jogviszony, const JVMtype &munkakor)
{
    const bool ev = EgyeniVallalkozoE(jogviszony);
    // Since February 2018 the contribution that is deducted goes to the same account as the one that the employer pays.
    const bool kozosSzamla = honap.ev > 2018 || honap.honap > 1;
    const Sor levontEHO = kozosSzamla ? EHO : LevontEHO, szja = ev ? EVszja : LevontSZJA;
    HaviOsszegek o;
    o[szja] += FizetettSZJA(f);
    o[KifizetoiSZJA] += f.CafjSZJA;
    o[ev ? EVszocho : Szocho] += FizetendoSzocho(f, honap.tetelek, TorvenyEkkor(honap.honap));
    o[EHO] += f.CafjEHO10 + f.CafjEHO27;
    o[ev ? EVnyugdij : Nyugdij] += FizetettNyugdij(f);
    o[ev ? EVegeszseg : Egeszseg] += FizetettEgbizt(f) + f.MEPJD;
    o[Szakkepzesi] += f.Szakk;
    o[Kozteher] += f.kozteher;
    o[MaganNyugdij] += f.MNYP;

    // The header has no field for the others, or has them in a sum with what is no tax.
    for (const JRtype &t : honap.tetelek(f)) {
        const auto &kod = t.kod;
        if (EHOE(kod))
            o[t.foglalk ? EHO : levontEHO] += t.sz_ert;
        else if (EuSzolgJarulekE(kod))
            o[ev ? EVeuSzolgaltatasi : EuSzolgaltatasi] +=
                t.sz_ert - NFATamogatasOsszege(t, jogviszony, munkakor, honap.honap);
        else if (MunkaltatoiEKHOE(kod))
            o[KifizetoiEKHO] += t.sz_ert;
        else if (LevontEKHOE(kod))
            o[LevontEKHO] += t.sz_ert;
        else if (kod.kezdodik("2141"))
            o[FelszolgalasiNyugdij] += t.sz_ert;
        else if (kod.kezdodik("4104"))
            o[Korkedvezmenyes] += t.sz_ert;
        else if (kod.kezdodik("9202")) // the tax difference of the year before, deducted or paid back
            o[szja] += t.sz_ert;
        else if (kod.kezdodik("6299"))
            o[szja] -= t.sz_ert;
    }
    return o;
}

HaviOsszegek haviOsszegek(const HonapAdatok &honap, const TorzsAdatok &torzs, const Szukites &szukites)
{
    HaviOsszegek mind;
    for (const BJtype &fej : honap.fejek()) {
        const JVtype *jogviszony = torzs.jogviszonyok.elso(fej);
        const double resz = szukites.resz(honap, fej);
        if (resz == 0 || !szukites.szamfejteseben(honap.honap, torzs, fej, jogviszony))
            continue;
        const JVMtype *munkakor = torzs.munkakorok.elso(fej);
        const HaviOsszegek ove =
            osszegek(fej, honap, jogviszony ? *jogviszony : JVtype(), munkakor ? *munkakor : JVMtype());
        for (int sor = 1; sor <= SOROK; ++sor)
            mind[sor] += resz * ove[sor];
    }
    return mind;
}

// Amounts are transferred in thousands of forints. So that the differences do not add up over the year, a month is what
// the rounded sum of the year grows by.
void kerekites(UTALtype &sor, int honap)
{
    double elozo = 0;
    for (int ho = 1; ho < honap; ++ho)
        elozo += sor.osszegek[ho].havi;
    UTALtype::Honap &o = sor.osszegek[honap];
    const auto ezer = [](double forint) { return Kerekites(0, forint / 1000); };
    o.gongyolitett = elozo + o.havi;
    o.kerekitett = ezer(o.havi);
    o.utalandoEFt = ezer(o.gongyolitett) - ezer(elozo);
    o.kerekitesKorr = o.utalandoEFt - o.kerekitett;
    UtaltArany(sor, honap);
}

void sorok(std::vector<UTALtype> &tabla, bool ujra)
{
    const std::vector<UTALtype> alap = KozpontiTablak(AktualisEv).utalasok;
    if (ujra || tabla.size() != SOROK) {
        if (alap.empty())
            throw Elutasitas("A program nem ismeri a(z) " + AktualisEv + ". év utalandó adóit és járulékait!");
        tabla = alap;
    }
    // An account that was not known when the table was made may have been delivered since.
    for (UTALtype &sor : tabla)
        if (sor.bankszamla == UresSzamlaszam)
            for (const UTALtype &uj : alap)
                if (uj.kod == sor.kod) {
                    sor.bankszamla = uj.bankszamla;
                    sor.adonem = uj.adonem;
                }
}
} // namespace

int UtalasSorszam(const UTALtype &sor)
{
    return SzamTisztitas(sor.kod).remove('.').remove(',').toInt();
}

bool EgyeniVallalkozokSora(const UTALtype &sor)
{
    const int sorszam = UtalasSorszam(sor);
    return sorszam >= EVnyugdij && sorszam <= EVeuSzolgaltatasi;
}

void UtaltArany(UTALtype &sor, int honap)
{
    UTALtype::Honap &o = sor.osszegek[honap];
    const double utalando = o.utalando(!EgyeniVallalkozokSora(sor));
    o.arany = utalando == 0 ? 0 : Kerekites(2, 100 * o.utalt / utalando);
}

void TablaFeltoltes(const RekordFile<UTALtype> &tabla, const HonapAdatok &honap, const TorzsAdatok &torzs,
                    const Szukites &szukites, bool ujra)
{
    const HaviOsszegek havi = haviOsszegek(honap, torzs, szukites);
    tabla.atir([&](std::vector<UTALtype> &rekordok) {
        sorok(rekordok, ujra);
        for (UTALtype &sor : rekordok) {
            const int sorszam = UtalasSorszam(sor);
            const bool ismert = sorszam >= 1 && sorszam <= SOROK;
            sor.osszegek[honap.honap].havi = ismert ? Kerekites(0, havi[sorszam]) : 0;
            kerekites(sor, honap.honap);
        }
    });
}
