#pragma once
#include "ProbaMappa.h"
#include "payroll/JogviszonyLista.h"
#include "rules/Kieso.h"

// Employees with one relationship and job each, who are paid the same in every month.
struct EviProba {
    // Changes to the records go before tarol().
    struct Dolgozo {
        DOLGtype d;
        JVtype jv;
        JVMtype munkakor;
        CSALSZABtype szabadsag;

        Dolgozo(Integer ssz, const char *vezetek, const char *kereszt)
        {
            d.ssz = jv.ssz = munkakor.ssz = szabadsag.ssz = ssz;
            jv.jvssz = munkakor.jvssz = munkakor.JVMssz = 1;
            d.vez_nev1 = vezetek;
            d.ker_nev1 = kereszt;
            d.szulido = "1990.05.06";
            jv.belep = munkakor.ervkezd = "2017.01.01";
            munkakor.feor = "4110    ";
            munkakor.munkakor = "Irodai adminisztrátor";
            munkakor.mhirsz = "1117";
            szabadsag.alapszab = 22;
        }
        const Dolgozo &tarol(bool szabadsaggal = true) const
        {
            DOLGfile.munka().hozzafuz(d);
            JVfile.munka().hozzafuz(jv);
            JVMfile.munka().hozzafuz(munkakor);
            if (szabadsaggal)
                CSALSZABfile.munka().hozzafuz(szabadsag);
            return *this;
        }
        // Days of a month that have another kind than the calendar says; 0: no payroll was saved with them.
        void munkaido(int honap, std::initializer_list<int> napok, Integer kod, Integer hanyadik = 1) const
        {
            HMItype m = HaviAlapNaptar(honap);
            m.ssz = jv.ssz;
            m.jvssz = m.JVMssz = 1;
            m.hanyadik = hanyadik;
            for (HMItype::Nap &nap : m.napok)
                if (std::ranges::find(napok, nap.nap) != napok.end())
                    nap.kod = kod;
            NapTipusSzamlalas(m);
            HMIfile.munka(honap).hozzafuz(m);
        }
        void szamfejtes(int honap, double brutto) const
        {
            BJtype fej;
            fej.ssz = jv.ssz;
            fej.jvssz = fej.JVMssz = fej.hanyadik = 1;
            fej.brutto = fej.anyugdd = fej.TBalap = brutto;
            fej.nyugdd = brutto / 10;
            fej.szocado = brutto / 5;
            BJfile.munka(honap).hozzafuz(fej);
        }
        JogviszonySor sor() const { return {d, jv, munkakor, {}}; }
    };

    const ProbaMappa mappa;
};
