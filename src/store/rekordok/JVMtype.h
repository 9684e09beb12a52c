#pragma once
#include "store/Sorszam.h"

// The job of an employment relationship in one period of it.
struct JVMtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;  // within the relationship, from 1
    Integer JVMazon = 0; // within the file, from 1
    Datum ervkezd;
    Datum ervvege;
    Integer fmod = 0; // coded fields: see Kodtablak.h
    ShortString<8> feor;
    ShortString<80> munkakor;
    Byte ures1 = 0;
    Double korkedv = 0; // early-retirement job: index into their list
    Integer vegzigeny = 0;
    ShortString<4> mhirsz; // workplace
    ShortString<30> mhnev;
    Integer mido = 0;
    Integer mkeret = 0; // working-time frame: hours,
    Integer mkido = 0;  // months,
    Integer mkszam = 0; // calculation
    Integer mkkezd = 1; // and first month
    Double napiora = 0;
    Double hetiora = 0;
    Integer bermod = 0;
    ShortString<10> ktsghely;
    Boolean tamnfa;
    Byte kivakedv = 0;
    Byte ures2 = 0;
    Byte ures3 = 0;
    Integer ures4 = 0;
    Double ures5 = 0;
    ShortString<10> tamkezd; // empty, not the empty date, while there is no subsidy
    ShortString<10> ures6;
    Datum gyedkezd; // work beside child-care benefits
    Datum gyedvege;
    Datum gyeskezd;
    Datum gyesvege;
    Datum ures7;
    Datum ures8;
    Double ures9[2] = {};
    Datum fixkezd; // fixed-term commission
    Datum fixvege;
    Double ures10[4] = {};

    auto kulcs() const { return std::tie(ssz, jvssz, JVMssz); }
    void sorszamoz(std::span<const JVMtype> vannak, std::span<const JVMtype> toroltek = {})
    {
        const auto jogviszonye = [&](const JVMtype &r) { return r.ssz == ssz && r.jvssz == jvssz; };
        JVMssz = std::max(KovetkezoSorszam(vannak, &JVMtype::JVMssz, jogviszonye),
                          KovetkezoSorszam(toroltek, &JVMtype::JVMssz, jogviszonye));
        JVMazon = KovetkezoSorszam(vannak, &JVMtype::JVMazon, [](const JVMtype &) { return true; });
    }
};
static_assert(sizeof(JVMtype) == 416 && offsetof(JVMtype, korkedv) == 136 && offsetof(JVMtype, napiora) == 208 &&
              offsetof(JVMtype, tamkezd) == 256 && offsetof(JVMtype, ures9) == 344 && offsetof(JVMtype, ures10) == 384);

// Wage forms
namespace Bermod
{
enum : Integer { HaviDijas, Oradijas, TeljBer, MunkaidoKeret, OraEsTelj };
}

// The calculation of a working-time frame (mkszam)
namespace KeretSzamitas
{
enum : Integer { AzonosHavonta, OrakSzerint };
}

// Working time (mido), posts (fmod) and the qualification that the job needs (vegzigeny)
namespace Mido
{
enum : Integer { NincsMegadva, Teljes, Resz, Eseti };
}
namespace Beosztas
{
enum : Integer { Fizikai, Szellemi };
}
namespace VegzettsegIgeny
{
enum : Integer { DolgozoSzerint, NemKell, Szakkepzettseg };
}
