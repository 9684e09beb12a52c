#pragma once
#include "masterdata/Jogviszonyok.h"
#include "store/HonapAdatok.h"

// A line of the lists from which a month's work is done: an employment relationship with one of its jobs and its
// employee, as they stood when the list was made.
struct JogviszonySor {
    DOLGtype dolgozo; // blank when there is none
    JVtype jogviszony;
    JVMtype munkakor; // ends with the relationship at the latest
    QString szoveg;
    bool jelolt = false; // ticked

    // Whatever is done with a line works on the records as they are now. None: another workstation has deleted the
    // relationship or the job.
    std::optional<JogviszonySor> frissen() const;
};

// In what the lists differ.
struct JogviszonyListaFajta {
    std::function<QString(const JogviszonySor &)> szoveg; // the numbers of the records are added to it
    std::function<bool(const JogviszonySor &)> jelolt = [](auto &) { return false; };
    std::function<bool(const JVtype &)> kell = [](auto &) { return true; };
    bool inaktiv = false; // also those that were switched off
    // The dates of a relationship that must touch the month
    Datum JVtype::*kezd = &JVtype::belep, JVtype::*vege = &JVtype::kilep;
    // A line for each job that is valid in the month, or one for each relationship with its job of the month
    bool munkakoronkent = false;
    std::function<QString(const JVtype &)> nincsDolgozo = [](auto &) { return NINCS_DOLGOZO; };
};

// The relationships of the month, in the order of their file; with month 0 all of the year, with their
// job at its end. Each file is read once.
std::vector<JogviszonySor> JogviszonyLista(int honap, const JogviszonyListaFajta &fajta);

// A line for each employee, with relationship number 0: all that the employee has.
std::vector<JogviszonySor> DolgozoLista();

// Lines of a list of the year with their records as they are now and their job of the date, or of the end of the year;
// without those that have lost their relationship or employee. A relationship of number 0 stands for all that the
// employee has.
std::vector<JogviszonySor> JogviszonyokFrissen(std::span<const JogviszonySor *const> sorok, const QString &datum = {});

// The list of the payrolls: a line for each job, with its relationship's validity. `szamfejtettek` is the same list
// with the relationships ticked that have a payroll in the month; it goes by the dates of entry and leaving.
std::vector<JogviszonySor> BerszamfejtesLista(int honap);
std::vector<JogviszonySor> SzamfejtettekListaja(int honap);
inline const QString BERSZAMFEJTES_FEJ = " SSz. JV JVM Dolgozó név                    FEOR     Munkakör             "
                                         "Érvényes kezdete-vége Jelleg";
