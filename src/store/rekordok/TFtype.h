#pragma once
#include "store/Sorszam.h"

// Another employer of an employee; without an employee, an entry of the company's list of such employers.
struct TFtype {
    Integer sorsz = 0; // within the employee and relationship, from 1
    ShortString<20> adoszam;
    ShortString<10> adoazon; // of a private person
    ShortString<40> nev;
    ShortString<8> irsz;
    ShortString<40> varos;
    ShortString<25> utca;
    Integer jell = 0; // kind of public place
    ShortString<8> hazsz;
    ShortString<8> epul;
    ShortString<8> lh;
    ShortString<8> em;
    ShortString<8> ajto;
    Datum kezd;
    Datum vege;
    Boolean lakohely; // a residence, not a registered office
    Integer dolgozo = 0;
    Integer jogviszony = 0;
    Datum ures1;
    Datum ures2;
    ShortString<30> ures3;

    auto cim() { return std::tie(irsz, varos, utca, jell, hazsz, epul, lh, em, ajto); }
    auto kulcs() const { return std::tie(dolgozo, jogviszony, sorsz); }
    void sorszamoz(std::span<const TFtype> vannak)
    {
        sorsz = KovetkezoSorszam(vannak, &TFtype::sorsz,
                                 [&](const TFtype &r) { return r.dolgozo == dolgozo && r.jogviszony == jogviszony; });
    }
};
static_assert(sizeof(TFtype) == 292 && offsetof(TFtype, kezd) == 205 && offsetof(TFtype, dolgozo) == 228 &&
              offsetof(TFtype, ures3) == 258);
