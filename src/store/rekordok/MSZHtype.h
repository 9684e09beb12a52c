#pragma once
#include "store/ShortString.h"

#include <cmath>
#include <span>

// The share of an employment relationship's wage of one month that goes to a job number.
struct MSZHtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    ShortString<8> kod;
    Double arany = 0; // per cent

    auto kulcs() const { return std::tie(ssz, jvssz, kod); }
};
static_assert(sizeof(MSZHtype) == 32 && offsetof(MSZHtype, arany) == 24);

// Shares are real numbers: nine times 10.1 and 9.1 miss 100 by a hair, which this takes away.
inline Double AranyKerekites(Double szazalek)
{
    return std::round(szazalek * 1e6) / 1e6;
}

// What the shares of a relationship add up to; a wage that is not split counts as 100.
inline Double MegosztasOsszeg(std::span<const MSZHtype> aranyok, Integer ssz, Integer jvssz)
{
    Double osszeg = 0;
    bool van = false;
    for (const MSZHtype &r : aranyok)
        if (r.ssz == ssz && r.jvssz == jvssz) {
            osszeg += r.arany;
            van = true;
        }
    return van ? AranyKerekites(osszeg) : 100;
}

// Whether the shares of a relationship make up its whole wage.
inline bool MegosztasTeljes(std::span<const MSZHtype> aranyok, Integer ssz, Integer jvssz)
{
    return MegosztasOsszeg(aranyok, ssz, jvssz) == 100;
}
