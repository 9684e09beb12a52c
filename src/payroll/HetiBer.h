#pragma once
#include "store/Allapot.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/HBtype.h"
#include "store/rekordok/JVtype.h"

#include <functional>

// The weekly wage payments: the sums that the record does not hold, for windows, lists and documents, and its storing.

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

// The saved payroll that should have withdrawn a payment of the month: none while another job of the relationship still
// waits for its normal payroll, which will.
std::optional<BJtype> LekesettSzamfejtes(const JVtype &jogviszony, int honap);

// A new payment gets its serial number. What a monthly payroll has settled meanwhile stays settled: of such a payment
// only the note can be changed. `ellenoriz` gets a payment as it is stored now, and throws when it must not be written
// over. Both throw an Elutasitas that tells why nothing was written.
void HetiBerTarolas(
    HBtype &ber, const std::function<void(const HBtype &tarolt)> &ellenoriz = [](const HBtype &) {});
void HetiBerTorles(const HBtype &ber);

// Which payments a document is about, as its window asks.
struct HetiKifizetes {
    Datum datum = MaiDatum;
    ShortString<4> irsz; // of the workplace begins with this
};
