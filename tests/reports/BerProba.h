#pragma once
#include "Nyomtatott.h"
#include "Papiron.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "store/Katalogus.h"

#include <QRectF>
#include <QRegularExpression>
#include <gtest/gtest.h>

// A small company for tables of saved payrolls.
class BerProba : public testing::Test
{
protected:
    static void dolgozo(Integer ssz, const QString &vezetek, const QString &kereszt)
    {
        DOLGtype d;
        d.ssz = ssz;
        d.vez_nev1 = vezetek;
        d.ker_nev1 = kereszt;
        DOLGfile.munka().hozzafuz(d);
    }
    static void jogviszony(Integer ssz, Integer jvssz, JVtype jv = {})
    {
        jv.ssz = ssz;
        jv.jvssz = jvssz;
        JVfile.munka().hozzafuz(jv);
    }
    static void munkakor(Integer ssz, Integer jvssz, const char *irsz, Double napiora = 8, JVMtype m = {})
    {
        m.ssz = ssz;
        m.jvssz = jvssz;
        if (m.JVMssz == 0)
            m.JVMssz = 1;
        m.mhirsz = irsz;
        m.napiora = napiora;
        JVMfile.munka().hozzafuz(m);
    }

    struct Tetel {
        const char *kod;
        Double sz_ert = 0, sz_alap = 0, szorzo = 1;
        const char *nev = "";
    };
    static void szamfejtes(int honap, BJtype fej, Integer ssz, Integer jvssz, const std::vector<Tetel> &tetelek = {})
    {
        fej.ssz = ssz;
        fej.jvssz = jvssz;
        if (fej.JVMssz == 0)
            fej.JVMssz = 1;
        fej.sorszamoz(BJfile.munka(honap).rekordok());
        BJfile.munka(honap).hozzafuz(fej);
        for (const Tetel &t : tetelek) {
            JRtype tetel;
            tetel.ssz = ssz;
            tetel.jvssz = jvssz;
            tetel.JVMssz = fej.JVMssz;
            tetel.hanyadik = fej.hanyadik;
            tetel.kod = t.kod;
            tetel.nev = t.nev;
            tetel.sz_ert = t.sz_ert;
            tetel.sz_alap = t.sz_alap;
            tetel.szorzo = t.szorzo;
            JRfile.munka(honap).hozzafuz(tetel);
        }
    }
    static void munkaszam(int honap, Integer ssz, Integer jvssz, const char *kod, Double arany)
    {
        MSZHtype m;
        m.ssz = ssz;
        m.jvssz = jvssz;
        m.kod = kod;
        m.arany = arany;
        MSZHfile.munka(honap).hozzafuz(m);
    }

    // What a report writes, below the head that all pages have and without the blanks at the ends of lines.
    template <class F> static QString lap(F jelentes, Tajolas tajolas = Tajolas::Fekvo)
    {
        Nyomtatas ny(tajolas);
        jelentes(ny);
        ny.NyomtatasVege();
        return nyomtatott().section('\n', 3).replace(QRegularExpression(" +\n"), "\n");
    }

    const ProbaMappa mappa;
    Valaszok valaszok;
};
