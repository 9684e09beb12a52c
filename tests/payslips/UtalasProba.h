/*
 * Fills the work tables with two months of finished payslips, so a test that derives from the
 * class starts from known amounts. The constructor enters people, memberships, bank accounts and
 * one garnishment, then szamfejtesek adds payslips, their items and the deductions for months 1
 * and 2. The rows are tied by ssz, by the 1 in the other keys and by hatsz brought to 20
 * characters, so these must agree wherever they are repeated. The helpers are static and append to
 * shared table objects, so calling one again adds further rows.
 */
#pragma once
#include "HonapProba.h"

// January and February of an employee with everything that can be transferred, a sole proprietor with a divided
// garnishment, and a casual worker.
class UtalasProba : public HonapProba
{
protected:
    UtalasProba()
    {
        MaiDatum = "2018.03.05";
        dolgozo(1, "Szűcs", "Ágnes", 0, "1011");
        dolgozo(2, "Varga", "Péter", 7, "6720");
        dolgozo(3, "Kiss", "Éva", 47, "1012");
        tagsag(NYPfile, "NK01", "NY-77");
        tagsag(EGPfile, "E003", "EP-5");
        // Person 1 has two accounts, one with 60 percent and one with a fixed 100 000; person 2
        // gets none.
        szamla(1, "10000000-00000000-00000001", 60, 0);
        szamla(1, "10000000-00000000-00000002", 0, 100'000);
        szamla(3, "10000000-00000000-00000003", 100, 0);
        TKtype letiltas;
        letiltas.ssz = 1;
        letiltas.hatsz = JobbraToltes("33/2018", 20);
        letiltas.kedvn = "Kovács Béla";
        letiltas.banksz = "11111111-22222222-33333333";
        TKfile.munka().hozzafuz(letiltas);
        for (int honap : {1, 2})
            szamfejtesek(honap);
    }

    static void dolgozo(Integer ssz, const char *vezetek, const char *kereszt, Integer jelleg, const char *irsz)
    {
        // The qualified name is needed because this function hides the one of the base class.
        HonapProba::dolgozo(ssz, vezetek, kereszt);
        jogviszony(ssz, 1, irsz, {}, jelleg);
    }
    static void tagsag(const Allomany<NYPtype> &hova, const char *kod, const char *nysz)
    {
        NYPtype t;
        t.ssz = 1;
        t.jelleg = 1;
        t.kod = kod;
        t.nysz = nysz;
        t.djarft = 1000;
        hova.munka().hozzafuz(t);
    }
    static void szamla(Integer ssz, const char *szam, Single szazalek, Single fix)
    {
        DBtype b;
        b.ssz = ssz;
        b.szla = szam;
        b.szaz = szazalek;
        b.fixft = fix;
        DBfile.munka().hozzafuz(b);
    }
    template <class T> static T kulcsolt(Integer ssz)
    {
        T r;
        r.ssz = ssz;
        r.jvssz = r.hanyadik = 1;
        // Sets JVMssz only in record types that have it, so one template serves both kinds.
        if constexpr (requires { r.JVMssz; })
            r.JVMssz = 1;
        return r;
    }
    static void szamfejtesek(int honap)
    {
        auto havi = kulcsolt<BJtype>(1); // net 172 500
        havi.brutto = 300'000;
        havi.nyugdd = 30'000;
        havi.egbiztd = 21'000;
        havi.MEPJD = 4'500;
        havi.szjam = 45'000;
        havi.szocado = 58'500;
        havi.Szakk = 4'500;
        // The sum of what is entered below for person 1: 5000 and 2000 as items and 20 000 as
        // garnishment. 300 000 less 100 500 of tax and contributions less these 27 000 gives the
        // net amount.
        havi.egyeble = 27'000;
        auto vallalkozo = kulcsolt<BJtype>(2);
        vallalkozo.brutto = 180'500;
        vallalkozo.nyugdd = 18'050;
        vallalkozo.egbiztd = 12'635;
        vallalkozo.MEPJD = 2'708;
        vallalkozo.szjam = 27'075;
        vallalkozo.szocado = 35'198;
        vallalkozo.egyeble = 10'000;
        auto alkalmi = kulcsolt<BJtype>(3);
        alkalmi.efjell = 3;
        alkalmi.efkezd = "08";
        alkalmi.efvege = "12";
        alkalmi.kifizj = 60'000;
        alkalmi.kozteher = 5'000;
        BJfile.munka(honap).hozzafuz(std::vector{havi, vallalkozo, alkalmi});
        for (const auto &[kod, osszeg] : {std::pair("2202", 5'000), {"3202", 2'000}}) {
            auto tetel = kulcsolt<JRtype>(1);
            tetel.kod = JobbraToltes(kod, 8);
            tetel.sz_ert = osszeg;
            JRfile.munka(honap).hozzafuz(tetel);
        }
        levonas(honap, 1, "33/2018", 20'000);
        levonas(honap, 2, "44/2018", 10'000);
        levonas(honap, 2, "44/2018", -3'000); // the costs do not lower the debt
        // Divides the 10 000 deducted from person 2 into 7000 and 3000. The second row starts from
        // the first, so it keeps kirsz and kcim.
        auto resz = kulcsolt<TKBtype>(2);
        resz.ev = 2018;
        resz.ho = honap;
        resz.hatsz = JobbraToltes("44/2018", 20);
        resz.kedvn = "Gyermek Anna";
        resz.kirsz = "6720";
        resz.kcim = "Szeged";
        resz.szamolt = 7'000;
        TKBAfile.munka().hozzafuz(resz);
        resz.kedvn = "Végrehajtó";
        resz.banksz = "44444444-55555555-66666666";
        resz.szamolt = 3'000;
        TKBAfile.munka().hozzafuz(resz);
    }
    static void levonas(int honap, Integer ssz, const char *hatsz, double osszeg)
    {
        auto m = kulcsolt<TKMtype>(ssz);
        m.ev = 2018;
        m.ho = honap;
        m.hatsz = JobbraToltes(hatsz, 20);
        m.osszeg = osszeg;
        TKMfile.munka().hozzafuz(m);
    }
    // The constructor does not call this; a test that needs shares does so itself, and they go to
    // month 1 only.
    static void munkaszamok(std::initializer_list<std::tuple<Integer, const char *, double>> reszek)
    {
        for (const auto &[ssz, kod, arany] : reszek) {
            MSZHtype m;
            m.ssz = ssz;
            m.jvssz = 1;
            m.kod = kod;
            m.arany = arany;
            MSZHfile.munka(1).hozzafuz(m);
        }
    }
};
