#pragma once
#include "store/Katalogus.h"

// What the next year takes over from the one before.
enum class UjEv {
    Semmit, // what lies with the company stays there
    Kulon,  // people and families have rules of their own
    // What this year's employees had, when the clerk has chosen it:
    Bertablak,
    Bankok,      // and funds
    Munkaszamok, // and other employers
};

struct FajlSorsa {
    bool torlodik = false; // deleted and brought back together with him; the rest stays, so that nobody may inherit it
    bool atemelheto = false; // comes along from another company, where people and families have rules of their own
    UjEv ujEv = UjEv::Semmit;
    const char *neve = ""; // for whoever is brought back after it was archived
};

// Calls f(allomany, resz, sorsa) for each file that holds data by employee number. Only payrolls and weekly pay are
// missing: they keep their employee from being deleted, and no other year or company takes them over.
template <class F> void DolgozoFajljai(F f)
{
    const auto sor = [&](const auto &allomany, const FajlSorsa &sorsa) {
        for (const FajlResz &resz : CegEvReszei(allomany))
            f(allomany, resz, sorsa);
    };
    sor(DOLGfile, {.torlodik = true, .ujEv = UjEv::Kulon});
    sor(JVfile, {.torlodik = true, .ujEv = UjEv::Kulon});
    sor(JVMfile, {.torlodik = true, .ujEv = UjEv::Kulon});
    sor(HMIfile, {.torlodik = true});
    sor(MSZHfile, {});
    sor(CSALSZABfile, {.ujEv = UjEv::Kulon});
    sor(BERTABLAfile, {.atemelheto = true, .ujEv = UjEv::Bertablak});
    sor(BERTILTOfile, {.atemelheto = true, .ujEv = UjEv::Bertablak});
    sor(DBfile, {.atemelheto = true, .ujEv = UjEv::Bankok, .neve = "bankszámla"});
    sor(NYPfile, {.atemelheto = true, .ujEv = UjEv::Bankok, .neve = "nyugdíjpénztár"});
    sor(EGPfile, {.atemelheto = true, .ujEv = UjEv::Bankok, .neve = "egészségpénztár"});
    sor(TFDOLGfile, {.ujEv = UjEv::Munkaszamok});
    sor(DKfile, {.atemelheto = true});
    sor(ADATfile, {});
    sor(TKfile, {.neve = "letiltás"});
    sor(TKMfile, {});
    sor(TKBfile, {});
}

// The employee's number in a record of any of them.
template <class T> auto &DolgozoSzama(T &rekord)
{
    if constexpr (requires { rekord.ssz; })
        return rekord.ssz;
    else
        return rekord.dolgozo;
}
