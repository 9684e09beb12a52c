#pragma once
#include "store/Sorszam.h"

// A payroll header: the result of one monthly payroll of a job.
struct BJtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;
    Integer hanyadik = 0; // among the relationship's payrolls of the month, from 1; 0 until saved
    Integer modszer = 0;  // kind of a special payroll; 0 the normal one
    Double EredetiBrut = 0;
    Double brutto = 0;
    Byte szam_mod = 0;
    Double kifizj = 0; // paid on top of the gross; simplified employment: the base wage
    Double betegsz = 0;
    Double tappenz = 0;
    Double csaltam = 0;
    Double ledolgoz = 0;
    Double tavoldij = 0;
    Double atlagker = 0;
    Double TBalap = 0;
    Double szocado = 0;
    Byte jvfajt = 0;    // of the relationship at that time (FoglMod)
    Double EFOejsz = 0; // EFO: simplified employment
    Double EFOtulm = 0;
    Double jarkiegA = 0;
    Double EKHOalap = 0;
    Double anyugdd = 0; // bases of the employee's contributions
    Double aegbiztd = 0;
    Double nyugdd = 0; // and what is deducted
    Double egbiztd = 0;
    Double MNYP = 0;
    Double adoalap = 0;
    Double ktsg_ft = 0;
    Double rendszeres = 0;
    Double nem_rendsz = 0;
    Double kifizal = 0;
    Double szjam = 0; // income tax deducted
    Double szjak = 0;
    Double szjakem = 0; // and its allowances
    Double szjakek = 0;
    Double CafjEHO27 = 0;
    Double MEPJD = 0;
    Double CafjSZJA = 0;
    Double CafjEHO10 = 0;
    Double euszolg = 0;
    Double nettohoz = 0;
    Double CafKedvA = 0;
    Double CafAlap = 0;
    Double LevEHOalap = 0;
    Double LevontEHO = 0;
    Double UtanaEHOalap = 0;
    Double UtanaEHO = 0;
    Double Szakk = 0;
    Double Rehab = 0;
    Double egyeble = 0;
    Double ST1alap = 0;
    Double ST2alap = 0;
    Double EFOvas = 0;
    Double csalkedvjar_a = 0; // family contribution allowance: available, part, used
    Double csalkedvjar_o = 0;
    Double csalkedvjar_t = 0;
    Double cskj_tegb = 0; // taken from the contributions in kind, in cash and for pension
    Double cskj_pegb = 0;
    Double cskj_nyj = 0;
    Double csalkedv = 0;
    Integer efjell = 0;    // simplified employment: index into EgyszerusitettJellegek,
    ShortString<2> efkezd; // first
    ShortString<2> efvege; // and last day
    Double kozteher = 0;
    Datum kifizdat;
    ShortString<20> rogzido;
    ShortString<20> torlido;
    Integer rogzito = 0;
    ShortString<30> rogznev;
    Datum zdatum;
    Double RehabKedvAlap = 0;
    Datum ures2;
    Double EgyebSzochoKedv = 0;
    Double EKHOtavol = 0;
    Double SzakkAlapja = 0;
    Double EFOfizun = 0;
    Double EFOment = 0;
    Double EHkedv = 0;
    ShortString<9> PRver = "7.01.0000"; // the program that saved it
    Double EFOdu = 0;
    Double EFOpotl2 = 0;
    Double EFOpotl3 = 0;
    Double EFOpotl4 = 0;
    Double EFOpotl5 = 0;
    Double EFOpotl6 = 0;
    Double EFOora = 0;
    Double CSKbeirt = 0;
    Double ures5 = 0;
    Double ures6 = 0;
    Double ures7 = 0;
    Double ures8 = 0;
    Double ures9 = 0;
    Double ures10 = 0;
    Double ures11 = 0;
    Double ures12 = 0;
    // Until here as in the files of the year before.
    Datum moddat; // the stamp of the last change
    ShortString<8> modido;
    Integer modterm = 0;
    Datum ervkezd = "0000.00.00";
    Datum ervvege = "0000.00.00";
    Datum ures21;
    Datum ures22;
    Datum ures23;
    Datum ures24;
    Datum ures25;
    Datum ures26;

    auto kulcs() const { return std::tie(ssz, jvssz, JVMssz, hanyadik); }
    void sorszamoz(std::span<const BJtype> vannak)
    {
        hanyadik = KovetkezoSorszam(vannak, &BJtype::hanyadik,
                                    [&](const BJtype &r) { return r.ssz == ssz && r.jvssz == jvssz; });
    }
};
static_assert(sizeof(BJtype) == 928 && offsetof(BJtype, EFOejsz) == 128 && offsetof(BJtype, Szakk) == 368 &&
              offsetof(BJtype, efjell) == 472 && offsetof(BJtype, kozteher) == 488 && offsetof(BJtype, zdatum) == 587 &&
              offsetof(BJtype, PRver) == 672 && offsetof(BJtype, moddat) == 816 && offsetof(BJtype, ures26) == 917);

