#include "certificates/EFOmunka.h"

#include "certificates/Igazolas.h"
#include "payroll/Egyszerusitett.h"
#include "rules/BerOsszegek.h"
#include "rules/Keresesek.h"
#include "rules/Kodtablak.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

QString EFOmunka::kezd() const
{
    return NapSzoveg(honap, fej.efkezd.szoveg().toInt());
}

QString EFOmunka::vege() const
{
    return NapSzoveg(honap, fej.efvege.szoveg().toInt());
}

QStringList EFOmunka::napok() const
{
    QStringList mind;
    for (int nap = std::max(fej.efkezd.szoveg().toInt(), 1);
         nap <= std::min(fej.efvege.szoveg().toInt(), HonapNapjai(honap)); ++nap)
        mind += NapSzoveg(honap, nap);
    return mind;
}

double EFOmunka::naponta(double osszeg) const
{
    return osszeg / std::max(EgyszerusitettNapok(fej), 1);
}

double EFOmunka::oraNaponta() const
{
    return fej.EFOora == 0 ? munkakor.napiora : fej.EFOora;
}

QString EFOmunka::jelleg() const
{
    return EgyszerusitettJellegek.value(fej.efjell);
}

EFOosszeg EFOmunka::osszeg() const
{
    const int napok = EgyszerusitettNapok(fej);
    return {napok, napok * oraNaponta(), KifizetoiJuttatas(fej), fej.kozteher, fej.EFOment};
}

QString EFOora(double ora, int szelesseg, int oszlop)
{
    const bool egesz = Kerekites(1, ora) == Kerekites(0, ora);
    return JobbraToltes(egesz ? SzamFormazas(szelesseg, 0, ora) : SzamFormazas(szelesseg + 2, 1, ora), oszlop);
}

void EFOadat(Nyomtatas &ny, const QString &cim, const QString &ertek)
{
    ny.sor(JobbraToltes(cim, 39) + VastagBe + ertek + VastagKi);
}

void EFOmunkaltato(Nyomtatas &ny)
{
    ny.sor(VastagBe + "    Munkáltató  neve, megnevezése:     " + CEGrek.nev + VastagKi);
    EFOadat(ny, "       székhelye, lakóhelye:", SzokozTorles(CEGrek.irsz) + ' ' + SzokozTorles(CEGrek.varos));
    EFOadat(ny, {}, CEGrek.cim);
    EFOadat(ny, "       adószáma:", CEGrek.adosz);
    ny.sor();
}

void EFOmunkavallalo(Nyomtatas &ny, const DOLGtype &d, const QString &kesobbJele)
{
    ny.sor(VastagBe + "    Munkavállaló  neve:                " + DolgozoNeve(d) + VastagKi);
    EFOadat(ny, "      születési neve:", SzuletesiNev(d));
    EFOadat(ny, "      születési helye, ideje:", SzokozTorles(d.szulhely) + ' ' + d.szulido);
    EFOadat(ny, "      anyja születési neve:", AnyjaNeve(d));
    EFOadat(ny, "      lakóhelye:", AllandoCim(d));
    EFOadat(ny, "      TAJ-száma:" + kesobbJele, d.tajszam);
    EFOadat(ny, "      adóazonosító jele:" + kesobbJele, d.adoazon);
    ny.sor();
}

void EFOalairas(Nyomtatas &ny)
{
    ny.sor("             _____________________          _____________________");
    ny.sor("                  munkáltató                    munkavállaló");
}
