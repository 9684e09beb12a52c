#include "certificates/TartasiAdatlap.h"

#include "rules/Keresesek.h"
#include "store/CegCime.h"
#include "store/Szamok.h"

namespace
{
int fejlec(Nyomtatas &ny, const Igazolando &kie, int darab)
{
    ny.LapFejlec();
    ny.sor(KozepMeret + "                                ADATLAP");
    ny.sor("     A BÍRÓSÁGI VÉGZÉSSEL MEGHATÁROZOTT TARTÁSI KÖTELEZETTSÉGEKRŐL");
    ny.sor("     (A nyomtatványt abban az esetben is ki kell tölteni a munka-");
    ny.sor("       nélküli kérésére, ha tartási kötelezettség nem áll fenn)");
    ny.sor();
    ny.sor(VastagBe + "1. Munkáltató adatai" + VastagKi);
    ny.sor("Neve:    " + CEGrek.nev);
    ny.sor("Címe:    " + CegCime());
    ny.sor();
    ny.sor(VastagBe + "2. A dolgozó adatai" + VastagKi);
    SzemelyesSorok(ny, kie.dolgozo, false);
    ny.sor("Összes tartási kötelezettség(db): " + QString::number(darab) + " azaz " +
           (darab == 0 ? "Nulla" : OsszegBetuvel(darab).remove(" Forint")) + " darab");
    ny.sor();
    ny.sor("          Bírósági végzéssel meghatározott tartási kötelezettségek");
    ny.sor();
    return 25; // the page head is of the normal size
}

constexpr int LETILTAS_SOROK = 12;

void letiltas(Lapozo &lapok, const TKtype &t, int sorszam)
{
    const auto osszeg = [&](const char *cim, double mennyi, const char *egyseg) {
        lapok.sor(JobbraToltes(cim, 27) + SzamFormazasUres(12, 0, mennyi) + egyseg);
    };
    lapok.sor(QString::number(sorszam) + ". Határozatszám: " + JobbraToltes(t.hatsz, 20) +
              " Határozat kiadója: " + t.megj);
    osszeg("A megítélt teljes összeg:", t.ossz, " Ft");
    lapok.sor("Havi minimum összeg :      " + SzamFormazas(12, 0, t.hmin) + " Ft");
    osszeg("Százalékérték:", t.hszaz, " %");
    osszeg("Fizetési hátralék összege:", t.hatra, " Ft");
    lapok.sor({});
    lapok.sor("Kedvezményezett neve:      " + t.kedvn);
    lapok.sor("Címe:                      " + t.kirsz + ' ' + t.kcim);
    lapok.sor("Bankszámla száma:          " + Szamlaszam(t.banksz, t.iban));
    lapok.sor("Számlavezető bank neve:    " + t.bankn);
    lapok.sor("Számlavezető fiók címe:    " + t.birsz + ' ' + t.bcim);
    lapok.sor({});
}

constexpr int LEZARAS_SOROK = 12;

void lezaras(Nyomtatas &ny, const Igazolando &kie)
{
    ny.sor(KisMeret + "Felhívjuk figyelmét az 1991.évi IV.tv. 38.§(1)bekezdésére, amely a visszafizetési és "
                      "megtérítési kötelezettséggel");
    ny.sor(
        "kapcsolatban előírja: \"A munkáltató köteles a Nemzeti Foglalkoztatási Alapnak megtéríteni a jogalap nélkül");
    ny.sor("kifizetett ellátást, ha a kifizetés a munkáltató által kiállított igazolás valótlan adatának vagy más "
           "téves adatszolgál-");
    ny.sor("tatásnak következménye és az ellátás a 37.§ alapján visszakövetelni nem lehet.\"");
    ny.sor(MeretVissza + NormalMeret);
    ny.sor("    Kelt: " + CegKeltezes(kie.kelt));
    ny.sor();
    ny.sor();
    ny.sor();
    if (!CegnevesAlairas(ny))
        ny.sor(KarakterSor(' ', 58) + "Kifizető");
    ny.ir(LapDobas);
}
} // namespace

void TartasiAdatlap(Nyomtatas &ny, const Igazolando &kie, bool csakGyermektartas)
{
    std::vector<TKtype> letiltasok;
    std::ranges::copy_if(kie.adatok->letiltasok(kie.dolgozo), std::back_inserter(letiltasok), [=](const TKtype &t) {
        return (t.fajta == 0 || !csakGyermektartas) && (t.ossz == 0 || t.hatra > 0);
    });
    Lapozo lapok(
        ny, TeljesLap(NYCONFrek.kozepmeret), Lapozo::Tullepi,
        [&](int) { return fejlec(ny, kie, int(letiltasok.size())); }, [&] { FolytatasKovetkezik(ny); });
    ny.sor();
    lapok.nyit();
    int sorszam = 0;
    for (const TKtype &t : letiltasok) {
        // The last one shares its page with the signature.
        lapok.ellenoriz(LETILTAS_SOROK + (&t == &letiltasok.back() ? LEZARAS_SOROK : 0));
        letiltas(lapok, t, ++sorszam);
    }
    lezaras(ny, kie);
}
