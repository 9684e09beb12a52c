#pragma once
#include "store/ShortString.h"

// An employee. Names are padded to the full width, most other texts are trimmed.
struct DOLGtype {
    Integer ssz = 0;
    ShortString<10> adoazon;
    Integer neme = 0; // 0 not chosen, 1 male, 2 female
    ShortString<3> allamp;
    ShortString<13> adoszam;
    ShortString<11> szemszam;
    ShortString<11> torzs_sz;
    Integer ny_fajta = 0; // pensioner status; 0 none
    Boolean kulfoldi;
    ShortString<3> kulf_all;
    ShortString<13> tul_adosz;
    ShortString<7> ostermsz;
    ShortString<10> csalgazd;
    ShortString<10> reg_szam;
    ShortString<13> tbfiz_adosz;
    ShortString<40> tbfiz_nev;
    ShortString<7> titulus1;
    ShortString<40> vez_nev1;
    ShortString<40> ker_nev1;
    ShortString<7> titulus2; // previous name
    ShortString<40> vez_nev2;
    ShortString<40> ker_nev2;
    ShortString<40> vez_nev3; // birth name
    ShortString<40> ker_nev3;
    ShortString<40> avez_nev; // mother's name
    ShortString<40> aker_nev;
    ShortString<40> szulhely;
    ShortString<10> szulido; // empty or the empty date when not known
    ShortString<11> tajszam;
    ShortString<47> idkartya;
    ShortString<5> eazon;
    ShortString<10> vagyonigsz;
    ShortString<64> okt_azon;
    ShortString<4> all_irsz; // permanent address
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
    ShortString<4> th_irsz; // place of stay
    ShortString<25> th_varos;
    ShortString<25> th_utca;
    Integer th_jell = 0;
    ShortString<8> th_hazsz;
    ShortString<8> th_epul;
    ShortString<8> th_lh;
    ShortString<8> th_em;
    ShortString<8> th_ajto;
    ShortString<15> telefon;
    ShortString<15> mobil;
    ShortString<20> szigszam;
    Integer szigfajta = 0; // 0 identity card, 1 passport
    Integer adozasmod = 1;
    Double betegszaz = 0; // per cent of the average earnings
    Double tappenzszaz = 0;
    ShortString<10> orvfelulv; // next medical review
    Double csokkszaz = 0;
    Integer isk_vegz = 0;

    // The parts of the permanent and the mailing address and of the place of stay.
    auto allando()
    {
        return std::tie(all_irsz, all_varos, all_utca, all_jell, all_hazsz, all_epul, all_lh, all_em, all_ajto);
    }
    auto allando() const
    {
        return std::tie(all_irsz, all_varos, all_utca, all_jell, all_hazsz, all_epul, all_lh, all_em, all_ajto);
    }
    auto levelezesi()
    {
        return std::tie(lev_irsz, lev_varos, lev_utca, lev_jell, lev_hazsz, lev_epul, lev_lh, lev_em, lev_ajto);
    }
    auto tartozkodasi()
    {
        return std::tie(th_irsz, th_varos, th_utca, th_jell, th_hazsz, th_epul, th_lh, th_em, th_ajto);
    }
    auto tartozkodasi() const
    {
        return std::tie(th_irsz, th_varos, th_utca, th_jell, th_hazsz, th_epul, th_lh, th_em, th_ajto);
    }

    auto kulcs() const { return std::tie(ssz); }
};
static_assert(sizeof(DOLGtype) == 1144 && offsetof(DOLGtype, vez_nev1) == 180 && offsetof(DOLGtype, tajszam) == 568 &&
              offsetof(DOLGtype, all_jell) == 768 && offsetof(DOLGtype, lev_jell) == 876 &&
              offsetof(DOLGtype, th_jell) == 984 && offsetof(DOLGtype, betegszaz) == 1096 &&
              offsetof(DOLGtype, isk_vegz) == 1136);

// Sex (neme)
namespace Nem
{
enum : Integer { NincsMegadva, Ferfi, No };
}

// Pensioner statuses
namespace Nyugdijas
{
enum : Integer {
    Nem,
    KorhatarElotti,
    SzolgalatiJarandosag,
    RehabJaradek,
    RehabEllatas,
    RokkantsagiEllatas,
    BanyaszEgeszsegkarosodas,
    NokKedvezmenye,
    Oregsegi,
    BanyaszJaradek,
    BalettEletjaradek
};
}

// Education
namespace Vegzettseg
{
enum : Integer {
    NincsMegadva,
    HatAltalanos,
    NyolcAltalanos,
    Szakiskola,
    Erettsegi,
    Szakkozepiskola,
    EmeltSzintu,
    Foiskola,
    Egyetem
};
}
