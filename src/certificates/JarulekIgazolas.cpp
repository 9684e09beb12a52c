#include "certificates/JarulekIgazolas.h"

#include "rules/BerOsszegek.h"
#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "store/CegCime.h"
#include "store/Szamok.h"

namespace
{
void fejlec(Nyomtatas &ny, const Igazolando &kie)
{
    const DOLGtype &d = kie.dolgozo;
    const JVtype &jv = kie.jogviszony;
    ny.LapFejlec();
    ny.sor("                                    Igazolás");
    ny.sor("           a " + AktualisEv + " évben levont egyéni és munkáltatói járulékalapot");
    ny.sor("                             képező juttatásokról");
    ny.sor();
    ny.sor();
    ny.sor(VastagBe + "    1. Munkáltató adatai" + VastagKi);
    ny.sor("    1.1 Neve:    " + CEGrek.nev);
    ny.sor("    1.2 Címe:    " + CegCime());
    ny.sor("    1.3 Adószám: " + CEGrek.adosz);
    ny.sor();
    ny.sor(VastagBe + "    2. Munkavállaló adatai" + VastagKi);
    ny.sor("    2.1 Név:                    " + DolgozoNeve(d));
    ny.sor("    2.2 Anyja neve:             " + AnyjaNeve(d));
    ny.sor("    2.3 Szül.ideje:             " + d.szulido);
    ny.sor("    2.4 Szül.helye:             " + d.szulhely);
    ny.sor("    2.5 TAJ szám:               " + d.tajszam);
    ny.sor("    2.6 Állandó lakóhelye:      " + AllandoCim(d));
    ny.sor("    2.7 Tartózkod. helye:       " + TartozkodasiCim(d));
    ny.sor("    2.8 Munkaviszony iőtartama: " + jv.belep + " - " + jv.kilep);
    ny.sor("    2.9 Alkalmazás minősége:    " + JogviszonyRovidNev(jv.jelleg));
    ny.sor("        FEOR / megnevezés:      " + BalraToltes(kie.munkakor.feor, 8) + ' ' + kie.munkakor.munkakor);
    ny.sor();
    ny.sor(VastagBe + "    3. Magánnyugdíjpénztár adatai" + VastagKi);
    MagannyugdijpenztarSorok(ny, kie, "    ");
    ny.sor(KozepMeret);
    ny.sor("    Igazolom a munkáltató részéről, hogy az alábbi összegű járulékalapot képező");
    ny.sor("    kifizetésben részesült, melyből az egyéni járulékalapot képező juttatások:");
    ny.sor();
}

// What allowances have taken off the social contribution tax, as each payslip has said it.
double szochoKedvezmenyek(const Igazolando &kie)
{
    double osszeg = 0;
    for (const HonapAdatok &honap : kie.adatok->honapok)
        for (const BJtype &fej : kie.fejek(honap))
            osszeg += fej.szocado - FizetendoSzocho(fej, honap.tetelek, TorvenyEkkor(honap.honap));
    return osszeg;
}

void osszegek(Nyomtatas &ny, const Igazolando &kie, bool munkaltatoit)
{
    // The items that begin with a code, each in whole forints
    const auto egeszre = [&](const char *kod) {
        double osszeg = 0;
        for (const HonapAdatok &honap : kie.adatok->honapok)
            for (const JRtype &t : kie.tetelek(honap))
                if (t.kod.kezdodik(kod))
                    osszeg += EgeszreKerekites(t.sz_ert);
        return osszeg;
    };
    const auto reszlet = [&](const QString &cim, double osszeg) {
        ny.sor(JobbraToltes(cim, 73) + SzamFormazas(12, 0, osszeg) + " Ft");
    };
    int sorszam = 0;
    const auto sor = [&](const QString &cim, double osszeg) {
        reszlet("    " + BalraToltes(++sorszam, 2) + ". " + cim, osszeg);
    };
    const auto munkaltatoSora = [&](const QString &cim, double osszeg) {
        if (munkaltatoit)
            sor(cim, osszeg);
    };

    const Torveny &torveny = kie.torveny();
    const QString egbizt = SzamSzoveg(torveny.TermeszetbeniEgbizt) + "+" + SzamSzoveg(torveny.PenzbeliEgbizt) + "%",
                  nyugdij = "Nyugdíjjárulék " + SzamSzoveg(torveny.Nyugdijjarulek) + "% ";
    const BJtype ev = kie.evesOsszeg();
    sor("Egészségbiztosítási alapot képező jövedelem", ev.aegbiztd);
    sor("Egészségbiztosítási járulék " + egbizt + " (dolgozói)", ev.egbiztd);
    reszlet("        - ebből igénybe vett családi járulék kedvezmény                - ", ev.cskj_tegb + ev.cskj_pegb);
    reszlet("        Ténylegesen megfizetett egészségbiztosítási járulék", FizetettEgbizt(ev));
    sor("Nyugdíjbiztosítási alapot képező jövedelem", ev.anyugdd);
    sor(nyugdij + "nem MNYP tag", ev.nyugdd);
    reszlet("        - ebből igénybe vett családi járulék kedvezmény                - ", ev.cskj_nyj);
    reszlet("        Ténylegesen megfizetett nyugdíjbiztosítási járulék", FizetettNyugdij(ev));
    sor(nyugdij + "MNYP tag", ev.MNYP);
    sor("Kiegészítő tagdíj (saját)", egeszre("2202"));
    munkaltatoSora("Kiegészítő tagdíj (munkáltatói)", egeszre("2203"));
    sor("Dolgozói önkéntes egészségpénztári befizetés", egeszre("3202"));
    munkaltatoSora("Munkáltatói hozzájárulás önsegélyező egészségpénztár befiz.", egeszre("3201"));
    sor("Munkaerőpiaci járulék (dolgozói)", ev.MEPJD);
    if (munkaltatoit) {
        sor("Szociális hozzájárulási adó alapja", ev.TBalap);
        sor("Munkáltató által fizetendő szociális hozzájárulási adó", ev.szocado);
        const double kedvezmeny = szochoKedvezmenyek(kie);
        reszlet("        Ebből az igénybe vett kedvezmény miatt jóváírva               (-)", kedvezmeny);
        if (kedvezmeny != 0)
            reszlet("        Ténylegesen fizetett szociális hozzájárulási adó", ev.szocado - kedvezmeny);
        sor("Egészségügyi hozzájárulás (munkáltató által fizetett %-os)", ev.UtanaEHO + ev.CafjEHO10 + ev.CafjEHO27);
    }
    sor("Egészségügyi hozzájárulás (munkavállalótól levont %-os)", ev.LevontEHO);
    munkaltatoSora("Egészségügyi szolgáltatási járulék", egeszre("3121"));
    const double felszolgalas = egeszre("157"), felszolgalasJarulek = egeszre("214");
    if (felszolgalas != 0 || felszolgalasJarulek != 0) {
        sor("Felszolgálási díj összege", felszolgalas);
        sor("Felszolgálási díj nyugdíjjáruléka", felszolgalasJarulek);
    }
}
} // namespace

void JarulekIgazolas(Nyomtatas &ny, const Igazolando &kie, bool munkaltatoit)
{
    fejlec(ny, kie);
    osszegek(ny, kie, munkaltatoit);
    ny.sor();
    ny.sor();
    ny.sor("    Kelt: " + CegKeltezes(kie.kelt));
    ny.sor();
    ny.sor();
    ny.sor();
    if (CegnevesAlairas(ny))
        ny.sor();
    else {
        ny.sor("                                                             _________________");
        ny.sor("                                                                  Kifizető");
    }
    ny.ir(NormalMeret + LapDobas);
}
