#pragma once
#include "CegProba.h"

// A small company for the labour reports: whoever is put into it works full time and manually, unless told otherwise.
class MunkaugyiProba : public CegProba
{
protected:
    struct Ember {
        QString nev;
        Integer jelleg = 0, mido = 1, fmod = 0;
        Double hetiora = 40, napiora = 8;
        const char *allamp = "HU", *szulido = "1980.05.06";
        Integer neme = 1;
    };
    void felvesz(Integer ssz, const Ember &e, const JVMtype &tovabbi = {})
    {
        DOLGtype d;
        d.ssz = ssz;
        d.vez_nev1 = e.nev;
        d.allamp = e.allamp;
        d.szulido = e.szulido;
        d.neme = e.neme;
        DOLGfile.munka().hozzafuz(d);
        JVtype jv;
        jv.jelleg = e.jelleg;
        jogviszony(ssz, 1, jv);
        JVMtype m = tovabbi;
        m.mido = e.mido;
        m.fmod = e.fmod;
        m.hetiora = e.hetiora;
        munkakor(ssz, 1, m.mhirsz, e.napiora, m);
    }

    // The month's calendar with another kind of day from one day to another, and eight hours on its working days.
    static HMItype naptar(int honap, int tol = 0, int ig = 0, Integer kod = 0)
    {
        HMItype munkaido = HaviAlapNaptar(honap);
        for (int i = 1; i <= munkaido.napok.size(); ++i) {
            HMItype::Nap &nap = munkaido.napok[i];
            if (nap.nap >= tol && nap.nap <= ig && nap.nap != 0)
                nap.kod = kod;
            munkaido.orak[i].ora = nap.kod == NapKod::Ledolgozott ? 8 : 0;
        }
        return munkaido;
    }

    // A payroll of the first relationship; a special one has no working time.
    static void szamfejtes(int honap, Integer ssz, const BJtype &fej, const std::vector<Tetel> &tetelek = {},
                           const std::optional<HMItype> &munkaido = {})
    {
        const BJtype tarolt = CegProba::szamfejtes(honap, ssz, 1, fej, tetelek);
        if (munkaido)
            munkaidot(honap, ssz, *munkaido, tarolt.hanyadik);
    }
    static void munkaidot(int honap, Integer ssz, HMItype munkaido, Integer hanyadik)
    {
        munkaido.ssz = ssz;
        munkaido.jvssz = munkaido.JVMssz = 1;
        munkaido.hanyadik = hanyadik;
        HMIfile.munka(honap).hozzafuz(munkaido);
    }
    static BJtype fizetes(Double brutto, Integer modszer = 0)
    {
        BJtype fej;
        fej.brutto = brutto;
        fej.modszer = modszer;
        return fej;
    }

    // What was printed, without the common head of the pages and the blanks at the ends of lines.
    static QString nyomtatottLap()
    {
        static const QRegularExpression FEJ("(^|␌)[^\n]+\n[^\n]+\n\n"), SORVEG(" +\n");
        return nyomtatottBetuk().replace(FEJ, "\\1").replace(SORVEG, "\n");
    }
};
