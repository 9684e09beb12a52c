#pragma once
#include "store/ShortString.h"

// The working time of an employment relationship in one month.
struct HMItype {
    struct Nap {
        Integer nap = 0; // day of the month; 0: the slot has no day
        Integer kod = 0; // day code, below
    };
    struct Orak {
        Double ora = 0;
        Double telj = 0; // performance percentage
        Double ures[2] = {};
    };

    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;
    Integer hanyadik = 0; // of the payroll that it belongs to; 0 until that is saved
    Integer munkanap = 0; // working days: what the monthly wage is divided by
    Integer ures = 0;
    // Six weeks from Monday on; the 1st of the month stands in the slot of its weekday.
    Tomb1<Nap, 42> napok;
    Tomb1<Orak, 42> orak;
    // Days by kind, see NapTipusSzamlalas.
    Integer naptarinap = 0;
    Integer ledolgnap = 0;
    Integer fizszab = 0;
    Integer ures2 = 0;
    Integer fnszab = 0;
    Integer fiztavol = 0;
    Integer fntavol = 0;
    Integer betegszab = 0;
    Integer tappenznap = 0;
    Integer fizunnep = 0;
    Integer pihenonap = 0;
    Integer kiesonap = 0;
    Integer egyebkieso = 0;
    Integer nemalkalm = 0;
    Integer ures3[16] = {};

    auto kulcs() const { return std::tie(ssz, jvssz, JVMssz, hanyadik); }
};
static_assert(sizeof(HMItype) == 1824 && offsetof(HMItype, orak) == 360 && offsetof(HMItype, naptarinap) == 1704 &&
              offsetof(HMItype, nemalkalm) == 1756);

// Day codes. From EgyebKieso on they are kinds of other lost time.
namespace NapKod
{
enum : Integer {
    Ledolgozott = 1,
    Szabadsag,
    FizetesNelkuli,
    FizetettTavollet,
    NemKiesoTavollet,
    Betegszabadsag,
    Tappenz,
    Unnep,
    Pihenonap,
    NemAlkalmazott,
    NincsFajta, // lost time whose kind was not chosen
    EgyebKieso,
    BalesetiTappenz = EgyebKieso,
    CsecsemogondozasiDij,
    Igazolatlan,
    Letartoztatas,
    Szabadsagvesztes,
    Felmentes, // from work
    SorkatonaiSzolgalat,
    TartalekosSzolgalat,
    Gyermekapolas, // unpaid leave for it
    Gyed,
    Gyes,
    Gyet,
    ApolasiDij,
    EllatasNelkul, // unable to work, without benefits
    UgyvedSzunetel,
    AllatorvosSzunetel,
    TanuloszerzodesSzunetel,
    Sztrajk
};
}
