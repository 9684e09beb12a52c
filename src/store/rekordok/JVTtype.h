#pragma once
#include "store/ShortString.h"

// The key of a job in the labour table.
struct RJVTtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;
    auto operator<=>(const RJVTtype &) const = default;
};
static_assert(sizeof(RJVTtype) == 12);

// A job in the labour table, with what was paid for it and how its time was spent.
struct JVTtype {
    static constexpr int EV = 13; // the year's sum, behind the twelve months
    struct Ido {
        Double nap = 0;
        Double ora = 0;
    };
    using Osszegek = Tomb1<Double, EV>;
    using Idok = Tomb1<Ido, EV>;

    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;
    ShortString<50> nev;
    ShortString<3> allamp;
    Boolean kulfoldi;
    ShortString<3> kulf_all;
    ShortString<8> feor;
    ShortString<10> belep; // all dates are empty where the record that has them is missing
    ShortString<10> kilep;
    ShortString<10> JVkezd;
    ShortString<10> JVvege;
    Integer jelleg = 0;
    Integer jvfajt = 0;
    ShortString<10> ervkezd;
    ShortString<10> ervvege;
    ShortString<30> munkakor;
    Integer vegzigeny = 0;
    Integer fmod = 0;
    Integer mido = 0;
    Double napiora = 0;
    Double hetiora = 0;
    Integer bermod = 0;
    Byte kivakedv = 0;

    Osszegek brutto;
    Osszegek tavoldij; // the absence fee of a day, which has no sum
    Osszegek szabdij;  // pay for leave
    Osszegek betegsz;
    Osszegek tappenz;
    Osszegek anyugdd;
    Osszegek egyebdij; // not collected yet
    Osszegek jutalom;
    Osszegek szocktsg;
    Osszegek jarulek; // not collected yet

    Idok ledolgozott;
    Idok szabadsag;
    Idok betegszab;
    Idok biztositott;
    Idok fiztavol;
    Idok fnszab;
    Idok fntavol;
    Idok tappenznap;
    Idok fizunnep;
    Idok kieso;

    Osszegek tulora;
};
static_assert(sizeof(JVTtype) == 3456 && offsetof(JVTtype, jelleg) == 128 && offsetof(JVTtype, ervkezd) == 136 &&
              offsetof(JVTtype, vegzigeny) == 192 && offsetof(JVTtype, napiora) == 208 &&
              offsetof(JVTtype, kivakedv) == 228 && offsetof(JVTtype, brutto) == 232 &&
              offsetof(JVTtype, ledolgozott) == 1272 && offsetof(JVTtype, tulora) == 3352);
