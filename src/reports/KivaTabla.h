#pragma once
#include "store/Datumok.h"
#include "store/nyomtatas/Nyomtatas.h"

// The small business tax (KIVA) of a job, as the work file kivatabla.dta has it: a slot for each month and one for the
// whole period.
struct KIVAtype {
    static constexpr int IDOSZAK = 13;
    template <class T> using Honapok = Tomb1<T, IDOSZAK>;

    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;
    ShortString<50> nev;
    ShortString<10> adoazon;
    Integer jelleg = 0;
    Integer vegzigeny = 0;
    ShortString<10> ervkezd;
    ShortString<10> ervvege;
    Honapok<ShortString<20>> statusz;
    Honapok<ShortString<20>> munkaido;
    Honapok<Integer> kiesonap; // of partners only
    Honapok<Double> hora;      // a week
    Honapok<Double> brutto;
    Honapok<Double> nemalap; // items outside of the base
    Honapok<Double> alap;    // before the allowance
    Honapok<Byte> kedvtip;
    Byte hezag[3] = {};
    Honapok<Double> kedv;
};
static_assert(sizeof(KIVAtype) == 1240 && offsetof(KIVAtype, jelleg) == 76 && offsetof(KIVAtype, kiesonap) == 652 &&
              offsetof(KIVAtype, kedv) == 1136);

// The periods to choose from: 0 none, 1 to 12 the months, then the quarters and the year.
inline constexpr int KIVA_NEGYEDEV = 13, KIVA_EV = 17;
QStringList KIVAidoszakok();
// The months of a period in which the company pays this tax.
HonapTartomany KIVAhonapok(int idoszak);

// Every job that is valid in the months or was paid in them. Renews the work file.
std::vector<KIVAtype> KIVAfeltoltes(const HonapTartomany &honapok);

struct KIVAvalasztas {
    Integer idoszak = 0;
    Boolean reszletes{}; // a row for each month, too
};

// The table of bases and allowances by job; landscape.
void KIVAnyomtatas(Nyomtatas &ny, const KIVAvalasztas &valasztas);
