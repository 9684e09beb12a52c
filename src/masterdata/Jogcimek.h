#pragma once
#include "store/Katalogus.h"
#include "store/nyomtatas/Nyomtatas.h"

// Where pay items are kept: the central list, the company's list, a template of the wage tables, or the wage table of
// one job.
struct JogcimHely {
    const Allomany<JRtype> *allomany = &JOGCfile;
    int sablon = 0;  // number of the template
    Integer ssz = 0; // the job of a wage table; the other files have no keys
    Integer jvssz = 0;
    Integer JVMssz = 0;

    bool bertabla() const { return allomany == &BERTABLAfile; }
    bool ceges() const { return allomany == &JOGCfile; }
    RekordFile<JRtype> fajl() const { return allomany->munka(sablon); }
    // The list that defines the codes which are new here; the central one has none above it.
    const Allomany<JRtype> *forras() const;

    bool ide(const JRtype &tetel) const; // whether it belongs to the job
    void kulcsok(JRtype &tetel) const;   // makes it so
};

// The company's list, which starts as a copy of the central one.
RekordNezet<JRtype> CegesJogcimek();

bool JogcimCsoportcim(const JRtype &tetel); // a heading among the items, shown in red
QString JogcimKodNev(const JRtype &tetel);  // as messages name it

// Lines of lists, with the column heads above them
inline const QString JOGCIM_FEJ =
    "Jogcím   Megnevezés                                    Érték Egység Hatása       Érvényes (tól - ig)  ";
QString JogcimSor(const JRtype &tetel);
inline const QString JOGCIMVALASZTAS_FEJ =
    "Jogcím   Megnevezés                                                Érték   ";
QString JogcimValasztasSor(const JRtype &tetel);

// Prints the items of the place; of a wage table those of all jobs of the employee.
void JogcimNyomtatas(Nyomtatas &ny, const JogcimHely &hely, const QString &cim);
