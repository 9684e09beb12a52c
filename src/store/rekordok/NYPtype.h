#pragma once
#include "store/ShortString.h"

// A pension fund membership of an employee. A health fund membership is stored the same way.
struct NYPtype {
    Integer ssz = 0;
    Integer jelleg = 0; // pension fund: index into NyugdijpenztarJellegek
    ShortString<4> kod;
    ShortString<60> pnev;
    ShortString<30> nysz; // membership number
    Datum kezd;
    Datum vege;
    Double jarszaz = 0; // contribution of a mandatory membership, per cent
    // At most one of these four is not 0: a second payment has a record of its own.
    Double djarszaz = 0; // the employee's, per cent
    Double djarft = 0;   // and forints a month
    Double mjarszaz = 0; // the employer's
    Double mjarft = 0;
    Integer ures[4] = {};

    auto kulcs() const { return std::tie(ssz, jelleg, kod, nysz, kezd, djarszaz, djarft, mjarszaz, mjarft); }
};
static_assert(sizeof(NYPtype) == 184 && offsetof(NYPtype, kezd) == 105 && offsetof(NYPtype, mjarft) == 160);

// Memberships of pension funds
namespace PenztarJelleg
{
enum : Integer { Kotelezo, Onkentes };
}

using EGPtype = NYPtype;
