#pragma once
#include "store/FajlMasolas.h"
#include "store/RekordFile.h"
#include "store/rekordok/DBtype.h"

// Where a record file lies. W is the work folder, P the program folder.
enum class Hely { Munka, Ceg, CegEv, Program, HelyiCeg }; // W, W\company, W\company\year, P, P\company

// One row of the catalogue of record files. In the names "%e" stands for the processed year and "%r" for the part
// that differs: the two-digit month or template number, or the name of a user table.
struct AllomanyLeiras {
    QString minta;
    Hely hely;
    QString toroltMinta; // the file beside it that keeps deleted records; may be empty
    qsizetype meret;     // of one record

    QString nev(const QString &resz = {}) const { return kitolt(minta, resz); }
    QString ut(const QString &resz = {}) const;
    QString toroltUt(const QString &resz = {}) const;
    static QString kitolt(QString minta, const QString &resz);
};

QString helyMappa(Hely hely);

template <class T> class Allomany : public AllomanyLeiras
{
public:
    Allomany(const char *minta, Hely hely, const char *toroltMinta = "")
        : AllomanyLeiras{minta, hely, toroltMinta, sizeof(T)}
    {
    }

    // The shared file, for data entry.
    RekordFile<T> munka(const QString &resz = {}) const { return RekordFile<T>(ut(resz), toroltUt(resz)); }
    RekordFile<T> munka(int szam) const { return munka(ketJegy(szam)); }
    // This workstation's copy, refreshed now, for long reads.
    RekordFile<T> helyi(const QString &resz = {}) const
    {
        FileHelyire(ut(resz));
        return RekordFile<T>(helyiUt(ut(resz)));
    }
    RekordFile<T> helyi(int szam) const { return helyi(ketJegy(szam)); }

    static QString ketJegy(int szam) { return QString("%1").arg(szam, 2, 10, QChar('0')); }
};

// A file of exactly one record, made with its defaults when it is missing.
template <class T> class BeallitasAllomany : public AllomanyLeiras
{
public:
    BeallitasAllomany(const char *minta, Hely hely) : AllomanyLeiras{minta, hely, {}, sizeof(T)} {}
    RekordFile<T> munka() const { return RekordFile<T>(ut(), T{}); }
};

inline const Allomany<DBtype> DBfile{"DOLGBANK.DTA", Hely::CegEv, "DBANTORL.DTA"};
