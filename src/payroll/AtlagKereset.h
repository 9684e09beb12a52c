#pragma once
#include "payroll/Szamfejtes.h"

struct Szamolas;

// The average earnings of a day, from which sick pay follows: four rules, of which one is chosen.
struct AtlagKereset {
    explicit AtlagKereset(const Szamolas &sz);

    struct Idoszak {
        QString kezd;  // first day
        int napok = 0; // insured ones
        double alap = 0;
        double napi() const;
    };
    struct Honap {
        QString honap; // yyyy.mm
        double alap = 0;
        int napok = 0;
    };
    enum Szabaly { ElozoEv, SzazNyolcvanNap, NincsElozmeny, VoltTappenz };

    QString jogosultsag; // first day of the sick pay; empty without one
    Idoszak elozoEv, szazNyolcvanNap;
    std::array<Honap, 6> honapok; // of the 180 days, the earliest first
    double nincsElozmeny = 0;     // monthly wage
    double voltTappenz = 0;       // a day, in an earlier sick-pay month of the year

    Szabaly valasztott() const;
    double napi(Szabaly szabaly) const;
    double napi() const { return napi(valasztott()); }
};
