#include "payslips/Utalasok.h"
#include "rules/Juttatasok.h"
#include "rules/Szabalyok.h"
#include "store/Datumok.h"
#include "store/Szamok.h"

void NettonKivul::hozzaad(const JRtype &tetel)
{
    if (JuttatasSora(tetel.kod).kifizetes == Juttatas::NettonFelul)
        cafeteria += tetel.sz_ert;
    else if (Jogcim1803E(tetel.kod))
        kulonFizetve += tetel.sz_ert;
}

std::vector<Utalas> Utalasok(const BJtype &fej, const JVtype &jogviszony, double netto, int honap,
                             const TorzsAdatok &torzs, const UtalasSzabaly &szabaly)
{
    std::vector<Utalas> utalasok;
    if (jogviszony.banktilt)
        return utalasok;
    const Idoszak ho(honap);
    double elutalt = 0, fixek = 0;
    for (const DBtype &szamla : torzs.bankszamlak(fej)) {
        if (!ho.erinti(szamla.kezd, szamla.vege))
            continue;
        double osszeg = 0;
        if (fej.efjell != EFJelleg::Nincs && !szabaly.egyszerusitett)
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
        utalasok.push_back({szamla, osszeg});
    }
    return utalasok;
}

double UtalasokOsszege(std::span<const Utalas> utalasok)
{
    double osszeg = 0;
    for (const Utalas &utalas : utalasok)
        osszeg += utalas.osszeg;
    return osszeg;
}
