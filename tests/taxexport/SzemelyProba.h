#pragma once
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "taxexport/SzemelyLapok.h"

// March of an employee with one relationship, for tests of the sheets about employees.
class SzemelyProba : public testing::Test
{
protected:
    SzemelyProba()
    {
        szemely.honap = 3;
        szemely.idoszak = {"2018.03.01", "2018.03.31"};
        szemely.exportalt = {1, 2};
        szemely.dolgozo.ssz = jogviszony.ssz = munkakor.ssz = 12;
        szemely.dolgozo.vez_nev1 = "Szűcs";
        szemely.dolgozo.ker_nev1 = "Ágnes";
        jogviszony.jvssz = munkakor.jvssz = munkakor.JVMssz = 1;
        jogviszony.azon = "0-20-123456-001";
        jogviszony.belep = "2017.05.01";
        munkakor.mido = 1;
        munkakor.napiora = 8;
        munkakor.hetiora = 40;
    }

    BJtype &fej(Integer jvssz = 1)
    {
        BJtype uj;
        uj.ssz = 12;
        uj.jvssz = jvssz;
        uj.JVMssz = 1;
        uj.sorszamoz(szemely.fejek);
        return szemely.fejek.emplace_back(uj);
    }
    JRtype &tetel(const char *kod, Double sz_ert, Double sz_alap = 0, Integer jvssz = 1)
    {
        JRtype uj;
        uj.ssz = 12;
        uj.jvssz = jvssz;
        uj.JVMssz = uj.hanyadik = 1;
        uj.kod = kod;
        uj.sz_ert = sz_ert;
        uj.sz_alap = sz_alap;
        return szemely.tetelek.emplace_back(uj);
    }

    JogviszonyHonap honap() const { return {szemely, jogviszony, munkakor, kiesok, lap}; }
    // What a sheet writes: "24185=25000\n24186[1]=0\n"
    template <class Lap> QString mezok(Lap ir) const
    {
        SzemelyBevallas bevallas;
        ir(bevallas, honap());
        return kodlaprol(bevallas.mezok.szoveg()).remove('\r');
    }

    const ProbaMappa mappa;
    Valaszok valaszok;
    SzemelyHonap szemely;
    JVtype jogviszony;
    JVMtype munkakor;
    std::vector<KIESOtype> kiesok;
    int lap = 1;
};
