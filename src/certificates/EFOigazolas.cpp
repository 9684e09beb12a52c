#include "certificates/EFOigazolas.h"

#include "platform/Haladas.h"
#include "rules/Keresesek.h"
#include "store/Szamok.h"

#include <map>

namespace
{
// What the certificates differ in.
struct Fajta {
    QString idoszak;  // as the head names it
    QString osszesen; // title of the totals
    bool reszletes;   // with tenths of hours, and marks where something is missing
};

int lapEleje(Nyomtatas &ny, const QString &cim, const QString &idoszak, const QString &kelt, int oldal)
{
    ny.LapFejlec();
    ny.sor(NormalMeret + "    Dátum: " + kelt + KarakterSor(' ', 50) + " Oldal: " + BalraToltes(oldal, 2));
    ny.sor();
    ny.sor(NagyMeret + Kozepre(cim, 42) + NagyMeretVege);
    ny.sor();
    ny.sor(Kozepre(AktualisEv + ". év, " + idoszak, 80));
    ny.sor();
    EFOmunkaltato(ny);
    return 9 + EFO_MUNKALTATO_SOROK;
}

QString szakkepzettseg(const JVMtype &munkakor)
{
    const auto oszlop = [](const QString &szoveg) { return BalraToltes(szoveg, 40); };
    switch (munkakor.vegzigeny) {
    case VegzettsegIgeny::NemKell:
        return oszlop("nem igényel");
    case VegzettsegIgeny::Szakkepzettseg:
        return oszlop("  igényel  ");
    }
    return VastagBe + oszlop("NINCS BEÁLLÍTVA!") + VastagKi;
}

void igazolas(Nyomtatas &ny, const DOLGtype &dolgozo, const QString &kelt, const std::vector<EFOmunka> &munkak,
              const Fajta &fajta)
{
    constexpr int LAB = 2, ZARAS = 7 + EFO_ALAIRAS_SOROK;
    const QString vonal = "  " + Vonal(fajta.reszletes ? 84 : 80);
    const auto ora = [&](double orak, int szelesseg, int oszlop) {
        return fajta.reszletes ? JobbraToltes(SzamFormazas(szelesseg + 3, 1, orak), oszlop)
                               : EFOora(orak, szelesseg, oszlop);
    };
    const auto fej = [&](int oldal) {
        const int sorok = lapEleje(ny, "EGYSZERŰSÍTETT FOGLALKOZTATÁS IGAZOLÁSA", fajta.idoszak, kelt, oldal);
        EFOmunkavallalo(ny, dolgozo);
        ny.sor(vonal);
        ny.sor(VastagBe + "    Dátum    Ledolg.óra Kifizetés összege Megfizetett közteher Munka jellege");
        ny.sor("                     A munkavégzés szakképzettséget  Mentesített keretösszeg" + VastagKi);
        ny.sor(vonal);
        return sorok + EFO_MUNKAVALLALO_SOROK + 4;
    };
    Lapozo lapok(ny, TeljesLap(), Lapozo::Tullepi, fej, [&] {
        ny.sor(vonal);
        ny.sor(Kozepre("Vége a lapnak, folytatás a következőn!", 90));
        ny.ir(NormalMeret + LapDobas);
    });

    const auto nap = [&](const EFOmunka &m, const QString &datum, bool joNapok) {
        const EFOosszeg o = m.osszeg();
        const bool nincsOra = fajta.reszletes && m.oraNaponta() == 0;
        const auto kiemelve = [=](const QString &szoveg) { return nincsOra ? VastagBe + szoveg + VastagKi : szoveg; };
        lapok.ellenoriz(2 + LAB);
        lapok.sor("  " + datum + "     " + kiemelve(ora(m.oraNaponta(), 2, 7)) +
                  (joNapok ? SzamFormazas(12, 0, m.naponta(o.kifizetes)) + " Ft          " +
                                 SzamFormazas(6, 0, m.naponta(o.kozteher)) + " Ft     "
                           : "             ? Ft               ? Ft     ") +
                  KozepMeret + m.jelleg() + NormalMeret);
        lapok.sor(szakkepzettseg(m.munkakor) +
                  (joNapok ? KarakterSor(' ', 21) + SzamFormazas(12, 0, m.naponta(o.mentesitett)) + " Ft " : " ") +
                  (nincsOra ? kiemelve("HIBA!") : ""));
    };

    EFOosszeg havi, mind;
    const auto honapOsszesen = [&](int honap) {
        lapok.ellenoriz(2 + LAB);
        lapok.sor(vonal);
        lapok.sor(VastagBe + "  " + BalraToltes(honap, 2) + ".hó " + BalraToltes(havi.napok, 2) + " nap " +
                  ora(havi.orak, 4, 9) + SzamFormazas(12, 0, havi.kifizetes) + " Ft          " +
                  SzamFormazas(6, 0, havi.kozteher) + " Ft     " + SzamFormazas(10, 0, havi.mentesitett) + " Ft" +
                  VastagKi);
        mind += havi;
        havi = {};
    };
    for (std::size_t i = 0; i < munkak.size(); ++i) {
        const EFOmunka &m = munkak[i];
        const QStringList napok = m.napok();
        for (const QString &datum : napok)
            nap(m, datum, true);
        if (napok.isEmpty() && fajta.reszletes)
            nap(m, m.kezd(), false);
        havi += m.osszeg();
        if (i + 1 == munkak.size() || munkak[i + 1].honap != m.honap)
            honapOsszesen(m.honap);
    }

    const auto zaras = [&] {
        if (!fajta.reszletes)
            ny.sor();
        ny.sor(vonal);
        ny.sor(VastagBe + "  " + fajta.osszesen +
               "  Ledolg.óra  Kifizetés összege  Megfizetett közteher  Ment. összeg" + VastagKi);
        ny.sor(vonal);
        ny.sor(VastagBe + "     " + BalraToltes(mind.napok, 2) + " nap      " +
               ora(mind.orak, fajta.reszletes ? 4 : 6, 9) + SzamFormazas(12, 0, mind.kifizetes) + " Ft           " +
               SzamFormazas(6, 0, mind.kozteher) + " Ft          " + SzamFormazas(8, 0, mind.mentesitett) + VastagKi);
        ny.sor();
        ny.sor();
        EFOalairas(ny);
        ny.ir(NormalMeret + LapDobas);
    };
    if (munkak.empty())
        return zaras();
    lapok.ellenoriz(ZARAS);
    lapok.nyit();
    lapok.lezar(zaras);
}

void kontrollTabla(Nyomtatas &ny, const EFOidoszaki &adatok, const QString &idoszak, const QString &kelt)
{
    const QString vonal = "    " + Vonal(74);
    const auto osszegek = [](const EFOosszeg &o) {
        return ' ' + BalraToltes(o.napok, 3) + ' ' + SzamFormazas(7, 1, o.orak) + ' ' +
               SzamFormazas(9, 0, o.kifizetes) + ' ' + SzamFormazas(8, 0, o.kozteher);
    };
    EFOosszeg mind;
    const auto fej = [&](int oldal) {
        const int sorok = lapEleje(ny, "EFO kontroll tábla", idoszak, kelt, oldal);
        ny.sor("    SSz. JV. JVM Dolgozó neve                   Nap     Óra Kifizetés Közteher");
        ny.sor(vonal);
        return sorok + 2;
    };
    Lapozo lapok(ny, LapHossz(), Lapozo::Eleri, fej, [&] {
        ny.sor(NormalMeret + vonal);
        ny.sor("    Mindösszesen " + KarakterSor(' ', 30) + osszegek(mind));
        ny.ir(LapDobas);
    });
    lapok.nyit();
    for (const EFOdolgozo &d : adatok.dolgozok) {
        EFOosszeg ove;
        for (const EFOmunka &m : d.munkak)
            ove += m.osszeg();
        const BJtype &fej = d.munkak.front().fej;
        lapok.ellenoriz();
        lapok.sor("    " + BalraToltes(fej.ssz, 4) + ' ' + BalraToltes(fej.jvssz, 3) + ' ' +
                  BalraToltes(fej.JVMssz, 3) + ' ' + FixSzelesseg(DolgozoNeve(d.dolgozo), 30) + osszegek(ove));
        mind += ove;
    }
    lapok.lezar();
}
} // namespace

