#pragma once
#include "store/FajlMasolas.h"
#include "store/RekordFile.h"
#include "store/Szovegek.h"
#include "store/rekordok/ABEVCONFtype.h"
#include "store/rekordok/ADATtype.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/CONFIGtype.h"
#include "store/rekordok/CSALSZABtype.h"
#include "store/rekordok/DBtype.h"
#include "store/rekordok/DKtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/EMCtype.h"
#include "store/rekordok/FEORtype.h"
#include "store/rekordok/HBtype.h"
#include "store/rekordok/HMItype.h"
#include "store/rekordok/HNtype.h"
#include "store/rekordok/JLSTtype.h"
#include "store/rekordok/JRtype.h"
#include "store/rekordok/JVMtype.h"
#include "store/rekordok/JVtype.h"
#include "store/rekordok/KIESOtype.h"
#include "store/rekordok/KONTtype.h"
#include "store/rekordok/MSZHtype.h"
#include "store/rekordok/MSZtype.h"
#include "store/rekordok/NYCONFtype.h"
#include "store/rekordok/NYPtype.h"
#include "store/rekordok/SSZCONFtype.h"
#include "store/rekordok/TDEFtype.h"
#include "store/rekordok/TFtype.h"
#include "store/rekordok/TKBtype.h"
#include "store/rekordok/TKMtype.h"
#include "store/rekordok/TKtype.h"
#include "store/rekordok/ULSTtype.h"
#include "store/rekordok/UTALtype.h"
#include "store/rekordok/VORTYtype.h"

#include <QFileInfo>

// Where a record file lies. W is the work folder, P the program folder.
enum class Hely { Munka, Ceg, CegEv, Program, HelyiCeg }; // W, W\company, W\company\year, P, P\company

// A company's year; without values the open one, as it is now. Whatever reads later than it was made keeps one of
// these.
struct CegEv {
    QString ceg = CegKonyvtar; // the company's folder
    QString ev = AktualisEv;
};
inline CegEv ElozoCegEv() // the open company's year before
{
    return {.ev = QString::number(AktualisEv.toInt() - 1)};
}

QString HelyMappa(Hely hely, const CegEv &melyik = {});

// What differs in the names of files of one kind: the two digits of a month or template, or the name of a user table.
struct FajlResz {
    QString szoveg;
    FajlResz(const QString &nev = {}) : szoveg(nev) {}
    FajlResz(const char *nev) : szoveg(nev) {}
    FajlResz(int szam) : szoveg(NullaToltes(szam, 2)) {}
};

// One row of the catalogue of record files. In the names "%e" stands for the year, "%h" for year and month
// of the working date and "%r" for a FajlResz.
class AllomanyLeiras
{
public:
    const QString minta;
    const Hely hely;
    const QString toroltMinta; // the file beside it that keeps deleted records; may be empty
    const qsizetype meret;     // of one record

    QString nev(const FajlResz &resz = {}, const QString &ev = AktualisEv) const { return kitolt(minta, resz, ev); }
    QString ut(const FajlResz &resz = {}, const CegEv &melyik = {}) const;
    QString toroltUt(const FajlResz &resz = {}, const CegEv &melyik = {}) const;
    // Whether there is one such file for each month, template or table.
    bool tobb() const { return minta.contains("%r"); }
    // Makes the file, with its first content, when it is missing.
    virtual void letrehoz(const FajlResz &resz = {}) const = 0;

    // All rows, in the order of their declaration.
    static const std::vector<const AllomanyLeiras *> &osszes() { return sorok(); }

protected:
    AllomanyLeiras(const char *minta, Hely hely, const char *toroltMinta, qsizetype meret,
                   const AllomanyLeiras *kiindulo = nullptr);
    ~AllomanyLeiras();
    AllomanyLeiras(const AllomanyLeiras &) = delete;
    // Fills a new file. Not for each type of record anew: most files of the program would be compiled with it.
    void kiindulobol(const QString &fajl) const;

private:
    static QString kitolt(QString minta, const FajlResz &resz, const QString &ev);
    static std::vector<const AllomanyLeiras *> &sorok();

    const AllomanyLeiras *const m_kiindulo;
};

// What the open company year can have of such a file: one without a name of its own, one for each month, or one for
// each table that users have defined.
std::vector<FajlResz> CegEvReszei(const AllomanyLeiras &allomany);

// Keeps a copy of the file in the AUTOMENT folder before a mass change, unless it is empty.
void AutoMentes(const AllomanyLeiras &allomany, const FajlResz &resz = {});

