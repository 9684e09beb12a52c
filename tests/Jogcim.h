#pragma once
#include "rules/Jovedelmek.h"
#include "rules/KozpontiTablak.h"
#include "store/Katalogus.h"
#include "store/Szovegek.h"

#include <functional>

// A pay item as payrolls store it: as the delivered list of codes has it, or a wage when it is not there.
inline JRtype jogcim(const char *kod, double osszeg, const std::function<void(JRtype &)> &valtozas = {})
{
    static const std::vector<JRtype> JOGCIMEK = KozpontiTablak("2018").jogcimek;
    const auto hol = std::ranges::find_if(JOGCIMEK, [&](const JRtype &t) { return t.kod == JobbraToltes(kod, 8); });
    JRtype t = hol == JOGCIMEK.end() ? jogcim("1101", 0) : *hol;
    t.kod = JobbraToltes(kod, 8);
    t.sz_ert = osszeg;
    if (valtozas)
        valtozas(t);
    return t;
}
// One with other settings; it belongs to the gross.
inline JRtype jogcim(const char *kod, double osszeg, double SZJAalp, double ktsg_ft, Integer ktsgtip = 0)
{
    return jogcim(kod, osszeg, [=](JRtype &t) {
        t.mibol = 0;
        t.SZJAalp = SZJAalp;
        t.ktsg_ft = ktsg_ft;
        t.ktsg_sz = 0;
        t.ktsgtip = ktsgtip;
    });
}

// The payroll that such items belong to. What its header has as tax base already came to it beside them.
inline BJtype szamfejtesbe(std::vector<JRtype> &tetelek, Integer ssz, BJtype fej = {})
{
    fej.ssz = ssz;
    fej.jvssz = fej.JVMssz = fej.hanyadik = 1;
    for (JRtype &t : tetelek) {
        t.ssz = ssz;
        t.jvssz = t.JVMssz = t.hanyadik = 1;
        fej.adoalap += AdoalapResze(t);
    }
    return fej;
}

// The month's only payroll
inline void egyetlenSzamfejtes(int honap, Integer ssz, std::vector<JRtype> tetelek, const BJtype &mibol = {})
{
    const BJtype fej = szamfejtesbe(tetelek, ssz, mibol);
    BJfile.munka(honap).atir({fej});
    JRfile.munka(honap).atir(tetelek);
}
