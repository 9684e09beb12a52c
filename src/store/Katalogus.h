#pragma once
#include "store/FajlMasolas.h"
#include "store/RekordFile.h"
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

// One row of the catalogue of record files. In the names "%e" stands for the processed year, "%h" for year and month
// of the working date and "%r" for the part that differs: the two-digit month or template number, or the name of a
// user table.
class AllomanyLeiras
{
public:
    const QString minta;
    const Hely hely;
    const QString toroltMinta; // the file beside it that keeps deleted records; may be empty
    const qsizetype meret;     // of one record

    QString nev(const QString &resz = {}) const { return kitolt(minta, resz); }
    QString ut(const QString &resz = {}) const;
    QString toroltUt(const QString &resz = {}) const;
    // A month's file in any year of the company.
    QString evUt(const QString &ev, int honap) const;
    // Whether there is one such file for each month, template or table.
    bool tobb() const { return minta.contains("%r"); }
    // Makes the file, with its first content, when it is missing.
    virtual void letrehoz(const QString &resz = {}) const = 0;

    // All rows, in the order of their declaration.
    static const std::vector<const AllomanyLeiras *> &osszes() { return sorok(); }
    static QString ketJegy(int szam) { return QString("%1").arg(szam, 2, 10, QChar('0')); }

protected:
    AllomanyLeiras(const char *minta, Hely hely, const char *toroltMinta, qsizetype meret);
    ~AllomanyLeiras();
    AllomanyLeiras(const AllomanyLeiras &) = delete;

private:
    static QString kitolt(QString minta, const QString &resz);
    static std::vector<const AllomanyLeiras *> &sorok();
};

QString helyMappa(Hely hely);

template <class T> class Allomany : public AllomanyLeiras
{
public:
    // A new file starts with the records of `kiindulo` when there is one.
    Allomany(const char *minta, Hely hely, const char *toroltMinta = "", const Allomany *kiindulo = nullptr)
        : AllomanyLeiras(minta, hely, toroltMinta, sizeof(T)), m_kiindulo(kiindulo)
    {
    }

    // The shared file, for data entry.
    RekordFile<T> munka(const QString &resz = {}) const
    {
        const RekordFile<T> fajl(ut(resz), toroltUt(resz));
        if (m_kiindulo)
            kiindulobol(fajl);
        return fajl;
    }
    RekordFile<T> munka(int szam) const { return munka(ketJegy(szam)); }
    // This workstation's copy, refreshed now, for long reads. The tables that all companies share are read in place:
    // the program folder holds the delivered tables under the same names.
    RekordFile<T> helyi(const QString &resz = {}) const
    {
        if (hely == Hely::Munka)
            return munka(resz);
        FileHelyire(ut(resz));
        return RekordFile<T>(helyiUt(ut(resz)));
    }
    RekordFile<T> helyi(int szam) const { return helyi(ketJegy(szam)); }
    // The records that were deleted from the file.
    RekordFile<T> toroltek(const QString &resz = {}) const { return RekordFile<T>(toroltUt(resz)); }
    RekordFile<T> toroltek(int szam) const { return toroltek(ketJegy(szam)); }

    void letrehoz(const QString &resz = {}) const override
    {
        munka(resz).letrehoz();
        if (!toroltMinta.isEmpty())
            toroltek(resz).letrehoz();
    }

private:
    void kiindulobol(const RekordFile<T> &fajl) const
    {
        if (QFileInfo(fajl.ut()).size() > 0 || QFileInfo(m_kiindulo->ut()).size() == 0)
            return;
        const auto minta = m_kiindulo->munka().rekordok();
        fajl.atir([&](std::vector<T> &rekordok) {
            if (rekordok.empty())
                rekordok.assign(minta.begin(), minta.end());
        });
    }

    const Allomany *m_kiindulo;
};

// A file of exactly one record, made with its defaults when it is missing.
template <class T> class BeallitasAllomany : public AllomanyLeiras
{
public:
    BeallitasAllomany(const char *minta, Hely hely) : AllomanyLeiras(minta, hely, "", sizeof(T)) {}
    RekordFile<T> munka() const { return RekordFile<T>(ut(), T{}); }
    void letrehoz(const QString & = {}) const override { munka().letrehoz(); }
};

// Companies, operators and tables that all companies share
inline const Allomany<VORTYtype> CEGfile{"PVN8_CEGEK.DTA", Hely::Munka, "PVN8_TOROLT_CEGEK.DTA"};
inline const BeallitasAllomany<Integer> CSSZfile{"CSSZ.DTA", Hely::Munka}; // the last serial number of a company
inline const Allomany<ULSTtype> ULSTfile{"ULST.DTA", Hely::Munka};
inline const Allomany<JLSTtype> JLSTfile{"JLST.DTA", Hely::Munka};
inline const Allomany<HNtype> HNfile{"HN%h.dta", Hely::Munka};
inline const Allomany<FEORtype> FEORfile{"FEORTABL.DTA", Hely::Munka};
inline const Allomany<JRtype> JOGCkozpontifile{"JOGC%e.DTA", Hely::Munka};
inline const Allomany<JRtype> BTfile{"BT%r%e.DTA", Hely::Munka}; // wage-table templates
inline const Allomany<KONTtype> KONTkozpontifile{"KONT%e.DTA", Hely::Munka};
inline const Allomany<TDEFtype> TDEFfile{"%r.DEF", Hely::Munka};

