#pragma once
#include "store/ShortString.h"

// Settings of a company year: what the payroll and the printouts do and show.
struct CONFIGtype {
    Boolean kifizetohely; // social-insurance paying office
    ShortString<10> teaor;
    Boolean besor; // on the payslip: grade wage
    Boolean netto;
    Boolean eves;         // on the payslip: data of the year
    Integer megb_ido = 0; // 1: print the period of commissions within a month
    Byte ures1 = 1;
    Boolean szakkny = true;
    Boolean cafszja = true;
    Boolean vanszak = true; // pays vocational training contribution
    Boolean tanmido = true;
    Boolean helynyomt;
    Boolean sugas = true; // pop-up hints
    Byte ures2 = 0;
    Byte rogzitett = 0;
    Boolean tagnemfizetsz;
    Integer fizunmod = 0;       // 251: the paid holiday is an item of its own for monthly wages too
    Integer tanulonal_szak = 0; // 100: vocational training contribution for apprentices too
    Integer adomod = 0;         // coded fields: see below
    Integer kif_nev = 0;
    Integer szakkmod = 0;
    Integer ures3 = 0;
    Integer specbeall = 0;
    Integer kifmod = 0;
    Integer bsz44 = 0;
    Integer midomod = 0; // working time on the payslip: 0 days and hours, 1 days, 2 hours, 3 table
    ShortString<41> cegnev;
    Boolean tenylegesszocho;
    Boolean mktaj;
    Boolean kulszolgegyben;
    Boolean lap0901;
    Boolean unnepkiiras; // no pay for work on holidays on the printouts
    Byte mkkieso = 0;
    Byte ures4 = 0;
    Byte szak2 = 0;
    Byte ures5 = 0;
    Boolean csalkedvftra;
    ShortString<10> ures6;
    ShortString<41> pdfnyomt = "Microsoft Print to PDF";
    ShortString<20> ures7[5];
    Byte hezag[2] = {};
    Integer modterm = 1;      // this workstation, in the stamps of payroll records
    Integer pdfvarakozik = 0; // seconds between mails
    Integer alairtilt = 0;    // 1: no signature on the payslip
    Integer ures8[12] = {};
    Datum kivakezd;
    Datum kivavege;
    Datum ures9;
    Datum ures10;
    Integer ures11 = 0;
};
static_assert(sizeof(CONFIGtype) == 392 && offsetof(CONFIGtype, fizunmod) == 32 && offsetof(CONFIGtype, cegnev) == 72 &&
              offsetof(CONFIGtype, csalkedvftra) == 123 && offsetof(CONFIGtype, modterm) == 284 &&
              offsetof(CONFIGtype, kivakezd) == 344);

// Taxation (adomod), the paid holiday of monthly wages (fizunmod), sick leave in the base of the 44xx allowances
// (bsz44), special settings (specbeall), and vocational training contribution for apprentices (tanulonal_szak)
namespace Adozas
{
enum : Integer { Altalanos, Kiva };
}
namespace FizetettUnnep
{
enum : Integer { BerrelEgyben, Kulon = 251 };
}
namespace Betegszabadsag44
{
enum : Integer { NincsMegadva, Beleszamit, Kimarad };
}
namespace SpecBeallitas
{
enum : Integer { Normal, OraEsTelj };
}
namespace TanuloSzakkepzesi
{
enum : Integer { Nincs, Van = 100 };
}

// Who signs the papers of leaving employees (kif_nev): the employer, or the name in cegnev
namespace KilepoAlairas
{
enum : Integer { Munkaltato, Cegnev };
}

// Whether the company is a small or medium enterprise (szak2)
namespace KKV
{
enum : Byte { NincsMegadva, Igen, Nem };
}

inline CONFIGtype CONFIGrek;