// Its amounts: those that a month or a year adds up,
inline constexpr Double BJtype::*BJ_OSSZEGEK[] = {
    &BJtype::brutto,        &BJtype::kifizj,      &BJtype::betegsz,       &BJtype::tappenz,
    &BJtype::csaltam,       &BJtype::ledolgoz,    &BJtype::tavoldij,      &BJtype::atlagker,
    &BJtype::TBalap,        &BJtype::szocado,     &BJtype::EFOejsz,       &BJtype::EFOtulm,
    &BJtype::jarkiegA,      &BJtype::EKHOalap,    &BJtype::anyugdd,       &BJtype::aegbiztd,
    &BJtype::nyugdd,        &BJtype::egbiztd,     &BJtype::MNYP,          &BJtype::adoalap,
    &BJtype::ktsg_ft,       &BJtype::rendszeres,  &BJtype::nem_rendsz,    &BJtype::kifizal,
    &BJtype::szjam,         &BJtype::szjak,       &BJtype::szjakem,       &BJtype::szjakek,
    &BJtype::CafjEHO27,     &BJtype::MEPJD,       &BJtype::CafjSZJA,      &BJtype::CafjEHO10,
    &BJtype::euszolg,       &BJtype::nettohoz,    &BJtype::CafKedvA,      &BJtype::CafAlap,
    &BJtype::LevEHOalap,    &BJtype::LevontEHO,   &BJtype::UtanaEHOalap,  &BJtype::UtanaEHO,
    &BJtype::Szakk,         &BJtype::Rehab,       &BJtype::egyeble,       &BJtype::ST1alap,
    &BJtype::ST2alap,       &BJtype::EFOvas,      &BJtype::csalkedvjar_a, &BJtype::csalkedvjar_o,
    &BJtype::csalkedvjar_t, &BJtype::cskj_tegb,   &BJtype::cskj_pegb,     &BJtype::cskj_nyj,
    &BJtype::csalkedv,      &BJtype::kozteher,    &BJtype::RehabKedvAlap, &BJtype::EgyebSzochoKedv,
    &BJtype::EKHOtavol,     &BJtype::SzakkAlapja, &BJtype::EFOfizun,      &BJtype::EFOment,
    &BJtype::EHkedv,        &BJtype::EFOdu,
};
// and those that tell of one payroll alone.
inline constexpr Double BJtype::*BJ_RESZLETEK[] = {
    &BJtype::EredetiBrut, &BJtype::EFOpotl2, &BJtype::EFOpotl3, &BJtype::EFOpotl4,
    &BJtype::EFOpotl5,    &BJtype::EFOpotl6, &BJtype::EFOora,   &BJtype::CSKbeirt,
};

// Kinds of payrolls (modszer): the month's normal one, a further one from the job's own wage table, and payments that
// leave out what belongs to a month's wage.
namespace Modszer
{
enum : Integer { Normal, Egyedi, Osztalek, Premium, Jutalom, Berbeadas10, BerbeadasTeteles, OsztalekEloleg };
}

// Kinds of simplified employment (efjell)
namespace EFJelleg
{
enum : Integer { Nincs, Mezogazdasagi, Turisztikai, Alkalmi, Filmstatiszta };
}
