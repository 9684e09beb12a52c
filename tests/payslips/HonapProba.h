#pragma once
#include "CegProba.h"

// A company whose employment relationships have a job each.
class HonapProba : public CegProba
{
protected:
    static void jogviszony(Integer ssz, Integer jvssz = 1, const QString &irsz = {}, const QString &ktghely = {},
                           Integer jelleg = 0)
    {
        JVtype jv;
        jv.jelleg = jelleg;
        jv.aktiv = true;
        jv.belep = "2017.05.01";
        CegProba::jogviszony(ssz, jvssz, jv);
        JVMtype m;
        m.ktsghely = ktghely;
        m.munkakor = "raktáros";
        munkakor(ssz, jvssz, irsz, 0, m);
    }
};
