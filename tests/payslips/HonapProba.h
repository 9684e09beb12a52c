#pragma once
#include "Nyomtatott.h"
#include "ProbaMappa.h"
#include "Valaszok.h"

#include <QRegularExpression>

// A company with a few payrolls, for lists that go through a month.
class HonapProba : public testing::Test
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
    static void jogviszony(Integer ssz, Integer jvssz = 1, const QString &irsz = {}, const QString &ktghely = {},
                           Integer jelleg = 0)
    {
        JVtype jv;
        jv.ssz = ssz;
        jv.jvssz = jvssz;
        jv.jelleg = jelleg;
        jv.aktiv = true;
        jv.belep = "2017.05.01";
        JVfile.munka().hozzafuz(jv);
        JVMtype munkakor;
        munkakor.ssz = ssz;
        munkakor.jvssz = jvssz;
        munkakor.mhirsz = irsz;
        munkakor.ktsghely = ktghely;
        munkakor.munkakor = "raktáros";
        JVMfile.munka().hozzafuz(munkakor);
    }
    static void szamfejtes(int honap, Integer ssz, Integer jvssz, BJtype fej,
                           const std::vector<std::pair<const char *, double>> &tetelek = {}, Integer hanyadik = 1)
    {
        fej.ssz = ssz;
        fej.jvssz = jvssz;
        fej.hanyadik = hanyadik;
        BJfile.munka(honap).hozzafuz(fej);
        std::vector<JRtype> sorok;
        for (const auto &[kod, osszeg] : tetelek) {
            JRtype t;
            t.ssz = ssz;
            t.jvssz = jvssz;
            t.hanyadik = hanyadik;
            t.kod = JobbraToltes(kod, 8);
            t.nev = QString("Jogcím ") + kod;
            t.sz_ert = osszeg;
            sorok.push_back(t);
        }
        JRfile.munka(honap).hozzafuz(sorok);
    }
    static void munkaszam(int honap, Integer ssz, const QString &kod, double szazalek)
    {
        MSZHtype resz;
        resz.ssz = ssz;
        resz.jvssz = 1;
        resz.kod = kod;
        resz.arany = szazalek;
        MSZHfile.munka(honap).hozzafuz(resz);
    }

    // What a list has written, without blanks at the ends of its lines.
    template <class F> static QString lista(F jelentes, Tajolas tajolas = Tajolas::Allo)
    {
        Nyomtatas ny(tajolas);
        jelentes(ny);
        ny.NyomtatasVege();
        return nyomtatott().replace(QRegularExpression(" +\n"), "\n");
    }

    const ProbaMappa mappa;
    Valaszok valaszok;
};
