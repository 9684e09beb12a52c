#pragma once
#include "store/Allapot.h"

// A bank account to which an employee's net pay is transferred. The order in the file is the order
// in which the pay-out serves the accounts.
struct DBtype {
    Integer ssz = 0; // employee number
    ShortString<26> szla = UresSzamlaszam;
    ShortString<36> bnev;
    ShortString<36> bcim;
    ShortString<34> iban;
    ShortString<3> dev = "HUF";
    Datum kezd;
    Datum vege;
    Single fixft = 0; // forints a month; at most one of the two is not 0
    Single szaz = 0;  // per cent of the net pay
    Integer ures1 = 1;
    ShortString<64> ures2;

    auto kulcs() const { return std::tie(ssz, szla, iban, kezd); }
};
static_assert(sizeof(DBtype) == 248 && offsetof(DBtype, iban) == 105 && offsetof(DBtype, fixft) == 168 &&
              offsetof(DBtype, ures2) == 180);