// A company
inline const BeallitasAllomany<NYCONFtype> NYCONFfile{"NYCONF.DTA", Hely::Ceg};
inline const BeallitasAllomany<EMCtype> EMCfile{"EMC.DTA", Hely::Ceg};
inline const Allomany<DKtype> DKfile{"dolgkepz.dta", Hely::Ceg};
inline const Allomany<TKtype> TKfile{"TARTASIKOT.DTA", Hely::Ceg, "TOROLTTARTASIKOT.DTA"};
inline const Allomany<TKMtype> TKMfile{"TARTKOTMOZG.DTA", Hely::Ceg};
inline const Allomany<TKBtype> TKBfile{"TARTKOTBONTAS.DTA", Hely::Ceg, "TOROLTTARTKOTBONTAS.DTA"};
inline const Allomany<TKBtype> TKBAfile{"TKBA%e.DTA", Hely::Ceg}; // what the year's payrolls computed for the parts

// A company's year
inline const BeallitasAllomany<SSZCONFtype> SSZCONFfile{"SSZCONF.DTA", Hely::CegEv};
inline const BeallitasAllomany<CONFIGtype> CONFIGfile{"CONFIG.DTA", Hely::CegEv};
inline const BeallitasAllomany<ABEVCONFtype> ABEVCONFfile{"ABEVCONF.DTA", Hely::CegEv};
inline const Allomany<DOLGtype> DOLGfile{"DOLGOZOK.DTA", Hely::CegEv, "TORLDOLG.DTA"};
inline const Allomany<JVtype> JVfile{"JOGVISZ.DTA", Hely::CegEv, "TORLJOGV.DTA"};
inline const Allomany<JVMtype> JVMfile{"JOGVMUNK.DTA", Hely::CegEv, "TORLJOGVMUNK.DTA"};
inline const Allomany<CSALSZABtype> CSALSZABfile{"CSALSZAB.DTA", Hely::CegEv};
inline const Allomany<DBtype> DBfile{"DOLGBANK.DTA", Hely::CegEv, "DBANTORL.DTA"};
inline const Allomany<NYPtype> NYPfile{"DOLGNYP.DTA", Hely::CegEv, "NYPTORL.DTA"};
inline const Allomany<EGPtype> EGPfile{"DOLGEGP.DTA", Hely::CegEv, "EGPTORL.DTA"};
inline const Allomany<TFtype> TFfile{"TOBBESFOGL.DTA", Hely::CegEv, "TOBBESFOGLTORL.DTA"};
inline const Allomany<TFtype> TFDOLGfile{"TOBBESFOGL_DOLG.DTA", Hely::CegEv, "TOBBESFOGL_DOLGTORL.DTA"};
inline const Allomany<JRtype> JOGCfile{"JOGC%e.DTA", Hely::CegEv}; // the company's pay item codes
inline const Allomany<JRtype> BERTABLAfile{"BERTABLA.DTA", Hely::CegEv};
inline const Allomany<JRtype> BERTILTOfile{"BERTILTO.DTA", Hely::CegEv};
inline const Allomany<MSZtype> MSZfile{"MSZAMOK.DTA", Hely::CegEv};
inline const Allomany<ADATtype> ADATfile{"%r.DTA", Hely::CegEv};
inline const Allomany<KONTtype> KONTfile{"KONT%e.DTA", Hely::CegEv, "", &KONTkozpontifile};
inline const Allomany<UTALtype> UTALfile{"UTAL%e.DTA", Hely::CegEv};
inline const Allomany<HBtype> HBfile{"HETIBER.DTA", Hely::CegEv};

// Its months
inline const Allomany<BJtype> BJfile{"BERJ%r.DTA", Hely::CegEv, "TBRJ%r.DTA"};
inline const Allomany<JRtype> JRfile{"BERD%r.DTA", Hely::CegEv, "TBRD%r.DTA"};
inline const Allomany<HMItype> HMIfile{"HMID%r.DTA", Hely::CegEv, "THMI%r.DTA"};
inline const Allomany<HMItype> HMTRfile{"HMTR%r.DTA", Hely::CegEv};     // deleted together with their payroll
inline const Allomany<HMItype> ALAPHMfile{"ALAPHM%r.DTA", Hely::CegEv}; // supplied from outside, see HaviAlapNaptar
inline const Allomany<MSZHtype> MSZHfile{"MSZH%r.DTA", Hely::CegEv};

// Work files of this workstation
inline const Allomany<JRtype> JRMUNKAfile{"JRMUNKA.DTA", Hely::Program};
inline const Allomany<KIESOtype> KIESOfile{"KIESOMUN.DTA", Hely::Program};
inline const Allomany<JVtype> EgybeJVFile{"egybeJV.dta", Hely::HelyiCeg};
inline const Allomany<DBtype> DBmunkafile{"dbmunk.dta", Hely::HelyiCeg}; // of an employee who has no number yet
