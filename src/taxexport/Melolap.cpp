#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "taxexport/SzemelyLapok.h"

void Melolap(SzemelyBevallas &bevallas, const JogviszonyHonap &j)
{
    MezoSorok &mezok = bevallas.mezok;
    const ABEVCONFtype &m = j.szemely.munkaltato;
    const DOLGtype &d = j.szemely.dolgozo;
    mezok.ir(13841, AdoszamJegyek(m.adoszam));
    mezok.ir(13843, m.cegnev);
    mezok.ir(13842, m.adoazon);
    mezok.ir(17428, m.titulus1);
    mezok.ir(17429, m.vez_nev1);
    mezok.ir(17430, m.ker_nev1);

    mezok.ir(13844, d.adoazon);
    mezok.ir(13845, d.neme);
    ShortString<2> allampolgarsag = d.allamp;
    if (SzokozTorles(allampolgarsag).isEmpty()) {
        allampolgarsag = "HU";
        bevallas.figyelmeztetes = DolgozoNeve(d) + " dolgozó esetében nem adott meg állampolgárságot. Most \"HU\" "
                                                   "jelzéssel átadom, de kérem, állítsa majd be!";
    }
    mezok.ir(13846, allampolgarsag);
    mezok.ir(6275, d.titulus1);
    mezok.ir(14807, d.vez_nev1);
    mezok.ir(14808, d.ker_nev1);
    mezok.ir(20517, d.titulus2);
    mezok.ir(20518, d.vez_nev2);
    mezok.ir(20519, d.ker_nev2);
    mezok.ir(17052, d.vez_nev3);
    mezok.ir(17053, d.ker_nev3);
    mezok.ir(17054, d.avez_nev);
    mezok.ir(17055, d.aker_nev);
    mezok.ir(13854, d.szulhely);
    mezok.ir(13855, DatumJegyek(d.szulido));
    if (d.kulfoldi) {
        mezok.ir(21917, "X");
        mezok.ir(22731, OrszagKetBetuvel(d.kulf_all));
    }
    mezok.ir(16697, DatumJegyek(j.szemely.idoszak.kezd));
    mezok.ir(16698, DatumJegyek(j.szemely.idoszak.vege));
    mezok.ir(16672, d.tajszam);

    const QString fizetoAdoszama = SzokozTorles(j.jogviszony.JarFizASZ), fizeto = SzokozTorles(j.jogviszony.JarFizNev);
    if (!fizetoAdoszama.isEmpty() || !fizeto.isEmpty()) {
        mezok.ir(20513, j.lap, fizetoAdoszama);
        mezok.ir(20516, j.lap, fizeto);
    }
}
