#pragma once
#include "store/ShortString.h"

// A pay item: as defined in a list of codes or a wage table, or as calculated for a payroll.
struct JRtype {
    Integer ssz = 0; // the keys of the job; 0 in the lists of codes
    Integer jvssz = 0;
    Integer JVMssz = 0;
    Integer hanyadik = 0; // of the payroll; 0 elsewhere
    Boolean alapjc;       // the calculation made this line by itself
    ShortString<8> kod;   // padded to 8
    ShortString<50> nev;  // padded to 50; a name that starts with a backslash is a heading
    Integer jovtip = 0;   // income: 0 regular, 1 not
    Boolean szkeres;      // ask for the multiplier
    Boolean noveli;       // increases the pay, else decreases it
    Integer mibol = 0;    // added to or deducted from what
    Integer szamol = 0;   // how the base is computed, 0 to 20
    Boolean foglalk;      // the employer's, else the employee's
    ShortString<8> ajogc; // base item,
    Double ajszaz = 0;    // of which so many per cent are the base
    Double erteke = 0;    // forints or per cent of the base, see egyseg
    Double sz_alap = 0;   // base
    Double szorzo = 1;    // multiplier: hours, days or pieces; the clerk is asked for it where `szkeres` says so
    Double sz_ert = 0;    // value in forints; 0: not calculated
    Double ktsg_sz = 0;   // cost of the income, per cent
    Double ktsg_ft = 0;   // or forints
    Integer ktsgtip = 0;
    Integer egyseg = 0; // 0 forint, 1 per cent
    Double hmin = 0;    // limits of a month and a year; 0 none
    Double hmax = 0;
    Double emax = 0;
    Boolean betsbol;    // deducted from sick-leave pay as well
    Boolean tappbol;    // and from sick pay
    Double TBalap = 0;  // per cent counted into the base of the social contribution tax,
    Double Koralap = 0; // of the contribution for early retirement,
    Double NYJalap = 0; // of the pension contribution,
    Double EGBalap = 0; // of the health insurance contribution
    Double SZJAalp = 0; // and of the income tax
    Datum idkezd;
    Datum idvege;
    ShortString<64> idegennev;
    Double dev_ert = 0; // in a foreign currency
    ShortString<10> ures2;
    Double jovkieg = 0; // of a wage: what it was raised by to the minimum
    ShortString<3> devtip = "HUF";
    Byte ktsg_alapokbol_is = 0;
    Byte kodkocka = 0;
    Byte ures6 = 0;
    Byte ures7 = 0;
    Double hatarfelett = 0; // of a benefit: what exceeds its tax-free or favoured part
    Double ures9 = 0;
    Integer ures10 = 0;
    ShortString<9> PRver = "7.01.0000";
    ShortString<10> ures3;
    ShortString<64> ures4;
    Double ures5 = 0;
    Double ures11 = 0;
    Double ures12 = 0;
    // Until here as in the files of the year before.
    Datum moddat; // the stamp of the last change
    ShortString<8> modido;
    Integer modterm = 0;
    Datum ures21;
    Datum ures22;
    Datum ures23;
    Datum ures24;
    Datum ures25;
    Datum ures26;

    auto kulcs() const { return std::tie(ssz, jvssz, JVMssz, hanyadik, kod); }
};
static_assert(sizeof(JRtype) == 608 && offsetof(JRtype, ajszaz) == 112 && offsetof(JRtype, TBalap) == 208 &&
              offsetof(JRtype, jovkieg) == 360 && offsetof(JRtype, PRver) == 396 && offsetof(JRtype, moddat) == 512 &&
              offsetof(JRtype, ures26) == 591);

// What the calculation of a payroll reads and writes of its numbers
inline constexpr Double JRtype::*JR_OSSZEGEK[] = {
    &JRtype::ajszaz,  &JRtype::erteke,  &JRtype::sz_alap, &JRtype::szorzo,  &JRtype::sz_ert,      &JRtype::ktsg_sz,
    &JRtype::ktsg_ft, &JRtype::hmin,    &JRtype::hmax,    &JRtype::emax,    &JRtype::TBalap,      &JRtype::Koralap,
    &JRtype::NYJalap, &JRtype::EGBalap, &JRtype::SZJAalp, &JRtype::jovkieg, &JRtype::hatarfelett,
};

// Units (egyseg), kinds of income (jovtip), and how the cost of an income is known (ktsgtip)
namespace Egyseg
{
enum : Integer { Forint, Szazalek };
}
namespace JovTip
{
enum : Integer { Rendszeres, NemRendszeres };
}
namespace KtsgTip
{
enum : Integer { NincsNyilatkozat, Szazalekos, BizonylatNelkul, Teteles, RegiSzazalekos, RegiTeteles };
}

// What an item is added to or deducted from (mibol)
namespace Mibol
{
enum : Integer {
    Brutto,
    Netto,
    SZJA,
    SzochoAlap,
    Adoalap,
    NyugdijAlap,
    EgbiztAlap,
    OsszesJovedelem,
    Szocho,
    TermeszetbeniEgbizt,
    PenzbeliEgbizt,
    Nyugdijjarulek
};
}

// How the base is computed (szamol)
namespace Szamitas
{
enum : Integer {
    Brutto, // by the days worked, where the item is a wage
    Netto,
    SZJA,
    Jogcim, // from another item
    SzochoAlap,
    Adoalap,
    NyugdijAlap,
    EgbiztAlap,
    Allando,
    Ledolgozott,
    LedolgozottOradij,
    MaradekNetto,
    Oraber174,
    Oraber,
    NapiTavolletiDij,
    Atlagkereset,
    NapiAtlagkereset,
    OraiAtlagkereset,
    AdoalapKiegeszitesNelkul,
    OraiTavolletiDij,
    NaptariNapok
};
}