template <class T> class Allomany : public AllomanyLeiras
{
public:
    // A new file starts with the records of `kiindulo` when there is one.
    Allomany(const char *minta, Hely hely, const char *toroltMinta = "", const Allomany *kiindulo = nullptr)
        : AllomanyLeiras(minta, hely, toroltMinta, sizeof(T), kiindulo)
    {
    }

    // The shared file, for data entry.
    RekordFile<T> munka(const FajlResz &resz = {}, const CegEv &melyik = {}) const
    {
        const RekordFile<T> fajl(ut(resz, melyik), toroltUt(resz, melyik));
        kiindulobol(fajl.ut());
        return fajl;
    }
    // This workstation's copy, refreshed now, for long reads; the shared file where that fails, since the copy may hold
    // what was deleted meanwhile. The tables that all companies share are read in place: the program folder holds the
    // delivered tables under the same names.
    RekordFile<T> helyi(const FajlResz &resz = {}, const CegEv &melyik = {}) const
    {
        if (hely == Hely::Munka)
            return munka(resz, melyik);
        const QString kozos = ut(resz, melyik);
        return RekordFile<T>(FileHelyire(kozos) ? HelyiUt(kozos) : kozos);
    }
    // The records that were deleted from the file.
    RekordFile<T> toroltek(const FajlResz &resz = {}) const { return RekordFile<T>(toroltUt(resz)); }

    void letrehoz(const FajlResz &resz = {}) const override
    {
        munka(resz).letrehoz();
        if (!toroltMinta.isEmpty())
            toroltek(resz).letrehoz();
    }
};

// A file of exactly one record, made with its defaults when it is missing.
template <class T> class BeallitasAllomany : public AllomanyLeiras
{
public:
    BeallitasAllomany(const char *minta, Hely hely) : AllomanyLeiras(minta, hely, "", sizeof(T)) {}
    RekordFile<T> munka(const CegEv &melyik = {}) const { return RekordFile<T>(ut({}, melyik), T{}); }
    void letrehoz(const FajlResz & = {}) const override { munka().letrehoz(); }
};

// The record files; Katalogus.cpp has their names and folders.

// Companies, operators and tables that all companies share
extern const Allomany<VORTYtype> CEGregifile; // of the program generation before
extern const Allomany<VORTYtype> CEGfile;
extern const BeallitasAllomany<Integer> CSSZfile; // the last serial number of a company
extern const Allomany<ULSTtype> ULSTfile;
extern const Allomany<JLSTtype> JLSTfile;
extern const Allomany<HNtype> HNfile;
extern const Allomany<FEORtype> FEORfile;
extern const Allomany<JRtype> JOGCkozpontifile;
extern const Allomany<JRtype> BTfile; // wage-table templates
extern const Allomany<KONTtype> KONTkozpontifile;
extern const Allomany<TDEFtype> TDEFfile;

// The names of the data tables that users have defined.
QStringList AdattablakNevei();

// A company
extern const BeallitasAllomany<NYCONFtype> NYCONFfile;
extern const BeallitasAllomany<EMCtype> EMCfile;
extern const Allomany<DKtype> DKfile;
extern const Allomany<TKtype> TKfile;
extern const Allomany<TKMtype> TKMfile;
extern const Allomany<TKBtype> TKBfile;
extern const Allomany<TKBtype> TKBAfile; // what the year's payrolls computed for the parts

// A company's year
extern const BeallitasAllomany<SSZCONFtype> SSZCONFfile;
extern const BeallitasAllomany<CONFIGtype> CONFIGfile;
extern const BeallitasAllomany<ABEVCONFtype> ABEVCONFfile;
extern const Allomany<DOLGtype> DOLGfile;
extern const Allomany<JVtype> JVfile;
extern const Allomany<JVMtype> JVMfile;
extern const Allomany<CSALSZABtype> CSALSZABfile;
extern const Allomany<DBtype> DBfile;
extern const Allomany<NYPtype> NYPfile;
extern const Allomany<EGPtype> EGPfile;
extern const Allomany<TFtype> TFfile;
extern const Allomany<TFtype> TFDOLGfile;
extern const Allomany<JRtype> JOGCfile; // the company's pay item codes
extern const Allomany<JRtype> BERTABLAfile;
extern const Allomany<JRtype> BERTILTOfile;
extern const Allomany<MSZtype> MSZfile;
extern const Allomany<ADATtype> ADATfile;
extern const Allomany<KONTtype> KONTfile;
extern const Allomany<UTALtype> UTALfile;
extern const Allomany<HBtype> HBfile;

// Its months
extern const Allomany<BJtype> BJfile;
extern const Allomany<JRtype> JRfile;
extern const Allomany<HMItype> HMIfile;
extern const Allomany<HMItype> HMTRfile;   // deleted together with their payroll, or left to the next job
extern const Allomany<HMItype> ALAPHMfile; // supplied from outside, see HaviAlapNaptar
extern const Allomany<MSZHtype> MSZHfile;

// Work files of this workstation
extern const Allomany<KIESOtype> KIESOfile;
extern const Allomany<JVtype> EgybeJVFile;
extern const Allomany<DBtype> DBmunkafile;            // of an employee who has no number yet
extern const BeallitasAllomany<Integer> DOLGRENDfile; // order of the employee list: 0 by number, 1 by name
extern const BeallitasAllomany<Integer> VORTYPOZfile; // the company last entered, by its line in the list
extern const Allomany<Double> PRVERZIOfile;           // the program that last opened a company
extern const Allomany<Byte> INTBEALLfile;             // whether to look for program updates at start-up
extern const Allomany<Integer> INTHIBAfile;           // how many downloads have failed one after the other
