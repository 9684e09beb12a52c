#pragma once
#include "store/Sorszam.h"

// An employment relationship.
struct JVtype {
    Integer ssz = 0;
    Integer jvssz = 0; // within the employee, from 1
    Boolean aktiv = true;
    ShortString<15> azon = "0-00-000000-000"; // qualification code of the insured relationship
    Integer jelleg = 0;                       // kind of the relationship, 0 to 55
    Integer jvfajt = 0;                       // employment mode; 9 simplified public burden contribution (EKHO)
    Datum belep;
    Datum kilep;
    Datum JVkezd; // validity of the record
    Datum JVvege;
    Datum spkezd; // subsidised employment
    Datum spvege;
    Double ures10 = 0;
    Double tavdij = 100; // absence fee, per cent of its base
    Integer j_teny = 0;  // contribution base: 0 the actual one, 1 guaranteed wage minimum, 2 j_alap
    Double j_alap = 0;
    ShortString<60> mszmod; // how the relationship ended
    Integer kulf_biz = 0;
    Byte SpecAlapBekeres = 0;
    Byte csalkedv = 0; // family allowance: 0 tax only, 1 tax and contributions, 2 not used
    Double EvesEHO = 0;
    Boolean banktilt; // paid in cash only
    Double STARTalap = 0;
    Integer TanSzerzFajta = 0;
    ShortString<20> JarFizASZ; // who else pays the contributions
    ShortString<60> JarFizNev;
    Boolean SzakkTilt; // no vocational training contribution
    Boolean uresT = true;
    Byte tobbesJV = 0; // established with several employers
    Byte ehfajta = 0;  // first-marriage allowance, below
    Byte ures4_2 = 0;
    Byte ures4_3 = 0;
    Byte ures4_4 = 0;
    Byte ures4_5 = 0;
    Byte ures4_6 = 0;
    Byte Hivsportolo = 0;
    ShortString<10> EHtarsazon;
    Integer EKHOhatar = 0;
    Double ehosszeg = 0;
    Boolean voltSzochoKedvTiltasa;
    Integer ures3 = 0;
    Integer ures5 = 0;
    Double ures6 = 0;
    Byte ures7 = 0;
    Byte ures8 = 0;
    ShortString<5> EHervdat; // month and day
    ShortString<20> EHtarsNev;

    auto kulcs() const { return std::tie(ssz, jvssz); }
    void sorszamoz(std::span<const JVtype> vannak, std::span<const JVtype> toroltek = {})
    {
        const auto dolgozoe = [&](const JVtype &r) { return r.ssz == ssz; };
        jvssz = std::max(KovetkezoSorszam(vannak, &JVtype::jvssz, dolgozoe),
                         KovetkezoSorszam(toroltek, &JVtype::jvssz, dolgozoe));
    }
};
static_assert(sizeof(JVtype) == 408 && offsetof(JVtype, tavdij) == 112 && offsetof(JVtype, STARTalap) == 224 &&
              offsetof(JVtype, ehosszeg) == 344 && offsetof(JVtype, EHtarsNev) == 384);

// Kinds of relationships, in the order of JogviszonyJellegek. EV is a sole proprietor, Tag a partner of a company.
namespace Jelleg
{
enum : Integer {
    Munkaviszony,
    FofoglalkozasuTag,
    MellekMunkaviszony,
    MellekTag, // beside a job
    Megbizas,
    NyugdijasMunkaviszony,
    NyugdijasTag,
    EV,
    OrszaggyulesiKepviselo,
    Kozalkalmazott,
    Kozszolgalati,
    Birosagi,
    IgazsagugyiAlkalmazott,
    Neveloszulo,
    FegyveresHivatasos,
    FegyveresSzerzodeses,
    Osztondijas,
    SzovetkezetiMunkaviszony,
    SzovetkezetiVallalkozo,
    Tanuloszerzodes,
    MunkanelkuliJaradek,
    NyugdijElottiSegely,
    MunkaviszonyosEV, // with a job of 36 hours a week at least
    TanuloEV,
    TagsagMellettiEV,
    TagsagMellettiTag,
    TanuloTag,
    EVMellettiTag,
    Bedolgozo,
    FelhasznalasiSzerzodes,
    NemEVVallalkozo,
    SegitoCsaladtag,
    ValasztottTisztsegviselo,
    TarsadalmiPolgarmester,
    GyermeknevelesiTamogatas,
    ApolasiDij,
    EgyhaziSzemely,
    MegszunesUtaniEllatas,
    Gyes,
    Gyed,
    Premiumevek,
    KulonlegesAllomany,
    MezogazdasagiTamogatas,
    SzazalekosEHO,
    MunkarehabilitaciosDij,
    MasholJarulekkoteles,
    OnkentesTartalekos,
    AMkonyves, // simplified employment of old
    Egyszerusitett,
    Egyeb,
    Berbeadas10,
    BerbeadasTeteles,
    KiegeszitoEV,
    ReszmunkaidosEV, // with a job of less than 36 hours a week
    Kozfoglalkoztatas,
    SzocialisSzovetkezet
};
}

// Employment modes: what lowers the employer's charges, or how the tax is paid. From StartMasfel to Rehab they are
// cards.
namespace FoglMod
{
enum : Integer {
    Normal,
    StartMasfel,
    StartKetszeres,
    StartPlusz,
    StartExtra,
    StartBonusz,
    Rehab,
    TartosAllaskereso,
    Kozhasznu,
    EKHO
};
}

// Contribution bases (j_teny), the use of the family allowance (csalkedv) and of the first-marriage one (ehfajta)
namespace JarAlap
{
enum : Integer { Tenyleges, GarantaltBerminimum, Megadott };
}
namespace CsalKedv
{
enum : Byte { CsakAdo, AdoEsJarulek, Letiltva };
}
namespace ElsoHazasKedv
{
enum : Byte { Nincs, Egyedul, Megosztva };
}
