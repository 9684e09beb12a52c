#pragma once
#include "ProbaMappa.h"
#include "payroll/JogviszonyLista.h"

// An employee who goes from a full-time job to a half-time one on 16 January 2018, and is paid by the hour from then
// on. January has been recorded, the rest of the year has not.
struct MunkaidoProba {
    static constexpr Integer SSZ = 12, JVSSZ = 1;

    MunkaidoProba()
    {
        d.ssz = SSZ;
        d.vez_nev1 = "Szűcs";
        d.ker_nev1 = "Ágnes";
        jv.ssz = SSZ;
        jv.jvssz = JVSSZ;
        jv.belep = "2017.05.01";
        for (JVMtype &m : munkakorok) {
            m.ssz = SSZ;
            m.jvssz = JVSSZ;
            m.JVMssz = Integer(&m - munkakorok) + 1;
        }
        munkakorok[0].ervkezd = "2017.05.01";
        munkakorok[0].ervvege = "2018.01.15";
        munkakorok[0].napiora = 8;
        munkakorok[1].ervkezd = "2018.01.16";
        munkakorok[1].napiora = 4;
        munkakorok[1].hetiora = 20;
        munkakorok[1].bermod = 1;
        munkakorok[1].feor = "4110    ";
        munkakorok[1].munkakor = "Irodai adminisztrátor";

        HMItype eleje = HaviAlapNaptar(1); // the 1st stands in the first slot
        HMItype vege = eleje;
        for (int nap = 1; nap <= 31; ++nap)
            (nap > 15 ? eleje : vege).napok[nap].kod = NapKod::NemAlkalmazott;
        vege.orak[17].ora = 6;
        vege.napok[22].kod = NapKod::Betegszabadsag;
        vege.napok[23].kod = NapKod::EgyebKieso;
        vege.napok[24].kod = NapKod::FizetesNelkuli;
        vege.napok[25].kod = NapKod::NemKiesoTavollet;
        for (HMItype *m : {&eleje, &vege}) {
            m->ssz = SSZ;
            m->jvssz = JVSSZ;
            m->JVMssz = m == &eleje ? 1 : 2;
            m->hanyadik = 1;
            HMIfile.munka(1).hozzafuz(*m);
        }
    }
    void tarol() const
    {
        DOLGfile.munka().hozzafuz(d);
        JVfile.munka().hozzafuz(jv);
        for (const JVMtype &m : munkakorok)
            JVMfile.munka().hozzafuz(m);
    }
    std::vector<JogviszonySor> kik() const { return {{d, jv, munkakorok[1], {}}}; }

    const ProbaMappa mappa;
    DOLGtype d;
    JVtype jv;
    JVMtype munkakorok[2];
};
