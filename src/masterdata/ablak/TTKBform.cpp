#include "masterdata/ablak/TTKBform.h"
#include "masterdata/Letiltasok.h"
#include "masterdata/ablak/TTKBlapForm.h"

TTKBform::TTKBform()
    : RekordLista("Tartási kötelezettségek megbontása",
                  "SSz. Megnevezés                     Kedvezményezett              Értéke %   Fix Ft")
{
}

bool TTKBform::megnyit(const TKtype &letiltas)
{
    m_letiltas = letiltas;
    listapoz = 0;
    return RekordLista::megnyit();
}

bool TTKBform::kell(const TKBtype &resz) const
{
    return resz.ssz == m_letiltas.ssz && resz.hatsz == m_letiltas.hatsz;
}

QString TTKBform::sor(const TKBtype &resz) const
{
    return BalraToltes(resz.sorszam, 4) + " " + FixSzelesseg(resz.megj, 30) + " " + FixSzelesseg(resz.kedvn, 28) + " " +
           SzamFormazas(8, 3, resz.szaz) + " " + SzamFormazas(8, 0, resz.fixft) + "           ";
}

void TTKBform::betolt()
{
    RekordLista::betolt();
    double szaz = 0, fixft = 0;
    bool voltSzazalek = false, rosszSorrend = false;
    const auto reszek = fajl().rekordok();
    for (const TKBtype &resz : reszek) {
        if (!kell(resz))
            continue;
        if (resz.nemcs) {
            szaz += resz.szaz;
            fixft += resz.fixft;
        }
        rosszSorrend |= voltSzazalek && resz.fixft != 0;
        voltSzazalek |= resz.szaz != 0;
    }
    Label2->setText("Nem csökkenti a tartozás összegét (ktg) " + SzamFormazas(7, 2, szaz) + "% és " +
                    SzamFormazas(8, 0, fixft) + " Ft");
    if (rosszSorrend)
        uzenet("Hibás a felvételi sorrend. Százalékos levonás fix Ft előtt van. Így nem lesz jó az elszámolás. "
               "Először vigye fel a fix összegeket, majd a százalékokat úgy, hogy az összegük 100 legyen!");
}

void TTKBform::hozzaadas()
{
    TKBtype uj = SajatResz(m_letiltas);
    uj.megj = m_letiltas.megj;
    hozzaad(uj, ablak<TTKBlapForm>());
}
