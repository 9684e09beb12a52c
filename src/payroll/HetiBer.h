#pragma once
#include "store/Allapot.h"
#include "store/rekordok/HBtype.h"

// The sums of weekly wage payments that the record does not hold. Windows, lists and documents take them from here.

// What a full weekly payroll withholds, each part in whole forints; an advance has none.
struct HetiVonasok {
    double szja = 0, nyugdij = 0, egbizt = 0, munkaero = 0;
    double osszesen() const { return szja + nyugdij + egbizt + munkaero; }
};
HetiVonasok HetiVonas(const HBtype &ber);

// The part that is paid in cash.
inline double HetiPenztar(const HBtype &ber)
{
    return ber.kifizetve() - ber.utalva;
}

// Which payments a document is about, as its window asks.
struct HetiKifizetes {
    Datum datum = MaiDatum;
    ShortString<4> irsz; // of the workplace begins with this
};
