#pragma once
#include "Nyomtatott.h"
#include "Papiron.h"
#include "ProbaMappa.h"
#include "Valaszok.h"
#include "store/Szovegek.h"

#include <QRegularExpression>
#include <gtest/gtest.h>

// A small company with payrolls, for whatever is printed or exported of it.
class CegProba : public testing::Test
{
protected:
    static void dolgozo(Integer ssz, const QString &vezetek = "Kovács", const QString &kereszt = "Béla")
    {
        DOLGtype d;
        d.ssz = ssz;
        d.vez_nev1 = vezetek;
        d.ker_nev1 = kereszt;
        DOLGfile.munka().hozzafuz(d);
    }
    static void jogviszony(Integer ssz, Integer jvssz = 1, JVtype jv = {})
    {
        jv.ssz = ssz;
        jv.jvssz = jvssz;
        JVfile.munka().hozzafuz(jv);
    }
    static void munkakor(Integer ssz, Integer jvssz, const QString &irsz, Double napiora = 8, JVMtype m = {})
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
        QString nev = QString("Jogcím ") + kod;
    };
    // The next payroll of the relationship, unless a serial is given; 0 is one that was not saved.
    static BJtype szamfejtes(int honap, Integer ssz, Integer jvssz, BJtype fej, const std::vector<Tetel> &tetelek = {},
                             std::optional<Integer> hanyadik = {})
    {
        fej.ssz = ssz;
        fej.jvssz = jvssz;
        if (fej.JVMssz == 0)
            fej.JVMssz = 1;
        if (hanyadik)
            fej.hanyadik = *hanyadik;
        else
            fej.sorszamoz(BJfile.munka(honap).rekordok());
        BJfile.munka(honap).hozzafuz(fej);
        std::vector<JRtype> sorok;
        for (const Tetel &t : tetelek) {
            JRtype &tetel = sorok.emplace_back();
            tetel.ssz = ssz;
            tetel.jvssz = jvssz;
            tetel.JVMssz = fej.JVMssz;
            tetel.hanyadik = fej.hanyadik;
            tetel.kod = JobbraToltes(t.kod, 8);
            tetel.nev = t.nev;
            tetel.sz_ert = t.sz_ert;
            tetel.sz_alap = t.sz_alap;
            tetel.szorzo = t.szorzo;
        }
        JRfile.munka(honap).hozzafuz(sorok);
        return fej;
    }
    static void munkaszam(int honap, Integer ssz, Integer jvssz, const QString &kod, Double szazalek)
    {
        MSZHtype resz;
        resz.ssz = ssz;
        resz.jvssz = jvssz;
        resz.kod = kod;
        resz.arany = szazalek;
        MSZHfile.munka(honap).hozzafuz(resz);
    }

    // What a report writes, without the blanks at the ends of lines.
    template <class F> static QString lista(F jelentes, Tajolas tajolas = Tajolas::Allo)
    {
        Nyomtatas ny(tajolas);
        jelentes(ny);
        ny.NyomtatasVege();
        return nyomtatott().replace(QRegularExpression(" +\n"), "\n");
    }
    // Below the head that all pages have.
    template <class F> static QString lap(F jelentes, Tajolas tajolas = Tajolas::Fekvo)
    {
        return lista(jelentes, tajolas).section('\n', 3);
    }

    const ProbaMappa mappa;
    Valaszok valaszok;
};
