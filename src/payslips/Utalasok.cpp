#include "payslips/Utalasok.h"
#include "store/Szamok.h"

std::vector<double> Utalasok(const BJtype &fej, double netto, std::span<const DBtype> szamlak,
                             const UtalasSzabaly &szabaly)
{
    std::vector<double> osszegek;
    double elutalt = 0, fixek = 0;
    for (const DBtype &szamla : szamlak) {
        double osszeg = 0;
        if (fej.efjell != 0 && !szabaly.egyszerusitett)
            osszeg = 0;
        else if (szamla.szaz != 0) {
            const double mibol = netto - (szabaly.szazalek == UtalasSzabaly::Maradekbol      ? elutalt
                                          : szabaly.szazalek == UtalasSzabaly::FixekUtanibol ? fixek
                                                                                             : 0);
            osszeg = Kerekites(0, mibol * szamla.szaz / 100);
        } else {
            osszeg = szabaly.resz * szamla.fixft;
            if (szabaly.fixKerekites)
                osszeg = Kerekites(0, osszeg);
            fixek += osszeg;
        }
        if (szabaly.felsoHatar)
            osszeg = std::clamp(osszeg, 0.0, std::max(netto - elutalt, 0.0));
        elutalt += osszeg;
        osszegek.push_back(osszeg);
    }
    return osszegek;
}
