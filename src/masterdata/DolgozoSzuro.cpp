#include "masterdata/DolgozoSzuro.h"
#include "rules/Keresesek.h"
#include "store/Allapot.h"
#include "store/Szovegek.h"

QString DolgozoListaFej(bool nevSzerint)
{
    return nevSzerint ? "Dolgozó neve                              Ssz. Adóazonosító   Adószám   TAJ szám   "
                      : " SSz. Dolgozó neve                             Adóazonosító   Adószám   TAJ szám   ";
}

QString DolgozoListaSor(const DOLGtype &d, bool nevSzerint)
{
    const QString szam = BalraToltes(d.ssz, 5), nev = FixSzelesseg(DolgozoNeve(d), 40);
    return (nevSzerint ? nev + ' ' + szam : szam + ' ' + nev) + ' ' + JobbraToltes(d.adoazon, 10) + ' ' +
           JobbraToltes(d.adoszam, 13) + ' ' + JobbraToltes(d.tajszam, 11) + "    ";
}

bool DolgozoSzuro::megfelel(const DOLGtype &d) const
{
    const auto tartalmazza = [](const QString &szoveg, const QString &resz) {
        return resz.isEmpty() || szoveg.toUpper().contains(resz);
    };
    if (!nev.isEmpty() && !tartalmazza(d.titulus1 + ' ' + d.vez_nev1 + ' ' + d.ker_nev1, nev))
        return false;
    if (!tartalmazza(d.adoazon, adoazon) || !tartalmazza(d.tajszam, tajszam))
        return false;
    if (allampolgarsag != Mindenki && d.allamp.kezdodik("HU") != (allampolgarsag == CsakMagyar))
        return false;
    if (nyugdij > 0 && d.ny_fajta != nyugdij - 1)
        return false;
    if (fiatalVagyIdos) {
        const QString szuletett = d.szulido.szoveg().left(4);
        const int ev = AktualisEv.toInt();
        if (szuletett < QString::number(ev - 25) && szuletett > QString::number(ev - 55))
            return false;
    }
    return !csokkentMunkakepessegu || d.csokkszaz != 0;
}
