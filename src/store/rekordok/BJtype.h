#pragma once
#include "store/Sorszam.h"

// A payroll header: the result of one monthly payroll of a job, in forints. In brackets the step that sets an amount.
struct BJtype {
    Integer ssz = 0;
    Integer jvssz = 0;
    Integer JVMssz = 0;
    Integer hanyadik = 0;   // among the relationship's payrolls of the month, from 1; 0 until saved
    Integer modszer = 0;    // kind of a special payroll; 0 the normal one
    Double EredetiBrut = 0; // theoretical gross; no step sets it any more
    Double brutto = 0;      // gross pay, without what is taxed apart (BruttoJovedelemSzamitas2016, as the next ones)
    Byte szam_mod = 0;
    Double kifizj = 0;     // income taxed apart, paid on top of the gross; of simplified employment the base wage
    Double betegsz = 0;    // sick leave pay, a part of the gross
    Double tappenz = 0;    // sick pay of the health insurance fund
    Double csaltam = 0;    // child-care benefits
    Double ledolgoz = 0;   // pay for the time worked, a part of the gross
    Double tavoldij = 0;   // absence fee of a day
    Double atlagker = 0;   // average earnings for the calendar days of the month
    Double TBalap = 0;     // base of the social contribution tax,
    Double szocado = 0;    // and this tax before its allowances (UtanaFizetendok)
    Byte jvfajt = 0;       // of the relationship at that time (FoglMod)
    Double EFOejsz = 0;    // simplified employment (EFO): supplement for the night
    Double EFOtulm = 0;    // and for overtime
    Double jarkiegA = 0;   // base on which the employer pays the employee's contributions in his place; no step sets it
    Double EKHOalap = 0;   // income under the simplified contribution on public burdens
    Double anyugdd = 0;    // base of the employee's pension contribution
    Double aegbiztd = 0;   // and of the health insurance contribution; of owners at least their minimum bases
    Double nyugdd = 0;     // pension contribution before the family allowance (BruttobolVonandok, as the next ones)
    Double egbiztd = 0;    // health insurance contribution, in kind and in cash, likewise
    Double MNYP = 0;       // contribution to a private pension fund
    Double adoalap = 0;    // combined base of the income tax, before the allowances that lower it
    Double ktsg_ft = 0;    // costs taken off incomes
    Double rendszeres = 0; // regular income less its costs,
    Double nem_rendsz = 0; // and irregular income
    Double kifizal = 0;    // base of the income tax on what is taxed apart
    Double szjam = 0;      // income tax on the combined base, less the family allowance (SZJAszamitas2017),
    Double szjak = 0;      // and on what is taxed apart
    Double szjakem = 0;    // allowances taken off the one: personal and first-marriage (SZJAkedvezmenyek2017),
    Double szjakek = 0;    // and off the other
    Double CafjEHO27 = 0;  // the employer's health contribution on benefits, at the full rate
    Double MEPJD = 0;      // labour market contribution
    Double CafjSZJA = 0;   // the employer's income tax on benefits (CafeteriaAlapSzamitas2017)
    Double CafjEHO10 = 0;  // and his health contribution on favoured ones
    Double euszolg = 0;    // health service contribution (UtanaFizetendok)
    Double nettohoz = 0;   // added to the net (NettohozAdandok)
    Double CafKedvA = 0;   // benefits taxed at the lower rate,
    Double CafAlap = 0;    // and at the full one
    Double LevEHOalap = 0; // health contribution of the employee: base,
    Double LevontEHO = 0;  // and what is deducted (BruttobolVonandok)
    Double UtanaEHOalap = 0;  // that of the employer: base,
    Double UtanaEHO = 0;      // and amount (FoglEHOszamitas)
    Double Szakk = 0;         // vocational training contribution (UtanaFizetendok)
    Double Rehab = 0;         // rehabilitation contribution; no step sets it
    Double egyeble = 0;       // all other deductions: funds, fees, advances, garnishments
    Double ST1alap = 0;       // base of the START card's allowance in its first period,
    Double ST2alap = 0;       // and in its second one (STARTalapSzamitas2013)
    Double EFOvas = 0;        // simplified employment: supplement for Sundays
    Double csalkedvjar_a = 0; // family allowance: what the tax base has left of it for the contributions,
    Double csalkedvjar_o = 0; // how much of the contributions that is,
    Double csalkedvjar_t = 0; // and how much they take (CsaladiJarKedv2017). Of it stand against
    Double cskj_tegb = 0;     // the health insurance contribution in kind,
    Double cskj_pegb = 0;     // in cash,
    Double cskj_nyj = 0;      // and the pension contribution.
    Double csalkedv = 0;      // family allowance taken off the tax base (SZJAszamitas2017)
    Integer efjell = 0;       // simplified employment: index into EgyszerusitettJellegek,
    ShortString<2> efkezd;    // first
    ShortString<2> efvege;    // and last day
    Double kozteher = 0;      // public burden of simplified employment, for the days
    Datum kifizdat;
    ShortString<20> rogzido;
    ShortString<20> torlido;
    Integer rogzito = 0;
    ShortString<30> rogznev;
    Datum zdatum;
    Double RehabKedvAlap = 0; // base of the rehabilitation card's allowance (STARTalapSzamitas2013)
    Datum ures2;
    Double EgyebSzochoKedv = 0; // other allowances of the social contribution tax (SzochobolVonandokOsszegyujtese)
    Double EKHOtavol = 0;       // absence fee of a day under EKHO
    Double SzakkAlapja = 0;     // base of the vocational training contribution
    Double EFOfizun = 0;        // simplified employment: supplement for public holidays,
    Double EFOment = 0;         // and the part of the pay that is free of tax
    Double EHkedv = 0;          // first-marriage allowance taken off the tax base
    ShortString<9> PRver = "7.01.0000"; // the program that saved it
    Double EFOdu = 0;                   // simplified employment: supplement for the afternoon, and the hours of a day
    Double EFOpotl2 = 0;
    Double EFOpotl3 = 0;
    Double EFOpotl4 = 0;
    Double EFOpotl5 = 0;
    Double EFOpotl6 = 0;
    Double EFOora = 0;
    Double CSKbeirt = 0; // family allowance that the person has in this month, in all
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
