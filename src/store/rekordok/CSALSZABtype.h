#pragma once
#include "store/ShortString.h"

// An employee's annual leave and family. Each array holds one value of every family member;
// a member without a name is a free place.
struct CSALSZABtype {
    template <class T> using Tagok = Tomb1<T, 10>;

    Integer ssz = 0;
    Integer ures1 = 0;
    Tagok<ShortString<30>> nev;
    Tagok<Datum> szulido;
    Tagok<Integer> eltart; // coded, below
    Tagok<Integer> jogosult;
    Integer hezag = 0;
    Tagok<Double> mert; // family allowance, forints a month
    Tagok<Datum> kezd;  // its period
    Tagok<Datum> vege;
    Tagok<ShortString<10>> adoazon;
    Tagok<ShortString<10>> tarsado; // with whom the allowance is shared
    Tagok<ShortString<50>> tarsneve;
    Tagok<ShortString<50>> szhely;
    Tagok<ShortString<50>> anyjaneve;
    Tagok<Boolean> kulfoldi; // the address is abroad
    Tagok<ShortString<30>> orszag;
    Tagok<ShortString<10>> irszam;
    Tagok<ShortString<50>> varos;
    Tagok<ShortString<50>> utcanev;
    Tagok<ShortString<20>> kozjel;
    Tagok<ShortString<10>> hazszam;
    Tagok<ShortString<10>> ep;
    Tagok<ShortString<10>> lh;
    Tagok<ShortString<10>> em;
    Tagok<ShortString<10>> ajto;
    Tagok<Integer> ures2;
    // Leave of the year, days
    Integer nyito = 0; // from the year before
    Integer alapszab = 0;
    Integer kieg = 0;    // other additional leave
    Integer egykieg = 0; // for children
    Integer megoszt = 0; // whether the family allowance is shared, below
    Integer korabbibeteg = 0;
    Integer megvaltott = 0;
    Integer kivettszab = 0; // taken before the data were entered
    // and in hours
    Integer alapora = 0;
    Integer kiegora = 0;
    Integer kivettora = 0;
    ShortString<30> ures3[2];
    ShortString<13> ures4;
    Integer ures5[5] = {};
    Double ures6[5] = {};
    ShortString<50> emailcim; // for payslips
    Byte hezag2[5] = {};

    auto kulcs() const { return std::tie(ssz); }
};
static_assert(sizeof(CSALSZABtype) == 5048 && offsetof(CSALSZABtype, mert) == 512 &&
              offsetof(CSALSZABtype, kulfoldi) == 2562 && offsetof(CSALSZABtype, ures2) == 4772 &&
              offsetof(CSALSZABtype, ures6) == 4952 && offsetof(CSALSZABtype, emailcim) == 4992);

// Dependant qualities (eltart), in the order of EltartottMinosegek, and whether the allowance is shared (megoszt)
namespace Eltartas
{
enum : Integer { NemSzamit, Kedvezmenyezett, Eltartott, FelvaltvaGondozott };
}
namespace Megosztas
{
enum : Integer { NincsMegadva, Egyedul, Megosztva };
}

// Whether a family member counts for the family allowance.
inline bool EltartottKedvezmenybeSzamit(const CSALSZABtype &rekord, int tag)
{
    return rekord.eltart[tag] != Eltartas::NemSzamit;
}
