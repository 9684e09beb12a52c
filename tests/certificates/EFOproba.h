#pragma once
#include "certificates/EFOmunka.h"
#include "certificates/IgazolasProba.h"

// The employee has a simplified employment too: relationship 2, with a job of 8 hours a day.
class EFOproba : public IgazolasProba
{
protected:
    void SetUp() override
    {
        IgazolasProba::SetUp();
        efo = ujJogviszony(2, "0-60-000000-002", "2018.01.01");
        efo.jelleg = 48;
        JVfile.munka().felulir(1, efo);
        munkakor.ssz = d.ssz;
        munkakor.jvssz = 2;
        munkakor.JVMssz = 1;
        munkakor.napiora = 8;
        munkakor.vegzigeny = 1;
        munkakor.feor = "9233    ";
        munkakor.munkakor = "Kézi anyagmozgató";
        munkakor.mhnev = "Raktár";
        JVMfile.munka().hozzafuz(munkakor);
    }
    static BJtype fej(const char *kezd, const char *vege, double kifizj, double kozteher = 0, double mentesitett = 0)
    {
        BJtype uj;
        uj.JVMssz = 1;
        uj.efjell = 3;
        uj.efkezd = kezd;
        uj.efvege = vege;
        uj.kifizj = kifizj;
        uj.kozteher = kozteher;
        uj.EFOment = mentesitett;
        return uj;
    }

    JVtype efo;
    JVMtype munkakor;
};
