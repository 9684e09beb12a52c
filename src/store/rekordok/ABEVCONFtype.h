#pragma once
#include "store/ShortString.h"

// The employer as a taxpayer, for the files that the tax authority's form-filling program imports.
struct ABEVCONFtype {
    ShortString<10> adoazon;
    ShortString<3> allamp;
    ShortString<13> adoszam;
    ShortString<13> jogeado; // tax number of the predecessor
    ShortString<11> ures1;
    ShortString<11> torzs_sz;
    Boolean kulfoldi;
    ShortString<3> kulf_all;
    ShortString<13> ures2;
    ShortString<7> ostermsz;
    ShortString<10> csalgazd;
    ShortString<10> reg_szam;
    ShortString<13> ures3;
    ShortString<40> ures4;
    ShortString<7> titulus1;
    ShortString<40> vez_nev1;
    ShortString<40> ker_nev1;
    ShortString<7> titulus2; // previous name
    ShortString<40> vez_nev2;
    ShortString<40> ker_nev2;
    ShortString<40> cegnev;
    ShortString<40> azonosito;
    ShortString<4> all_irsz; // seat or site
    ShortString<25> all_varos;
    ShortString<25> all_utca;
    Integer all_jell = 0; // kind of public place
    ShortString<8> all_hazsz;
    ShortString<8> all_epul;
    ShortString<8> all_lh;
    ShortString<8> all_em;
    ShortString<8> all_ajto;
    ShortString<4> lev_irsz; // mailing address
    ShortString<25> lev_varos;
    ShortString<25> lev_utca;
    Integer lev_jell = 0;
    ShortString<8> lev_hazsz;
    ShortString<8> lev_epul;
    ShortString<8> lev_lh;
    ShortString<8> lev_em;
    ShortString<8> lev_ajto;
    ShortString<4> th_irsz; // residence of a private taxpayer
    ShortString<25> th_varos;
    ShortString<25> th_utca;
    Integer th_jell = 0;
    ShortString<8> th_hazsz;
    ShortString<8> th_epul;
    ShortString<8> th_lh;
    ShortString<8> th_em;
    ShortString<8> th_ajto;
    ShortString<22> telefon;
    ShortString<40> email;
    ShortString<40> uinev; // person in charge
    ShortString<40> szlaszam;
    ShortString<40> banknev;
    ShortString<40> asz_nev; // data provider
    ShortString<40> asz_tel;
    ShortString<20> asz_asz;
    ShortString<40> mnypaszn;

    // The parts of the registered office, the residence and the mailing address.
    auto szekhely()
    {
        return std::tie(all_irsz, all_varos, all_utca, all_jell, all_hazsz, all_epul, all_lh, all_em, all_ajto);
    }
    auto lakohely() { return std::tie(th_irsz, th_varos, th_utca, th_jell, th_hazsz, th_epul, th_lh, th_em, th_ajto); }
    auto levelezesi()
    {
        return std::tie(lev_irsz, lev_varos, lev_utca, lev_jell, lev_hazsz, lev_epul, lev_lh, lev_em, lev_ajto);
    }
};
static_assert(sizeof(ABEVCONFtype) == 1088 && offsetof(ABEVCONFtype, cegnev) == 351 &&
              offsetof(ABEVCONFtype, all_jell) == 492 && offsetof(ABEVCONFtype, lev_jell) == 600 &&
              offsetof(ABEVCONFtype, th_jell) == 708 && offsetof(ABEVCONFtype, mnypaszn) == 1047);

inline ABEVCONFtype ABEVCONFrek;
