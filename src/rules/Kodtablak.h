#pragma once
#include "store/rekordok/HMItype.h"

#include <QStringList>

struct Torveny;

// Names of stored codes; a code that is not in its list has an empty name.

QString BiztositasiJogviszonyNev(const QString &kod); // insured relationship, as in the monthly declaration

// The kinds of days in the working time (NapKod).
struct Napfajta {
    const char *nev;     // as reports write it,
    const char *kod;     // and the two-digit code of declarations, which some kinds lack
    const char *felirat; // as the working-time sheet offers it; empty when it cannot be chosen there
    const char *jel;     // two letters for calendars
    const char *szin;    // and the ground on which they stand in colour
    Integer HMItype::*szamlalo;
};
// Those above the list are lost time without a name.
const Napfajta &NapfajtaAdatok(int napfajta);
QString TavolletKod(int napfajta);
QString TavolletNev(int napfajta); // the name with the code in brackets

// Countries: the code, a blank and the name
QStringList OrszagokHaromBetuvel(); // in the order of the names
QStringList Allampolgarsagok();     // with codes of two letters, in their order
// The two letters of a country that is given by three or by these; empty when there are none.
QString OrszagKetBetuvel(const QString &kod);

// Lists whose index is the stored value; take .value(), since damaged records hold anything.

// An employment relationship
extern const QStringList JogviszonyJellegek; // its kinds
extern const QStringList FoglalkoztatasModok;
extern const QStringList AlapBekeresek; // whether a payroll asks for the base of a special employment
extern const QStringList JarulekAlapok;
extern const QStringList CsaladiKedvezmenyek;
extern const QStringList TanuloszerzodesFajtak;
extern const QStringList EKHOhatarok;
extern const QStringList ElsoHazasKedvezmenyek;
QString JogviszonyRovidNev(int jelleg);       // of a kind, without the codes in brackets
QString BiztositasiJogviszonyKod(int jelleg); // of a kind, two digits

// The templates of the wage tables
namespace Sablon
{
enum : int {
    Nincs,
    Munkaviszony,
    MellekMunkaviszony,
    NyugdijasMunkaviszony,
    TarsasVallalkozo,
    MellekTarsasVallalkozo,
    NyugdijasTag,
    EV,
    MellekEV,
    OnalloMegbizas,
    NemOnalloMegbizas,
    Start,
    EKHO,
    Tanuloszerzodes,
    Premium,
    Jutalom,
    Osztalek,
    Berbeadas10,
    BerbeadasTeteles,
    Tiszteletdij,
    SegitoCsaladtag,
    Bedolgozo,
    GyesMelletti,
    EgyhaziSzemely,
    FelhasznalasiSzerzodes,
    Osztondijas,
    KiegeszitoEV,
    EVMellettiTag,
    StartTag,
    ReszmunkaidosEV,
    Kozfoglalkoztatott,
    SzovetkezetiVallalkozo,
    SzocialisSzovetkezet,
    OsztalekEloleg,
    EKHOmegbizas
};
}
// From number 1 on: title of their window, and the name to choose them by.
extern const QStringList BertablaCimek;
extern const QStringList BertablaFajtak;
int BertablaSablon(int jelleg); // for a kind of relationship, without special employment

// A job: its post, the qualification that it needs, working time, calculation within a working-time frame,
// wage form, allowance of the small-business tax, early retirement (a code of 5 digits from index 1 on)
extern const QStringList Beosztasok;
extern const QStringList VegzettsegIgenyek;
extern const QStringList Munkaidok;
extern const QStringList KeretSzamitasok;
extern const QStringList BerElszamolasok;
QStringList KivaKedvezmenyek(const Torveny &torveny); // with the amounts that they take off the tax base
extern const QStringList KorkedvezmenyesMunkakorok;

// An employee: sex, pensioner status, identity document, who prepares the tax return, education
extern const QStringList Nemek;
extern const QStringList NyugdijasStatuszok;
extern const QStringList NyugdijasSzurok; // of the employee list: 0 everybody, then the statuses
extern const QStringList OkmanyFajtak;
extern const QStringList AdozasModok;
extern const QStringList IskolaiVegzettsegek; // 0: none chosen
extern const QStringList NevTitulusok;        // suggestions: the text itself is stored

// What belongs to an employee
extern const QStringList EltartottMinosegek;    // what a family member counts as
extern const QStringList CsaladiJogosultsagok;  // title to the family allowance
extern const QStringList KedvezmenyMegosztasok; // whether it is shared
extern const QStringList LetiltasFajtak;        // kinds of maintenance obligations and garnishments
extern const QStringList NyugdijpenztarJellegek;

// The month
extern const QStringList EgyszerusitettJellegek; // kinds of simplified employment; 0: an ordinary payroll
extern const QStringList MunkaidoNapfajtak;      // day kinds as the working-time sheet names them

// A pay item. The first two are stored as Booleans, true for the first text.
extern const QStringList JogcimErintettek;
extern const QStringList JogcimHatasok;
extern const QStringList JogcimEgysegek;
extern const QStringList JovedelemTipusok;
extern const QStringList JogcimMibol; // what it is deducted from or added to
extern const QStringList JogcimSzamitasok;
extern const QStringList KoltsegFajtak;
extern const QStringList KoltsegLevonasok; // whether the cost lowers other bases
