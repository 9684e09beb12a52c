#pragma once
#include "CegProba.h"

// Employees who are paid weekly in March 2018.
struct HetiProba : CegProba {
    HetiProba()
    {
        MaiDatum = "2018.03.20";
        CEGrek = {};
        CEGrek.nev = "Őrség Kft.";
        CEGrek.adosz = "12345678-2-18";
        CEGrek.irsz = "9941";
        CEGrek.varos = "Őriszentpéter";
        CEGrek.cim = "Kovácsszer 3.";
    }

    JVtype dolgozo(Integer ssz, const QString &vezetek, const QString &kereszt, const char *munkahely = "8200",
                   const std::function<void(JVtype &)> &valtozas = {})
    {
        DOLGtype d;
        d.ssz = ssz;
        d.vez_nev1 = vezetek;
        d.ker_nev1 = kereszt;
        d.adoazon = "8473820512";
        DOLGfile.munka().hozzafuz(d);
        JVtype jv;
        jv.ssz = ssz;
        jv.jvssz = 1;
        jv.belep = "2017.01.02";
        if (valtozas)
            valtozas(jv);
        jogviszony(ssz, 1, jv);
        JVMtype m;
        m.ervkezd = jv.belep;
        m.feor = "9112    ";
        m.munkakor = "Takarító";
        m.bermod = 1; // hourly wage
        munkakor(ssz, 1, munkahely, 8, m);
        return jv;
    }
    HBtype ber(const JVtype &jv, const char *datum, double elszam, const std::function<void(HBtype &)> &valtozas = {})
    {
        HBtype b;
        b.ssz = jv.ssz;
        b.jvssz = jv.jvssz;
        b.datum = datum;
        b.elszam = elszam;
        if (valtozas)
            valtozas(b);
        HBfile.munka().hozzafuzSorszammal(b);
        return b;
    }
    // 50 000: 7500 + 5000 + 3500 + 750 are withheld
    HBtype teljesBer(const JVtype &jv, const char *datum)
    {
        return ber(jv, datum, 50'000, [](HBtype &b) {
            b.teljes = true;
            b.adojarulek = 16'750;
            b.levonas = 250;
            b.utalva = 30'000;
        });
    }
};