void EFOigazolas(Nyomtatas &ny, const Igazolando &kie, const EFOidoszak &idoszak)
{
    std::vector<EFOmunka> munkak;
    bool vanUtolso = false; // somebody was paid in the last month
    for (int honap : idoszak.honapok) {
        const HonapAdatok &adatok = kie.adatok->honapok[std::size_t(honap - 1)];
        vanUtolso = !adatok.fejek().empty();
        for (const BJtype &fej : kie.fejek(adatok)) {
            const JVMtype *munkakor = kie.adatok->torzs.munkakorok.elso(fej);
            const EFOmunka m{honap, fej, munkakor ? *munkakor : JVMtype()};
            if (fej.efjell != EFJelleg::Nincs && m.kezd() >= idoszak.tol && m.vege() <= idoszak.ig)
                munkak.push_back(m);
        }
    }
    if (munkak.empty() && !vanUtolso)
        return;
    QString szoveg = HonapNev(idoszak.honapok.tol) + " - " + HonapNev(idoszak.honapok.ig);
    if (idoszak.tol != EFOidoszak::KEZDETTOL)
        szoveg += " Szűrés: " + idoszak.tol + '-' + idoszak.ig + " dátumra";
    igazolas(ny, kie.dolgozo, kie.kelt, munkak, {szoveg, vanUtolso ? "IDŐSZAK ÖSSZ." : "ÉVES ÖSSZESEN", false});
}

