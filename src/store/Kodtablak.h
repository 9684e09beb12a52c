#pragma once
#include <QStringList>

// Names of stored codes; a code that is not in its list has an empty name.

QString BiztositasiJogviszonyNev(const QString &kod); // insured relationship, as in the monthly declaration
QString KozteruletNev(int kod);                       // empty when none was chosen
QString NyugdijpenztarNev(int kod);                   // 0 is the state pension system
QString EgeszsegpenztarNev(int kod);

// The day kinds of the working time as reports and declarations write them: the two-digit code, which some kinds lack,
// and the name with the code in brackets.
QString TavolletKod(int napfajta);
QString TavolletNev(int napfajta);

// The stored value is the index; take .value(), since damaged records hold anything.
extern const QStringList JogviszonyJellegek; // kinds of employment relationship
extern const QStringList FoglalkoztatasModok;
extern const QStringList KozteruletJellegek;     // kinds of public place; 0: none chosen, see KozteruletNev
extern const QStringList EgyszerusitettJellegek; // kinds of simplified employment; 0: an ordinary payroll
extern const QStringList EltartottMinosegek;     // what a family member counts as
extern const QStringList LetiltasFajtak;         // kinds of maintenance obligations and garnishments
extern const QStringList NyugdijpenztarJellegek;
extern const QStringList MunkaidoNapfajtak; // day kinds as the working-time form names them

// An employee: pensioner status, identity document, who prepares the tax return, education
extern const QStringList NyugdijasStatuszok;
extern const QStringList OkmanyFajtak;
extern const QStringList AdozasModok;
extern const QStringList IskolaiVegzettsegek; // 0: none chosen

// A job: its post, the qualification that it needs, working time, calculation within a working-time frame,
// wage form and allowance of the small-business tax
extern const QStringList Beosztasok;
extern const QStringList VegzettsegIgenyek;
extern const QStringList Munkaidok;
extern const QStringList KeretSzamitasok;
extern const QStringList BerElszamolasok;
extern const QStringList KivaKedvezmenyek;
