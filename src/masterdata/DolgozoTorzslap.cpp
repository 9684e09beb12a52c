#include "masterdata/DolgozoTorzslap.h"

#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "store/CegCime.h"
#include "store/Datumok.h"
#include "store/Katalogus.h"
#include "store/Szamok.h"
#include "store/Szovegek.h"

namespace
{
QString munkakorSor(const JVtype &jv, const JVMtype &m)
{
    return QStringList{BalraToltes(m.ssz, 3),
                       FixSzelesseg(m.feor, 8),
                       SzamFormazas(5, 2, m.hetiora),
                       FixSzelesseg(m.munkakor, 30),
                       UresDatumE(m.ervkezd) ? jv.belep : m.ervkezd,
                       UresDatumE(m.ervvege) ? jv.kilep : m.ervvege,
                       FixSzelesseg(FoglalkoztatasModok.value(jv.jvfajt), 20),
                       FixSzelesseg(JogviszonyJellegek.value(jv.jelleg), 20)}
        .join(' ');
}
} // namespace

void DolgozoTorzslap(Nyomtatas &ny, const DOLGtype &d, const QString &allampolgarsag)
{
    const auto cimke = [](const QString &szoveg) { return VastagBe + szoveg + VastagKi; };
    ny.sor(NormalMeret);
    ny.LapFejlec();
    ny.sor(NagyMeret + Kozepre("Dolgozó törzslapja", 40) + NagyMeretVege);
    ny.sor();
    ny.sor();
    ny.sor(cimke("Dolgozó sorszáma     : ") + QString::number(d.ssz));
    ny.sor(cimke("Dolgozó neve         : ") + DolgozoNeve(d));
    ny.sor(cimke("Előző neve           : ") + SzokozTorles(d.titulus2) + ' ' + SzokozTorles(d.vez_nev2) + ' ' +
           SzokozTorles(d.ker_nev2));
    ny.sor(cimke("Születési név        : ") + SzuletesiNev(d));
    ny.sor(cimke("Anyja leánykori neve : ") + AnyjaNeve(d));
    ny.sor(cimke("Születési idő és hely: ") + d.szulido + ", " + d.szulhely);
    ny.sor(cimke("Adóazonosító         : ") + FixSzelesseg(d.adoazon, 20) + cimke(" Adószám: ") + d.adoszam);
    ny.sor(cimke("TAJ szám             : ") + d.tajszam);
    ny.sor(cimke("Nyugdíjas törzsszáma : ") + FixSzelesseg(d.torzs_sz, 20) + cimke(" Nyugdíjas? ") +
           NyugdijasStatuszok.value(d.ny_fajta));
    ny.sor(cimke("Igazolvány szám      : ") + FixSzelesseg(d.szigszam, 20) + cimke(" Okmány: ") +
           OkmanyFajtak.value(d.szigfajta));
    ny.sor(cimke("Állampolgárság       : ") + allampolgarsag);
    ny.sor(cimke("Állandó lakóhelye    : ") + AllandoCim(d));
    ny.sor(cimke("Tartózkod. helye     : ") + TartozkodasiCim(d));
    ny.sor(cimke("Iskolai végzettség   : ") + IskolaiVegzettsegek.value(d.isk_vegz));
    ny.sor();

    ny.sor(cimke("Bankszámlák          : "));
    for (const DBtype &b : DBfile.munka().rekordok())
        if (b.ssz == d.ssz)
            ny.sor(JobbraToltes(Szamlaszam(b.szla, b.iban), 26) + " Érvényes: " + b.kezd + '-' + b.vege + ' ');

    ny.sor(cimke("Megnyitott jogviszony(ok)"));
    ny.sor(PontMeret(8) + "SSz FEOR     H.óra Munkakör                        Belépés    Kilépés   "
                          "Foglalkoztatás módja Foglalkoztatás jellege");
    ny.sor(Vonal(115));
    const DolgozoIndex<JVMtype> munkakorok(JVMfile.munka().rekordok());
    for (const JVtype &jv : JVfile.munka().rekordok())
        if (jv.ssz == d.ssz)
            for (const JVMtype *m : munkakorok[d.ssz])
                if (m->jvssz == jv.jvssz)
                    ny.sor(munkakorSor(jv, *m));
    ny.sor(Vonal(115));
    ny.sor();
    ny.sor(JobbraToltes("Kelt: " + CegKeltezes(MaiDatum), 69));
    ny.sor();
    ny.sor("A fenti adatok a valóságnak megfelelnek. Dolgozó aláírása: _________________________");
}