EFOidoszaki EFOidoszakiGyujtes(const QString &tol, const QString &ig)
{
    const TorzsAdatok torzs;
    std::map<std::tuple<Integer, Integer, Integer>, std::vector<EFOmunka>> munkakorok;
    for (const HonapAdatok &honap : EvHonapjai())
        for (const BJtype &fej : honap.fejek())
            if (const EFOmunka m{honap.honap, fej, {}};
                fej.efjell != EFJelleg::Nincs && m.vege() >= tol && m.kezd() <= ig)
                munkakorok[{fej.ssz, fej.jvssz, fej.JVMssz}].push_back(m);

    EFOidoszaki adatok{tol, ig, {}};
    for (auto &[kulcs, munkak] : munkakorok) {
        const BJtype &fej = munkak.front().fej;
        const DOLGtype *dolgozo = torzs.dolgozok.elso(fej.ssz);
        if (!dolgozo)
            continue;
        const JVtype *jogviszony = torzs.jogviszonyok.elso(fej);
        const JVMtype *munkakor = jogviszony ? torzs.munkakorok.elso(fej) : nullptr;
        EFOdolgozo d;
        d.dolgozo = *dolgozo;
        if (jogviszony)
            d.jogviszony = *jogviszony;
        if (munkakor)
            d.munkakor = *munkakor;
        d.szoveg = BalraToltes(fej.ssz, 4) + ' ' + BalraToltes(fej.jvssz, 3) + ' ' + BalraToltes(fej.JVMssz, 3) + ' ' +
                   FixSzelesseg(DolgozoNeve(*dolgozo), 40) + ' ' + FixSzelesseg(d.munkakor.feor, 4) + ' ' +
                   FixSzelesseg(d.munkakor.munkakor, 10) + ' ' + FixSzelesseg(dolgozo->adoazon, 12) + ' ';
        for (EFOmunka &m : munkak)
            m.munkakor = d.munkakor;
        std::ranges::stable_sort(munkak, {}, &EFOmunka::kezd);
        d.munkak = std::move(munkak);
        adatok.dolgozok.push_back(std::move(d));
    }
    return adatok;
}

void EFOidoszakiIgazolasok(Nyomtatas &ny, const EFOidoszaki &adatok, const QString &kelt)
{
    const auto nap = [](const QString &datum) { return HonapNev(datum.mid(5, 2).toInt()) + ' ' + datum.mid(8, 2); };
    const QString idoszak = nap(adatok.tol) + " - " + nap(adatok.ig) + " dátumra";
    for (const EFOdolgozo &d : haladva(adatok.dolgozok))
        igazolas(ny, d.dolgozo, kelt, d.munkak, {idoszak, "IDŐSZAK ÖSSZ.", true});
    kontrollTabla(ny, adatok, idoszak, kelt);
}
